namespace Airport.OutsideInspection;

/// <summary>A pair of flaps, or the rudder. It glows until it is tapped, then it waves.</summary>
public sealed class PreflightInspectionFlightControlSurface : Component, IPress
{
    public required Node[] glows;
    public required Animator[] animators;
    /// <summary>Where the camera looks at it, and how near.</summary>
    public required Node CameraSmallTransform;
    public required float CameraSmallOrthoSize;
    public readonly Signal onClickPlane = new();

    public bool IsFlightControlSurfaceChecked { get; private set; }
    /// <summary>For the finger: its near flap.</summary>
    public Node Middle => animators[0].Node;

    public void ActivateFlightControlSurface() => SetWaiting(true);

    public bool IsWaiting => glows[0].On;

    void SetWaiting(bool waits)
    {
        foreach (var glow in glows) glow.On = waits;
        Node.Need<Collider>().Enabled = waits;
    }

    public void OnPress(Touch touch)
    {
        SetWaiting(false);
        onClickPlane.Raise();
        foreach (var flap in animators) flap.Trigger("Start");
        Run(Hum());
        IsFlightControlSurfaceChecked = true;
    }

    static IEnumerator Hum()
    {
        for (int i = 0; i < 2; i++) yield return AudioController.PlaySound("Krilo");
    }
}
