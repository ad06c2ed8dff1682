namespace ZUB;

/// <summary>Base of what does something when a toggle on the same node is switched.</summary>
public abstract class ToggleButton : Component
{
    protected Toggle toggle = null!;
    protected Frame rectTransform = null!;
    public bool center_pivot = true;

    protected override void OnWake()
    {
        toggle = Get<Toggle>() ?? Node.Add(new Toggle());
        toggle.Changed.Add(this, OnValueChanged);
        rectTransform = Prepare(this, center_pivot);
    }

    public void SetToggle(bool param) => toggle.IsOn = param;
    protected abstract void OnValueChanged(bool val);

    /// <summary>Such controls also move during a pause, and around their middle.</summary>
    internal static Frame Prepare(Component c, bool center_pivot)
    {
        if (c.Get<Animator>() is { } animator) animator.Real = true;
        var rect = c.Node.NeedFrame();
        if (center_pivot) RectTransformUtils.CenterPivot(rect);
        return rect;
    }
}

/// <summary>Base of what does something when the button on the same node is tapped.</summary>
public abstract class ButtonClickHandler : Component
{
    protected Button button = null!;
    protected Frame rectTransform = null!;
    public bool center_pivot = true;

    protected override void OnWake()
    {
        button = Get<Button>() ?? Node.Add(new Button());
        button.Clicked.Add(this, OnButtonClick);
        rectTransform = ToggleButton.Prepare(this, center_pivot);
    }

    protected abstract void OnButtonClick();
}

/// <summary>Base of what does something when it is tapped itself, unless a control on the same node is closed.</summary>
public abstract class PointerClickBase : Component, IClick
{
    void IClick.OnClick(Touch eventData) => OnPointerClick(eventData);

    public virtual void OnPointerClick(Touch eventData)
    {
        if (Get<Control>() is not { IsUsable: false }) Click(eventData);
    }

    public abstract void Click(Touch eventData);
}

/// <summary>Tells others that it was tapped.</summary>
public class PointerClickHandler : PointerClickBase
{
    public event Action<Touch>? click;

    public override void Click(Touch eventData) => click?.Invoke(eventData);

    public PointerClickHandler OnClick(Action<Touch> click)
    {
        this.click += click;
        return this;
    }
}
