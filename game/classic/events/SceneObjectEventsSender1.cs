using MyCustomEvents;

/// <summary>Events by name that carry a thing of the scene.</summary>
public sealed class SceneObjectEventsSender1
{
    readonly EventTable<EventWithSceneObjectArg1> eventSceneObjectDictionary = new();

    /// <inheritdoc cref="EventsManager1.StartListening(string, Action, Component)"/>
    public void StartListening(string eventName, Action<Node> listener, Component? owner = null) =>
        eventSceneObjectDictionary.Need(eventName).Add(EventsManager1.OwnerOf(listener, owner), listener);

    public void StopListening(string eventName, Action<Node> listener) => eventSceneObjectDictionary.Find(eventName)?.Remove(listener);
    public void TriggerEvent(string eventName, Node obj) => eventSceneObjectDictionary.Find(eventName)?.Raise(obj);

    public void StopAllListening()
    {
        foreach (var e in eventSceneObjectDictionary.All) e.Clear();
    }

    public void Dispose() => StopAllListening();
}
