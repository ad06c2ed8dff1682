namespace Game.TireService;

/// <summary>Whatever it hangs on may lean: this stays as it is. A shadow lies on the floor, and the holes of a wheel keep their places.</summary>
sealed class Upright : Component
{
    /// <summary>Its size in the world, also on a larger plane; 0: it grows with what it hangs on.</summary>
    public float size;

    protected override void OnWake() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        Node.Angle = 0;
        if (size > 0 && Node.WorldScale.X is > 0 and var now) Node.Size *= size / now;
    }
}

/// <summary>A card in the world that always covers just what the camera shows, near or far.</summary>
sealed class FitsCamera : Component
{
    /// <summary>Half the height of the usual view.</summary>
    const float Usual = 5;

    protected override void OnWake() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        var view = Camera.Main!.View;
        Node.Place = view.Centre;
        Node.Size = view.Height / (2 * Usual * World.PixelsPerUnit);
        Node.NeedFrame().Size = view.Size / Node.Size;
    }
}

/// <summary>Whenever it is switched on it bursts out of nothing, fades, and is off again.</summary>
sealed class PopsAndFades : Component
{
    protected override void OnEnable()
    {
        var burst = Node.Need<Renderer>();
        (Node.Size, burst.Alpha) = (0.3f, 1);
        Node.SizeTo(1.3f, 0.7f).With(Eases.OutBack);
        burst.FadeTo(0, 0.4f).After(0.6f).OnDone(() => Node.On = false);
    }
}
