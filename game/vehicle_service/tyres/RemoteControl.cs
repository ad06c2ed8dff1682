namespace Game.TireService;

/// <summary>
/// A hand control with two buttons. A tool works as long as one of them is held. A child that only ever taps gets there,
/// too: after a few taps each of them does a part of the way.
/// </summary>
public sealed class RemoteControl : Component, IPress, IHold
{
    /// <summary>A shorter press is a slip of the finger.</summary>
    const float Least = 0.2f;

    public required RemoteButton _up, _down;
    public required Node _lampLight;
    /// <summary>Seconds that a tool goes on after a tap.</summary>
    public float _tapWorks = 0.55f;

    /// <summary>How long the finger lies there; null: it does not.</summary>
    float? held;
    readonly OnlyTaps taps = new();
    /// <summary>The button that works, true for the upper one.</summary>
    bool? working;

    /// <summary>True: the upper button.</summary>
    public readonly Signal<bool> OnTouch = new();
    public readonly Signal OnTouchRelease = new();
    /// <summary>A button was only tapped, but it wants to be held.</summary>
    public readonly Signal OnTap = new();

    bool IHold.Works => working != null;

    public void OnLamp() => _lampLight.On = true;
    public void OffLamp() => _lampLight.On = false;

    /// <summary>Only one of the buttons answers from now on.</summary>
    public void SelectButton(bool isUp) => (_up.Enabled, _down.Enabled) = (isUp, !isUp);

    public bool IsOverlap(RemoteButton button) => button.IsUnder(World.Current.Input.Position);
    bool? Under => IsOverlap(_up) ? true : IsOverlap(_down) ? false : null;

    public void OnPress(Touch touch) => held = 0;

    protected override void OnUpdate()
    {
        var button = held == null ? null : Under;
        _up.Look(button == true);
        _down.Look(button == false);
        if (held == null) return;
        held += Time.Delta;
        if (held < Least) return;
        // a finger that slips off a button and comes back goes on
        taps.Count(isTap: false);
        Cancel(LetGo);
        Work(button);
    }

    public void OnRelease(Touch touch)
    {
        bool isTap = held < Least;
        held = null;
        if (!isTap)
        {
            LetGo();
            return;
        }
        if (touch.Lost || Under is not { } button) return;
        if (!taps.Count(isTap))
        {
            OnTap.Raise();
            return;
        }
        Work(button);
        Cancel(LetGo);
        After(_tapWorks, LetGo);
    }

    /// <param name="button">null: none.</param>
    void Work(bool? button)
    {
        if (working == button) return;
        LetGo();
        working = button;
        if (button is { } isUp) OnTouch.Raise(isUp);
    }

    void LetGo()
    {
        if (working == null) return;
        working = null;
        OnTouchRelease.Raise();
    }

    protected override void OnDisable()
    {
        held = null;
        LetGo();
    }
}

/// <summary>One button of a hand control, up or pressed.</summary>
public sealed class RemoteButton : Component
{
    public required Node rest, pressed;

    public bool IsUnder(Vector2 screen) => Enabled && Node.Frame!.Area.Contains(Control.PointOn(Node, screen));
    public void Look(bool isPressed) => (rest.On, pressed.On) = (!isPressed, isPressed);
}
