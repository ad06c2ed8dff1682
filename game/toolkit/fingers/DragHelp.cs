using System.Collections;
using Game.FingerTutorials;

namespace Airport;

/// <summary>
/// While a child waits, the hand drags the next thing to its goal. Add it when the child knows what to do:
/// <code>yield return officer.Say("gf-2");   Node.Add(new DragHelp { things = toys });</code>
/// </summary>
public sealed class DragHelp : HandTutorial
{
    public required Draggable[] things;
    /// <summary>Seconds until it helps for the first time.</summary>
    public float _delay = 6;

    public DragHelp() => (_loops, _period) = (1, 6);

    protected override void OnEnable() => Plan(_delay, repeat: true);

    protected override Func<IEnumerator>? Aim()
    {
        var next = Array.Find(things, t => !t.IsThere && t.IsActive);
        if (next == null) return null;
        return () => Finger.Drag(next.Node, next.Goals[0]);
    }
}
