namespace Airport;

/// <summary>A place near an edge moves inwards where a narrow window would hide whoever stands there.</summary>
public sealed class KeepsInSight : FitsWindow
{
    /// <summary>So far from the edge.</summary>
    public required float margin;
    float own, home;

    protected override void OnWake()
    {
        (own, home) = (Node.Place.X, Camera.Main?.Node.Place.X ?? 0);
        Fit();
    }

    /// <summary>Another window is noticed by itself, but not while the view is at quite another place: call this when it is back.</summary>
    public void FitAgain() => Fit();

    protected override void Fit()
    {
        if (Camera.Main is not { } camera || MathF.Abs(camera.Node.Place.X - home) > camera.View.Width) return;
        Node.Place = Node.Place with { X = Math.Clamp(own, camera.View.Left + margin, camera.View.Right - margin) };
    }
}
