/// <summary>Shows more of the scene on narrow screens, so that nothing is cut off at the sides.</summary>
public sealed class CameraSizeController : FitsWindow
{
    const float NarrowerThan = 1.5f;

    public required Camera gameCamera;
    public required float cameraSize;

    float _wideSize;

    protected override void OnWake() => _wideSize = gameCamera.Size;

    protected override void OnEnable()
    {
        base.OnEnable();
        Fit();
    }

    protected override void Fit() => gameCamera.Size = World.Current.Screen.Aspect < NarrowerThan ? cameraSize : _wideSize;
}
