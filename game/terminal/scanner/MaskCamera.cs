namespace Scaner;

/// <summary>The dust over the parcel that cannot be looked through.</summary>
public sealed class MaskCamera : ScratchReveal
{
    static readonly PerRun<Signal> onFinishClean = new(() => new());

    /// <summary>It is clean. Raised once.</summary>
    public static Signal OnFinishClean => onFinishClean.Value;

    protected override void Cleared()
    {
        base.Cleared();
        OnFinishClean.Raise();
    }
}

/// <summary>Lets the finger rub while it is switched on.</summary>
public sealed class Cleaning : Component
{
    const float clean = 0.9f;

    public required MaskCamera _camera;
    public required InputManager input;

    protected override void OnStart() => input.Init();

    protected override void OnEnable()
    {
        _camera.Release();
        _camera.SetPercentToShow(clean);
        _camera.isCleared = false;
    }

    protected override void OnUpdate()
    {
        input.Process();
        if (!_camera.IsImageShown) _camera.Process();
    }
}
