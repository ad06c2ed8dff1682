using Game.GUI;
using timBOtak.Extensions;

namespace Game.TireService;

/// <summary>The jack: two sleeves that slide out of one another and lift the plane.</summary>
public sealed class Jack : Component
{
    const float Near = 0.01f;

    public required Node _liftPoint, _outerSection, _innerSection, _topLamp, _bottomLamp;
    public float _outerStroke = 1.4f, _innerStroke = 2.2f;
    /// <summary>Of both sleeves, in their own units a second.</summary>
    public float _speed = 1;
    public float _hideShowTime = 1;

    Vector3 _outerStartPosition, _outerFinishPosition, _innerStartPosition, _innerFinishPosition, _startPosition;
    Tween? _tween;
    bool _isAtBottom = true, _isAtTop;

    public readonly Signal OnShow = new(), OnHide = new(), OnTop = new(), OnBottom = new();
    /// <summary>Where it touches the plane, at every step.</summary>
    public readonly Signal<Vector3> OnLift = new();

    public bool IsVisible { get; private set; }

    protected override void OnStart()
    {
        _startPosition = Node.Position;
        (_outerStartPosition, _innerStartPosition) = (_outerSection.LocalPosition, _innerSection.LocalPosition);
        _outerFinishPosition = _outerStartPosition + new Vector3(0, _outerStroke, 0);
        _innerFinishPosition = _innerStartPosition + new Vector3(0, _innerStroke, 0);
        (_bottomLamp.On, _topLamp.On) = (true, false);
    }

    protected override void OnDisable() => _tween.KillAndClear();

    public void Show(Vector3 position, Action? onComplete)
    {
        if (IsVisible) return;
        _tween.KillAndClear();
        _tween = Node.MoveTo(position, _hideShowTime).OnDone(() =>
        {
            IsVisible = true;
            onComplete?.Invoke();
            OnShow.Raise();
        });
    }

    public void Hide()
    {
        if (!IsVisible) return;
        _topLamp.On = _bottomLamp.On = false;
        _tween.KillAndClear();
        _tween = Node.MoveTo(_startPosition, _hideShowTime).With(Eases.InCubic).OnDone(() =>
        {
            IsVisible = false;
            OnHide.Raise();
        });
    }

    public bool IsAtTop() => Is(_outerFinishPosition, _innerFinishPosition);
    public bool IsAtBottom() => Is(_outerStartPosition, _innerStartPosition);
    bool Is(Vector3 outer, Vector3 inner) => Vector3.Distance(_outerSection.LocalPosition, outer) < Near && Vector3.Distance(_innerSection.LocalPosition, inner) < Near;

    /// <summary>One step, as long as somebody holds the button.</summary>
    public void MoveUp()
    {
        if (!IsAtTop())
        {
            _isAtTop = false;
            Step(_outerFinishPosition, _innerFinishPosition, _bottomLamp);
        }
        if (!IsAtTop() || _isAtTop) return;
        (_isAtTop, _isAtBottom) = (true, false);
        OnTop.Raise();
        _topLamp.On = true;
    }

    /// <inheritdoc cref="MoveUp"/>
    public void MoveDown()
    {
        if (!IsAtBottom())
        {
            _isAtBottom = false;
            Step(_outerStartPosition, _innerStartPosition, _topLamp);
        }
        if (!IsAtBottom() || _isAtBottom) return;
        (_isAtBottom, _isAtTop) = (true, false);
        _bottomLamp.On = true;
        OnBottom.Raise();
    }

    void Step(Vector3 outer, Vector3 inner, Node lamp)
    {
        foreach (var (sleeve, goal) in new[] { (_outerSection, outer), (_innerSection, inner) })
        {
            Vector3 way = goal - sleeve.LocalPosition;
            float step = _speed * Time.Delta;
            sleeve.LocalPosition = way.Length() <= step ? goal : sleeve.LocalPosition + Vector3.Normalize(way) * step;
        }
        OnLift.Raise(_liftPoint.Position);
        lamp.On = false;
    }
}

/// <summary>Lets the hand control drive the jack: up from the bottom, then down from the top.</summary>
public sealed class JackController : Component
{
    public required Jack _jack;
    public required Node _jackPosition;
    public float _jackShowDelay = 1;
    public required RemoteControl _remoteControl;
    public required UIMovablePanel _controlPanel;

    bool _fromBottom = true, _isWorking;

    public readonly Signal OnStartWork = new();

    public Jack Jack => _jack;
    public RemoteControl Remote => _remoteControl;
    public UIMovablePanel ControlPanel => _controlPanel;
    /// <summary>The next way goes up.</summary>
    public bool FromBottom => _fromBottom;

    protected override void OnWake()
    {
        foreach (var end in new[] { _jack.OnBottom, _jack.OnTop })
        {
            end.Add(this, ChangeState);
            end.Add(this, StopWork);
        }
        _jack.OnTop.Add(this, _controlPanel.Hide);
        _remoteControl.OnTouchRelease.Add(this, StopWork);
        _remoteControl.OnTouch.Add(this, StartWork);
    }

    protected override void OnUpdate()
    {
        if (!_isWorking) return;
        if (_fromBottom) _jack.MoveUp();
        else _jack.MoveDown();
    }

    void StartWork(bool isUp)
    {
        if (isUp != _fromBottom || !_jack.IsVisible || (isUp ? _jack.IsAtTop() : _jack.IsAtBottom())) return;
        _isWorking = true;
        _remoteControl.OnLamp();
        OnStartWork.Raise();
    }

    void StopWork()
    {
        _isWorking = false;
        _remoteControl.OffLamp();
    }

    void ChangeState() => _fromBottom = !_fromBottom;

    public void DelayedShowJack() => After(_jackShowDelay, () => _jack.Show(_jackPosition.Position, _controlPanel.Show));
    public void DelayedHideJack() => After(_jackShowDelay, HideJack);

    public void HideJack()
    {
        _jack.Hide();
        _controlPanel.Hide();
    }
}
