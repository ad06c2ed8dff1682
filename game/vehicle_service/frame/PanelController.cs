/// <summary>A bar of buttons on the screen that slides in from a side, and tells which button was pressed.</summary>
public sealed class PanelController : Component
{
    public delegate void MyDelegate();

    static readonly MyDelegate nothing = () => { };

    /// <summary>The ways on which it slides: one of them or both.</summary>
    public bool Horizontal, Vertical;
    public required Node panelRectTransform;
    public float xInvisiblePosition, xVisiblePosition, yInvisiblePosition, yVisiblePosition;
    /// <summary>How long a slide takes; 0 means half a second.</summary>
    public float second;
    public Action<string>? ButtonPressEvent;

    public void ShowPanel() => ShowPanel(nothing);
    public void ShowPanel(MyDelegate del) => Slide(xVisiblePosition, yVisiblePosition, del);
    public void HidePanel() => HidePanel(nothing);
    public void HidePanel(MyDelegate del) => Slide(xInvisiblePosition, yInvisiblePosition, del);

    void Slide(float x, float y, MyDelegate del)
    {
        var now = panelRectTransform.NeedFrame().Position;
        var goal = new Vector2(Horizontal ? x : now.X, Vertical ? y : now.Y);
        // whoever listens hears once for each way
        if (Horizontal) MovePanel(goal, del);
        if (Vertical) MovePanel(goal, del);
    }

    public void MovePanel(Vector2 target, MyDelegate del)
    {
        if (second == 0) second = 0.5f;
        panelRectTransform.FrameTo(target, second).With(Eases.Linear).OnDone(() => del());
    }

    public void PanelButtonPress(string state) => ButtonPressEvent?.Invoke(state);
}
