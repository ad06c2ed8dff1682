using Map.Helicopter;

namespace Airport;

/// <summary>Sky, far hills and what passes there: all of it behind the roofs, where it can hide neither a sign nor a plane.</summary>
static class SkyPart
{
    const int backdrop = -10, drifting = -9, flying = -8;

    /// <summary>The groups of the airfield's picture that are drawn here; the field leaves them out.</summary>
    public static readonly string[] Groups = ["sky", "far-hills"];

    public static void Build()
    {
        new Node("sky and hills").Add(new Sprite(new Picture("places/airfield").Only(Groups)) { Order = backdrop });
        BuildClouds();
        BuildHelicopter();
    }

    static void BuildClouds()
    {
        var ends = PlanesPart.Points("end of a drift", new(-27, 0), new(27, 0));
        var free = PlanesPart.Points("corner without clouds", new(-13, -9), new(13, 5.4f));
        bool left = false;
        // the high ones are for squarer windows
        foreach (var (look, x, y, size) in new[] { (2, -9.5f, 6.5f, 0.55f), (1, 6, 7.2f, 0.6f), (3, 18, 6.3f, 0.5f), (1, -15, 9.6f, 0.9f), (2, 4, 10.2f, 0.8f) })
        {
            var cloud = PlanesPart.Point("cloud in the sky", new Vector2(x, y));
            new Node("look", cloud) { Size = size }.Add(new Sprite(PlanesPart.Art("cloud_" + look)) { Order = drifting, Alpha = 0.85f });
            cloud.Add(new CloudMove { leftPosition = ends[0], rightPosition = ends[1], leftNotCloudPosition = free[0], rightNotCloudPosition = free[1], direction = left = !left });
        }
    }

    static void BuildHelicopter()
    {
        var way = PlanesPart.Points("helicopter's way", new(-25, 6.6f), new(25, 6.6f));
        var node = new Node("helicopter") { Place = way[0].Place, Size = 0.65f };
        Picture look = PlanesPart.Art("helicopter_right");
        node.Add(new Sprite(look.Without("rotor")) { Order = flying });
        // seen from the side, blades that turn get short and long
        var rotor = new Node("rotor", node);
        rotor.Add(new Sprite(look.Only("rotor")) { Order = flying });
        rotor.ScaleTo(new(0.3f, 1), 0.09f).With(Eases.InOutSine).Loop(-1, LoopKind.BackAndForth);
        new Node("Helicopter's course").Add(new HelicopterController { helicopter = node.Add(new Helicopter()), startPoint = way[0], finalPoint = way[1] });
    }
}
