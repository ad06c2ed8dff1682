using timBOtak.Components.Cameras;

namespace Game.TireService;

/// <summary>Goes near to the wheel and back. Behind the wheel the hangar gets pale, around it a magnifying glass grows.</summary>
public sealed class CameraManager : Component
{
    public required CameraController _camera;
    public required FocusPoint _wheelFocusPoint_1, _wheelFocusPoint_2, _startFocusPoint;
    public required Node _frame;
    public required Renderer _fadeScreen;

    const float Faded = 0.84313726f;

    protected override void OnWake()
    {
        _fadeScreen.Alpha = 0;
        _frame.Size = 0;
    }

    public void ZoomIn(float time, Action? oncomplete)
    {
        Check(time);
        _fadeScreen.FadeTo(Faded, time / 3);
        _frame.SizeTo(1, time);
        _camera.FocusOn(_wheelFocusPoint_1, time, oncomplete);
    }

    public void ZoomOut(float time, Action? oncomplete)
    {
        Check(time);
        _fadeScreen.FadeTo(0, time * 2);
        _frame.SizeTo(0, time);
        _startFocusPoint._orthoSize = SmartAspectRatio.WholeSize(_camera.Node.Need<Camera>());
        _camera.FocusOn(_startFocusPoint, time, oncomplete);
    }

    public void MoveLeft(float time) => MoveTo(_wheelFocusPoint_2, time);
    public void MoveRight(float time) => MoveTo(_wheelFocusPoint_1, time);

    void MoveTo(FocusPoint point, float time)
    {
        Check(time);
        _camera._movable.MoveTo(point.Position, time);
    }

    static void Check(float time)
    {
        if (time < 0) throw new ArgumentOutOfRangeException(nameof(time), "time must be >= 0");
    }
}
