using Directions;

namespace Game.Hints;

/// <summary>
/// Lets a thing swell or rock until the child takes it.
/// <code>apple.Add(new Hint()).DelayedShowAndRepeat(5);</code>
/// </summary>
public sealed class Hint : Component
{
    /// <summary>null: the own node.</summary>
    public Node? _target;
    public HintAnimationType _animationType;
    public float _delay = 1, _period = 3;
    /// <summary>Seconds of one half, there or back.</summary>
    public float _duration = 1;
    /// <summary>Halves of one play.</summary>
    public int _loops = 4;
    /// <summary>How many times its size it grows to, or the angle it rocks by.</summary>
    public float _animationParameter = 1.15f;

    IHintAnimation? _hintAnimation;
    bool _isRepeatingAnimation;

    /// <summary>Raised after every play.</summary>
    public readonly Signal OnComplete = new();
    /// <summary>A play is planned, runs or is repeated; another one is not accepted.</summary>
    public bool IsAnimating { get; set; }

    // made when it is first needed: a scene may hide a hint, or tell its direction, before it ever woke
    IHintAnimation Animation
    {
        get
        {
            if (_hintAnimation != null) return _hintAnimation;
            _hintAnimation = _animationType == HintAnimationType.Rotation ? new RotationAnimation() : new ScalingAnimation();
            _hintAnimation.OnComplete.Add(this, CompleteAnimation);
            return _hintAnimation;
        }
    }

    protected override void OnDisable() => Hide();

    public void DelayedShowOnce() => DelayedShowOnce(_delay);

    public void DelayedShowOnce(float delay)
    {
        if (Accepts(repeat: false)) After(delay > 0 ? delay : _delay, Play);
    }

    public void DelayedShowAndRepeat(float delay)
    {
        if (Accepts(repeat: true)) Every(delay > 0 ? delay : _delay, Math.Max(_period, _duration * _loops), Play);
    }

    bool Accepts(bool repeat)
    {
        ForgetGone();
        if (IsAnimating) return false;
        IsAnimating = true;
        _isRepeatingAnimation = repeat;
        return true;
    }

    public void Play()
    {
        if (Target.Alive()) Animation.Play(Target, _duration, _loops, _animationParameter);
        else ForgetGone();
    }

    Node Target => _target ?? Node;

    /// <summary>A play ends with its target, and nobody tells. One that is repeated goes on with the next target.</summary>
    void ForgetGone() { if (!_isRepeatingAnimation && !Target.Alive()) Hide(); }

    public void CompleteAnimation()
    {
        if (!_isRepeatingAnimation) IsAnimating = false;
        OnComplete.Raise();
    }

    public void Hide()
    {
        Cancel(Play);
        _hintAnimation?.Stop();
        IsAnimating = false;
    }

    public void SetTarget(Node target)
    {
        ArgumentNullException.ThrowIfNull(target);
        ForgetGone();
        _target = target;
    }

    public void SetDirection(DirectionType type) => Animation.SetDirection(type);
}
