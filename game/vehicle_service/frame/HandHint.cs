using System.Collections;
using Engine;
using Game.FingerTutorials;

namespace Airport.VehicleService;

/// <summary>
/// While a child waits, the hand taps what is to be tapped next, or drags it to its goal. What that is, is asked anew at
/// each showing.
/// </summary>
public sealed class HandHint : HandTutorial
{
    /// <summary>From a thing to its goal; without a goal it is tapped.</summary>
    public readonly record struct Way(Node Thing, Node? Goal = null);

    Func<Way?>? next;

    public HandHint() => (_loops, _period) = (2, 7);

    public void ShowAfter(float seconds, Func<Way?> next)
    {
        Hide();
        this.next = next;
        Plan(seconds, repeat: true);
    }

    protected override Func<IEnumerator>? Aim() => next?.Invoke() switch
    {
        null => null,
        { Goal: { } goal } way => () => Finger.Drag(way.Thing, goal),
        { } way => () => Finger.Tap(way.Thing),
    };
}
