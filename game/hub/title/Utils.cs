namespace Assets.Game._Airport_New.Scripts.Munto;

public static class Utils
{
    /// <summary>Puts every picture and every person from here down on a sorting layer, also those that are switched off.</summary>
    public static void SetSortingLayer(Node body, string layerName)
    {
        foreach (var renderer in body.GetAll<Renderer>(alsoInactive: true)) renderer.Layer = layerName;
        foreach (var group in body.GetAll<SortingGroup>(alsoInactive: true)) group.Layer = layerName;
    }

    /// <inheritdoc cref="SetSortingLayer(Node, string)"/>
    public static void SetSortingLayer(Node body, string layerName, int layerNum)
    {
        SetSortingLayer(body, layerName);
        foreach (var sprite in body.GetAll<Sprite>(alsoInactive: true)) sprite.Order = layerNum;
    }

    /// <summary>So many different numbers from <paramref name="min"/> up to, but not including, <paramref name="max"/>, in random order.</summary>
    public static List<int> GenerateRandom(int count, int min, int max)
    {
        long range = (long)max - min;
        if (range <= 0 || count < 0 || count > range)
            throw new ArgumentOutOfRangeException(null, $"Range {min} to {max} ({range} values), or count {count} is illegal");
        // Each step may add one more number of the range, and takes the newest where the drawn one is there already:
        // this is fair, and does not grow with the range.
        var numbers = new HashSet<int>();
        for (int i = max - count; i < max; i++)
            if (!numbers.Add(Chance.Range(min, i + 1))) numbers.Add(i);
        List<int> shuffled = [.. numbers];
        Chance.Shuffle(shuffled);
        return shuffled;
    }
}
