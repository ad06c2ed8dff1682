using Scaner;
using timBOtak.Components;

namespace Airport.Scanner;

/// <summary>The parcel scanner: x-rays show what is in a parcel, and a dusty one is rubbed until one sees its things.</summary>
[SceneContent(Scenes.Scaner, Folder = "terminal/scanner")]
sealed class ScannerScene : MiniGameScene
{
    public static readonly GameCard Card = new()
    {
        Scene = Scenes.Scaner, AlsoReports = [Scenes.Scene5], Level = 11, Coins = 35, Sign = "things/sign_scanner", SetsHint = false,
        AtFinish = saved =>
        {
            saved.Set("GamesComplite", 1);
            saved.Set("AllGamesComplite", 1);       // the last game of the row: all signs are open
        },
    };

    /// <summary>Where people stand, where the belt runs, and the middle of a parcel on it.</summary>
    const float floor = -4.6f, deck = -3.35f, onBelt = deck + 0.75f;
    /// <summary>The middle of the machine and of its screen; the middle of the light table, far away from them.</summary>
    const float machine = 1.1f, table = 59;

    static readonly (Items Item, string Name)[] forbidden =
        [(Items.Sword, "pirate_sword"), (Items.Pistol, "water_pistol"), (Items.Aids, "medicine_case"), (Items.Dynamite, "fireworks")];
    static readonly (Items Item, string Name)[] harmless =
    [
        (Items.Bear, "teddy_bear"), (Items.Ball, "ball"), (Items.AlarmClock, "alarm_clock"), (Items.Camera, "camera"), (Items.Car, "toy_car"), (Items.Umbrella, "umbrella"),
        (Items.Dinosaur, "dinosaur"), (Items.Circle, "swimming_ring"), (Items.Ship, "toy_ship"), (Items.Shoes, "trainers"), (Items.Bucket, "watering_can"), (Items.Hat, "pinwheel"),
    ];

    protected override void BuildGame()
    {
        Picture("room");
        BuildPile();
        Node xRays = Place("x-ray view"), ultrasonic = Place("ultrasonic view");
        var loffa = Hero.Add(Place("loffa", -7.25f, floor), "loffa", HeroType.WumpoLofa, 950, "Walk4");
        loffa.Node.Add(new KeepsInSight { margin = 1.5f });
        var officer = BuildOfficer();
        foreach (var somebody in new[] { loffa, officer }) somebody.Node.Add(new AnswersTap());

        var cleaning = BuildUltrasonic(ultrasonic);
        Node[] tablePlaces = [.. new Vector2[] { new(-1.7f, 1), new(1.7f, 1), new(-1.7f, -1), new(1.7f, -1) }.Select(p => Place("table place", table + p.X, p.Y, cleaning._inside))];
        foreach (var place in tablePlaces) place.Size = 1.35f;
        var belt = BuildMachine(xRays);
        var game = View.Node.Add(new Scaner.ScanerController
        {
            lofa = loffa, officer = officer, _cleaningController = cleaning,
            xRayConveyor = belt, _targetsPanel = BuildBoard(), _green = Lamp("lamp_green", -1), _red = Lamp("lamp_red", 1),
            _monitor = BuildFrame(),
            scanerBox = Picture("screen_parcel", machine, 3, 541, parent: xRays),
            scanerHiddenBox = Picture("screen_hidden", machine, 3, 541, parent: xRays),
            interfacePos = [.. Enumerable.Range(0, 4).Select(i => Place("screen place", machine - 3.36f + 2.24f * i, 3, xRays))],
            scannerPos = tablePlaces, checkingScene = xRays, scannerScene = ultrasonic,
            _defaultCameraProperties = new(Place("x-ray camera"), 1), _scanerCameraProperties = new(Place("ultrasonic camera", table + 1), 0.8f),
        });

        xRays.Add(new ScannerTips { _controller = game });
        ultrasonic.Add(new UltraSonicScannerTips
        {
            _controller = cleaning, _sceneController = game, _scanner = cleaning._scanner.Node,
            // row by row: it is clean when a child has done the same once
            _scannerTipPath = Places("stroke", new(56.5f, 1.45f), new(61.5f, 1.45f), new(61.5f, 0.5f), new(56.5f, 0.5f), new(56.5f, -0.5f), new(61.5f, -0.5f), new(61.5f, -1.45f), new(56.5f, -1.45f)),
        });
        ultrasonic.On = false;

        // they are the machine's ears
        ScannerLamp Lamp(string name, int side)
        {
            var lamp = Picture("game/terminal/art/" + name, machine + 1.78f * side, 0.37f, 890, parent: xRays);
            lamp.LocalAngle = -28 * side;
            return lamp.Add(new ScannerLamp());
        }
    }

