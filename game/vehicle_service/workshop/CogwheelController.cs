using SkiaSharp;

namespace Airport.VehicleService.Workshop;

/// <summary>A gear on the tray: small there, and as large as it is while a finger holds it.</summary>
public sealed class CogwheelController : SpriteTouchHandler
{
    public required SKColor colour;

    public readonly Signal<CogwheelController> SetAxis = new();

    float onTray;

    public CogwheelController() => (dragOnTouch, speed) = (true, 8);

    protected override void OnWake()
    {
        base.OnWake();
        onTray = Node.Size;
    }

    public override void TouchStart(Touch gesture)
    {
        base.TouchStart(gesture);
        Node.SizeTo(1, 0.15f);
    }

    public override void TouchUp(Touch gesture)
    {
        if (!follow) return;
        base.TouchUp(gesture);
        SetAxis.Raise(this);
    }

    /// <summary>Glides home and shrinks.</summary>
    public void TurnBackCogwheel()
    {
        TurnBack();
        Node.SizeTo(onTray, 0.4f);
    }

    /// <summary>It lies on the tray at once, or is used up.</summary>
    public void Reset(bool on = true)
    {
        Tween.Kill(Node);
        Node.On = on;
        Node.Position = startPosition;
        Node.Size = onTray;
        SetOrderInLayer(_sortingOrder);
    }
}
