namespace Airport.VehicleService.Workshop;

/// <summary>It sleeps until the wires lead to it.</summary>
public sealed class Lamp : Component
{
    public required Particles spark;
    public required Animator lampAnimator;

    public void TurnOn()
    {
        spark.Play();
        lampAnimator.Trigger("Shine");
    }

    public void TurnOff()
    {
        spark.Stop();
        lampAnimator.Trigger("StopShine");
    }
}
