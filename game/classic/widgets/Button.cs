namespace Assets._Scripts.All;

public delegate void OnClick();

/// <summary>Shrinks while a finger or the mouse is on it. It wants a <see cref="Collider"/>, or to be a control.</summary>
public class SimpleButton1 : Component, IPress
{
    const int Speed = 3;

    Vector2 _startScale, _scleOffset;
    bool _mouseOverLock;

    protected override void OnStart() => (_startScale, _scleOffset) = (Node.Scale, 0.1f * Node.Scale);

    public void OnPress(Touch touch) => Rest(true);

    protected override void OnUpdate()
    {
        var input = World.Current.Input;
        Rest(input.IsPointing && input.Under(input.Position, out _) == Node);
    }

    void Rest(bool on)
    {
        if (_mouseOverLock == on) return;
        _mouseOverLock = on;
        Run(Ease(on));
    }

    IEnumerator Ease(bool down)
    {
        // once touched, it stays a little larger than it was
        var goal = down ? _startScale - _scleOffset : _startScale + _scleOffset;
        while (_mouseOverLock == down && Vector2.Distance(Node.Scale, goal) > 0.01f)
        {
            Node.Scale = Vector2.Lerp(Node.Scale, goal, Math.Min(1, Speed * Time.Delta));
            yield return null;
        }
    }
}

/// <summary>The button of the older screens: <c>button.OnClick += belt.ConveyorGo</c>.</summary>
public sealed class Button : SimpleButton1, IRelease
{
    public event OnClick? OnClick;

    /// <summary>A press counts wherever the finger is lifted.</summary>
    public void OnRelease(Touch touch)
    {
        if (touch.Lost) return;
        if (OnClick == null) Log.Warning("OnClick not Set");
        try { Click(); }
        catch (Exception e) { Log.Error("OnClick not Set", e); }
    }

    /// <summary>As if it was pressed.</summary>
    public void Click() => OnClick?.Invoke();
}
