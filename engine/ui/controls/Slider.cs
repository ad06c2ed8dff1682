namespace Engine;

/// <summary>Chooses a number, or only shows one: then it is not interactable.</summary>
public sealed class Slider : Control, IDrag
{
    float value;

    public readonly Signal<float> Changed = new();
    public float Least;
    public float Most = 1;
    public bool WholeNumbers;

    /// <summary>Grows with the value, by its <see cref="Image.Fill"/>.</summary>
    public Image? Bar;

    /// <summary>Stands at the end of the bar; it hangs on the slider.</summary>
    public Node? Knob;

    public float Value
    {
        get => value;
        set
        {
            float old = this.value;
            Set(value);
            if (this.value != old) Changed.Raise(this.value);
        }
    }

    /// <summary>The value as a part of the way, 0 to 1.</summary>
    public float Share
    {
        get => Most > Least ? Math.Clamp((value - Least) / (Most - Least), 0, 1) : 0;
        set => Value = Least + value * (Most - Least);
    }

    /// <summary>Changes it without telling anybody.</summary>
    public void Set(float to)
    {
        if (WholeNumbers) to = MathF.Round(to);
        value = Math.Clamp(to, Least, Math.Max(Least, Most));
        Show();
    }

    public override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        OnDrag(touch);
    }

    public void OnDrag(Touch touch)
    {
        Area area = Node.NeedFrame().Area;
        if (IsHeld && area.Width > 0) Share = (PointOn(Node, touch.Screen).X - area.X) / area.Width;
    }

    protected internal override void OnWake() => Set(value);

    void Show()
    {
        if (Bar.Alive()) Bar.Fill = Share;
        if (Knob.Alive()) Knob.NeedFrame().Anchor = new Vector2(Share, 0.5f);
    }
}
