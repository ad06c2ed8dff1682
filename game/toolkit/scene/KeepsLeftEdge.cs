namespace Airport;

/// <summary>
/// Where a narrow window would cut off who stands at the left, the view moves aside. What stands at the right edge is
/// only for show then.
/// </summary>
public sealed class KeepsLeftEdge : FitsWindow
{
    /// <summary>The view always reaches as far as this.</summary>
    public required float edge;

    protected override void OnWake() => Fit();

    protected override void Fit()
    {
        if (Camera.Main is { } camera) camera.Node.Place = camera.Node.Place with { X = Math.Min(0, edge + camera.Extent.X) };
    }
}
