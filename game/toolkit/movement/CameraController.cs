using timBOtak.Extensions;

namespace timBOtak.Components.Cameras;

/// <summary>Leads the camera on its node: nearer to something, to the side, and back to where it began.</summary>
public sealed class CameraController : Component
{
    /// <summary>What carries the camera.</summary>
    public required Movable _movable;

    Camera _camera = null!;
    float _initialOrthoSize;
    Vector3 _initialPosition;
    Tween? _tween;

    protected override void OnWake()
    {
        _camera = Node.Need<Camera>();
        _initialOrthoSize = _camera.Size;
        _initialPosition = Node.Position;
    }

    public void MoveTo(Vector3 position, float duration) => _movable.MoveTo(position, duration);

    public void ChangeOrthoSize(float value, float duration)
    {
        Stop();
        if (duration <= 0) SetOrthosize(value);
        else _tween = _camera.SizeTo(value, duration);
    }

    public void Stop() => _tween.KillAndClear();
    public void SetOrthosize(float value) => _camera.Size = value;

    public void FocusOn(FocusPoint point, float duration, Action? onComplete = null)
    {
        Stop();
        _movable.Stop();        // a way back that still runs would pull the camera away again
        var focus = new Sequence(Node).Append(_movable.MoveTo(point.Position, duration, null)).Join(_camera.SizeTo(point.OrthoSize, duration));
        _tween = onComplete == null ? focus : focus.OnDone(onComplete);
    }

    /// <summary>Back to the first view, in a window that may have another shape by now.</summary>
    public void ResetChanges(float time)
    {
        _movable.MoveTo(_initialPosition, time);
        ChangeOrthoSize(Get<SmartAspectRatio>()?.FittingSize ?? _initialOrthoSize, time);
    }
}
