namespace Airport.OutsideInspection;

public enum PreflightInspectionEngineOrderNumber { First, Second, Third, Fourth }

/// <summary>An engine of the plane. It glows until it is tapped, then it runs.</summary>
public sealed class PreflightInspectionEngine : Component, IPress
{
    public required PreflightInspectionEngineOrderNumber engineOrderNumber;
    public required Animator animator;
    public required Node glow;
    public required Particles smoke;
    public readonly Signal<PreflightInspectionEngine> onEngineUsed = new();

    /// <summary>It still waits for a tap.</summary>
    public bool IsWaiting => glow.On;

    public void ActivateEngine() => SetWaiting(true);

    void SetWaiting(bool waits) => glow.On = Node.Need<Collider>().Enabled = waits;

    public void OnPress(Touch touch)
    {
        SetWaiting(false);
        animator.Trigger("Start");
        smoke.Play();
        AudioController.PlaySound("Tyrbinu samoleta");
        onEngineUsed.Raise(this);
    }
}
