using Directions;
using Game.Hints;
using Game.Scripts;
using timBOtak.Extensions;

namespace Game.TireService;

/// <summary>The wrench. A finger that circles anywhere around the bolt turns it; the wrong way it only slips back.</summary>
public sealed class Wrench : Component
{
    public required Hint _hint;
    public required FingerTutorial _tutorial;
    /// <summary>A larger step of the finger is a jump, not a turn.</summary>
    public float _maxDeltaAngle = 40;
    /// <summary>Full turns for a bolt.</summary>
    public int _revolutions = 3;

    /// <summary>Its order on the wall, behind everybody. In use it has its own.</summary>
    public int onWall = 1;

    /// <summary>For a child that only taps each tap turns it by itself: once around and a little more, so fast in a second.</summary>
    const float AloneAngle = 361, AloneSpeed = 600;

    int inUse;
    float _sumAngles, _lastAngle, _lastDeltaAngle, turnsAlone;
    bool _isUnscrew;
    Vector2 _startPosition;
    float startAngle;
    Tween? _tweenMove;

    public readonly Signal OnShow = new(), OnShowStart = new(), OnHide = new(), OnStartHiding = new();
    /// <summary>All of the turn on this bolt; below 0 while it gets loose.</summary>
    public readonly Signal<float> OnRotate = new();
    /// <summary>True: the bolt is loose.</summary>
    public readonly Signal<bool> OnFinishScrew = new();

    /// <summary>It is at the wheel.</summary>
    public bool IsVisible { get; private set; }
    /// <summary>It is on a bolt that wants to be turned.</summary>
    public bool IsReady { get; private set; }

    protected override void OnStart()
    {
        (_startPosition, startAngle, inUse) = (Node.Place, Node.LocalAngle, Node.Need<Sprite>().Order);
        Node.Need<Sprite>().Order = onWall;
        InitRotate();
    }

    protected override void OnDisable() => _tweenMove.KillAndClear();

    public void SetDirection(bool isUnscrew)
    {
        _isUnscrew = isUnscrew;
        InitRotate();
    }

    void InitRotate()
    {
        // rocking and circling hand go the way in which the finger has to go
        _hint.SetDirection(_isUnscrew ? DirectionType.Forward : DirectionType.Backward);
        _tutorial.SetRotationDirection(_isUnscrew ? RotationType.Clockwise : RotationType.Counterclockwise);
    }

    public float GetDragAngle(Vector2 cursorPosition)
    {
        Vector2 way = cursorPosition - Node.Place;
        return MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
    }

    /// <summary>The hand that shows how it is turned takes it along.</summary>
    protected override void OnLateUpdate()
    {
        if (!IsReady || _tutorial._finger is not { IsActive: true } hand) return;
        _hint.Hide();       // one thing at a time
        Node.LocalAngle = GetDragAngle(hand.Node.Place);
    }

    /// <summary>A finger begins here.</summary>
    public void Grab(Vector2 cursorPosition) => (_lastAngle, _lastDeltaAngle) = (GetDragAngle(cursorPosition), 0);

    /// <summary>A finger has gone on to here.</summary>
    public void Rotate(Vector2 cursorPosition)
    {
        float angle = GetDragAngle(cursorPosition), way = angle - _lastAngle, step = MathF.Abs(way);
        if (step > _maxDeltaAngle)
        {
            _lastAngle = angle;
            if (_isUnscrew) return;
            step = _lastDeltaAngle;
        }
        else
        {
            // as with a ratchet: small hands that only go to and fro get on, too
            _lastAngle = angle;
            if (_isUnscrew ? way <= 0 : way > 0) return;
            _lastDeltaAngle = step;
        }
        Turn(step);
    }

    public void TurnAlone()
    {
        turnsAlone = AloneAngle;
        OnUpdate();     // begins before anybody hears that the finger has gone: this tap was not in vain
    }

    protected override void OnUpdate()
    {
        float step = Math.Min(turnsAlone, AloneSpeed * Time.Delta);
        turnsAlone -= step;
        if (step > 0) Turn(step);
    }

    void Turn(float step)
    {
        if (!IsReady) return;
        Node.LocalAngle += _isUnscrew ? step : -step;
        _sumAngles += step;
        OnRotate.Raise(_isUnscrew ? -_sumAngles : _sumAngles);
        if (_sumAngles < 360 * _revolutions) return;
        IsReady = false;
        _sumAngles = 0;
        OnFinishScrew.Raise(_isUnscrew);
    }

    /// <summary>Goes to a bolt, and is ready there.</summary>
    public void MoveTo(Vector3 position, float duration)
    {
        OnShowStart.Raise();
        Node.Need<Sprite>().Order = inUse;
        _tweenMove.KillAndClear();
        _tweenMove = Node.MoveTo(position, duration).OnDone(() =>
        {
            IsReady = IsVisible = true;
            OnShow.Raise();
        });
    }

    /// <summary>Stays on the head of its bolt.</summary>
    public void MoveTo(Vector3 position) => Node.Position = position;

    public void Hide(float duration, Action? action)
    {
        if (!IsVisible) return;
        OnStartHiding.Raise();
        IsReady = false;
        _tweenMove.KillAndClear();
        Node.AngleTo(startAngle, duration);
        _tweenMove = Node.MoveTo(new Vector3(_startPosition, 0), duration).With(Eases.InBackBy(1.2f)).OnDone(() =>
        {
            IsVisible = false;
            Node.Need<Sprite>().Order = onWall;
            action?.Invoke();
            OnHide.Raise();
        });
    }
}

/// <summary>Hands the finger on to the wrench. While that is at the wheel, a finger anywhere takes it.</summary>
public sealed class WrenchController : Component, IPress, IDrag, IRelease
{
    public required Wrench _wrench;

    public readonly Signal OnTouch = new(), OnTouchRelease = new();
    public Wrench Wrench => _wrench;

    protected override void OnStart() => Node.Need<Collider>().Enabled = false;

    /// <summary>Now it can be taken, or no longer.</summary>
    public void Opens(bool value)
    {
        var collider = Node.Need<Collider>();
        (collider.Enabled, collider.Reach) = (value, Collider.Anywhere);
        if (value) World.Current.Input.HandOver(Node);
    }

    public void OnPress(Touch touch)
    {
        _wrench.Grab(touch.World);
        OnTouch.Raise();
    }

    public void OnDrag(Touch touch) => _wrench.Rotate(touch.World);

    public void OnRelease(Touch touch)
    {
        if (OnlyTaps.CountDrag(touch)) _wrench.TurnAlone();
        OnTouchRelease.Raise();
    }
}
