/*
 * Turns the switching on and off of a component into a lock signal, and taps on it into a click
 * signal, both through static events, so a listener needs no reference to the blocker itself.
 */
namespace ZUB;

/// <summary>Lies over a canvas and keeps taps away from it; others can hear them.</summary>
public class CanvasBlocker : Component, IClick
{
    public delegate void Callback(bool locked);
    public delegate void ActionCallback();

    static readonly PerRun<Callback?> locked = new();
    static readonly PerRun<ActionCallback?> clicked = new();

    public static event Callback OnCanvasLocked { add => locked.Value += value; remove => locked.Value -= value; }
    public static event ActionCallback OnClick { add => clicked.Value += value; remove => clicked.Value -= value; }

    /// <summary>
    /// A listener that joins while a blocker is already on hears nothing until the next change.
    /// </summary>
    protected override void OnEnable() => locked.Value?.Invoke(true);
    protected override void OnDisable() => locked.Value?.Invoke(false);
    void IClick.OnClick(Touch touch) => clicked.Value?.Invoke();
}
