namespace Airport;

/// <summary>Little children tap the plane and not its button: it means the same.</summary>
public sealed class PlaneTouch : Control, IClick
{
    public required UIPlaneCanvas canvas;
    public required Collider shape;
    UIPlaneButton? button;

    UIPlaneButton? Shown => canvas.Buttons.FirstOrDefault(b => b.Node.IsActive);

    // with nothing to offer it lets the finger through
    protected override void OnUpdate() => shape.Enabled = Shown != null;

    public override void OnPress(Touch touch)
    {
        button = Shown;
        Image = button?.Get<Image>();
        base.OnPress(touch);
    }

    public void OnClick(Touch touch)
    {
        if (button is { Node.IsActive: true }) button._button.Click();
    }
}
