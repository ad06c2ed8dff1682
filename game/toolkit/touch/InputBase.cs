/// <summary>Hears from the <see cref="InputManager"/> what a finger does on it. The answer tells whether it cares.</summary>
public abstract class InputBase : Component, IPress
{
    /// <summary>While the manager has it in focus it hears every touch, wherever that is, and none on itself alone.</summary>
    public bool focus;

    public virtual bool OnTouchDown(Vector2 point) => false;
    public virtual bool OnTouchUp(Vector2 point) => false;
    public virtual bool OnTouchMove(Vector2 point) => false;
    /// <summary>The window lost the finger.</summary>
    public virtual bool OnTouchExit(Vector2 point) => false;
    public bool IsFocused() => focus;

    void IPress.OnPress(Touch touch) { }        // only what listens is found under a finger
}
