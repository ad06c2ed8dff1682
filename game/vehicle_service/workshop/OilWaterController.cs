namespace Airport.VehicleService.Workshop;

public enum WaterOil { water, oil }

/// <summary>A bottle on its tray. It grows in the hand, and pours when it is let go near its cap.</summary>
public sealed class OilWaterController : SpriteTouchHandler
{
    const float onTray = 0.45f;

    public required WaterOil type;
    /// <summary>The cap that calls for it, and the same bottle, pouring there; both are off at first.</summary>
    public required Node cap, place;
    public required PouringBottle pours;
    public float _scaleTime = 1;

    /// <summary>It is on its cap, and no finger takes it away again.</summary>
    public bool AtPosition;

    public readonly Signal<OilWaterController> PositionCheck = new();

    Tween? size;

    public OilWaterController() => (dragOnTouch, speed) = (true, 8);

    public override void TouchStart(Touch gesture)
    {
        if (AtPosition) return;
        TutorialManager.Instance?.SwellLater();
        base.TouchStart(gesture);
        ResizeTo(1, _scaleTime);
    }

    public override void TouchUp(Touch gesture)
    {
        if (!follow) return;
        base.TouchUp(gesture);
        PositionCheck.Raise(this);
    }

    public void BackToPanel()
    {
        AtPosition = false;
        Tween.Kill(Node);
        Node.On = true;
        Node.Place = ReturnPosition!.Place;
        Node.Size = onTray;
        SetOrderInLayer(_sortingOrder);
        cap.On = place.On = false;
    }

    public override void TurnBack()
    {
        base.TurnBack();
        ResizeTo(onTray, 0.5f);
    }

    /// <summary>"Take me!"; one that is held or on its way is left alone.</summary>
    public void ShowHelp()
    {
        if (!AtPosition && !follow) size = Node.SizeTo(onTray + 0.08f, 0.5f).Loop(-1, LoopKind.BackAndForth);
    }

    public void HideHelp()
    {
        if (!AtPosition && !follow && size is { IsActive: true }) ResizeTo(onTray, 0.2f);
    }

    void ResizeTo(float goal, float seconds)
    {
        size?.Kill();
        size = Node.SizeTo(goal, seconds);
    }
}
