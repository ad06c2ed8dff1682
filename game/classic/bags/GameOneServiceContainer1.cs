namespace Airport.Classic;

/// <summary>A bag with one or two different things in it.</summary>
public sealed class BagOnTrack1(ColorEnums1 collor, TypeOfBagsEnum1 typeOfBag)
{
    public readonly ColorEnums1 collor = collor;
    public TypeOfBagsEnum1 typeOfBag = typeOfBag;

    /// <summary>The numbers of its things, once it is packed.</summary>
    public int[] ImageIndexes { get; private set; } = [];
    /// <summary>Something in it may not fly.</summary>
    public bool IsForbidden;

    /// <summary>Packs it, once. Small bags hold one thing.</summary>
    /// <param name="things">How many there are to choose from.</param>
    /// <param name="find">The number of something that may not fly: it is the second one.</param>
    public void SetRandomIndexes(int things, int? find = null)
    {
        if (ImageIndexes.Length > 0) return;
        int first = Chance.Below(things);
        if (find is { } hidden) ImageIndexes = [first, hidden];
        else ImageIndexes = typeOfBag >= TypeOfBagsEnum1.Small ? [first] : [first, (first + 1 + Chance.Below(things - 1)) % things];
    }
}

/// <summary>The bags that a child puts on the belt of the bag drop: the packing game begins with them.</summary>
public static class GameOneServiceContainer1
{
    static readonly PerRun<List<BagOnTrack1>> chosenBags = new(() => []);

    /// <summary>In the order in which they were put there.</summary>
    public static IReadOnlyList<BagOnTrack1> ChosenBags => chosenBags.Value;

    public static void AddCollorAndTypeOfBag(ColorEnums1 collor, TypeOfBagsEnum1 typeOfBag) => chosenBags.Value.Add(new(collor, typeOfBag));
    /// <summary>Forgets them all. Whoever has taken the list keeps it.</summary>
    public static void Nullable() => chosenBags.Value = [];
}
