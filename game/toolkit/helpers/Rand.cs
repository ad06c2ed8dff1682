namespace Brask;

/// <summary>Random numbers and picks. Both ends of a range of floats can come, the upper end of a range of ints cannot.</summary>
public static class Rand
{
    /// <param name="percentChance">A share: 0.25 is true one time in four.</param>
    public static bool Chance(float percentChance) => percentChance >= Range(0f, 1f);

    public static float Range(float min, float max) => Engine.Chance.Range(min, max);
    public static int Range(int min, int max) => Engine.Chance.Range(min, max);
    public static bool RandomBool() => Range(0f, 1f) <= 0.5f;
    public static int RandomInt() => Range(int.MinValue, int.MaxValue);
    public static float RandomFloat() => Range(float.MinValue, float.MaxValue);

    public static T GetRandomEnum<T>(params T[] exceptList) where T : struct, Enum => GetRandomItem(Enum.GetValues<T>().Except(exceptList).ToArray());

    public static T GetRandomItem<T>(IEnumerable<T> enumerable) => enumerable.ElementAt(Range(0, enumerable.Count()));

    /// <summary>A shuffled copy.</summary>
    public static T[] Shuffle<T>(T[] array)
    {
        T[] copy = [.. array];
        Engine.Chance.Shuffle(copy);
        return copy;
    }

    /// <inheritdoc cref="Shuffle{T}(T[])"/>
    public static IEnumerable<T> Shuffle<T>(IEnumerable<T> enumerable) => Shuffle(enumerable.ToArray());
}
