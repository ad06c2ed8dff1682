namespace Game.Scripts;

public enum DragItemState { NotReady, Ready, Dragging, Flying, InPosition }

/// <summary>
/// A thing on a canvas that is dragged and flies home when it is let go. One at a time moves in the whole scene. Picked
/// up it jumps aside, so that it shows beside the finger.
/// </summary>
public sealed class DragItem : Component, IPress, IDrag, IRelease, ITrigger
{
    static readonly PerRun<DragItem?> moving = new();
    static bool _isActive => moving.Value is { IsActive: true };

    public readonly Signal<DragItem> OnReady = new(), OnTouch = new();
    /// <summary>A finger wants it again too soon.</summary>
    public readonly Signal<DragItem> OnRefused = new();
    public readonly Signal<Touch> OnDrop = new();
    public readonly Signal<Collider> TriggerEntered = new();
    public float _moveBackTime = 0.3f, _minRepeatTapTime = 0.5f;
    public Vector2 _offset = new(-50, 50);

    Frame _rectTransform = null!;
    Vector2 _startPosition, finger;
    double lastPress = double.MinValue;

    public DragItemState State { get; private set; }

    protected override void OnWake()
    {
        _rectTransform = Node.NeedFrame();
        State = DragItemState.Ready;
    }

    // a scene that is left while a piece flies must not lock the next one
    protected override void OnDisable()
    {
        if (moving.Value != this) return;
        moving.Value = null;
        Tween.Kill(Node);
        if (State is DragItemState.Dragging or DragItemState.Flying) (_rectTransform.Position, State) = (_startPosition, DragItemState.Ready);
    }

    public void OnPress(Touch touch)
    {
        bool tooSoon = Time.RealNow - lastPress < _minRepeatTapTime;
        lastPress = Time.RealNow;
        if (State != DragItemState.Ready || _isActive) return;
        if (tooSoon)
        {
            OnRefused.Raise(this);
            return;
        }
        moving.Value = this;
        OnTouch.Raise(this);
        _startPosition = _rectTransform.Position;
        Raise(true);
        State = DragItemState.Dragging;
        _rectTransform.Position += _offset;
        finger = Control.PointOn(Node.Parent!, touch.Screen);
    }

    // controls of the world lie in their order, not in that of the tree
    void Raise(bool up)
    {
        Node.SiblingIndex = up ? int.MaxValue : 0;
        if (Get<Renderer>() is { } picture) picture.Order += up ? 10 : -10;
    }

    public void OnDrag(Touch touch)
    {
        if (State != DragItemState.Dragging) return;
        var now = Control.PointOn(Node.Parent!, touch.Screen);
        _rectTransform.Position += now - finger;
        finger = now;
    }

    public void OnRelease(Touch touch)
    {
        if (State != DragItemState.Dragging) return;
        MoveBack();
        OnDrop.Raise(touch);
    }

    public void OnEnter(Collider other) { if (State == DragItemState.Dragging) TriggerEntered.Raise(other); }

    public void MoveBack()
    {
        State = DragItemState.Flying;
        Node.FrameTo(_startPosition, _moveBackTime).OnDone(() =>
        {
            Raise(false);
            After(0.2f, SetReady);
        });
    }

    public void SetReady()
    {
        State = DragItemState.Ready;
        if (moving.Value == this) moving.Value = null;
        OnReady.Raise(this);
    }

    /// <summary>Flies to its place for good, out of the hand or from home.</summary>
    public void SetInPosition(Vector2 position, Action? onComplete)
    {
        if (State == DragItemState.Ready)
        {
            moving.Value = this;
            Raise(true);
        }
        State = DragItemState.Flying;
        Node.MoveTo(position, 0.2f).OnDone(() =>
        {
            Raise(false);
            State = DragItemState.InPosition;
            onComplete?.Invoke();
            if (moving.Value == this) moving.Value = null;
        });
    }
}
