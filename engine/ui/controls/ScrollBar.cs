namespace Engine;

/// <summary>Shows which part of a <see cref="ScrollView"/> is seen, and moves it. It hides when everything is.</summary>
public sealed class ScrollBar : Control, IDrag
{
    float grabbed;

    /// <summary>The part that slides along the bar; it hangs on it.</summary>
    public required Node Handle;
    public bool Horizontal;

    internal ScrollView? View;

    float Length => View == null ? 1 : Math.Clamp(Horizontal ? View.View.Width / View.Whole.Width : View.View.Height / View.Whole.Height, 0.1f, 1);
    float Position => View == null ? 0 : Horizontal ? View.HorizontalPosition : View.VerticalPosition;

    public override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        // Beside the handle the bar is grabbed as if by the handle's middle.
        float at = Along(touch) - Position * (1 - Length);
        grabbed = at >= 0 && at <= Length ? at : Length / 2;
        OnDrag(touch);
    }

    public void OnDrag(Touch touch)
    {
        if (!IsHeld || View == null || Length >= 1) return;
        float to = (Along(touch) - grabbed) / (1 - Length);
        View.Velocity = default;
        if (Horizontal) View.HorizontalPosition = to;
        else View.VerticalPosition = to;
    }

    float Along(Touch touch)
    {
        Area area = Node.NeedFrame().Area;
        Vector2 share = (PointOn(Node, touch.Screen) - new Vector2(area.X, area.Y)) / area.Size;
        return Horizontal ? share.X : share.Y;
    }

    internal void Show()
    {
        float length = Length, low = Position * (1 - length);
        Node.On = length < 1;
        Frame frame = Handle.NeedFrame();
        frame.AnchorMin = Horizontal ? new(low, 0) : new(0, low);
        frame.AnchorMax = Horizontal ? new(low + length, 1) : new(1, low + length);
        (frame.Position, frame.Size) = (default, default);
    }
}
