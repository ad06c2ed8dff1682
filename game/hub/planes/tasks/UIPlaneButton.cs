namespace Airport;

public enum PlaneButtonType { Land, Refuling, TakeOff, TireService, Washing, Repairs, LoadPass, CleanService, None }

/// <summary>A round button over a plane.</summary>
public sealed class UIPlaneButton : Component
{
    /// <summary>Seconds from hop to hop, while nobody taps it.</summary>
    const float patience = 4;

    public required PlaneButtonType buttonType;
    public required Button _button;
    public readonly Signal OnClick = new();

    public PlaneButtonType ButtonType => buttonType;

    protected override void OnEnable()
    {
        _button.Clicked.Add(this, Click);
        Every(patience, patience, Hop);
    }

    protected override void OnDisable()
    {
        _button.Clicked.Remove(Click);
        Cancel(Hop);
    }

    void Hop() => Node.PunchSize(0.2f, 0.8f, 2);

    public void SetActive(bool active) => Node.On = active;
    public void Click() => OnClick.Raise();
}

/// <summary>The buttons and the timer of a plane; at most one of them is seen.</summary>
public sealed class UIPlaneCanvas : Component
{
    public required IReadOnlyList<UIPlaneButton> _buttons;
    public required TimerController timer;

    public IReadOnlyList<UIPlaneButton> Buttons => _buttons;
    public TimerController TimerController => timer;

    protected override void OnWake()
    {
        DisableButtons();
        timer.Hide();
    }

    public UIPlaneButton? GetButton(PlaneButtonType type) => _buttons.FirstOrDefault(b => b.ButtonType == type);
    /// <summary>Farther from the middle, for a larger plane.</summary>
    internal void Spread(float factor) { foreach (var child in Node.Children) child.LocalPosition *= factor; }

    public void DisableButtons() { foreach (var button in _buttons) button.SetActive(false); }
}
