/*
 * Runs one plane through its round: resting, flying, landing, being served on its track, taking
 * off and resting again. PlaneMotor does the moving and reports by signals; the handlers here
 * answer by setting State, which in turn decides what the motor does in the next frame. The
 * buttons and the timer on the plane's canvas drive the steps on the ground. Planes learn of each
 * other's track changes through one shared signal, and Init must give the plane its PlaneEntity
 * before it flies.
 */
namespace Airport;

/// <summary>One plane of the field: what it does, where it stands, and what happens when the child taps its buttons.</summary>
public sealed class PlaneMap : Component
{
    const int whale = 11;

    static readonly PerRun<Signal<PlaneMap>> trackChanged = new(() => new());
    static readonly PerRun<Signal> helped = new(() => new());
    /// <summary>A plane took a track, or left one.</summary>
    public static Signal<PlaneMap> TrackFreeOrOccupied => trackChanged.Value;
    /// <summary>The child has started something with a plane.</summary>
    public static Signal onLandPlane => helped.Value;

    /// <summary>Carries all that is seen.</summary>
    public required PlaneBody body;
    public required Sprite skin, skinShadow, shadowPlane;
    public required UIPlaneCanvas planeCanvas;
    public required Node PointForBus, PointForTrap, PointForBusBig, PointForTrapBig, PointPassagers;
    public int idPlane, currentTrackID, layerSkin = 101, layerInterface = 100;

    PlaneState state = PlaneState.ReadyToFly;
    /// <summary>
    /// The node's scale as Init found it. Scale() multiplies from here, so repeated calls do not
    /// pile up.
    /// </summary>
    Vector2 _scale = Vector2.One;
    /// <summary>
    /// The first is true from the start of a flight until a landing is settled or a near plane has
    /// used its chance; the second keeps the landing sound to once a landing.
    /// </summary>
    bool looksForTrack, soundedLanding;

    public PlaneEntity PlaneEntity { get; private set; } = null!;
    public PlaneMotor PlaneMotor { get; private set; } = null!;
    public PlaneTransform PlaneTransform { get; private set; } = null!;
    /// <summary>Where it lands or stands.</summary>
    public RunwayTrack? CurrentTrack { get; set; }
    /// <summary>It flies near the viewer and comes down by itself.</summary>
    public bool IsSpawnedNearPoints { get; set; }

    public Sprite Skin => skin;
    public Sprite SkinShadow => skinShadow;
    public Sprite SkinShadowPlane => shadowPlane;
    public UIPlaneCanvas PlaneCanvas => planeCanvas;
    public Node GetPointForBus => idPlane == whale ? PointForBusBig : PointForBus;

    public PlaneState State
    {
        get => state;
        set
        {
            // Switching the body on again makes PlaneBody settle at the plane's present place, so
            // it does not swing in from where it was last seen.
            state = value;
            // a resting plane waits behind the edge of the picture, where a pulled view could reach it
            body.Node.On = value is not (PlaneState.Waiting or PlaneState.ReadyToFly);
            // Told on each assignment, even when the value is the same.
            PlaneManager.instance?.PlaneChanged();
        }
    }

    protected override void OnWake()
    {
        PlaneMotor = Node.Need<PlaneMotor>();
        PlaneTransform = Node.Need<PlaneTransform>();
        PlaneMotor.StartedFlight.Add(this, StartFlight);
        PlaneMotor.EndedFlight.Add(this, Rest);
        PlaneMotor.PointOfNoReturnReached.Add(this, () => Show(PlaneButtonType.Land, false));
        PlaneMotor.PointOfYesReturnReached.Add(this, LookForTrack);
        // The motor raises this just before it starts the slow roll to the middle of the track, so
        // the plane is still moving when Repair begins.
        PlaneMotor.EndedLanding.Add(this, () => State = PlaneState.Repair);
        PlaneMotor.Reduction.Add(this, PlaneTransform.ReductionPlane);
        // Reduction comes in each frame of a landing, so SoundLanding must itself see to it that
        // it plays once.
        PlaneMotor.Reduction.Add(this, SoundLanding);
        PlaneMotor.Climb.Add(this, PlaneTransform.ClimbPlane);
        planeCanvas.TimerController.OnEndTimer.Add(this, EndTimer);
        // The canvas must have the Land and TakeOff buttons; the two for service may be missing
        // and are then skipped.
        planeCanvas.GetButton(PlaneButtonType.Land)!.OnClick.Add(this, LandOnClick);
        planeCanvas.GetButton(PlaneButtonType.TakeOff)!.OnClick.Add(this, TakeOff);
        planeCanvas.GetButton(PlaneButtonType.Refuling)?.OnClick.Add(this, Refuel);
        planeCanvas.GetButton(PlaneButtonType.LoadPass)?.OnClick.Add(this, LoadPassengers);
    }

