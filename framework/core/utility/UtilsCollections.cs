using System.Text;

namespace ZUB;

public static partial class Utils
{
    public static void ShuffleThis<T>(this IList<T> list)
    {
        if (list.Count > 1) Chance.Shuffle(list);
    }

    public static List<T> Shuffle<T>(this List<T> list, bool create_copy = true)
    {
        if (create_copy) list = [.. list];
        list.ShuffleThis();
        return list;
    }

    public static T[] Shuffle<T>(this T[] array, bool create_copy = true)
    {
        if (create_copy) array = [.. array];
        array.ShuffleThis();
        return array;
    }

    public static T GetRandomElement<T>(this IReadOnlyList<T> list) =>
        list.Count > 0 ? Chance.Of(list) : throw new ArgumentOutOfRangeException(nameof(list));

    /// <summary>From a random place on, the first element that fits; if none does, the place itself.</summary>
    public static int GetRandomIndex<T>(this IReadOnlyList<T>? list, Predicate<T> predicate)
    {
        if (list is not { Count: > 0 }) throw new ArgumentException("Get Random Element from empty list");
        int start = Chance.Below(list.Count);
        for (int i = 0; i < list.Count; i++)
            if (predicate(list[(start + i) % list.Count])) return (start + i) % list.Count;
        return start;
    }

    public static T GetRandomElement<T>(this IReadOnlyList<T>? list, Predicate<T> predicate) => list![list.GetRandomIndex(predicate)];

    /// <summary>From a random child on, the first answer that is not null.</summary>
    public static T? GetRandomElement<T>(this Node container, Func<Node, T?> predicate) where T : class
    {
        int count = container.Children.Count, start = Chance.Below(count);
        for (int i = 0; i < count; i++)
            if (predicate(container.Children[(start + i) % count]) is { } found) return found;
        return null;
    }

    public static T GetRandomEnum<T>() where T : struct, Enum => Enum.GetValues<T>().GetRandomElement();

    public static T ToEnum<T>(this string? value, T defaultValue) where T : struct, Enum =>
        Enum.TryParse(value, true, out T found) ? found : defaultValue;

    public static T[] CopyArray<T>(this T[] array) => [.. array];
    public static List<T> CopyList<T>(this ICollection<T> collection) => [.. collection];
    public static T[] CopyAndAddToEnd<T>(this T[]? array, T element) => [.. array ?? [], element];
    public static T[] CopyAndRemoveAt<T>(this T[] array, int index) => [.. array.Where((_, i) => i != index)];

    public static string ConvertToString<T>(this IList<T> list) => $"Length = {list.Count}\n{list.EnumerableToString()}";

    public static string ConvertToString<K, V>(this IDictionary<K, V> dictionary)
    {
        var text = new StringBuilder($"Length = {dictionary.Count}\n");
        foreach (var (key, value) in dictionary) text.Append($"{key}:\t{value}\n");
        return text.ToString();
    }

    public static string EnumerableToString<T>(this IEnumerable<T> sequence)
    {
        var text = new StringBuilder();
        int i = 0;
        foreach (var item in sequence) text.Append($"{i++}:\t{item}\n");
        return text.ToString();
    }

    /// <summary>A new settings record with its default values. Only an editor would save it.</summary>
    public static T? CreateDataAsset<T>(string path, bool askCreateAsset = false) where T : class, new()
    {
        if (askCreateAsset && File.Exists(path) && !Utility.EditorBridge.DisplayDialog("Confirm creation of the settings asset",
            "Failed to read current settings. You can create default settings or try again later. Path: " + path, "Create", "Cancel")) return null;
        return new();
    }

    public static T CreateDataAsset<T>(string path, string typeName) where T : class, new() => CreateDataAssetWithType<T>(path, typeName);

    /// <summary>A new record of a named type; of <typeparamref name="T"/> itself when there is no such type.</summary>
    public static T CreateDataAssetWithType<T>(string path, string fullTypeName) where T : class, new()
    {
        var type = OwnTypes.All.FirstOrDefault(t => t.FullName == fullTypeName || t.Name == fullTypeName);
        if (type == null || type.IsAbstract || !typeof(T).IsAssignableFrom(type) || type.GetConstructor([]) == null) return new();
        return (T)Activator.CreateInstance(type)!;
    }
}
