using timBOtak.Extensions;

namespace timBOtak.Components;

/// <summary>Can be sent to a place in the world.</summary>
public sealed class Movable : Component
{
    Tween? _moveTween;

    /// <summary>Goes there, in place of where it was going. Without a time it is there at once.</summary>
    public void MoveTo(Vector3 position, float duration)
    {
        Stop();
        if (duration <= 0) SetPosition(position);
        else _moveTween = Node.MoveTo(position, duration);
    }

    /// <summary>Goes there and tells when it has arrived, also without a time.</summary>
    public Tween MoveTo(Vector3 position, float duration, Action? onComplete)
    {
        _moveTween = Node.MoveTo(position, duration);
        return onComplete == null ? _moveTween : _moveTween.OnDone(onComplete);
    }

    public void Stop() => _moveTween.KillAndClear();
    public void SetPosition(Vector3 position) => Node.Position = position;
    public Vector3 GetPosition() => Node.Position;
}
