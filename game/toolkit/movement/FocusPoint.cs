namespace timBOtak.Components.Cameras;

/// <summary>A place to look at, and how near.</summary>
public sealed class FocusPoint : Component
{
    public float _orthoSize = 1;
    /// <summary>Takes the size that the camera has when the scene wakes.</summary>
    public bool _isInitOnAwake;
    public Camera? _camera;

    public Vector3 Position => Node.Position;
    public float OrthoSize => _orthoSize;

    protected override void OnWake()
    {
        if (_isInitOnAwake && (_camera ?? Camera.Main) is { } camera) _orthoSize = camera.Size;
    }
}
