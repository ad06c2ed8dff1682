using System.Collections;
using Engine;
using Game.FingerTutorials;

namespace Airport.Story;

/// <summary>When rocking things did not help a waiting child, the hand shows what to drag where.</summary>
sealed class DragGameHelp : HandTutorial
{
    /// <summary>What comes next, and where it belongs; null: nothing can be dragged now.</summary>
    public required Func<(DragGame_Child Thing, DragGame_Parent Goal)?> next;
    /// <summary>Seconds in which a child could drag something and touches nothing.</summary>
    public float patience = 10;
    float waited;

    public DragGameHelp() => (_loops, _period) = (1, 4);

    protected override void OnEnable() => Plan(_period, repeat: true);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        waited = World.Current.Input.IsDown || next() == null ? 0 : waited + Time.Delta;
    }

    protected override Func<IEnumerator>? Aim() => waited < patience || next() is not var (thing, goal) ? null
        : () => Finger.Drag(PictureOf(thing), PictureOf(goal));

    static Node PictureOf(Component c) => c.Node.GetBelow<Renderer>()?.Node ?? c.Node;
}
