using SkiaSharp;

namespace Airport.Classic;

/// <summary>A map between two rods: it unrolls as it appears, and "HideMap" rolls it up.</summary>
static class BigMap
{
    const string art = "game/classic/ticket_hall/art/big_map";
    /// <summary>From the middle to a rod.</summary>
    const float half = 5.8f;

    /// <summary>The names that everybody uses, their pins, and where the tips stand.</summary>
    static readonly (string Name, string Pin, float X, float Y)[] places =
    [
        ("Hawaii", "hawaii", -4.7f, -0.62f), ("Holliwood", "hollywood", -3.22f, 0.72f), ("Mexico", "mexico", -2.9f, -1.96f),
        ("Miami", "miami", -1.46f, -0.48f), ("Egypt", "egypt", 0.4f, -1.76f), ("Cyprus", "cyprus", 0.52f, 0.52f),
        ("UnitedArabEmirates", "uae", 2.16f, -0.7f), ("SriLanka", "sri_lanka", 3.4f, -2.06f), ("Thailand", "thailand", 4.5f, -0.36f),
    ];

    public static void Build(Node map)
    {
        map.Add(new SortingGroup { Order = 100 });
        var veil = map.AddChild("veil").Add(new Veil { Colour = new SKColor(0x592F4B8F), Order = -1 });
        Picture look = art;
        var paper = Show("paper", look.Without("rod-left", "rod-right"), 0);
        paper.Add(new Collider());
        paper.Add(new TapsInWorld());       // the people behind it feel nothing
        Node left = Show("left rod", look.Only("rod-left"), 3), right = Show("right rod", look.Only("rod-right"), 3);

        MapController1 controller = null!;
        float opened = 1;
        map.Add(new Animator
        {
            First = "open",
            States = new()
            {
                ["open"] = new() { Seconds = 0.5f, Show = t => Unroll(Eases.OutCubic(t)) },
                // a quick child may choose before it is quite open
                ["hide"] = new() { Seconds = 0.6f, Next = "hidden", OnEnter = () => opened = veil.Share, Show = t => Unroll(opened * (1 - Eases.InOutSine(t))) },
                ["hidden"] = new() { OnEnter = () => controller.EndHiding() },
            },
        }.On("HideMap", "hide"));
        controller = map.Add(new MapController1 { pins = [.. places.Select(Pin)] });

        Node Show(string name, Picture picture, int order)
        {
            var node = map.AddChild(name);
            node.Add(new Sprite(picture) { Order = order });
            return node;
        }

        TapsInWorld Pin((string Name, string Pin, float X, float Y) place)
        {
            var pin = new Node(place.Name, paper) { LocalPosition = new(place.X, place.Y, 0), Size = 1.1f };
            pin.Add(new Sprite("game/hub/ticket_office/art/pin_" + place.Pin) { Order = 2 });
            pin.Add(new Collider { Size = new(1.7f, 1.9f), Centre = new(0, -0.15f) });      // small hands do not hit exactly
            return pin.Add(new TapsInWorld());
        }

        void Unroll(float open)
        {
            (paper.Scale, veil.Share) = (new(open, 1), open);
            left.LocalPosition = new(half * (1 - open), 0, 0);
            right.LocalPosition = -left.LocalPosition;
            foreach (var rod in new[] { left, right }) rod.Need<Sprite>().Alpha = 8 * open;       // two bare rods do not just vanish
        }
    }
}
