using Engine;

namespace Airport.BaggageClaim;

/// <summary>The suitcases that are not on the belt. They come out in a new order at every visit.</summary>
public sealed class BaggagePoolPostflightBaggageControl : GenericObjectPool<BaggagePostflightBaggageControl>
{
    /// <summary>All suitcases of the scene.</summary>
    public required BaggagePostflightBaggageControl[] baggages;

    protected override void OnStart()
    {
        BaggagePostflightBaggageControl[] randomlyOrderedBaggagesForPoolList = [.. baggages];
        Chance.Shuffle(randomlyOrderedBaggagesForPoolList);
        AddExistingObjects(randomlyOrderedBaggagesForPoolList);
    }
}
