using Airport.Story;

namespace Airport.Drive;

/// <summary>The family's big red car. It stands still in the picture, and the land runs by.</summary>
[SceneContent(Scenes.Scene4, Set = ContentSet.Story, Folder = "story/drive")]
sealed class DriveScene : StoryScene
{
    /// <summary>Seconds of the drive, and when father brakes; units a second.</summary>
    const float seconds = 9, brakes = 6, speed = 9;
    /// <summary>The share of the road's speed at which the houses run by, and with them the airport.</summary>
    const float midway = 0.35f;
    const float wheelRadius = 0.92f;

    protected override void BuildStory()
    {
        AnswerTouch();
        Picture("sky", order: -50);
        Add("haze", new Veil { Order = -25, Colour = new(0x4DF1FAFC) });        // people stand out before pale land
        Action<float>[] strips =
        [
            Strip("far", 24, 0.08f, 0.3f, -40, size: 1.3f),
            Strip("middle", 32, midway, 0.1f, -30, size: 1.45f, start: 8.1f),
            Strip("road", 16, 1, -2.3f, -10),
        ];
        var airport = Picture("airport", order: -20);
        airport.Size = 0.8f;
        var car = Place("car_ctrlr", -0.6f, -3.9f);
        var (cabin, wheels) = BuildCar(car);

        var game = Add("Game", new Scene4 { roadAnim = new(), carSound = car.Add(new AudioSource()) });
        game.roadAnim.States["drives"] = new() { Seconds = seconds, Show = Drive, Events = [(seconds - 0.01f, game.StopRoad)] };
        Add("roadAnim", game.roadAnim).Play("drives");

        void Drive(float share)
        {
            float gone = WayAt(share * seconds);
            foreach (var strip in strips) strip(gone);
            airport.Place = new(4.7f + (WayAt(seconds) - gone) * midway, -1.75f);
            cabin.LocalPosition = new(0, 0.05f * MathF.Abs(MathF.Sin(gone)), 0);
            foreach (var wheel in wheels) wheel.LocalAngle = -gone / wheelRadius * 180 / MathF.PI;
        }
    }

    /// <summary>How far the car has come: at full speed first, then slower and slower.</summary>
    static float WayAt(float time)
    {
        float braking = Math.Max(0, time - brakes);
        return speed * (time - braking * braking / (2 * (seconds - brakes)));
    }

    /// <summary>A picture that repeats without a seam. What it returns moves it.</summary>
    Action<float> Strip(string name, float width, float share, float y, int order, float size = 1, float start = 0)
    {
        const float overlap = 1.002f;       // no hairline between two
        var strip = Place(name, 0, y);
        width *= size;
        for (int i = -1; i <= 2; i++) Picture(name, Art(name), i * width, 0, order, parent: strip).Scale = new(size * overlap, size);
        return gone => strip.Place = new(-(start + gone * share) % width, y);
    }

    /// <summary>The cabin, which bobs with everybody in it, and the wheels that carry it.</summary>
    (Node Cabin, Node[] Wheels) BuildCar(Node car)
    {
        Picture whole = Art("car");
        Picture("shadow", whole.Only("shadow"), order: -5, parent: car);
        var cabin = Place("cabin", parent: car);
        foreach (var (part, order) in new[] { ("inside", 0), ("steering-wheel", 4), ("body", 10), ("windscreen", 11) })
            Picture(part, whole.Only(part), order: order, parent: cabin);

        Seat("Kavuk", "kavuk", -3.1f, 2, 1);
        Seat("Wumpo_mama", "mother", 0.2f, 1.85f, 2);
        Seat("Lofa", "loffa", -1.6f, 1.72f, 3);
        var father = Seat("Wumpo_papa", "father", 1.85f, 1.5f, 5).animPlayer!;
        father.Plays(father.Node.Get<FigureRenderer>()!, "idle_sit", "drive");
        foreach (var (owner, x, y) in new[] { ("mother", -4.45f, 2.85f), ("father", -5.5f, 2.78f), ("loffa", -5.45f, 3.72f), ("kavuk", -4.45f, 3.78f) })
            Picture("bag", new Picture("game/story/art/bag_" + owner).Without("shadow"), x, y, 8, parent: cabin).Size = 0.82f;
        return (cabin, [Wheel("wheel-back", -3.7f), Wheel("wheel-front", 3.71f)]);

        PlayerController Seat(string name, string costume, float x, float y, int order)
        {
            var member = Member(name, costume, x, y, "idle_sit", 0.82f);
            member.Node.SetParent(cabin, stay: false);
            member.Get<FigureRenderer>()!.Order = order;
            return member;
        }

        // the picture of a wheel lies where it belongs on the car; it turns about its own middle
        Node Wheel(string part, float x)
        {
            var wheel = Place(part, x, wheelRadius, car);
            Picture("tyre", whole.Only(part), -x, -wheelRadius, 12, parent: wheel);
            return wheel;
        }
    }
}
