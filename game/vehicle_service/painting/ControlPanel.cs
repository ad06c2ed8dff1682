namespace Airport.VehicleService.Painting;

/// <summary>
/// The box with the two buttons of the lift. It comes down from the ceiling when it is needed; until it hangs in reach
/// its buttons do nothing. A child that only ever taps gets there, too.
/// </summary>
public sealed class ControlPanel : Component
{
    public enum ControlState { off, tryTurnOn, on }

    const float SlideTime = 1, ShortPress = 0.3f;
    /// <summary>For a child that only taps, each tap lifts for so many seconds, a quarter of the way.</summary>
    const float TapWorks = 0.5f;

    public required Node startPoint, positionForWork;
    public required LiftButton up, down;
    public required Sprite SignalLight;
    public required Picture redColorLight, greenColorLight;
    public required PersonBase guide;

    public ControlState state { get; private set; }
    float pressedAt;
    readonly OnlyTaps taps = new();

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
        Cancel(ButtonUp.Raise);
        ButtonPress.Raise(button == up ? "up" : "down");
    }

    void Release()
    {
        if (state != ControlState.on || !up.pressedLook.On && !down.pressedLook.On) return;
        up.pressedLook.On = down.pressedLook.On = false;
        bool isTap = Time.Now - pressedAt < ShortPress;
        if (taps.Count(isTap))
        {
            After(TapWorks, ButtonUp.Raise);
            return;
        }
        // whoever only taps it hears that it wants to be held
        if (isTap && !AudioControllerHelper.IsVoiceSpeaking()) guide.SayMeanwhile("hp-046");
        ButtonUp.Raise();
    }
}

/// <summary>One button of the box.</summary>
public sealed class LiftButton : Component, IPress, IHold
{
    public required Node pressedLook;
    public readonly Signal Pressed = new(), Released = new();

    void IPress.OnPress(Touch touch) => Pressed.Raise();
    void IRelease.OnRelease(Touch touch) => Released.Raise();
}
