namespace ZUB;

/// <summary>Draws an index so that heavier ones come more often.</summary>
public static class WeightedRandom
{
    /// <summary>The shares added up: a rising table that ends at 1. Without any weight all are equally likely.</summary>
    public static float[] CalcLookups(float[] weights)
    {
        float sum = weights.Sum(), reached = 0;
        return Array.ConvertAll(weights, w => reached += sum > 0 ? w / sum : 1f / weights.Length);
    }

    /// <summary>The first index whose share is reached, the last one at most.</summary>
    public static int BinarySearch(float needle, float[] lookups)
    {
        int found = Array.BinarySearch(lookups, needle);
        return Math.Clamp(found < 0 ? ~found : found, 0, Math.Max(0, lookups.Length - 1));
    }

    public static int RandomW(float[] weights) => PrecalculatedRandomW(CalcLookups(weights));
    public static int PrecalculatedRandomW(float[] lookups) => lookups.Length == 0 ? -1 : BinarySearch(Chance.Value, lookups);
}
