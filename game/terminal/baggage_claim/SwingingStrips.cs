using static Airport.BaggageClaim.BaggageStatePostflightBaggageControl;

namespace Airport.BaggageClaim;

/// <summary>Every suitcase that comes through makes the strips swing.</summary>
sealed class SwingingStrips : Component, ITrigger
{
    public void OnEnter(Collider other)
    {
        if (other.Node.Get<BaggagePostflightBaggageControl>() is { BaggageState: OnConveyer }) Node.PunchAngle(9, 2.4f, swings: 5);
    }
}