    protected override void OnEnable()
    {
        // The signal is shared by the planes, so OnDisable has to take the handler off again, or a
        // disabled plane would go on answering.
        TrackFreeOrOccupied.Add(this, TrackChanged);
        GoToSceneButtonChild.onGoToMenu.Add(this, ForgetReward);
    }

    protected override void OnDisable()
    {
        TrackFreeOrOccupied.Remove(TrackChanged);
        GoToSceneButtonChild.onGoToMenu.Remove(ForgetReward);
    }

    /// <summary>
    /// PlaneMotor has no update of its own; it moves only through this call.
    /// </summary>
    protected override void OnUpdate() => PlaneMotor.Process();

    // ---- looks

    public void Init(PlaneEntity planeEntity)
    {
        PlaneEntity = planeEntity;
        idPlane = planeEntity.Id;
        skin.Picture = planeEntity.Skin;
        shadowPlane.Picture = planeEntity.ShadowPlane;
        body.PutOn(planeEntity);
        float factor = planeEntity.ScaleFactor;
        // These factors multiply the scale already there, so a second Init on the same plane would
        // compound them. For a large plane with factor 1.2 the skin gets 0.8 * 0.8 = 0.64,
        // skinShadow 1.2 and shadowPlane 0.8.
        skin.Node.Scale *= (factor - 0.4f) * (planeEntity.IsLarge ? 0.8f : 1);      // the largest would not fit between the signs and the sky
        skinShadow.Node.Scale *= factor;
        shadowPlane.Node.Scale *= factor - (planeEntity.IsLarge ? 0.4f : 0.3f);
        shadowPlane.Node.LocalPosition = new(shadowPlane.Node.LocalPosition.X, planeEntity.IsLarge ? -1.45f : -1.37f, 0);
        if (planeEntity.IsLarge) planeCanvas.Spread(1.25f);
        _scale = Node.Scale;
        IsSpawnedNearPoints = false;
        PlaneTransform.KeepFlyingLook();
        SetOrders(layerSkin = 101, 100);
        State = PlaneState.ReadyToFly;
    }

    public void Scale(float factor) => Node.Scale = _scale * factor;

    public void SetLayerSkinPlane(int value)
    {
        // Adds to the layer, it does not set it: 5 on a rested plane gives 106 for the picture and
        // 107 for the canvas. Rest puts it back to 101, so flights do not add up.
        layerSkin += value;
        SetOrders(layerSkin, layerSkin + 1);
    }

    /// <summary>
    /// Ten lower than in flight, for example 96 and 97 after 106 and 107. layerSkin itself is
    /// unchanged, so calling it twice does no more.
    /// </summary>
    public void SetLayerSkinPlaneAfterSit() => SetOrders(layerSkin - 10, layerSkin - 9);

    internal void SetOrders(int picture, int canvas)
    {
        skin.Node.Need<SortingGroup>().Order = picture;
        planeCanvas.Node.Need<SortingGroup>().Order = canvas;
    }

    void Show(PlaneButtonType button, bool visible) => planeCanvas.GetButton(button)?.SetActive(visible);

    // ---- in the air

    void StartFlight()
    {
        // The motor has already set start and goal when this runs. From State = Flying on, Process
        // moves the plane.
        looksForTrack = true;
        ForgetReward();     // the field may have been left in the middle of the last take-off
        State = PlaneState.Flying;
        // Counted down again in Rest, so each started flight must end there for the number to stay
        // right.
        if (PlaneManager.instance is { } planes) planes.countPlaneMap++;
    }

