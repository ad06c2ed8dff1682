using SkiaSharp;

namespace Airport.VehicleService.Workshop;

// The puzzles of the motor and of the battery, with three levels each.
sealed partial class WorkshopScene
{
    static readonly IReadOnlyDictionary<string, SKColor> gearColours = new Dictionary<string, SKColor>
    {
        ["yellow"] = new(0xFFFFC93C), ["red"] = new(0xFFF0524A), ["blue"] = new(0xFF4F8CF0), ["green"] = new(0xFF6CC35B),
        ["orange"] = new(0xFFFF9448), ["purple"] = new(0xFFA583E0), ["pink"] = new(0xFFFF92B8),
    };

    /// <summary>Teeth of a gear, by the number in its name.</summary>
    static readonly IReadOnlyList<int> teeth = [18, 15, 10, 8];

    /// <summary>On the tray all gears are about as large, so that small ones are easy to take.</summary>
    static readonly IReadOnlyList<(string Name, float X, float Size)> trayGears =
    [
        ("yellow_2", -5.85f, 0.55f), ("red_1", -3.9f, 0.45f), ("blue_2", -1.95f, 0.55f), ("green_3", -0.2f, 0.65f),
        ("orange_1", 1.7f, 0.45f), ("purple_0", 3.9f, 0.4f), ("pink_3", 5.9f, 0.65f),
    ];

    /// <summary>The motor turns the first pin. Neighbours stand so that their teeth meet.</summary>
    static readonly IReadOnlyList<IReadOnlyList<(string Gear, float X, float Y)>> gearLevels =
    [
        [("yellow_2", -2.6f, 0.6f), ("red_1", 0.26f, 1.1f), ("blue_2", 2.98f, 0.11f)],
        [("yellow_2", -3.6f, 1.8f), ("red_1", -1.22f, 0.14f), ("green_3", 1.22f, 1.03f), ("orange_1", 3.58f, 2.12f)],
        [("green_3", -4.6f, 2), ("red_1", -2.61f, 0.33f), ("blue_2", 0.02f, 1.55f), ("purple_0", 3.35f, 0.85f), ("pink_3", 5.89f, 2.63f)],
    ];

    /// <summary>Solved: column, row, kind, quarter turns to the left. A battery stands at every plug on the left, the lamp at the last one.</summary>
    static readonly IReadOnlyList<IReadOnlyList<(int Column, int Row, PipingType Type, int Turns)>> wireLevels =
    [
        [
            (0, 0, PipingType.start_end, 0), (1, 0, PipingType.pipe, 0), (2, 0, PipingType.angle, 3), (2, 1, PipingType.pipe, 1),
            (2, 2, PipingType.angle, 1), (3, 2, PipingType.pipe, 0), (4, 2, PipingType.start_end, 2),
        ],
        [
            (0, 2, PipingType.start_end, 0), (1, 2, PipingType.angle, 2), (1, 1, PipingType.pipe, 1), (1, 0, PipingType.angle, 0), (2, 0, PipingType.pipe, 0),
            (3, 0, PipingType.angle, 3), (3, 1, PipingType.pipe, 1), (3, 2, PipingType.angle, 1), (4, 2, PipingType.start_end, 2),
        ],
        [
            (0, 0, PipingType.start_end, 0), (1, 0, PipingType.pipe, 0), (2, 0, PipingType.angle, 3), (0, 2, PipingType.start_end, 0), (1, 2, PipingType.pipe, 0),
            (2, 2, PipingType.angle, 2), (2, 1, PipingType.triangle, 1), (3, 1, PipingType.pipe, 0), (4, 1, PipingType.start_end, 2),
        ],
    ];

    // ---- gears

    static SKColor ColourOf(string gear) => gearColours[gear.Split('_')[0]];
    Picture Gear(string gear) => Art("gear_" + gear.Split('_')[1]).Tinted(ColourOf(gear));

