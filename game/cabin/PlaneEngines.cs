namespace Airport.Cabin;

/// <summary>What moves on the engines of the family's plane. The plane's pictures hold hidden circles where these things belong.</summary>
static class PlaneEngines
{
    /// <summary>A fan that "Start" sets going, slowly at first; then it turns for ever.</summary>
    /// <param name="mouth">How wide and high the engine's round mouth looks from here.</param>
    public static Animator AddFan(this Node engine, Picture plane, int number, Vector2 mouth, int order, float tilt = 0)
    {
        var place = AddJoint(engine, plane, "fan-" + number);
        (place.Scale, place.LocalAngle) = (mouth, tilt);
        var blades = place.AddChild("blades");
        blades.Add(new Sprite(CabinSet.Art("fan")) { Order = order });
        return engine.Add(new Animator
        {
            First = "still",
            States = new()
            {
                ["still"] = new(),
                ["starts"] = new() { Seconds = 2, Next = "runs", Show = t => blades.LocalAngle = -720 * t * t },
                ["runs"] = new() { Seconds = 0.5f, Loop = true, Show = t => blades.LocalAngle = -360 * t },
            },
        }.On("Start", "starts"));
    }

    /// <summary>The white puffs behind an engine, as soon as they are played.</summary>
    public static Particles AddSmoke(this Node engine, Picture plane, int number, float size, float rate, int order) =>
        AddJoint(engine, plane, "smoke-" + number).Add(new Particles
        {
            Pictures = [CabinSet.Art("puff")], Order = order, Rate = rate, Size = (size / 2, size), Life = (1, 1.6f), FadeAfter = 0.3f,
            Direction = 180, Spread = 18, Speed = (0.7f, 1.2f), Spin = (-30, 30), Gravity = new(0, 0.15f),
        });

    static Node AddJoint(Node engine, Picture plane, string name)
    {
        var joint = engine.AddChild(name);
        if (Pictures.GroupBounds(plane.File, name) is { } circle) joint.LocalPosition = new(circle.MidX / World.PixelsPerUnit, -circle.MidY / World.PixelsPerUnit, 0);
        return joint;
    }
}
