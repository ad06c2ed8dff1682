namespace Brask;

/// <summary>
/// Keeps its items in ascending order. An item that compares equal to one already there is not taken. When the key
/// of an item has changed, <see cref="Update"/> finds its new place.
/// </summary>
public class SortedList<T> : ICollection<T> where T : IComparable<T>
{
    readonly List<T> _collection;

    public SortedList() => _collection = [];
    public SortedList(int capasity) => _collection = new(capasity);
    public SortedList(IEnumerable<T> itemList)
    {
        _collection = [.. itemList];
        Sort();
    }

    public int Count => _collection.Count;
    public bool IsReadOnly => false;
    public T ElementAt(int index) => _collection[index];

    public void Add(T item)
    {
        int lo = 0, hi = Count - 1;
        while (lo <= hi)
        {
            int mid = (lo + hi) / 2, c = _collection[mid].CompareTo(item);
            if (c == 0) return;
            if (c < 0) lo = mid + 1; else hi = mid - 1;
        }
        _collection.Insert(lo, item);
    }

    /// <summary>Answers the place of the item, or −1 if it was not taken.</summary>
    public int Update(T item)
    {
        if (Contains(item)) Sort(); else Add(item);
        return IndexOfItem(item);
    }

    public int IndexOfItem(T item) => _collection.IndexOf(item);
    public bool Contains(T item) => _collection.Contains(item);
    public bool Remove(T item) => _collection.Remove(item);
    public void Clear() => _collection.Clear();
    public void Sort() => _collection.Sort();
    public void CopyTo(T[] array, int arrayIndex) => _collection.CopyTo(array, arrayIndex);
    public IEnumerator<T> GetEnumerator() => _collection.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
