namespace Brask.Extenders;

public static class NumberExtender
{
    /// <summary>Near 0 the difference itself must be smaller than <paramref name="epsilon"/>, else its share of both numbers.</summary>
    public static bool NearlyEqual(this float a, float b, float epsilon)
    {
        if (a == b) return true;
        double difference = Math.Abs((double)a - b);
        return (a == 0 || b == 0 ? difference : difference / (Math.Abs((double)a) + Math.Abs((double)b))) < epsilon;
    }

    // unlike Math.Clamp these take limits in the wrong order, too
    public static int Clamp(this int num, int min, int max) => num < min ? min : num > max ? max : num;
    public static float Clamp(this float num, float min, float max) => num < min ? min : num > max ? max : num;

    public static float Floor(this float num) => MathF.Floor(num);
    public static int FloorToInt(this float num) => (int)MathF.Floor(num);

    /// <summary>The limits themselves do not count.</summary>
    public static bool IsBetween(this int current, int low, int high) => low < current && current < high;
    /// <inheritdoc cref="IsBetween(int, int, int)"/>
    public static bool IsBetween(this float current, float low, float high) => low < current && current < high;

    /// <summary>Halves go to the even neighbour.</summary>
    public static float Round(this float f) => MathF.Round(f);
    /// <summary>The nearest multiple.</summary>
    public static float Round(this float f, float roundFactor) => MathF.Round(f / roundFactor) * roundFactor;
    public static int RoundToInt(this float f) => (int)MathF.Round(f);
    public static int RoundToInt(this float f, float roundFactor) => RoundToInt(f.Round(roundFactor));

    public static float Pow(this int i, float power) => MathF.Pow(i, power);
    public static float Pow(this float f, float power) => MathF.Pow(f, power);

    /// <summary>A little more or less: with a <paramref name="delta"/> of 0.1 up to a tenth.</summary>
    public static float RandomizeWithDelta(this float num, float delta) => num + Rand.Range(-num * delta, num * delta);
}
