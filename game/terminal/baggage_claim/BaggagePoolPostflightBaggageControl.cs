namespace Airport.BaggageClaim;

/// <summary>The suitcases that are not on the belt. They come out in a new order at every visit,
/// but one of the family's first, then one of the pandas', and so on by turns.</summary>
public sealed class BaggagePoolPostflightBaggageControl : GenericObjectPool<BaggagePostflightBaggageControl>
{
    /// <summary>All suitcases of the scene.</summary>
    public required BaggagePostflightBaggageControl[] baggages;

    protected override void OnStart()
    {
        BaggagePostflightBaggageControl[] randomlyOrderedBaggagesForPoolList = [.. baggages];
        Chance.Shuffle(randomlyOrderedBaggagesForPoolList);
        AddExistingObjects(from kind in randomlyOrderedBaggagesForPoolList.GroupBy(b => b.BaggageType == BaggageTypePostflightBaggageControl.Other)
                           from place in kind.Select((bag, turn) => (bag, turn))
                           orderby place.turn, kind.Key
                           select place.bag);
    }
}
