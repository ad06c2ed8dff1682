using SkiaSharp;

namespace FlightControl;

// where everything lies
partial class FlightControlScene
{
    /// <summary>A map: its picture, how long a level lasts and how many planes must land, the landing places, and what planes fly round.</summary>
    sealed record Chart(string Picture, float Seconds, int Planes, (string Picture, float X, float Y)[] Places, (string Picture, float X, float Y)[] Obstacles, bool ByNight = false);

    const int placeOrder = 2, lampOrder = 3, mountainOrder = 4, planeOrder = 10, cloudOrder = 20;

    static readonly Chart[] maps =
    [
        new("map_0_island", 90, 6, [("pad_red", -3.4f, -0.3f), ("pad_red", 3.3f, 0.6f)], [("storm_cloud", 0.2f, 2.9f), ("mountain_volcano", -0.6f, -2.3f)]),
        new("map_1_farm", 90, 6, [("runway_green", -3.3f, -2), ("runway_yellow", 3.3f, -2.2f)], [("storm_cloud", 0.2f, 2.7f), ("storm_cloud", -6.5f, -0.1f)]),
        new("map_2_islands", 100, 7, [("pad_red", -2.5f, 1.9f), ("runway_green", -5.2f, -1.8f), ("runway_yellow", 5.4f, -2.1f), ("water_lane", 1.3f, -2)],
            [("storm_cloud", -1.5f, -3.3f), ("storm_cloud", 3, 2.8f)]),
        new("map_3_city", 100, 7, [("pad_red", -5.8f, 0.1f), ("runway_green", -1.7f, -1.9f), ("runway_yellow", 3.7f, -2.1f)],
            [("storm_cloud", 0.9f, 2.8f), ("storm_cloud", 7, -0.2f)], ByNight: true),
        new("map_4_mountains", 110, 8, [("pad_red", -6.2f, 0.7f), ("runway_green", -3, -2.1f), ("runway_yellow", 2.5f, -2.2f), ("runway_blue", 6.2f, -2)],
            [("mountain_snow", -5.2f, 3.85f), ("storm_cloud", -6.2f, -3.4f)]),
    ];

    static readonly Chart lesson = new("map_0_island", 0, 0, [("pad_red", -3.4f, -0.3f), ("runway_green", 3.3f, -1.1f)], []);

    /// <summary>Just outside of the widest window.</summary>
    static readonly (float X, float Y, float From, float To)[] entryPoints =
        [(-11.5f, 3, -122, -92), (-11.5f, -3, -88, -58), (11.5f, 3, 92, 122), (11.5f, -3, 58, 88), (-5.4f, 6.5f, -161, -131), (4, -6.5f, 19, 49)];

    MyMap BuildMap(Chart chart, Node parent)
    {
        var root = Place(chart.Picture, parent: parent);
        root.On = false;
        Picture(chart.Picture, parent: root);
        var map = root.Add(new MyMap { TimeLevel = chart.Seconds, TargetLandPlane = chart.Planes, IsNight = chart.ByNight });
        foreach (var (picture, x, y) in chart.Places)
        {
            var area = BuildLandingPlace(picture, x, y, root);
            map.PlacesFor(KindOf(picture)).Add(area);
        }
        foreach (var (picture, x, y) in chart.Obstacles)
        {
            var obstacle = Picture(picture, x, y, picture == "storm_cloud" ? cloudOrder : mountainOrder, parent: root);
            obstacle.Tag = Obstacle.tag;
            obstacle.Add(new Collider { Radius = 1.5f });
        }
        bool Has(string picture) => chart.Places.Any(p => p.Picture == picture);
        (map.HasWaterPoint, map.HasBluePoint) = (Has("water_lane"), Has("runway_blue"));
        (map.OnlyHellicopters, map.OnlyPlanes) = (chart.Places.All(p => p.Picture == "pad_red"), !Has("pad_red"));
        return map;
    }

    static PlaneController.TypeLand KindOf(string place) => place switch
    {
        "pad_red" => PlaneController.TypeLand.Helicopter,
        "runway_yellow" => PlaneController.TypeLand.Big,
        "water_lane" => PlaneController.TypeLand.WaterPlane,
        _ => PlaneController.TypeLand.Small,
    };

    /// <summary>The picture of the place, the point where planes arrive with what a finger touches, and lamps that wait.</summary>
    LendingArea BuildLandingPlace(string picture, float x, float y, Node map)
    {
        string colour = picture == "water_lane" ? "blue" : picture[(picture.IndexOf('_') + 1)..];
        bool isPad = KindOf(picture) == PlaneController.TypeLand.Helicopter;
        var place = Picture(picture, x, y, placeOrder, parent: map);
        var tap = Place("tap " + colour, parent: Place("landing point", parent: place));
        tap.Tag = colour;
        tap.Add(isPad ? new Collider { Radius = 0.95f } : new Collider { Centre = new(0, 1.65f), Size = new(1.7f, 4.2f) });
        tap.Add(new TapPoint());

        Picture shine = new Picture(Art("lamp").File).With("lamp:on").Tinted(Glow(colour));
        Node Lamp(float lampX, float lampY, Node parent) => Picture("lamp", shine, lampX, lampY, lampOrder, parent: parent);
        if (isPad)
        {
            var around = Place("lamps", parent: place);
            return place.Add(new LendingArea
            {
                landing = LendingArea.TypeLanding.helicopter, colour = colour,
                lightList = [.. Enumerable.Range(0, 8).Select(i => Lamp(0.76f * MathF.Sin(i * MathF.PI / 4), 0.76f * MathF.Cos(i * MathF.PI / 4), around))],
            });
        }
        float side = picture == "runway_yellow" ? 0.77f : 0.57f;
        Node Row(string name, float rowX)
        {
            var row = Place(name, parent: place);
            for (int i = 0; i < 5; i++) Lamp(rowX, -0.1f + 0.8f * i, row);
            return row;
        }
        return place.Add(new LendingArea
        {
            landing = picture == "water_lane" ? LendingArea.TypeLanding.WaterPlane : LendingArea.TypeLanding.plane, colour = colour,
            LightsPoint1 = Row("left lamps", -side), LightsPoint2 = Row("right lamps", side),
        });
    }

    static SKColor Glow(string colour) => new(colour switch { "red" => 0xFFFF6B5E, "green" => 0xFF8BE35B, "yellow" => 0xFFFFD84A, _ => 0xFF6FC8FF });
}
