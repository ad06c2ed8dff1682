using timBOtak.Extensions;

namespace Airport.VehicleService.Workshop;

/// <summary>A part of the engine, whole or broken. A broken one can be dragged into the bin; its white ring shows where it was.</summary>
public sealed class DetailController : SpriteTouchHandler
{
    const float GlowTime = 1, ThrowTime = 1;

    /// <summary>One of <see cref="GameSettings.details"/>.</summary>
    public required string detailName;
    public required Picture look;
    public required Node glow;

    /// <summary>It lies in the bin.</summary>
    public bool Hide { get; private set; }
    public bool Broken { get; private set; }
    /// <summary>It may be dragged.</summary>
    public bool PlayPazleGame;

    public readonly Signal<DetailController> FingerUp = new();

    Tween? pulse;

    public Vector2 StartPosition => new(startPosition.X, startPosition.Y);

    public DetailController() => (dragOnTouch, speed, _dragSortingOrder) = (true, 10, 200);

    public override void TouchStart(Touch gesture)
    {
        if (PlayPazleGame && !Hide) base.TouchStart(gesture);
    }

    public override void TouchUp(Touch gesture)
    {
        if (!follow) return;
        base.TouchUp(gesture);
        FingerUp.Raise(this);
    }

    /// <summary>Flies away and shrinks.</summary>
    public void HideObj(Vector2 place)
    {
        Hide = true;
        Node.MoveTo(place, ThrowTime);
        Node.SizeTo(0.001f, ThrowTime);
    }

    /// <summary>In its place, whole or broken.</summary>
    public void AssignDetail(bool broken)
    {
        Broken = broken;
        PlayPazleGame = Hide = false;
        Tween.Kill(Node);
        Node.Position = startPosition;
        Node.Size = 1;
        SetOrderInLayer(_sortingOrder);
        Node.Need<Sprite>().Picture = look.Without("glow").With(broken ? "part:broken" : "part:whole");
        Glow(broken);
    }

    void Glow(bool on)
    {
        pulse.KillAndClear();
        glow.Size = 1;
        glow.On = on;
        if (on) pulse = glow.SizeTo(1.1f, GlowTime).Loop(-1, LoopKind.BackAndForth);
    }
}
