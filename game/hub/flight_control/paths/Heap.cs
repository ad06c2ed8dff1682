namespace FlightControl;

/// <summary>Knows its place in a <see cref="Heap{T}"/>.</summary>
public interface IHeapItem<T> : IComparable<T>
{
    int HeapIndex { get; set; }
}

/// <summary>Hands out the item that ranks highest; adding and taking cost next to nothing, however many there are.</summary>
public sealed class Heap<T>(int size) where T : class, IHeapItem<T>
{
    readonly T[] items = new T[size];
    int currentItemCount;

    public int Count => currentItemCount;
    public bool Contains(T item) => item.HeapIndex < currentItemCount && items[item.HeapIndex] == item;

    public void Add(T item)
    {
        Put(item, currentItemCount++);
        SortUp(item);
    }

    public T RemoveFirst()
    {
        T first = items[0];
        Put(items[--currentItemCount], 0);
        SortDown(items[0]);
        return first;
    }

    /// <summary>The item ranks higher than before.</summary>
    public void UpdateItem(T item) => SortUp(item);

    void Put(T item, int index)
    {
        items[index] = item;
        item.HeapIndex = index;
    }

    void SortUp(T item)
    {
        while (item.HeapIndex > 0 && items[(item.HeapIndex - 1) / 2] is var parent && item.CompareTo(parent) > 0) Swap(item, parent);
    }

    void SortDown(T item)
    {
        while (true)
        {
            int left = 2 * item.HeapIndex + 1, right = left + 1;
            if (left >= currentItemCount) return;
            T child = items[right < currentItemCount && items[left].CompareTo(items[right]) < 0 ? right : left];
            if (item.CompareTo(child) >= 0) return;
            Swap(item, child);
        }
    }

    void Swap(T a, T b)
    {
        int place = a.HeapIndex;
        Put(a, b.HeapIndex);
        Put(b, place);
    }
}
