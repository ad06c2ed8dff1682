public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>
/// Where the finger is in the world, and where it was a frame ago. Tells those who want to know what it does. The game
/// that uses it calls <see cref="Process"/> in every frame.
/// </summary>
public class InputManager : Component
{
    static readonly Living<InputManager> living = new();
    public static InputManager? Instance => living.Value;

    readonly List<InputBase> focused = [];
    Vector2 touchPosition, prevTouchPosition, deltaPosition;
    bool lockTouchListener;
    Touch? touch;

    protected override void OnWake() => living.Value = this;

    public void Init()
    {
        Release();
        touchPosition = prevTouchPosition = deltaPosition = default;
    }

    public void Release()
    {
        focused.Clear();
        lockTouchListener = false;
    }

    public void Process()
    {
        var input = World.Current.Input;
        prevTouchPosition = touchPosition;
        if (input.WasPressed) FindExit();
        if (lockTouchListener) return;
        bool begins = input.WasPressed;
        bool isNew = input.Touch != null && input.Touch != touch;        // it may have come down before anybody asked
        touch = input.Touch ?? touch;
        if (touch != null && (input.IsDown || input.WasReleased))
        {
            var phase = begins ? TouchPhase.Began : touch.Lost ? TouchPhase.Canceled : input.WasReleased ? TouchPhase.Ended
                : touch.World == touchPosition ? TouchPhase.Stationary : TouchPhase.Moved;
            if (!begins)
                for (int i = focused.Count - 1; i >= 0; i--) Touch(focused[i], phase, touch.World, true);
            CheckTouch(phase, touch.Screen);
            touchPosition = touch.World;
            if (isNew) prevTouchPosition = touchPosition;
        }
        deltaPosition = touchPosition - prevTouchPosition;
    }

    /// <summary>Things tagged "exit" lead to the book of scenes, also while nobody else hears a touch.</summary>
    static void FindExit()
    {
        if (Camera.Main is not { } camera) return;
        var point = camera.ToWorld(World.Current.Input.Position);
        if (World.Current.Colliders.All.Any(c => c.Node.Tag == "exit" && c.Contains(point))) SceneLoader.SwitchToScene(Scenes.MainMenu);
    }

    /// <summary>Tells whoever lies under the finger.</summary>
    public void CheckTouch(TouchPhase phase, Vector2 screen)
    {
        if (World.Current.Input.Under(screen, out _)?.Get<InputBase>() is { } below) Touch(below, phase, Camera.Main?.ToWorld(screen) ?? screen, false);
    }

    public bool Touch(InputBase? receiver, TouchPhase phase, Vector2 point, bool focus)
    {
        if (!receiver.Alive() || receiver.focus != focus) return false;
        return phase switch
        {
            TouchPhase.Began => receiver.OnTouchDown(point),
            TouchPhase.Ended => receiver.OnTouchUp(point),
            TouchPhase.Canceled => receiver.OnTouchExit(point),
            _ => receiver.OnTouchMove(point),
        };
    }

    public Vector2 GetTouchPosition() => touchPosition;
    public Vector2 GetDeltaPosition() => deltaPosition;
    public void LockListener(bool locked) => lockTouchListener = locked;
    public bool IsListenerLocked() => lockTouchListener;

    public bool HasFocusedObjects() => focused.Count > 0;
    public void SetFocus(InputBase input) => focused.Add(input);
    public void RemoveFocus(InputBase input) => focused.Remove(input);
    public void ClearFocus() => focused.Clear();
}
