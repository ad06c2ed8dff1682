using Airport.TakeOff;

namespace Airport.Story;

/// <summary>The plane takes off and flies a loop for joy, and leaves dashes in the sky as on the map that follows.</summary>
[SceneContent(Scenes.Scene6_2, Set = ContentSet.Story, Folder = "cabin/take_off")]
sealed class StoryTakeOffScene : StoryScene
{
    const float ground = -1.85f, runway = -3.4f, planeSize = 1.3f;
    /// <summary>Seconds of the whole flight, and the share of it on the ground.</summary>
    const float seconds = 5, onGround = 0.32f;
    const int dashes = 26;

    static readonly Curve roll = new([new(-3.1f, ground), new(1.6f, ground)]),
        loop = new([new(1.6f, ground), new(4, -1.2f), new(5.4f, 0.5f), new(4.9f, 2.5f), new(3.2f, 3), new(1.9f, 1.9f), new(2.6f, 0.6f), new(4.4f, 0.5f), new(6.8f, 1.7f), new(13, 6)]);

    protected override float CameraSize => 4.5f;

    protected override void BuildStory()
    {
        AnswerTouch();
        var evening = Art("take_off");
        Picture("evening", evening.Without("front"), order: -50);
        Picture("front", evening.Only("front"), order: 20);
        var shadow = Picture("plane_side_shadow", -3.1f, runway, -20);
        var plane = new EveningPlane(Place("plane", -3.1f, ground), planeSize);
        var trail = Enumerable.Range(1, dashes).Select(i => BuildDash(i / (dashes + 3f))).ToArray();

        void Fly(float t)
        {
            float air = Math.Max(0, (t - onGround) / (1 - onGround));
            plane.Node.Place = air > 0 ? loop.At(air) : roll.At(Eases.InQuad(t / onGround));
            plane.Node.LocalAngle = Math.Min(1, 8 * air) * Heading(air);        // the nose rises as it leaves the ground
            plane.Node.Size = planeSize - 0.85f * MathF.Sin(Math.Clamp(air * 1.15f, 0, 1) * MathF.PI);      // far away, and back again
            plane.Wheels.LocalPosition = new(0, 0.6f * Math.Clamp(air * 6 - 0.2f, 0, 1), 0);
            shadow.Place = new(plane.Node.Place.X, runway);
            shadow.Size = Math.Max(0.01f, planeSize - 3 * air);
            shadow.On = air < 0.3f;
            for (int i = 0; i < trail.Length; i++) trail[i].On = air > (i + 1) / (dashes + 3f) + 0.06f;
        }
        Add("Game", new global::Scene6_2
        {
            engines = [.. plane.Engines],
            plane = plane.Node.Add(new Animator { First = "stands", States = new() { ["stands"] = new() { Show = _ => Fly(0) }, ["fly"] = new() { Seconds = seconds, Show = Fly } } }),
        });
    }

    Node BuildDash(float at)
    {
        var dash = Picture("dash", "game/story/art/dash", loop.At(at).X, loop.At(at).Y, -10);
        dash.LocalAngle = Heading(at);
        dash.On = false;
        return dash;
    }

    /// <summary>Where the nose points at a share of the loop.</summary>
    static float Heading(float at)
    {
        Vector2 way = loop.At(Math.Min(1, at + 0.015f)) - loop.At(Math.Max(0, at - 0.015f));
        return float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }
}