    /// <summary>High up on the right: the child can call it down, and a near plane comes by itself.</summary>
    void LookForTrack()
    {
        // Called in each frame of flight before the point of no return. When no track is to be had
        // the button is left as it is; TrackChanged takes care of hiding it.
        if (!looksForTrack || PlaneRunway.Instance is not { } runway || !runway.HasAvailableTrack(this)) return;
        var free = runway.GetFreeTracks(this);
        if (!IsSpawnedNearPoints)
        {
            // One free track whose start is far enough away will do, and the answer is worked out
            // anew as the plane flies on.
            Show(PlaneButtonType.Land, free.Exists(t => Vector2.Distance(Node.Place, t.StartTrackPoint.Place) > runway.MinimumDistanceToLanding));
            return;
        }
        looksForTrack = false;      // one chance a flight: too close now is too close later
        Vector2 start = free[0].StartTrackPoint.Place;
        // It needs more than twice the minimum distance and must be over 4 units to the right of
        // the track's start. Otherwise it flies on to the end without landing.
        if (Vector2.Distance(Node.Place, start) <= 2 * runway.MinimumDistanceToLanding || Node.Place.X <= start.X + 4) return;
        Show(PlaneButtonType.Land, false);
        Land(free[0]);
    }

    void TrackChanged(PlaneMap sender)
    {
        if (sender == this || State != PlaneState.Flying || IsSpawnedNearPoints) return;
        // A sender that is landing or taking off hides the button here for now; if a track is
        // still free, LookForTrack shows it again in the next frame. Only a sender still flying,
        // one that found no track, can show it directly.
        Show(PlaneButtonType.Land, !PlaneMotor.IsPastReturn && sender is { State: PlaneState.Flying, IsSpawnedNearPoints: false } && PlaneRunway.Instance!.HasAvailableTrack(this));
    }

    void Rest()
    {
        // After a take-off the motor saves the planes once this has returned, so Waiting and the
        // cleared reward are already in place by then.
        State = PlaneState.Waiting;
        SetOrders(layerSkin = 101, 100);
        // Two stages of rest: Waiting for the plane's own pause, then ReadyToFly.
        After(PlaneEntity.TimeToNextFlight, () => State = PlaneState.ReadyToFly);
        if (PlaneManager.instance is { } planes) planes.countPlaneMap--;
        ForgetReward();
    }

    /// <summary>One take-off pays once; after the flight the next one counts.</summary>
    void ForgetReward()
    {
        var saved = World.Current.Saved;
        // Only an existing entry is reset, so a plane that was never paid gets none.
        if (saved.Has(PlaneTransform.PaidKey)) saved.Set(PlaneTransform.PaidKey, 0);
    }

    // ---- landing

    void LandOnClick()
    {
        // A tap that comes after the landing has begun does nothing.
        if (State != PlaneState.Flying) return;
        AudioController.PlaySound("Bagaj na eskalator", volume_override: 0.7f);
        Show(PlaneButtonType.Land, false);
        // The track may have gone to another plane since the button appeared. Then this is null,
        // the plane keeps flying, and onLandPlane is not raised.
        var track = PlaneRunway.Instance!.GetFreeTrack(this);
        if (track != null) onLandPlane.Raise();
        Land(track);
    }

    void Land(RunwayTrack? track)
    {
        if (track != null)
        {
            looksForTrack = soundedLanding = false;
            // StartLanding reads its goal from CurrentTrack, so the track must be set before it.
            CurrentTrack = track;
            currentTrackID = track.ID;
            PlaneRunway.Instance!.OccupyTrack(track);
            State = PlaneState.Landing;
            PlaneMotor.StartLanding();
        }
        // Raised without a track as well, while State is still Flying; that is the case in which
        // other planes may show their button at once.
        TrackFreeOrOccupied.Raise(this);
    }

