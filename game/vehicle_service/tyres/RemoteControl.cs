namespace Game.TireService;

/// <summary>A hand control with two buttons. A tool works as long as one of them is held.</summary>
public sealed class RemoteControl : Component, IPress, IRelease
{
    /// <summary>A shorter press is a slip of the finger.</summary>
    const float Least = 0.2f;

    public required RemoteButton _up, _down;
    public required Node _lampLight;

    Routine? waits;
    bool _isWorking;

    /// <summary>True: the upper button.</summary>
    public readonly Signal<bool> OnTouch = new();
    public readonly Signal OnTouchRelease = new();
    /// <summary>A button was only tapped, but it wants to be held.</summary>
    public readonly Signal OnTap = new();

    public void OnLamp() => _lampLight.On = true;
    public void OffLamp() => _lampLight.On = false;

    /// <summary>Only one of the buttons answers from now on.</summary>
    public void SelectButton(bool isUp) => (_up.Enabled, _down.Enabled) = (isUp, !isUp);

    public bool IsOverlap(RemoteButton button) => button.IsUnder(World.Current.Input.Position);

    public void OnPress(Touch touch)
    {
        waits?.Stop();
        waits = Run(Press());
    }

    IEnumerator Press()
    {
        yield return Least;
        if (IsOverlap(_up)) Begin(true);
        else if (IsOverlap(_down)) Begin(false);
    }

    void Begin(bool isUp)
    {
        _isWorking = true;
        OnTouch.Raise(isUp);
    }

    public void OnRelease(Touch touch)
    {
        bool isTap = waits is { IsRunning: true } && (IsOverlap(_up) || IsOverlap(_down));
        waits?.Stop();
        LetGo();
        if (isTap) OnTap.Raise();
    }

    void LetGo()
    {
        if (!_isWorking) return;
        _isWorking = false;
        OnTouchRelease.Raise();
    }

    protected override void OnUpdate()
    {
        bool isDown = waits is { IsRunning: true } || _isWorking;
        _up.Look(isDown && IsOverlap(_up));
        _down.Look(isDown && IsOverlap(_down));
        if (_isWorking && !IsOverlap(_up) && !IsOverlap(_down)) LetGo();
    }

    protected override void OnDisable() => LetGo();
}

/// <summary>One button of a hand control, up or pressed.</summary>
public sealed class RemoteButton : Component
{
    public required Node rest, pressed;

    public bool IsUnder(Vector2 screen) => Enabled && Node.Frame!.Area.Contains(Control.PointOn(Node, screen));
    public void Look(bool isPressed) => (rest.On, pressed.On) = (!isPressed, isPressed);
}
