/// <summary>Events of one kind by name.</summary>
sealed class EventTable<T> where T : class, new()
{
    readonly Dictionary<string, T> events = [];

    public IEnumerable<T> All => events.Values;
    public T? Find(string name) => events.GetValueOrDefault(name);
    public T Need(string name) => events.TryGetValue(name, out var known) ? known : events[name] = new();
}