    void SoundLanding()
    {
        // Without a PlaneManager the comparison with null is false, so the sound plays on the
        // first call.
        if (soundedLanding || Vector2.Distance(Node.Place, CurrentTrack!.StartTrackPoint.Place) >= PlaneManager.instance?.SoundLandingDistance) return;
        soundedLanding = true;
        AudioController.PlaySound("plane_landing", volume_override: 0.7f);
    }

    // ---- on the ground

    /// <summary>How long the fuel car or the bus stays.</summary>
    public float TaskSeconds => PlaneManager.IsOnline() ? RemoteSettings.GetFloat("DurationRefueling_" + PlaneEntity.Id, PlaneEntity.DurationRefueling) : PlaneEntity.DurationRefueling;

    void Refuel()
    {
        // Only a plane with a track can be served; otherwise the tap leaves button, state and
        // timer as they are.
        if (CurrentTrack is not { } track) return;
        BeginTask(PlaneButtonType.Refuling, PlaneState.Refuling);
        RefuelingController.Instance?.StartRefuling(track);
    }

    void LoadPassengers()
    {
        if (CurrentTrack is not { } track) return;
        BeginTask(PlaneButtonType.LoadPass, PlaneState.LoadingPass);
        // The task and its timer have already begun, so without a boarding controller the plane
        // still gets ready to leave.
        if (Map.LoadingPassengersController.Instance is not { } boarding) return;
        boarding.ForTrap(idPlane == whale ? PointForTrapBig : PointForTrap);
        boarding.StartLoading(0, GetPointForBus, track, PointPassagers, idPlane);
    }

    /// <summary>
    /// The common start of both services. The timer it sets running leads to EndTimer, which offers
    /// the take-off.
    /// </summary>
    void BeginTask(PlaneButtonType button, PlaneState task)
    {
        onLandPlane.Raise();
        body.Rejoice();
        Show(button, false);
        State = task;
        AudioController.PlaySound("Bahaji2");
        RunTimer(TaskSeconds, task);
    }

    void RunTimer(float seconds, PlaneState task)
    {
        planeCanvas.TimerController.Node.On = true;
        planeCanvas.TimerController.StartTimer(seconds, task);
    }

    /// <summary>
    /// This and the next one resume a service with the time that is left. Unlike BeginTask they
    /// raise no signal, play no sound and leave State alone.
    /// </summary>
    public void RefulingAfterLoading(float timeLeft) => RunTimer(timeLeft, PlaneState.Refuling);
    public void LoadingPassAfterLoadingGame(float timeLeft) => RunTimer(timeLeft, PlaneState.LoadingPass);
    public void RepairLoading() => Node.Need<PlaneTaskManager>().ShowRandomTask();

    /// <summary>All is done: it can leave.</summary>
    public void EndTimer(float left)
    {
        // The fuel car is told only if it stands at this plane's track, so that a car serving
        // another plane keeps its time.
        if (RefuelingController.Instance is { } car && car.Track == CurrentTrack) car.SetTimer(0);
        planeCanvas.TimerController.Hide();
        Show(PlaneButtonType.TakeOff, true);
        body.Rejoice();
        // The loop is shared, so it stops only when no other plane's timer is running.
        if (!OthersAreServed) AudioController.StopSound("plane_refueling_loop", StreamGroup.FX);
        AudioController.PlaySound("Bagaj");
    }

    // the pump of another plane goes on gurgling
    bool OthersAreServed => PlaneManager.instance?.instantiatedPlanes.Exists(p => p != this && p.planeCanvas.TimerController.IsRunning) ?? false;

    void TakeOff()
    {
        // A second tap would free the track and start the take-off run again.
        if (State == PlaneState.TakeOff) return;
        onLandPlane.Raise();
        World.Current.Saved.Set("AwardTakeOff", 1);
        AudioController.PlaySound("Bahaji2");
        State = PlaneState.TakeOff;
        // The track is given up as soon as the plane starts to roll, and before the signal, so
        // that listeners find it free.
        if (CurrentTrack != null) PlaneRunway.Instance!.FreeTrack(this);
        TrackFreeOrOccupied.Raise(this);
        Show(PlaneButtonType.TakeOff, false);
        PlaneMotor.StartTakeOff();
    }
}
