using Map;
using SkiaSharp;

namespace Airport;

/// <summary>Everybody on the upper road, and the gardener at his flowers.</summary>
static class WalkersPart
{
    /// <summary>Parked planes and their helpers stand in front.</summary>
    const int order = 8;
    /// <summary>Strollers keep to the near edge of the road; the bus drives behind them.</summary>
    const float nearEdge = 2, lane = 2.3f, doorstep = 2.6f;
    /// <summary>Between two signs and beside a door, so that the passengers have only a few steps.</summary>
    const float busStop = 9.15f;

    static readonly float[] doors = [-8.52f, -2.95f, 2.7f, 8.2f, 13];
    /// <summary>Out of one door and in at a neighbour's.</summary>
    static readonly (int Out, int In)[] strolls = [(1, 0), (2, 1), (3, 2), (2, 3), (3, 4)];

    public static void Build()
    {
        BuildGardener();
        var grandmother = Stroller("grandmother", PersonType.Mama);
        var child = Stroller("panda_kid", PersonType.Kavuk);
        var pig = Stroller("pig", PersonType.Fox);
        Give(grandmother, "things/suitcase_small", 0xFF3E9BEA, new(-1.25f, 0), 1.1f);
        Give(pig, "things/suitcase_small", 0xFFFFC93C, new(-1.25f, 0), 1.1f);
        Give(child, "things/balloon", 0xFFFF6B5E, new(0.75f, 3.3f), 1.5f);

        var bus = new Node("shuttle bus") { Place = new(-25.5f, lane), Size = 0.95f };
        bus.Add(new Sprite(PlanesPart.Art("shuttle_bus_right")) { Order = order });
        bus.Add(new GroundDepth());
        (string, PersonType)[] passengers =
            [("puma", PersonType.Fox), ("hamster_girl", PersonType.Hamster), ("leo_papa", PersonType.Papa), ("denis", PersonType.Cat), ("matilda", PersonType.Josie), ("leo_son", PersonType.Louie)];
        new Node("Walkers").Add(new MapAntsController
        {
            ways = [.. strolls.Select((s, i) => new Node("stroll " + i).Add(new PathAnt { ID = i, path = PlanesPart.Points("step", Stroll(doors[s.Out], doors[s.In])) }))],
            persons = [grandmother, child, pig, Stroller("fox_mama", PersonType.Mama), Stroller("pig_mama", PersonType.Mama)],
            bus = [bus.Add(new Bus())], waysBus = [BusWay("right")], wayBackPath = [BusWay("left")],
            personages = new Node("bus passengers").Add(new CharactersLoadingAir { characters = [.. passengers.Select(p => Person(p.Item1, p.Item2, new PersonMovement()))] }),
            busStopPoint = PlanesPart.Point("bus stop", new(busStop - 0.5f, nearEdge)), airportPoint = PlanesPart.Point("terminal door", new(doors[3], doorstep)),
        });
    }

    // a sign would hide their heads, so they rest beside the doors; who goes left never rests where somebody on the way right does
    static Vector2[] Stroll(float from, float to)
    {
        float aside = to < from ? -1.5f : 0.95f;
        return [new(from, doorstep), new(from + aside, nearEdge), new(to - aside, nearEdge), new(to, doorstep)];
    }

    static void BuildGardener()
    {
        var flowers = PlanesPart.Points("flowers", new(-13.1f, -4.5f), new(-14.2f, -4.75f), new(-15.4f, -4.5f));
        var gardener = Person("gardener", PersonType.Papa, new NoActiveAntPerson { path = flowers, loopMoving = true });
        gardener.Node.Place = flowers[0].Place;
        gardener.Node.On = true;
    }

    /// <summary>Every leg takes the same time, so the points lie about evenly.</summary>
    static BusPath BusWay(string direction)
    {
        Picture look = PlanesPart.Art("shuttle_bus_" + direction);
        float[] places = [-25.5f, -16.8f, -8.2f, 0.5f, busStop, 17.3f, 25.5f];
        if (direction == "left") Array.Reverse(places);
        var way = PlanesPart.Points("bus to the " + direction, [.. places.Select(x => new Vector2(x, lane))]);
        foreach (var point in way) point.Add(new PointRotate { sprite_forward = look, sprite_back = look });
        return new Node("bus way " + direction).Add(new BusPath { path = way, BusStop = way[Array.IndexOf(places, busStop)] });
    }

    static AntPerson Stroller(string costume, PersonType type) => Person(costume, type, new AntPerson());

    static T Person<T>(string costume, PersonType type, T movement) where T : PersonMovement
    {
        var node = new Node(costume);
        PersonBase.Add(node, costume, type, order, size: 0.23f, movement: movement);
        node.Add(new GroundDepth());
        node.On = false;
        return movement;
    }

    static void Give(AntPerson person, string thing, uint colour, Vector2 place, float size) =>
        new Node("luggage", person.Node) { LocalPosition = new(place, 0), Size = size }.Add(new Sprite(new Picture(thing).Tinted(new SKColor(colour))));
}
