namespace Airport.VehicleService.Painting;

/// <summary>
/// The box with the two buttons of the lift. It comes down from the ceiling when it is needed; until it hangs in reach
/// its buttons do nothing.
/// </summary>
public sealed class ControlPanel : Component
{
    public enum ControlState { off, tryTurnOn, on }

    const float SlideTime = 1, ShortPress = 0.3f;

    public required Node startPoint, positionForWork;
    public required LiftButton up, down;
    public required Sprite SignalLight;
    public required Picture redColorLight, greenColorLight;
    public required PersonBase guide;

    public ControlState state { get; private set; }
    float pressedAt;

    /// <summary>"up" or "down".</summary>
    public readonly Signal<string> ButtonPress = new();
    public readonly Signal ButtonUp = new();

    protected override void OnWake()
    {
        foreach (var button in new[] { up, down })
        {
            button.Pressed.Add(this, () => Press(button));
            button.Released.Add(this, Release);
        }
    }

    public void ActivateControlPanel()
    {
        state = ControlState.tryTurnOn;
        SignalLight.Picture = greenColorLight;
        Slide(positionForWork.Place).OnDone(() => state = ControlState.on);
    }

    public void TurnOffAndHideControlPanel()
    {
        Release();
        state = ControlState.off;
        SignalLight.Picture = redColorLight;
        Slide(startPoint.Place);
    }

    Tween Slide(Vector2 goal) => Node.MoveTo(goal, SlideTime);

    void Press(LiftButton button)
    {
        if (state != ControlState.on) return;
        AudioController.PlaySound("knopka");
        button.pressedLook.On = true;
        pressedAt = (float)Time.Now;
        TutorialManager.Instance?.TurnOff();
        ButtonPress.Raise(button == up ? "up" : "down");
    }

    void Release()
    {
        if (state != ControlState.on) return;
        // whoever only taps it hears that it wants to be held
        bool isHeld = up.pressedLook.On || down.pressedLook.On;
        if (isHeld && Time.Now - pressedAt < ShortPress && !AudioControllerHelper.IsVoiceSpeaking()) guide.SayMeanwhile("hp-046");
        up.pressedLook.On = down.pressedLook.On = false;
        ButtonUp.Raise();
    }
}

/// <summary>One button of the box.</summary>
public sealed class LiftButton : Component, IPress, IRelease
{
    public required Node pressedLook;
    public readonly Signal Pressed = new(), Released = new();

    void IPress.OnPress(Touch touch) => Pressed.Raise();
    void IRelease.OnRelease(Touch touch) => Released.Raise();
}
