namespace Airport.Story;

/// <summary>
/// The story knows its people's movements by names and switches of its own. This table says which movement of
/// everybody each of them is.
/// </summary>
static class StoryMovements
{
    static readonly IReadOnlyDictionary<string, string> movements = new Dictionary<string, string>
    {
        ["talk"] = "idle_talk", ["idle_sit"] = "idel_sit", ["talk_sit"] = "idel_sit_talk",
        ["cheer"] = "Happy", ["cheer_sit"] = "joy_sit",
        ["Walk"] = "Walk3", ["SpecRun"] = "SpecRun", ["Run"] = "run", ["BagWalk"] = "BagWalk",
    };

    /// <summary>Everybody stands in a way of their own.</summary>
    static string IdleOf(string costume) => costume switch { "mother" => "Idle_Mama_Wumpo", "father" => "Idle_Papa_Wumpo", "kavuk" => "Idle_Kavuk", _ => "Idle_Wumpo" };

    public static Animator Make(FigureRenderer figure, string costume, string first)
    {
        var animator = new Animator { First = first };
        animator.Plays(figure, "idle", IdleOf(costume));
        foreach (var (state, movement) in movements) animator.Plays(figure, state, movement);
        Once("glad", costume is "loffa" or "kavuk" or "panda_kid" ? "Happy" : "Happy2", "idle");
        Once("glad_sit", "joy_sit", "idle_sit");

        foreach (string walk in Enum.GetNames<WalkAnimType>())
        {
            Switches(walk, "idle", walk);
            animator.When(a => a.GetBool(walk), walk, from: "talk");        // the mouth goes on
            animator.When(a => a.GetBool(walk), walk, from: "glad");
        }
        Switches("IdleTalking", "idle", "talk");
        Switches("IdleTalking", "idle_sit", "talk_sit");
        Switches("sitIdle", "idle", "idle_sit");
        animator.Set("sitIdle", first == "idle_sit");
        return animator;

        void Once(string state, string movement, string next) =>
            animator.States[state] = new() { Seconds = Movements.People.SecondsOf(movement), Next = next, OnEnter = () => figure.Play(movement) };

        void Switches(string name, string off, string on) =>
            animator.When(a => a.GetBool(name), on, from: off).When(a => !a.GetBool(name), off, from: on);
    }

    /// <summary>A state in which somebody does something again and again.</summary>
    public static void Plays(this Animator animator, FigureRenderer figure, string state, string movement) =>
        animator.States[state] = new() { Loop = true, OnEnter = () => figure.Play(movement) };
}