    CogwheelManager BuildGears()
    {
        var view = Place("gear view");
        Picture("gear_plate", parent: view);
        return view.Add(new CogwheelManager
        {
            Speed = 45, stars = Place("gear stars", 0, 0.5f, view).GoldStars(),
            levels = [.. gearLevels.Select((level, i) => new Template<LevelInfoCogwheel>($"gears {i + 1}", node => node.Add(new LevelInfoCogwheel { axis = [.. level.Select((pin, n) => Pin(pin.Gear, pin.X, pin.Y, n == 0, node))] })))],
            cogwheelsControllers = [.. trayGears.Select(gear =>
            {
                var node = Picture(gear.Name, Gear(gear.Name), gear.X, -3.88f, order: 10, parent: view);
                node.Size = gear.Size;
                return node.Add(new CogwheelController { colour = ColourOf(gear.Name) });
            })],
        });
    }

    /// <summary>A pin shows its colour and the pale shape of its gear.</summary>
    AxisController Pin(string gear, float x, float y, bool isDriven, Node level)
    {
        var pin = Place("pin " + gear, x, y, level);
        var glow = Picture("glow", Art("glow_round"), order: 1, parent: pin);
        glow.Need<Sprite>().Alpha = 0.6f;
        if (isDriven) Picture("gear_motor", order: 1, parent: pin);
        var pale = NodeTweens.Mix(ColourOf(gear), SKColors.White, 0.5f);
        var shape = Picture("shape", Gear(gear).Tinted(pale).Without("face", "hole"), order: 2, parent: pin);
        shape.Need<Sprite>().Alpha = 0.7f;
        Picture("axle", Art("gear_pin").Tinted(ColourOf(gear)), order: 3, parent: pin);
        var mounted = Picture("mounted " + gear, Gear(gear), order: 4, parent: pin);
        mounted.On = false;
        return pin.Add(new AxisController
        {
            colour = ColourOf(gear), glow = glow, shape = shape, mainAxis = isDriven,
            gear = mounted.Add(new TorqueScript { size = GearSize.Of(gear), CogQuantity = teeth[gear[^1] - '0'] }),
        });
    }

    // ---- wires

    const float wireStep = 1.8f;

    static (float X, float Y) WirePlace(int column, int row) => (-3.6f + wireStep * column, 2 - wireStep * row);

    PipingManager BuildWires()
    {
        var view = Place("wire view");
        Picture("wire_board", parent: view);
        return view.Add(new PipingManager
        {
            lamp = BuildLamp(view), stars = Place("wire stars", 0, 0.5f, view).GoldStars(),
            levels = [.. wireLevels.Select((level, i) => new Template<LevelInfo>($"wires {i + 1}", node =>
            {
                var (x, y) = WirePlace(level[^1].Column, level[^1].Row);
                return node.Add(new LevelInfo { lampPosition = new(x + 1.45f, y), pipingInfoList = [.. level.Select(piece => Wire(piece.Type, piece.Column, piece.Row, piece.Turns, node))] });
            }))],
        });
    }

    PipingInfo Wire(PipingType type, int column, int row, int turns, Node level)
    {
        var (x, y) = WirePlace(column, row);
        var wire = Picture($"wire {column} {row}", Art("wire_" + (type == PipingType.start_end ? "plug" : type)), x, y, order: 2, parent: level);
        if (column == 0) Picture("wire_battery", x - 1.08f, y, order: 1, parent: level);
        var info = wire.Add(new PipingInfo { type = type, solved = turns });
        if (type == PipingType.start_end) return info;
        wire.Add(new Collider { Size = new(wireStep) });
        wire.Add(new PipingController { pipingInfo = info });
        return info;
    }

    Lamp BuildLamp(Node view)
    {
        Picture look = Art("wire_lamp");
        var lamp = Picture("lamp", look.With("lamp:off"), order: 3, parent: view);
        AnimatedState Shows(string state) => new() { OnEnter = () => lamp.Need<Sprite>().Picture = look.With("lamp:" + state) };
        return lamp.Add(new Lamp
        {
            lampAnimator = lamp.Add(new Animator { First = "off", States = new() { ["off"] = Shows("off"), ["on"] = Shows("on") } }.On("Shine", "on").On("StopShine", "off")),
            spark = Place("spark", 0, 1.4f, lamp).Add(new Particles { Order = 4, Pictures = [Common("spark")], Burst = 12, Rate = 4, Size = (0.25f, 0.5f), Speed = (2, 4) }),
        });
    }
}
