namespace Scaner;

/// <summary>"This parcel is fine." It is the nose of the scanner, and there is another one beside the light table.</summary>
public sealed class OkButton : Component, IPress
{
    public readonly Signal OnPressed = new();
    /// <summary>Sinks for a moment.</summary>
    public required Animator look;

    public void OnPress(Touch touch)
    {
        look.Play("ButtonPress");
        OnPressed.Raise();
    }
}
