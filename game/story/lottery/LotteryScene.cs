using Airport.Story;

namespace Airport.Lottery;

/// <summary>An evening on the sofa. Father is not home yet.</summary>
[SceneContent(Scenes.Scene1, Set = ContentSet.Story, Folder = "story/lottery")]
sealed class LotteryScene : StoryScene
{
    protected override void BuildStory()
    {
        AnswerTouch();
        Picture room = "game/story/art/living_room";
        Picture("room", room.Without("sofa", "front"), order: -10);
        // The controller lifts the mother to 20 and the children above 60: the sofa stands between them.
        Picture("sofa", room.Only("sofa"), order: 30);
        Picture("front", room.Only("front"), order: 90);
        Picture("blue car", Art("blue_car"), -3.2f, -4.6f).Size = 0.85f;

        Member("Wumpo_mama", "mother", -3.35f, -1.95f);
        Member("Kavuk", "kavuk", -4.75f, -2.6f, "idle_sit");
        Member("Lofa", "loffa", -1.7f, -2.6f, "idle_sit");
        BuildFather();
        Add("Game", new Scene1());
    }

    /// <summary>He waits where not even the widest window sees him.</summary>
    void BuildFather()
    {
        var father = Member("Wumpo_papa", "father", 12.4f, -3.9f, facesLeft: true);
        Place("Target_Papa", 3.3f, -3.9f);
        var figure = father.Get<FigureRenderer>()!;
        var ticket = Picture("ticket", parent: figure.Bone("hand_far"));
        ticket.LocalAngle = -112;
        ticket.On = false;

        var animator = father.animPlayer!;
        animator.Plays(figure, "walk_talk_footOUT", "walk_talk_footOUT");
        animator.When(a => a.Progress > 0.2f && !a.GetBool("Walk"), "idle", from: "walk_talk_footOUT");
        // out of the pocket and up into the air; then he waves it until somebody takes a look
        animator.States["ticket"] = new() { Seconds = 2.6f, Next = "waves ticket", OnEnter = () => figure.Play("ticket", loop: false), Events = [(0.6f, () => ticket.On = true)] };
        animator.Plays(figure, "waves ticket", "hi");
    }
}