    /// <summary>Sits around a parcel. Its ray goes up and down.</summary>
    Node BuildFrame()
    {
        Picture look = Art("scan_frame");
        var frame = Picture("scan_frame", look.Only("frame"), order: 5);
        var ray = Picture("ray", look.Only("ray"), order: 5, parent: frame);
        ray.Add(new Animator { First = "scans", States = new() { ["scans"] = new() { Loop = true, Show = t => ray.LocalPosition = new(0, 0.7f * MathF.Sin(t * MathF.Tau), 0) } } });
        return frame;
    }

    Hero BuildOfficer()
    {
        var officer = Hero.Add(Place("officer", 13, floor), "matilda", HeroType.Other, 1800, "Walk3");
        officer.Node.Turn = 180;
        var arms = Place("box in her arms", 0, 0.4f, officer.Node.Need<FigureRenderer>().Bone("toy"));
        arms.Size = 0.85f;
        officer.Node.Add(new OfficerBox { boxPoint = arms });
        Place("OfficerStart", 13, floor).Add(new KeepsInSight { margin = -1.8f });      // just outside: nobody waits long for her
        Place("OfficerEnd", 7, floor).Add(new KeepsInSight { margin = 1.2f });
        return officer;
    }

    // ---- parcels

    void BuildPile()
    {
        Picture("trolley", -3.85f, deck, 10);
        Place("pile").Add(new BoxSpawn
        {
            boxes = [.. Enumerable.Range(1, 5).Select(Parcel)],
            places = [new(-4.8f, onBelt), new(-2.75f, onBelt), new(-4.8f, onBelt + 1.5f), new(-2.75f, onBelt + 1.5f)],
            restrictedThings = [.. forbidden.Select(f => f.Item)],
            restrictedXRayThings = [.. forbidden.Select(f => XRay(f, restricted: true))],
        });
    }

    Template<Box> Parcel(int look) => new($"parcel {look}", node =>
    {
        node.Size = 1 / 1.3f;       // the pile makes them larger
        node.Add(new Sprite(Art($"parcel_{look}")));
        node.Add(new Collider());
        var sorter = node.Add(new LayerSorter { UsePrioritySorting = false });
        node.Add(new DragGame_Child { layerSorter = sorter });
        return node.Add(new Box { xRayThings = [.. harmless.Select(h => XRay(h, restricted: false))] });
    });

    static Template<XRayItem> XRay((Items Item, string Name) thing, bool restricted) => new("xray " + thing.Name, node =>
    {
        node.Add(new Sprite("game/terminal/art/xray_" + thing.Name));
        if (restricted) node.Add(new DragGame_Child { item = thing.Item, restricted = true });
        return node.Add(new XRayItem { item = thing.Item, restricted = restricted });
    });

    // ---- the machine that looks through parcels

    /// <summary>Answers what moves the belt.</summary>
    Animator BuildMachine(Node view)
    {
        Picture belt = Art("belt"), body = Art("machine"), screen = Art("screen");
        var conveyor = Place("belt", 2.5f, deck, view);
        Picture("legs", belt.Only("legs"), order: 20, parent: conveyor);
        var strip = Picture("strip", belt.Only("strip"), order: 21, parent: conveyor);
        Picture("front", belt.Only("front"), order: 22, parent: conveyor);

        Picture("machine back", body.Only("back"), machine, deck, 30, parent: view);
        Picture("machine front", body.Only("front"), machine, deck, 900, parent: view);
        BuildButton(view, machine, -1.5f);
        Picture("screen", screen.Without("rim"), machine, 3, 540, parent: view);
        Picture("rim", screen.Only("rim"), machine, 3, 555, parent: view);

        Place("BagStop3", machine, onBelt);
        Place("BagParent", machine, onBelt);
        Place("BagStop2", 5.1f, onBelt);
        Place("BagStop1", 13, onBelt);

        // the pattern repeats after half a unit: four units a second
        void Slide(float t) => strip.LocalPosition = new(0.5f * t, 0, 0);
        return conveyor.Add(new Animator { Enabled = false, First = "runs", States = new() { ["runs"] = new() { Seconds = 0.125f, Loop = true, Show = Slide } } });
    }

