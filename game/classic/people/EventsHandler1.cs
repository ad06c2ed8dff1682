/*
 * Passes calls on to the EventsManager1 it holds, so its owner can raise and hear events without
 * asking for the instance each time.
 */
namespace AirportEventsHandler;

/// <summary>What a component holds to raise and hear events by name.</summary>
public class EventsHandler1
{
    /// <summary>
    /// Fetched once, when the handler is made; a later change of Instance is not noticed until
    /// InitVariables is called.
    /// </summary>
    protected EventsManager1 eventsManager = EventsManager1.Instance;

    public void InitVariables() => eventsManager = EventsManager1.Instance;
    public void AssertVariables() { }

    public void ExecuteEvent(string eventName) => eventsManager.TriggerEvent(eventName);
    /// <summary>
    /// The type of the value picks the overload of TriggerEvent, here the one for whole numbers.
    /// </summary>
    public void ExecuteEvent(string eventName, int value) => eventsManager.TriggerEvent(eventName, value);
    public void ExecuteEvent(string eventName, string value) => eventsManager.TriggerEvent(eventName, value);

    /// <inheritdoc cref="EventsManager1.StartListening(string, Action, Component)"/>
    public void Subscribe(string nameOfEvent, Action listener, Component? owner = null) => eventsManager.StartListening(nameOfEvent, listener, owner);
    /// <inheritdoc cref="EventsManager1.StartListening(string, Action, Component)"/>
    public void Subscribe(string nameOfEvent, Action<int> listener, Component? owner = null) => eventsManager.StartListening(nameOfEvent, listener, owner);
}
