using Airport.Cabin;

namespace Airport.DemandingPassenger;

/// <summary>A classic passenger who may call.</summary>
public sealed class MyPassangerHarmful : WishingPassenger
{
    public required Alarm _alarm;
}
