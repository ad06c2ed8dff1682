using Map;

namespace Airport;

/// <summary>Places the fuel car, the bus, the stairs and their people, and draws the ways to all tracks.</summary>
static class VehiclesPart
{
    /// <summary>Points on a way. They lie evenly, because every leg takes the same time.</summary>
    const int legs = 9;
    const int ground = 12;

    static readonly Vector2 garage = new(12.2f, -1.7f), station = new(-11.8f, -1.7f);

    /// <summary>From the garage to each track: corners on the middle road, then the place behind the plane.</summary>
    static readonly Vector2[][] fuelWays =
    [
        [new(3.4f, -1.6f), new(1.4f, 0.1f), new(-0.6f, 0.3f)],
        [new(-3, -1.7f), new(-6.1f, -1.3f)],
        [new(3.4f, -1.7f), new(-0.2f, -0.5f)],
        [new(9.6f, -1.9f), new(5.4f, -3.2f)],
        [new(9.4f, -3.2f), new(6.5f, -5.1f), new(-0.1f, -4.8f)],
        [new(9.4f, -2.6f), new(3.2f, -4)],
    ];

    /// <summary>From the station; the end is the plane's own place for the bus.</summary>
    static readonly Vector2[][] busWays =
    [
        [new(0.2f, -1.7f), new(2.3f, -0.8f), new(-1.3f, 0.1f)],
        [new(-5, -1.8f), new(-4.2f, -1.5f), new(-6.8f, -1.5f)],
        [new(0.2f, -1.7f), new(2.3f, -1.2f), new(-1, -0.8f)],
        [new(5.6f, -1.7f), new(7.2f, -2.6f), new(4.6f, -3.7f)],
        [new(-12.2f, -4), new(-10, -5.3f), new(-0.9f, -5.3f)],
        [new(-12.2f, -4), new(-10, -5.3f), new(2.4f, -4.6f)],
    ];

    sealed record Looks(Picture Left, Picture Right, Picture Front, Picture Back)
    {
        public Looks(string left, string name) : this(left, PlanesPart.Art(name + "_right"), PlanesPart.Art(name + "_front"), PlanesPart.Art(name + "_back")) { }

        public Picture Towards(Vector2 way) => Math.Abs(way.Y) > 1.3f * Math.Abs(way.X) ? way.Y < 0 ? Front : Back : way.X < 0 ? Left : Right;
    }

    static readonly Looks fuelCar = new("things/fuel_car", "fuel_car"), boardingBus = new("things/passenger_bus", "passenger_bus");

    public static void Build(RunwayTrack[] tracks)
    {
        BuildFuelCar(tracks);
        BuildBus(tracks);
    }

    static void BuildFuelCar(RunwayTrack[] tracks)
    {
        var ways = tracks.Select((track, i) =>
        {
            Vector2 stop = fuelWays[i][^1], plane = track.MiddleTrackPoint.Place;
            return track.Node.Add(new RefulingPath
            {
                path = Way("fuel way " + i, garage, fuelWays[i], fuelCar),
                refuellerPoint = PlanesPart.Point("refueller", stop + new Vector2(-0.9f, -0.12f)),
                pathRefueller = PlanesPart.Points("hose", plane + new Vector2(-0.2f, -1), plane + new Vector2(0.9f, -1.05f), plane + new Vector2(1.9f, -1)),
            });
        }).ToArray();
        var driver = new RefuellerCharacter();
        Person("refueller", PersonType.Hamster, driver);
        new Node("Refuelling").Add(new RefuelingController { ways = ways, car = Vehicle("fuel car", fuelCar, 0.85f, new GasCar()), refuellerCharacter = driver });
    }

    static void BuildBus(RunwayTrack[] tracks)
    {
        var ways = tracks.Select((track, i) => track.Node.Add(new LoadingPassengersPath { path = Way("bus way " + i, station, busWays[i], boardingBus) })).ToArray();
        var bus = Vehicle("boarding bus", boardingBus, 0.95f, new Bus());
        var stairs = new Node("stairs");
        stairs.Add(new Sprite(PlanesPart.Art("stairs")) { Order = ground });
        stairs.Add(new GroundDepth { nearer = 0.1f });
        (string, PersonType)[] travellers = [("fox", PersonType.Fox), ("cat", PersonType.Cat), ("louie", PersonType.Louie), ("blackcat", PersonType.BlackCat), ("josie", PersonType.Josie)];
        var queue = travellers.Select(t => Person(t.Item1, t.Item2, new PersonMovement())).ToArray();
        new Node("Boarding").Add(new LoadingPassengersController
        {
            ways = ways, bus = bus, trap = stairs.Add(new Trap()),
            characters = new Node("Passengers").Add(new CharactersLoadingAir { characters = queue }),
            pointStart = PlanesPart.Point("door", new(-0.2f, 0), bus.Node), pointFinish = PlanesPart.Point("top", new(-0.4f, 0.8f), stairs),
        });
    }

    static T Vehicle<T>(string name, Looks looks, float size, T car) where T : Car
    {
        var node = new Node(name) { Size = size };
        node.Add(new Sprite(looks.Left) { Order = ground });
        node.Add(new GroundDepth());
        return node.Add(car);
    }

    static PersonMovement Person(string costume, PersonType type, PersonMovement movement)
    {
        var node = new Node(costume);
        PersonBase.Add(node, costume, type, ground, size: 0.21f, movement: movement);
        node.Add(new GroundDepth { nearer = 1 });
        return movement;
    }

    /// <summary>A soft way through all corners. At each point a vehicle takes the look for the leg that follows.</summary>
    static Node[] Way(string name, Vector2 from, Vector2[] corners, Looks looks)
    {
        var curve = new Curve([from, .. corners]);
        var places = Enumerable.Range(0, legs).Select(i => curve.At(i / (legs - 1f))).ToArray();
        var way = PlanesPart.Points(name, places);
        for (int i = 0; i < legs; i++)
        {
            Vector2 to = places[Math.Min(i + 1, legs - 1)] - places[Math.Min(i, legs - 2)], back = places[Math.Max(i - 1, 0)] - places[Math.Max(i, 1)];
            way[i].Add(new PointRotate { sprite_forward = looks.Towards(to), sprite_back = looks.Towards(back) });
        }
        return way;
    }
}
