namespace Airport.Classic;

/// <summary>Raises an event by name some seconds later. It stands still in a pause, and ends with the scene.</summary>
public sealed class Invoker1 : Component
{
    static readonly Living<Invoker1> instance = new();
    public static Invoker1? Instance => instance.Value;

    protected override void OnWake() => instance.Value ??= this;

    public void InVoke(string nameOfEvent, float length) => After(length, () => EventsManager1.Instance.TriggerEvent(nameOfEvent));
    public void InVoke(string nameOfEvent, string stringArg, float length) => After(length, () => EventsManager1.Instance.TriggerEvent(nameOfEvent, stringArg));
}
