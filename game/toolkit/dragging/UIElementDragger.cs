/// <summary>A card on the screen, such as a passport, that a finger drags. Let go, it returns.</summary>
public class UIElementDragger : Component, IPress, IRelease, IDrag
{
    const float LiftTime = 0.1f;

    static readonly PerRun<Action?> clicked = new();
    /// <summary>Somebody has found out that a card can be taken: raised at the first press of each.</summary>
    public static Action? onClickCard { get => clicked.Value; set => clicked.Value = value; }

    /// <summary>It may be taken at all; it may be taken now.</summary>
    public bool canTouch = true, canDrag = true;
    public bool dragging;
    /// <summary>Heard when a finger takes it up; null where the game has a sound of its own for that.</summary>
    public string? takenSound = "tap_bag";
    /// <summary>So long it flies back.</summary>
    public float wayBack = 1;
    /// <summary>It returns to where it was taken last, not to where it woke.</summary>
    public bool InitPositionOnClick { get; set; }
    public readonly Signal dropEvent = new();
    /// <summary>A finger wants it, but it may not be taken.</summary>
    public readonly Signal Refused = new();
    /// <summary>At every step of a finger that pressed it, also if the card stays.</summary>
    public readonly Signal<Touch> Dragged = new();

    protected Vector3 initialElementPosition;
    protected Frame _rectTransform = null!;
    bool firstTouh = true;
    Tween? _returnToInitialPos;
    Vector2 finger;

    public bool CanTouch { get => canTouch; set => canTouch = value; }
    public bool Dragging { get => dragging; set => dragging = value; }

    protected override void OnWake()
    {
        _rectTransform = Node.NeedFrame();
        RememberPlace();
    }

    protected override void OnEnable() => canDrag = true;

    protected override void OnDisable()
    {
        if (!dragging && _returnToInitialPos is not { IsActive: true }) return;
        dragging = false;
        _returnToInitialPos?.Kill();
        _rectTransform.Position = new(initialElementPosition.X, initialElementPosition.Y);
        Lift(0, 0);
    }

    public virtual void OnPress(Touch touch)
    {
        if (canTouch && canDrag)
        {
            if (takenSound != null) AudioController.PlaySound(takenSound);
            if (InitPositionOnClick) RememberPlace();
            dragging = true;
            Node.SiblingIndex = int.MaxValue;
            Tween.Kill(Node);
            finger = Control.PointOn(Node.Parent!, touch.Screen);
            Lift(1, LiftTime);
        }
        else if (!canTouch) Refused.Raise();
        if (!firstTouh) return;
        firstTouh = false;
        onClickCard?.Invoke();
    }

    public virtual void OnDrag(Touch touch)
    {
        Dragged.Raise(touch);
        if (!dragging) return;
        var now = Control.PointOn(Node.Parent!, touch.Screen);
        _rectTransform.Position += now - finger;
        finger = now;
    }

    public virtual void OnRelease(Touch touch)
    {
        if (!dragging) return;
        DropElement(false);
        dropEvent.Raise();
    }

    /// <summary>Takes it out of the hand; with <paramref name="lastTouch"/> nobody takes it again.</summary>
    public void DropElement(bool lastTouch)
    {
        if (lastTouch) canTouch = false;
        canDrag = dragging = false;
        _returnToInitialPos = Node.FrameTo(new(initialElementPosition.X, initialElementPosition.Y), wayBack).OnDone(() =>
        {
            if (!dragging) Node.SiblingIndex = 0;
            canDrag = true;
        });
        Lift(0, wayBack);
    }

    public void ResetDragger() => firstTouh = canTouch = canDrag = true;

    void RememberPlace() => initialElementPosition = new(_rectTransform.Position, 0);

    void Lift(float height, float seconds)
    {
        if (Get<Renderer>() is not { } picture) return;
        if (seconds > 0) picture.LiftTo(height, seconds);
        else picture.Lift = height;
    }
}
