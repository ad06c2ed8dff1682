using Directions;

namespace Game.FingerTutorials;

/// <summary>
/// Shows a child what to do: taps the target, drags there from its own node, or circles around that.
/// <code>apple.Add(new FingerTutorial { _target = basket, _gestureType = GestureType.DragAndDrop }).DelayedShowAndRepeat(5);</code>
/// </summary>
public sealed class FingerTutorial : HandTutorial
{
    public GestureType _gestureType;
    public float _delay = 1;

    IGesture? _gesture;
    bool _isRepeatingAnimation;

    /// <summary>Raised after every showing.</summary>
    public readonly Signal OnComplete = new();
    /// <summary>A showing is planned, runs or is repeated; another one is not accepted.</summary>
    public bool IsAnimating { get; set; }

    protected override void OnWake()
    {
        base.OnWake();
        _gesture ??= CreateGesture(_gestureType);
        _gesture?.Initialize(Finger, _speed);
    }

    public static IGesture? CreateGesture(GestureType type) => type switch
    {
        GestureType.Touch => new TouchGesture(),
        GestureType.DragAndDrop => new DragAndDropGesture(),
        GestureType.Rotation => new RotationGesture(),
        _ => null,
    };

    public void DelayedShowOnce() => DelayedShowOnce(_delay);
    public void DelayedShowOnce(float delay) => Accept(delay > 0 ? delay : _delay, false);
    public void DelayedShowAndRepeat(float delay) => Accept(delay, true);

    void Accept(float delay, bool repeat)
    {
        if (IsAnimating) return;
        IsAnimating = true;
        _isRepeatingAnimation = repeat;
        Plan(delay, repeat);
    }

    public void Show()
    {
        if (_gesture != null) Begin();
    }

    public override void Hide()
    {
        base.Hide();
        IsAnimating = false;
    }

    public void SetDirection(DirectionType direction) => (_gesture ??= CreateGesture(_gestureType))?.SetDirection(direction);

    protected override Func<IEnumerator> Aim()
    {
        Vector3 start = new(PointingHand.PlaceOf(Node), Node.Position.Z), target = new(PointingHand.PlaceOf(_target!), _target!.Position.Z);
        return () => _gesture!.ExecuteGesture(start, target);
    }

    protected override void Ended()
    {
        if (!_isRepeatingAnimation) IsAnimating = false;
        OnComplete.Raise();
    }
}