    void BuildButton(Node view, float x, float y)
    {
        Picture up = Art("ok_button"), down = up.With("button:down");
        var button = Picture("Ok_Button", up, x, y, 910, parent: view);
        var sprite = button.Need<Sprite>();
        var look = button.Add(new Animator
        {
            States = new() { ["up"] = new() { OnEnter = () => sprite.Picture = up }, ["ButtonPress"] = new() { Seconds = 0.2f, Next = "up", OnEnter = () => sprite.Picture = down } },
        });
        button.Add(new Collider { Radius = 0.8f });
        button.Add(new OkButton { look = look });
    }

    /// <summary>"These must not fly": only to look at.</summary>
    Panel BuildBoard()
    {
        var board = Picture("board", -13, 1.75f, 940);
        for (int i = 0; i < forbidden.Length; i++)
            Picture("things/" + forbidden[i].Name, i % 2 == 0 ? -0.8f : 0.8f, i < 2 ? 0.6f : -0.7f, 941, parent: board).Size = 0.9f;
        var here = Place("board is here", -6.85f, 1.75f);
        here.Add(new KeepsInSight { margin = 1.8f });
        return board.Add(new Panel { direction = Panel.Direction.horizontal, hidePosition = Place("board is away", -13, 1.75f), showPosition = here });
    }

    // ---- the light table

    UltraSonicCleaningController BuildUltrasonic(Node view)
    {
        Picture("dark_room", table + 1, 0, 490, parent: view);
        Picture("light_table", table, 0, 500, parent: view);
        BuildButton(view, table - 4.15f, -3.05f);
        var inside = Place("inside", parent: view);
        var dust = Picture("dust", table, 0, 545, parent: inside).Add(new RubAway());

        var tray = Picture("RestrictedPanel", Art("tray_tall"), order: 950, parent: view);
        for (int i = 0; i < forbidden.Length; i++)
        {
            var thing = Picture("things/" + forbidden[i].Name, 0, 1.84f - 1.58f * i, 951, parent: tray);
            thing.Add(new Collider());
            thing.Add(new DragGame_Child { item = forbidden[i].Item, restricted = true });
        }
        tray.Add(new PanelAlign { currentPanelType = PanelAlign.PanelType.right });

        var grains = Place("grains", parent: view).Add(new Particles
        {
            Order = 930, Burst = 5, Colours = [new(0xFFE6D9CB), new(0xFFBBA693), new(0xFF97826F)], Size = (0.06f, 0.16f), Life = (0.4f, 0.8f),
            Speed = (1, 3), Direction = 90, Spread = 160, From = new(1, 0.6f), Gravity = new(0, -5),
        });
        var mask = Place("mask", parent: view).Add(new MaskCamera { dust = dust, grains = grains });
        return view.Add(new UltraSonicCleaningController
        {
            _inside = inside, _camera = mask, _cleaning = mask.Node.Add(new Cleaning { _camera = mask, input = mask.Node.Add(new InputManager()), Enabled = false }),
            _box = Slides("parcel_shell", 546, table, -10), _boxVisiblePoint = Place("shell is here", table, 0), _boxHiddenPoint = Place("shell is away", table, -10),
            _scanner = Slides("scanner_head", 920, 72, -1), _scannerVisiblePoint = Place("head is here", 63.4f, -1), _scannerHiddenPoint = Place("head is away", 72, -1),
        });

        Movable Slides(string name, int order, float x, float y) => Picture(name, x, y, order, parent: view).Add(new Movable());
    }
}
