/*
 * Switches its node on or off and tells listeners the new state, even when a call repeats the
 * state it has.
 */
namespace timBOtak.Components;

/// <summary>Appears and disappears, and tells of it.</summary>
public sealed class Panel : Component
{
    public readonly Signal<bool> OnVisibilityChanged = new();
    public bool IsVisible { get; set; }

    public void Show() => Turn(true);
    public void Hide() => Turn(false);

    void Turn(bool on)
    {
        Node.On = on;
        OnVisibilityChanged.Raise(on);
        IsVisible = on;
    }
}
