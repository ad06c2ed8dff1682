using MyCustomEvents;

/// <summary>
/// Events by name, for things that do not know each other. Each kind of argument has its own table: a name raised with
/// a number reaches only those who listen for a number.
/// <code>EventsManager1.Instance.StartListening("LoadNextLevel", Load);</code>
/// </summary>
public sealed class EventsManager1
{
    static readonly PerRun<EventsManager1?> instance = new();

    readonly EventTable<Signal> eventsVoidDictionary = new();
    readonly EventTable<WumpyStateChangeEvent1> eventsStringDictionary = new();
    readonly EventTable<BoolArgEvent1> eventsBoolDictionary = new();
    readonly EventTable<EventWithIntArg1> eventsMoneyDictionary = new();

    public SceneObjectEventsSender1 ObjectSender { get; } = new();

    public static EventsManager1 Instance => instance.Value ??= new();

    /// <param name="owner">Who listens, and as long as it lives. A method of a component needs not tell; anything else must.</param>
    public void StartListening(string eventName, Action listener, Component? owner = null) => Instance.eventsVoidDictionary.Need(eventName).Add(OwnerOf(listener, owner), listener);
    /// <inheritdoc cref="StartListening(string, Action, Component)"/>
    public void StartListening(string eventName, Action<string> listener, Component? owner = null) => Instance.eventsStringDictionary.Need(eventName).Add(OwnerOf(listener, owner), listener);
    /// <inheritdoc cref="StartListening(string, Action, Component)"/>
    public void StartListening(string eventName, Action<bool> listener, Component? owner = null) => Instance.eventsBoolDictionary.Need(eventName).Add(OwnerOf(listener, owner), listener);
    /// <inheritdoc cref="StartListening(string, Action, Component)"/>
    public void StartListening(string eventName, Action<int> listener, Component? owner = null) => Instance.eventsMoneyDictionary.Need(eventName).Add(OwnerOf(listener, owner), listener);

    /// <summary>Takes every copy of the listener off.</summary>
    public void StopListening(string eventName, Action listener) => instance.Value?.eventsVoidDictionary.Find(eventName)?.Remove(listener);
    /// <inheritdoc cref="StopListening(string, Action)"/>
    public void StopListening(string eventName, Action<string> listener) => instance.Value?.eventsStringDictionary.Find(eventName)?.Remove(listener);
    /// <inheritdoc cref="StopListening(string, Action)"/>
    public void StopListening(string eventName, Action<bool> listener) => instance.Value?.eventsBoolDictionary.Find(eventName)?.Remove(listener);
    /// <inheritdoc cref="StopListening(string, Action)"/>
    public void StopListening(string eventName, Action<int> listener) => instance.Value?.eventsMoneyDictionary.Find(eventName)?.Remove(listener);

    /// <summary>False: nobody ever listened to this name.</summary>
    public bool TriggerEvent(string eventName)
    {
        var found = Instance.eventsVoidDictionary.Find(eventName);
        found?.Raise();
        return found != null;
    }

    /// <inheritdoc cref="TriggerEvent(string)"/>
    public bool TriggerEvent(string eventName, string stateName) => Raise(Instance.eventsStringDictionary.Find(eventName), stateName);
    /// <inheritdoc cref="TriggerEvent(string)"/>
    public bool TriggerEvent(string eventName, bool state) => Raise(Instance.eventsBoolDictionary.Find(eventName), state);
    /// <inheritdoc cref="TriggerEvent(string)"/>
    public bool TriggerEvent(string eventName, int state) => Raise(Instance.eventsMoneyDictionary.Find(eventName), state);

    static bool Raise<T>(Signal<T>? found, T value)
    {
        found?.Raise(value);
        return found != null;
    }

    /// <summary>Nobody listens any more; the names stay known.</summary>
    public void StopAllListening()
    {
        var now = Instance;
        foreach (var e in now.eventsVoidDictionary.All) e.Clear();
        foreach (var e in now.eventsStringDictionary.All) e.Clear();
        foreach (var e in now.eventsBoolDictionary.All) e.Clear();
        foreach (var e in now.eventsMoneyDictionary.All) e.Clear();
    }

    public void Dispose()
    {
        StopAllListening();
        Nullable();
    }

    /// <summary>The next one who asks gets a new, empty bus.</summary>
    public void Nullable() => instance.Value = null;

    // else it would still hear when its scene has ended
    internal static Component OwnerOf(Delegate listener, Component? owner) =>
        owner ?? listener.Target as Component ?? throw new ArgumentException($"{listener.Method.Name} belongs to no component: name one that owns it");
}
