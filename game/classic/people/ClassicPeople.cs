/*
 * Turns a bare node into a character by adding the drawing order, the figure, its animator and at
 * last the character component. Moves links the two vocabularies: State1 sets switches and
 * triggers on the animator, and the animator's states play movements of the figure. The state
 * names are also the keys of Character1.Hooks, so renaming one here silently cuts off its hook.
 */
namespace Airport.Classic;

/// <summary>
/// Makes people of the classic scenes: <c>ClassicPeople.Add&lt;Loffa1&gt;(Place("Loffa", -3, -4), "loffa", order: 5)</c>.
/// Their animators all know the same switches; a scene may add states to <see cref="Animator.States"/>.
/// </summary>
public static class ClassicPeople
{
    /// <param name="costume">A file of <c>assets/people</c>.</param>
    public static T Add<T>(Node node, string costume, int order = 0, float size = 1, bool facesLeft = false) where T : Character1, new()
    {
        (node.Tag, node.Size, node.Turn) = (node.Name, size, facesLeft ? 180 : 0);
        node.Add(new SortingGroup { Order = order });
        node.Add(Moves(node.Add(new FigureRenderer(costume)), costume));
        // Comes last because Character1 looks for the Animator on this node when it wakes.
        return node.Add(new T());
    }

    static Animator Moves(FigureRenderer figure, string costume)
    {
        bool isChild = costume is "loffa" or "kavuk";
        // Each member of the family has an idle movement of its own; any other costume needs one
        // called "Idle1".
        string idle = costume switch
        {
            "loffa" => "Idle_Wumpo", "kavuk" => "Idle_Kavuk", "mother" => "Idle_Mama_Wumpo", "father" => "Idle_Papa_Wumpo",
            _ => "Idle1",
        };
        AnimatedState Again(string movement) => new() { Loop = true, OnEnter = () => figure.Play(movement) };
        // Plays the movement once and falls back to idle after the given seconds, so "joy" lasts 2
        // seconds unless "ToIdle" ends it sooner.
        AnimatedState Once(string movement, float seconds) => new() { Seconds = seconds, Next = "idle", OnEnter = () => figure.Play(movement, loop: false) };

        // The switches lead only out of idle and back to it. MoveState sets "Speed" to 1 and idle
        // becomes walk; IdleState sets it to 0 and walk becomes idle. Giving and taking a passport
        // look alike but are separate states, so that each has its own hook.
        return new Animator
        {
            First = "idle",
            States = new()
            {
                ["idle"] = Again(idle),
                ["talk"] = Again("idle_talk"),
                ["walk"] = Again(isChild ? "Walk4" : "Walk3"),
                ["spec_run"] = Again("SpecRun"),
                ["joy"] = Once("joy", 2),
                ["give passport"] = Once("take_passport", 0.8f),
                ["take passport"] = Once("take_passport", 0.8f),
                ["stamp"] = Once("to_seal", 1),
                ["show ticket"] = Once("show_tickets", 2),
            },
        }
        // switches: as long as they are on
        .When(a => a.GetBool("IsTalking"), "talk", from: "idle").When(a => !a.GetBool("IsTalking"), "idle", from: "talk")
        .When(a => a.GetBool("Speed"), "walk", from: "idle").When(a => !a.GetBool("Speed"), "idle", from: "walk")
        .When(a => a.GetBool("JoySpeed"), "spec_run", from: "idle").When(a => !a.GetBool("JoySpeed"), "idle", from: "spec_run")
        // triggers: once
        .On("Joy", "joy").When(a => a.GetBool("ToIdle"), "idle", from: "joy")
        .On("GivePassport", "give passport").On("TakePassport", "take passport").On("Stamp", "stamp").On("ShowTicket", "show ticket");
    }
}
