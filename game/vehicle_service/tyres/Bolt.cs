using Game.UI;
using timBOtak.Extensions;

namespace Game.TireService;

public enum BoltType { Circle, Triangle, Square, Pentagon }
public enum BoltState { ScrewedIn, Unscrewed, Hidden }

/// <summary>A bolt of the wheel, in the hole of its shape. Its collider stays when the bolt is missing.</summary>
public sealed class Bolt : Component
{
    public required BoltType _type;
    /// <summary>A burst of stars for a bolt that is home.</summary>
    public required Node _effect;
    public required Node _head, _body;
    public required Node _hidePosition;
    public float _hideTime = 1;
    /// <summary>A turn that loosens it, or tightens it.</summary>
    public float _maxAngle = 360;
    public int _hiddenBoltLayer = 35;
    /// <summary>So far the head of a loose one stands out.</summary>
    public float _lenght = 0.07f;

    Tween? _hideTween;
    Vector3 _screwedInPosition, _unscrewedPosition;
    BoltState _state;
    float? turnedFrom;
    Sprite _headRenderer = null!, _bodyRenderer = null!;
    int _initBoltLayer;

    public readonly Signal<BoltState> OnChangeState = new();
    /// <summary>It turns: where its head is.</summary>
    public readonly Signal<Vector3> OnScrew = new();

    public BoltType Type => _type;
    public BoltState State => _state;
    public Vector3 HeadPosition => _head.Position;

    protected override void OnWake()
    {
        (_headRenderer, _bodyRenderer) = (_head.Need<Sprite>(), _body.Need<Sprite>());
        _initBoltLayer = _bodyRenderer.Order;
        _screwedInPosition = _head.LocalPosition;
        _unscrewedPosition = new(_screwedInPosition.X, _screwedInPosition.Y - _lenght, 0);
    }

    protected override void OnDestroy() => _hideTween.KillAndClear();

    public void Init(BoltState state)
    {
        _state = state;
        turnedFrom = null;
        _head.On = _body.On = state != BoltState.Hidden;
        if (state == BoltState.Hidden) Node.LocalPosition = default;
        else _head.LocalPosition = state == BoltState.ScrewedIn ? _screwedInPosition : _unscrewedPosition;
    }

    public void ChangeState(BoltState state)
    {
        _state = state;
        turnedFrom = null;
        OnChangeState.Raise(state);
    }

    public void SetSortingOrder(int order) => (_headRenderer.Order, _bodyRenderer.Order) = (order + 1, order);

    /// <summary>Follows the wrench.</summary>
    /// <param name="angle">All that it was turned so far; below 0 it gets loose.</param>
    public void Rotate(float angle)
    {
        float from = turnedFrom ??= _head.LocalPosition.Y;
        _head.LocalAngle = -angle;
        // after the first turn it is in or out, and only turns
        float y = Math.Clamp(from + _lenght * angle / _maxAngle, _unscrewedPosition.Y, _screwedInPosition.Y);
        _head.LocalPosition = _head.LocalPosition with { Y = y };
        OnScrew.Raise(HeadPosition);
        if (angle <= -_maxAngle && _state == BoltState.ScrewedIn) ChangeState(BoltState.Unscrewed);
        if (angle < _maxAngle || _state != BoltState.Unscrewed) return;
        ChangeState(BoltState.ScrewedIn);
        _effect.On = true;
    }

    /// <summary>A loose one falls down.</summary>
    public void Hide()
    {
        SetSortingOrder(_hiddenBoltLayer);
        _hideTween.KillAndClear();
        _hideTween = Node.MoveTo(_hidePosition.Place, _hideTime).With(Eases.InBackBy(0.4f)).OnDone(() =>
        {
            ChangeState(BoltState.Hidden);
            Init(BoltState.Hidden);
            SetSortingOrder(_initBoltLayer);
        });
    }
}

/// <summary>A spare bolt on the tray. It jumps into the hole of its shape as soon as it touches it.</summary>
public sealed class UIBolt : Component, ITrigger
{
    public required BoltType _type;
    /// <summary>The place that it belongs to.</summary>
    public required Bolt bolt;

    public readonly Signal OnSet = new();
    public BoltType Type => _type;

    // a quick hand lets go before anybody has noticed that they touch
    protected override void OnWake() => Node.Need<UIMovableItem>().OnTapUp.Add(this, () =>
    {
        if (Node.Need<Collider>().Touches(bolt.Node.Need<Collider>())) Set();
    });

    void ITrigger.OnEnter(Collider other)
    {
        if (other.Node == bolt.Node) Set();
    }

    void Set()
    {
        if (!Node.On || bolt.State != BoltState.Hidden) return;
        var held = Node.Place;
        Hide();
        bolt.Init(BoltState.Unscrewed);
        bolt.Node.Place = held;
        bolt.Node.LocalMoveTo(Vector2.Zero, 0.12f);
        OnSet.Raise();
    }

    public void Hide() => ShowHide(false);
    public void Show() => ShowHide(true);
    public void ShowHide(bool isShow) => Node.On = isShow;
}
