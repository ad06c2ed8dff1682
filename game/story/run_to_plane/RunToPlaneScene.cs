namespace Airport.Story;

/// <summary>All checks are done: the family runs over the airfield, up the steps and into the plane.</summary>
[SceneContent(Scenes.Scene6_1, Set = ContentSet.Story, Folder = "story/run_to_plane")]
class RunToPlaneScene : StoryScene
{
    /// <summary>What the child sees last: the hull that hides who is inside, the rail of the steps, and the grass before them.</summary>
    static readonly (string Part, int Order)[] before = [("hull-front", 200), ("rail", 205), ("front", 210)];

    protected virtual Scene6_1 Controller => new();
    protected override float CameraSize => 4.35f;

    protected override void BuildStory()
    {
        AnswerTouch();
        View.Node.Place = new(0.4f, -0.02f);
        Picture field = Art("airfield");
        Picture("field", field.Without(["luggage-cart", .. before.Select(b => b.Part)]), order: -10);
        Picture("luggage cart", field.Only("luggage-cart"), 1.2f, order: -5).MoveXTo(5, 10).With(Eases.Linear);       // their suitcases fly, too
        foreach (var (part, order) in before) Picture(part, field.Only(part), order: order);

        // far enough apart to run in a row
        foreach (var (name, costume, x, y) in new[] { ("Wumpo_papa", "father", -6.6f, -3.75f), ("Wumpo_mama", "mother", -5.1f, -3.7f), ("Kavok", "kavuk", -3.6f, -3.9f), ("Lofa", "loffa", -2.2f, -3.9f) })
            Member(name, costume, x, y, size: 0.66f);
        Place("WayPoint1", 3.3f, -3.05f);       // the foot of the steps
        Place("WayPoint2", 5.35f, -0.45f);      // the door
        Place("WayPoint3", 7.9f, -0.45f);       // inside
        Add("Game", Controller);
    }
}

/// <summary>The same run as it was told first. No chapter leads here.</summary>
[SceneContent(nameof(Scene6), Set = ContentSet.Story, Folder = "story/run_to_plane")]
sealed class OlderRunToPlaneScene : RunToPlaneScene
{
    protected override Scene6_1 Controller => new Scene6();
}
