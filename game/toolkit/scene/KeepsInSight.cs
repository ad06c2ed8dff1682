using Engine;

namespace Airport;

/// <summary>A place near an edge moves inwards where a narrow window would hide whoever stands there.</summary>
public sealed class KeepsInSight : Component
{
    /// <summary>So far from the edge.</summary>
    public required float margin;
    float own;

    protected override void OnWake()
    {
        own = Node.Place.X;
        Fit();
    }

    protected override void OnEnable() => World.Current.Screen.Changed += Fit;
    protected override void OnDisable() => World.Current.Screen.Changed -= Fit;

    void Fit()
    {
        if (Camera.Main is { } camera) Node.Place = Node.Place with { X = Math.Clamp(own, camera.View.Left + margin, camera.View.Right - margin) };
    }
}
