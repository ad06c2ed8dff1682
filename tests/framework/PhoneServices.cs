using Engine;

namespace Tests;

/// <summary>A counting service as a phone has it: it remembers what it was sent, or refuses.</summary>
sealed class Counter : IEventCounter
{
    public readonly List<string> Sent = [];
    public bool Refuses, IsPrivate;

    public void Send(string name, IReadOnlyDictionary<string, object> values)
    {
        if (Refuses) throw new IOException("the service does not answer");
        Sent.Add(string.Join(' ', values.Select(v => $"{v.Key}={v.Value}({v.Value.GetType().Name})").Prepend(name)));
    }

    public void KeepPrivate() => IsPrivate = true;
}
