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

    /// <summary>Another window is noticed by itself, but not while the view is at quite another place: call this when it is back, or to follow a close view.</summary>
    public void FitAgain() => Fit(camera => camera.Size);

    // whoever looks close at something just now will look back
    protected override void Fit() => Fit(SmartAspectRatio.WholeSize);

    void Fit(Func<Camera, float> seen)
    {
        if (Camera.Main is not { } camera || MathF.Abs(camera.Node.Place.X - home) > camera.View.Width) return;
        float middle = camera.Node.Place.X, reach = seen(camera) * camera.Aspect - margin;
        Node.Place = Node.Place with { X = Math.Clamp(own, middle - reach, middle + reach) };
    }
}
