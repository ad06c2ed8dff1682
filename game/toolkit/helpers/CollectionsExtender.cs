namespace Brask.Extenders;

public static class CollectionsExtender
{
    /// <summary>A shuffled copy.</summary>
    public static T[] Shuffle<T>(this T[] array) => Rand.Shuffle(array);
    /// <inheritdoc cref="Shuffle{T}(T[])"/>
    public static List<T> Shuffle<T>(this List<T> list) => [.. Rand.Shuffle(list.ToArray())];

    /// <summary>Whether this very value is there more than once.</summary>
    public static bool IsItemDuplicated<T>(this IEnumerable<T> collection, T item) => collection.Count(i => Equals(i, item)) > 1;
    public static bool HasDuplicates<T>(this IEnumerable<T> collection) => collection.GroupBy(i => i).Any(g => g.Count() > 1);

    public static T GetRandomItem<T>(this IEnumerable<T> collection) => Rand.GetRandomItem(collection);

    public static string ToStringAll<T>(this IEnumerable<T> collection) => string.Concat(collection.Select((item, i) => $"item_{i} = {item}{Environment.NewLine}"));

    /// <summary>Turns the array in place: the last items come to the front. Below 0 it turns the other way.</summary>
    public static void Shift<T>(this T[] array, int shift)
    {
        if (array.Length < 2) return;
        int first = (array.Length - shift % array.Length) % array.Length;
        T[] turned = [.. array[first..], .. array[..first]];
        turned.CopyTo(array, 0);
    }

    /// <summary>−1 when none fits.</summary>
    public static int IndexOf<T>(this IEnumerable<T> items, Func<T, bool> predicate)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(predicate);
        int i = 0;
        foreach (var item in items)
        {
            if (predicate(item)) return i;
            i++;
        }
        return -1;
    }

    public static int IndexOf<T>(this IEnumerable<T> items, T item) => items.IndexOf(i => EqualityComparer<T>.Default.Equals(i, item));

    public static Queue<T> ToQueue<T>(this IEnumerable<T> items) => new(items);
    /// <summary>The last item lies on top.</summary>
    public static Stack<T> ToStack<T>(this IEnumerable<T> items) => new(items);
}
