using Directions;

namespace Game.Hints;

public enum HintAnimationType { Scaling, Rotation }

/// <summary>A way in which a thing says "take me!".</summary>
public interface IHintAnimation
{
    Signal OnComplete { get; }
    /// <param name="loops">Halves, there and back: with an odd number the thing stays as it is at the far end.</param>
    void Play(Node target, float duration, int loops, float parameter);
    /// <summary>Ends it; the thing is as it was before.</summary>
    void Stop();
    void SetDirection(DirectionType direction);
}

/// <summary>What all of them have in common.</summary>
public abstract class HintAnimation : IHintAnimation
{
    Tween? _tween;

    public Signal OnComplete { get; } = new();

    protected abstract Tween Move(Node target, float duration, float parameter);

    public void Play(Node target, float duration, int loops, float parameter)
    {
        _tween?.Kill(complete: true);       // the next one must not begin in the middle of a swell
        _tween = Move(target, duration, parameter).Loop(loops, LoopKind.BackAndForth).OnDone(OnComplete.Raise);
    }

    public void Stop()
    {
        if (_tween is not { IsActive: true }) return;
        _tween.Rewind();
        _tween.Kill();
    }

    public virtual void SetDirection(DirectionType direction) { }
}

/// <summary>Grows and shrinks.</summary>
public sealed class ScalingAnimation : HintAnimation
{
    protected override Tween Move(Node target, float duration, float parameter) => target.ScaleTo(target.Scale * parameter, duration);
}

/// <summary>Rocks to one side.</summary>
public sealed class RotationAnimation : HintAnimation
{
    DirectionType _direction;

    public override void SetDirection(DirectionType direction) => _direction = direction;

    protected override Tween Move(Node target, float duration, float parameter) =>
        target.AngleTo(target.LocalAngle + (_direction == DirectionType.Backward ? -parameter : parameter), duration);
}
