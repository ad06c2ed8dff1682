namespace ZUB.Utility;

/// <summary>
/// Hands out its items in a shuffled order, the same one again and again. It is shuffled anew when two or more items
/// have come or gone.
/// </summary>
public sealed class RandomList<T> : List<T>
{
    int countAtShuffle = -3;

    public int index { get; private set; }

    public RandomList() { }
    public RandomList(int capacity) : base(capacity) { }
    public RandomList(IEnumerable<T> source) : base(source) { }

    public void ForceShuffle() => countAtShuffle = -3;

    public T? Get()
    {
        if (Count == 0) return default;
        if (Math.Abs(countAtShuffle - Count) >= 2)
        {
            this.ShuffleThis();
            countAtShuffle = Count;
            index = 0;
        }
        index = (index + 1) % Count;
        return this[index];
    }
}
