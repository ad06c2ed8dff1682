namespace Airport.VehicleService.Painting;

/// <summary>How far a visit has come.</summary>
public enum gameStage { choosePaint, liftUp, painting, putDown, carMoveAway }

/// <summary>
/// Leads through a visit. One car wants another colour; or it is dented, and new pieces come first. Then the child lifts
/// it up, sprays it and lets it down again.
/// </summary>
public sealed class GameManager : GameManagerBase<GameManager>
{
    const float DoorTime = 1, ZoomTime = 1, NearView = 0.7f;

    public required CarPainting c;
    public required PanelController panel;
    public required SprayController sprayController;
    public required PlatformManager platformManager;
    public required AnimationManager animationManager;
    public required Counter moneyCounter;
    public required DetailsPanel m_TopPanel;
    public required Camera cameraMain;
    public required Node cameraPoint, door, pointOpenDoor, pointCloseDoor;
    public required PersonBase guide;

    /// <summary>The car has its new paint: the lift brings it down.</summary>
    bool painted;
    /// <summary>The tins are there, and the right one was not tapped yet.</summary>
    bool isChoosing;
    System.Numerics.Vector2 startPointCamera;

    /// <summary>The whole car gets another colour; else some of its pieces are new.</summary>
    public bool GameType { get; private set; }

    static TutorialManager? Help => TutorialManager.Instance;

    protected override void OnWake() => instance.Value = this;

    protected override void OnStart()
    {
        car = c;
        c.Order.Add(this, MakeOrder);
        c.CarLeft.Add(this, CarMoveAway);
        c.PaintingEndEvent.Add(this, PaintingFinish);
        c.CarCreateObjToPaint.Add(this, sprayController.SetMaskSpray);
        animationManager.DriverWalksAway.Add(this, PlatformMovement);
        animationManager.DriverBackEvent.Add(this, DriverBack);
        platformManager.PlatformHighestPosition.Add(this, PlatformHighestPosition);
        platformManager.PlatformLowestPosition.Add(this, PlatformLowestPosition);
        panel.ButtonPressEvent += ColorChoose;
        startPointCamera = cameraMain.Node.Place;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        door.MoveYTo(pointOpenDoor.Place.Y, DoorTime).OnDone(Init);
    }

    // the scene tells the manager about its car itself, and once
    protected override void OnEnable() { }
    protected override void OnDisable() { }

    /// <summary>The guide stays in sight while the view comes near.</summary>
    protected override void OnLateUpdate() => guide.Node.Need<KeepsInSight>().FitAgain();

    public override void Init()
    {
        if (audioPlay && firstStart) PlayAudio(Scenes.Painting, null);
        else newClientAudio();
        firstStart = painted = false;
        GameType = Chance.Value > 0.5f;
        if (GameType) c.GetCar();
        else c.GetBrokenCar();
    }

    // ---- what is wanted

    /// <summary>The car has parked.</summary>
    public override void MakeOrder()
    {
        if (GameType) OfferPaints();
        else
        {
            Narrator.Ask(this, "n-45");
            c.Dents!.ViewBrokenDetails();
            Help?.SetState(gameStage.painting);
        }
    }

    void OfferPaints()
    {
        isChoosing = true;
        panel.ShowPanel();
        Narrator.Ask(this, "n-35");
        Help?.SetState(gameStage.choosePaint);
    }

    /// <summary>All dented pieces are in the bin.</summary>
    public void ViewTopPanel()
    {
        m_TopPanel.Show(c.Dents!);
        Narrator.Ask(this, "n-46");
        Help?.SetState(gameStage.painting);
    }

    /// <summary>All new pieces are on.</summary>
    public void StartPainting()
    {
        m_TopPanel.Hide();
        c.ShowCloud();
        OfferPaints();
    }

    public void ColorChoose(string color)
    {
        if (!isChoosing) return;
        if (!Enum.TryParse<CarColor>(color, ignoreCase: true, out var chosen) || chosen != c.PaintingColor)
        {
            Narrator.SayNotThis();
            return;
        }
        isChoosing = false;
        Narrator.Done();
        Help?.TurnOff();
        AudioController.PlaySound("StarsSound");
        panel.HidePanel();
        sprayController.SetColorPaintStream(Paints.Of(chosen));
        c.HideCloud();
        if (!GameType)
        {
            PlatformMovement();
            return;
        }
        animationManager.DriverMoveAway(c.driver!);
    }

    // ---- up, paint, down

    void PlatformMovement()
    {
        platformManager.TurnOnPlatform();
        Narrator.Ask(this, "n-36");
        Help?.SetState(gameStage.liftUp);
    }

    void PlatformHighestPosition()
    {
        if (painted) return;
        Narrator.Done();
        Help?.TurnOff();
        platformManager.TurnOffPlatform();
        c.PrepareCarPainting();
        cameraMain.SizeTo(SmartAspectRatio.WholeSize(cameraMain) * NearView, ZoomTime);
        cameraMain.Node.MoveTo(cameraPoint.Place, ZoomTime).OnDone(() =>
        {
            sprayController.ShowSpray();
            Narrator.Ask(this, "n-38");
            Help?.SetState(gameStage.painting);
        });
    }

    void PaintingFinish()
    {
        painted = true;
        Narrator.Done();
        AudioController.PlaySound("StarsSound");
        sprayController.HideSpray();
        cameraMain.SizeTo(SmartAspectRatio.WholeSize(cameraMain), ZoomTime);
        cameraMain.Node.MoveTo(startPointCamera, ZoomTime).OnDone(() =>
        {
            platformManager.TurnOnPlatform();
            Narrator.Ask(this, "n-36");
            Help?.SetState(gameStage.putDown);
        });
    }

    void PlatformLowestPosition()
    {
        if (!painted) return;
        Narrator.Done();
        Help?.TurnOff();
        platformManager.TurnOffPlatform();
        if (GameType) animationManager.DriverBack(c.driver!);
        else DriverBack();
    }

    // ---- and off it goes

    void DriverBack()
    {
        moneyCounter.Node.On = true;
        moneyCounter.Calculation(reward);
        guide.Play(guide.GetHappyAnimatorState());
        c.MoveAway();
        Help?.SetState(gameStage.carMoveAway);
    }

    /// <summary>The car is out of sight. The plane that sent the child here has more wishes, so it does not count as looked after.</summary>
    public override void CarMoveAway()
    {
        if (countQuest > 0)
        {
            countQuest--;
            Init();
            return;
        }
        door.MoveYTo(pointCloseDoor.Place.Y, DoorTime).OnDone(() =>
        {
            NewSaveStatus.CountJob();
            SceneLoader.SwitchToScene(Scenes.MapNew);
        });
    }

    /// <summary>Nothing here is handed over that way.</summary>
    public override void ControllerHandler(SpriteTouchHandler obj) => throw new NotSupportedException();
}
