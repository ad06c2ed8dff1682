namespace Airport;

/// <summary>A place near an edge moves inwards where a narrow window would hide whoever stands there.</summary>
public sealed class KeepsInSight : FitsWindow
{
    /// <summary>So far from the edge.</summary>
    public required float margin;
    float own;

    protected override void OnWake()
    {
        own = Node.Place.X;
        Fit();
    }

    protected override void Fit()
    {
        if (Camera.Main is { } camera) Node.Place = Node.Place with { X = Math.Clamp(own, camera.View.Left + margin, camera.View.Right - margin) };
    }
}
