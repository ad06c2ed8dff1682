using AirportEventsHandler;

namespace Airport;

/// <summary>
/// Lets the scene hear that a passenger throws a bag. It belongs to the state of an animator that shows the throw:
/// <code>["throw"] = new() { OnEnter = new PassengerThrowLuggage().OnStateEnter }</code>
/// </summary>
public sealed class PassengerThrowLuggage
{
    EventsHandler1? events;

    public void OnStateEnter() => (events ??= new()).ExecuteEvent("Sounds->LuggageSoundsPoint");
}
