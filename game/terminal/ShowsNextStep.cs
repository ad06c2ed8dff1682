using System.Collections;
using Engine;
using Game.FingerTutorials;

namespace Airport;

/// <summary>
/// Whenever a child has not touched anything for a while, the hand shows what can be done now. The game tells what that is:
/// <code>Node.Add(new ShowsNextStep { next = hand => bag.IsThere ? null : () => hand.Tap(bag.Node) });</code>
/// </summary>
sealed class ShowsNextStep : HandTutorial
{
    const float patience = 9;

    /// <summary>A gesture of the hand; null: there is nothing to do right now.</summary>
    public required Func<FingerSkeleton, Func<IEnumerator>?> next;

    public ShowsNextStep() => (_loops, _period) = (1, 6);

    protected override void OnEnable() => Plan(patience, repeat: true);

    protected override Func<IEnumerator>? Aim() => next(Finger);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!World.Current.Input.WasPressed) return;
        Hide();
        Plan(patience, repeat: true);
    }
}
