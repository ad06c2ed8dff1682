namespace Engine;

/// <summary>All chance of the game comes from here, so that one number (<c>--seed</c>) repeats a whole play.</summary>
public static class Chance
{
    static readonly PerRun<Source> source = new(() => new(World.Current.Options.Seed));

    sealed class Source(int seed)
    {
        public Random Random = new(seed);
        public readonly Queue<double> Fixed = new();
        public double Next() => Fixed.TryDequeue(out double next) ? next : Random.NextDouble();
    }

    /// <summary>From 0 up to, but not including, 1.</summary>
    public static float Value => (float)Math.Min(source.Value.Next(), 0.99999994);

    /// <summary>A whole number from 0 up to, but not including, <paramref name="end"/>.</summary>
    public static int Below(int end) => end <= 0 ? 0 : Math.Min(end - 1, (int)(source.Value.Next() * end));

    /// <summary>A whole number from <paramref name="first"/> up to, but not including, <paramref name="end"/>.</summary>
    public static int Range(int first, int end) =>
        end <= first ? first : (int)Math.Min(end - 1L, first + (long)(source.Value.Next() * ((long)end - first)));    // also from the least number to the largest

    public static float Range(float least, float most) => (float)(least + ((double)most - least) * Value);

    public static bool OneIn(int n) => Below(n) == 0;

    public static T Of<T>(IReadOnlyList<T> list) => list[Below(list.Count)];

    public static void Shuffle<T>(IList<T> list) => Shuffle(list, 0, list.Count);

    /// <summary>Only from <paramref name="first"/> up to, but not including, <paramref name="end"/>.</summary>
    public static void Shuffle<T>(IList<T> list, int first, int end)
    {
        for (int i = end - 1; i > first; i--)
        {
            int other = Range(first, i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>For tests: the next draws give these shares (0 to 1) of their range.</summary>
    public static void Fix(params double[] next) { foreach (double n in next) source.Value.Fixed.Enqueue(n); }
}
