using Engine;

namespace Airport.Cabin;

/// <summary>People of the older games on board. Each movement begins with a trigger of their animator: "Idle", "Talk", "Joy".</summary>
static class CabinActors
{
    /// <summary>Makes a node into somebody who knows these triggers, and does the first of them from the start.</summary>
    /// <param name="costume">A file of <c>assets/people</c>.</param>
    public static Animator Act(this Node node, string costume, int order, string layer, float size, params (string Trigger, string Movement)[] does)
    {
        node.Size = size;
        node.Add(new SortingGroup { Order = order, Layer = layer });
        node.Add(new FigureRenderer(costume, does[0].Movement));
        return node.Listen(does);
    }

    /// <summary>Somebody who is there already listens to these triggers, too.</summary>
    public static Animator Listen(this Node node, params (string Trigger, string Movement)[] does)
    {
        var animator = node.Add(new Animator { First = does[0].Trigger });
        foreach (var (trigger, movement) in does) animator.Knows(trigger, new() { OnEnter = () => Begin(node, trigger, movement, loop: true) });
        return animator;
    }

    /// <summary>Does something once at this trigger, and goes on with another state.</summary>
    public static Animator Once(this Animator animator, string trigger, string movement, float seconds, string next, Action? also = null) =>
        animator.Knows(trigger, new()
        {
            Seconds = seconds, Next = next,
            OnEnter = () =>
            {
                Begin(animator.Node, trigger, movement, loop: false);
                also?.Invoke();
            },
        });

    /// <summary>The stewardess; "Take" is her walk.</summary>
    public static Animator ActStewardess(this Node node) =>
        node.Act("stewardess", 50, CabinSet.AisleLayer, CabinSet.PeopleSize, ("Idle", "Idle1"), ("Talk", "idle_talk"), ("Take", "Walk_trolley"));

    static Animator Knows(this Animator animator, string trigger, AnimatedState state)
    {
        animator.States[trigger] = state;
        return animator.On(trigger, trigger);
    }

    /// <summary>The mouth talks whatever the hands do.</summary>
    static void Begin(Node node, string trigger, string movement, bool loop)
    {
        var person = node.Need<FigureRenderer>();
        person.Play(movement, loop);
        person.Figure.IsTalking = trigger.Contains("Talk");
    }
}
