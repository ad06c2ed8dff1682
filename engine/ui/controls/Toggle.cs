namespace Engine;

/// <summary>Is on or off; a tap changes it.</summary>
public sealed class Toggle : Control, IClick
{
    bool isOn;
    ToggleGroup? group;

    public readonly Signal<bool> Changed = new();

    /// <summary>Only seen while it is on: a tick, a frame.</summary>
    public Node? Mark;

    /// <summary>Of its toggles only one is on.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Leave(this);
            group = value;
            group?.Join(this);
        }
    }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || (!value && Group is { AllowNone: false } && Group.Chosen == this)) return;
            Set(value);
            Changed.Raise(value);
        }
    }

    /// <summary>Changes it without telling anybody.</summary>
    public void Set(bool on)
    {
        isOn = on;
        if (Mark.Alive()) Mark.On = on;
        if (on) Group?.Choose(this);
    }

    public void OnClick(Touch touch)
    {
        if (IsUsable) IsOn = !IsOn;
    }

    protected internal override void OnWake()
    {
        if (Mark.Alive()) Mark.On = isOn;
    }

    protected internal override void OnDestroy() => Group = null;
}

/// <summary>Toggles of which one is on: a tap on another one switches it off.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> toggles = [];

    /// <summary>A tap on the chosen one switches it off.</summary>
    public bool AllowNone;
    public Toggle? Chosen => toggles.Find(t => t.IsOn);

    internal void Join(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn) Choose(toggle);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    internal void Choose(Toggle chosen)
    {
        foreach (Toggle other in toggles.ToArray())
        {
            if (other == chosen || !other.IsOn) continue;
            other.Set(false);
            other.Changed.Raise(false);
        }
    }
}
