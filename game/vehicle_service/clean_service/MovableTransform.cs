using timBOtak.Extensions;

namespace Game.GUI;

/// <summary>A thing that slides between two places.</summary>
public sealed class MovableTransform : Component
{
    /// <summary>null: the own node.</summary>
    public Node? _transform;
    public Vector3 _targetPosition, _defaultPosition;
    public Ease _easeToDefault = Eases.InOutSine, _easeToTarget = Eases.InOutSine;
    public float _moveTime = 0.5f;
    /// <summary>Places are seen from the parent; else from the world.</summary>
    public bool _useLocal = true;

    Tween? _tween;
    /// <summary>All that still move it: who turns back half way has two of them.</summary>
    readonly List<Tween> ways = [];
    Action? _arrive;
    bool _isInTarget;

    public readonly Signal InPosition = new();
    public bool IsInTarget => _isInTarget;
    public bool UseLocal => _useLocal;

    Node Moved => _transform ??= Node;
    Vector3 Place { get => _useLocal ? Moved.LocalPosition : Moved.Position; set { if (_useLocal) Moved.LocalPosition = value; else Moved.Position = value; } }

    protected override void OnWake() => _transform ??= Node;

    protected override void OnDisable()
    {
        if (_tween is not { IsActive: true }) return;
        foreach (var way in ways) way.KillAndClear();
        _arrive?.Invoke();      // half a way there it would stay, since it counts as arrived
    }

    // ---- to any place

    public void MoveTo(Vector3 position) => MoveTo(position, Eases.InOutSine);
    public void MoveTo(Vector3 position, Ease ease) => Begin(Start(position, ease).OnDone(InPosition.Raise));

    /// <summary>Only the caller hears of its end.</summary>
    public void MoveTo(Vector3 position, Action? OnComplete) => MoveTo(position, Eases.InOutSine, OnComplete);
    /// <inheritdoc cref="MoveTo(Vector3, Action)"/>
    public void MoveTo(Vector3 position, Ease ease, Action? OnComplete) => Begin(Start(position, ease).OnDone(() => OnComplete?.Invoke()));

    void Begin(Tween way)
    {
        ways.RemoveAll(w => !w.IsActive);
        ways.Add(_tween = way);
    }

    Tween Start(Vector3 position, Ease ease)
    {
        _arrive = () => Place = position;
        return (_useLocal ? Moved.LocalMoveTo(position, _moveTime) : Moved.MoveTo(position, _moveTime)).With(ease);
    }

    /// <summary>A curved way: each direction has its own ease.</summary>
    public void MoveTo(Vector3 position, Ease xEase, Ease yEase, Action? OnComplete)
    {
        if (_useLocal)
        {
            LocalMoveTo(position, xEase, yEase, OnComplete);
            return;
        }
        _arrive = () => Moved.Place = new(position.X, position.Y);
        Curve(Moved.MoveXTo(position.X, _moveTime), Moved.MoveYTo(position.Y, _moveTime), xEase, yEase, OnComplete);
    }

    /// <inheritdoc cref="MoveTo(Vector3, Ease, Ease, Action)"/>
    public void LocalMoveTo(Vector3 position, Ease xEase, Ease yEase, Action? OnComplete)
    {
        _arrive = () => Moved.LocalPosition = position with { Z = Moved.LocalPosition.Z };
        Curve(Moved.LocalMoveXTo(position.X, _moveTime), Moved.LocalMoveYTo(position.Y, _moveTime), xEase, yEase, OnComplete);
    }

    void Curve(Tween x, Tween y, Ease xEase, Ease yEase, Action? OnComplete)
    {
        Begin(x.With(xEase));
        Begin(y.With(yEase).OnDone(() =>
        {
            InPosition.Raise();
            OnComplete?.Invoke();
        }));
    }

    // ---- there and back

    public void MoveToTarget(Action? OnComplete = null)
    {
        if (Turn(true)) MoveTo(_targetPosition, _easeToTarget, OnComplete);
    }

    public void MoveToTarget(Ease xEase, Ease yEase, Action? OnComplete)
    {
        if (Turn(true)) MoveTo(_targetPosition, xEase, yEase, OnComplete);
    }

    public void MoveToDefault(Action? OnComplete = null)
    {
        if (Turn(false)) MoveTo(_defaultPosition, _easeToDefault, OnComplete);
    }

    public void MoveToDefault(Ease xEase, Ease yEase, Action? OnComplete)
    {
        if (Turn(false)) MoveTo(_defaultPosition, xEase, yEase, OnComplete);
    }

    bool Turn(bool toTarget)
    {
        if (_isInTarget == toTarget) return false;
        _isInTarget = toTarget;
        return true;
    }

    // ---- the two places

    public void SetDefaultPosition() => _defaultPosition = Place;
    public void SetTargetPosition() => _targetPosition = Place;
    public void SetTargetPosition(Vector2 position) => _targetPosition = new(position, 0);
    public void ApplyDefaultPosition() => Place = _defaultPosition;
    public void ApplyTargetPosition() => Place = _targetPosition;
}
