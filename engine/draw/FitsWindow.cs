namespace Engine;

/// <summary>Something that depends on the shape of the window, which may change at any time.</summary>
public abstract class FitsWindow : Component
{
    protected internal override void OnEnable() => World.Current.Screen.Changed += Fit;
    protected internal override void OnDisable() => World.Current.Screen.Changed -= Fit;

    protected abstract void Fit();
}
