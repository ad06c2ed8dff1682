using Engine;

namespace Airport.Title;

/// <summary>A place at the right edge moves inwards where a narrow window would hide whoever stands there.</summary>
sealed class KeepsInSight : Component
{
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
        if (Camera.Main is { } camera) Node.Place = Node.Place with { X = Math.Min(own, camera.View.Right - margin) };
    }
}
