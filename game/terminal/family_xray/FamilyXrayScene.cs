using SkiaSharp;

namespace Airport.FamilyXray;

/// <summary>The family's x-ray check: suitcases ride through the machine, and the child unpacks the one that rings the alarm.</summary>
[SceneContent(Scenes.XRayTwo, Folder = "terminal/family_xray")]
sealed class FamilyXrayScene : MiniGameScene
{
    public static readonly GameCard Card = new() { Scene = Scenes.XRayTwo, AlsoReports = [Scenes.XRay], Level = 3, Coins = 25, Sign = "things/sign_xray" };

    /// <summary>Heights: where people stand, the belt, the table before the machine.</summary>
    const float floor = -4.6f, belt = -2.2f, table = -3.7f;
    const float binX = 3.7f, screenY = -0.2f;
    static readonly SKColor red = new(0xFFF0616A), green = new(0xFF6CC35B), blue = new(0xFF3E9BEA), yellow = new(0xFFFFC93C);

    protected override void BuildGame()
    {
        Picture("corner");
        var loffa = Person("loffa", PersonType.Wumpo, -7.5f, floor, 50);
        loffa.Node.Add(new KeepsInSight { margin = 1.4f });
        var dog = Person("customs_dog", PersonType.Archie, 6, floor, 50, facesLeft: true, name: "dog");
        dog.Node.Add(new KeepsInSight { margin = 1.4f });
        foreach (var somebody in new[] { loffa, dog }) somebody.Node.Add(new AnswersTap());
        Picture bin = Art("bin");       // a bottle falls between its halves
        Picture("bin back", bin.Only("back"), binX, floor, 46);
        Picture("bin front", bin.Only("front"), binX, floor, 48);

        BuildSuitcases();
        var unpacking = Place("unpacking");
        var shutCase = BuildUnpacking(unpacking, loffa, dog);
        BuildMachine(unpacking, shutCase);
        unpacking.On = false;
        BuildStories(loffa, dog);
        Add("Game", new XrayController());
    }

    // ---- suitcases

    void BuildSuitcases()
    {
        // the first and the third look like the one that is unpacked on the table
        Template<CaseInfo>[] all =
        [
            Suitcase("suitcase", red, "ball", "strange"), Suitcase("sports_bag", green, "swimming_ring", "umbrella"),
            Suitcase("suitcase", red, "strange", "alarm_clock"), Suitcase("doctor_bag", blue, "camera", "toy_ship"), Suitcase("rucksack", yellow, "dinosaur"),
        ];
        Add("suitcases", new Bagaj
        {
            suitcases = all, dangerous = [all[0], all[2]],
            spawn = Place("suitcases come", -13, belt), moveBagToSkaner = Place("in the machine", 0, belt), nextBag = Place("suitcases leave", 11, belt),
        });
    }

    /// <param name="inside">What the screen shows in it. Something strange rings the alarm.</param>
    Template<CaseInfo> Suitcase(string kind, SKColor colour, params string[] inside) => new(kind, node =>
    {
        var outline = Picture("looked through", Art("outline_" + kind), 0, screenY - belt - 0.2f, 21, parent: node);
        outline.Size = 1.04f;
        for (int i = 0; i < inside.Length; i++)
        {
            bool strange = inside[i] == "strange";
            float x = inside.Length == 1 ? 0 : 1.4f * i - 0.7f;
            var thing = Picture(inside[i], strange ? Art("strange") : $"game/terminal/art/xray_{inside[i]}", x, 0, 22, parent: outline);
            thing.Size = strange ? 1 : 0.95f;
            thing.Add(new AnswersTap { sound = SoundOf(inside[i]) });
            thing.Stirs(every: 0.3f);
        }
        outline.On = false;
        var look = node.Add(new Sprite(new Picture($"game/terminal/check_in_bags/art/{kind}").Tinted(colour)) { Order = 13 });
        node.Add(new AnswersTap());
        string looksOut = inside.First(thing => thing != "strange");
        var hidden = Picture(looksOut, "things/" + looksOut, 0, look.Bounds!.Value.Top - 0.9f, 12, parent: node);
        hidden.Size = 0.8f;
        node.Add(new LooksOut { thing = hidden, height = 0.85f });
        return node.Add(new CaseInfo { isDangerous = inside.Contains("strange") });
    });

    static string SoundOf(string thing) => thing switch
    {
        "alarm_clock" => "alarmClock", "ball" => "coup", "camera" => "story photo click", "dinosaur" => "bormot",
        "swimming_ring" => "tire_deflate", "toy_ship" => "horn_double", "umbrella" => "Throw", _ => "voskrichatelnii znak",
    };

    void BuildMachine(Node unpacking, Animator shutCase)
    {
        Picture("belt_front", 0, belt, 10);
        var strip = Picture("strip", Art("belt_strip"), 0, ConveyorController.Height, 11, parent: Place("belt", 0, belt - ConveyorController.Height));
        Picture body = Art("machine"), look = Art("screen");
        Picture("machine back", body.Only("back"), 0, belt, 12);
        Picture("machine front", body.Only("front"), 0, belt, 18);
        var screen = Place("screen", 0, screenY);
        screen.Size = 1.12f;
        Picture("glass", look.Only("glass"), order: 20, parent: screen);
        var flicker = Picture("flicker", look.Only("flicker").With("flicker"), order: 24, parent: screen).Need<Sprite>();
        flicker.Alpha = 0;
        Add("machine", new ConveyorController
        {
            lenta = strip, MiniGame = unpacking, caseAnim = shutCase, Shadow1 = flicker,
            XRayScreen1 = Picture("rim", look.Only("rim"), order: 25, parent: screen).Need<Sprite>(),
            CorrectFrame = look.Only("rim", "frame:good").With("frame:good"), WrongFrame = look.Only("rim", "frame:bad").With("frame:bad"),
            _greenLamp = Lamp("lamp_green"), _redLamp = Lamp("lamp_red"),
        });

        Node Lamp(string name)
        {
            Picture off = "game/terminal/art/" + name;
            var lamp = Picture(name, off, 0, 1.8f, 17);
            lamp.Size = 1.3f;
            var sprite = lamp.Need<Sprite>();
            lamp.Add(new Animator
            {
                First = "off",
                States = new() { ["off"] = new() { OnEnter = () => sprite.Picture = off }, ["on"] = new() { OnEnter = () => sprite.Picture = off.With("lamp:on") } },
            }.On("lampOn", "on").On("lampOff", "off"));
            lamp.On = name == "lamp_green";     // both stand in one place
            return lamp;
        }
    }

    // ---- unpacking

    /// <summary>Answers the suitcase on the table, which springs open.</summary>
    Animator BuildUnpacking(Node game, PersonBase loffa, PersonBase dog)
    {
        var stand = Place("stand", parent: game);
        stand.Add(new FadesIn());
        var (open, shut) = BuildCase(stand);
        Picture("table", 0, table, 60, parent: stand);
        var exit = Place("things come out here", 0, -2.35f, game);
        var slots = BuildPanel(game, out var panel);
        Add("Unpacking", new GameXrayController
        {
            _wumpo = loffa, _dog = dog, forpanel = slots, panelFromObject = panel, miniGame = game, oneObject = exit,
            redpanel = Art("cell").With("cell:red"), smoke = Puff(exit),
            things =
            [
                Thing(1, "alarm_clock", "pp - alarm clock"), Thing(2, "ball", "pp - ball"), Thing(3, "teddy_bear", "pp - bear"), Thing(4, "binoculars", "pp - binoculars"),
                Thing(5, "camera", "pp - camera"), Thing(6, "dress", "pp - dress"), Thing(7, "sun_hat", "pp - panama"), Thing(8, "passports", "pp - passports"),
                Thing(9, "notebook", "pp - notebook"), Thing(10, "coloured_pens", "pp - coloring pens"),
            ],
            thingsRed = [Thing(1, "pirate_sword"), Thing(3, "parrot"), Thing(4, "lizard"), Thing(5, "water_bottle")],
        });

        open.On = false;
        void Hop(float t) => shut.Scale = open.Scale = new(1 + 0.12f * MathF.Sin(t * MathF.PI), 1 + 0.2f * MathF.Sin(t * MathF.Tau) * (1 - t));
        return game.Add(new Animator
        {
            States = new()
            {
                ["Open"] = new() { Seconds = 0.25f, Show = Hop, Next = "opens" },
                ["opens"] = new() { Seconds = 0.35f, Show = Hop, OnEnter = () => (shut.On, open.On) = (false, true) },
            },
        });
    }

    SuitcaseElement Thing(int number, string name, string? voice = null) => new(number, Art("pale_" + name), new(name, node =>
    {
        node.Size = 1.3f;
        node.Add(new Sprite("things/" + name) { Order = 63 });
        node.Add(new Collider());
        return node.Add(new DraggableObject());
    }), voice);

    /// <summary>A puff of smoke that grows and fades.</summary>
    Animator Puff(Node place)
    {
        var smoke = Picture("puff", order: 90, parent: place);
        var sprite = smoke.Need<Sprite>();
        sprite.Alpha = 0;
        void Show(float t)
        {
            smoke.Size = 0.4f + 1.1f * MathF.Sqrt(t);
            smoke.LocalAngle = 40 * t;
            sprite.Alpha = Math.Min(1, 2 - 2 * t);
        }
        return smoke.Add(new Animator { States = new() { ["puff"] = new() { Seconds = 0.7f, Show = Show } } });
    }

    /// <summary>The panel hangs on a holder so large that its way up leads out of every window.</summary>
    Node[] BuildPanel(Node game, out Node panel)
    {
        const float scale = 2.4f;
        var holder = Place("panel holder", 0, 2.2f, game);
        holder.Size = scale;
        holder.HoldControls(order: 70);
        panel = holder.AddFrame("panel", x: -1, y: 210);
        panel.Size = 1 / scale;
        panel.AddPicture("card", Art("panel"));
        var slots = new Node[4];
        for (int i = 0; i < slots.Length; i++)
            slots[i] = panel.AddPicture($"cell {i}", Art("cell"), 200 * i - 300).Node.AddPicture("slot", Art("pale_ball")).Node;
        return slots;
    }

    /// <summary>The suitcase on its table: things lie between the lid and the front of the open one.</summary>
    (Node Open, Node Shut) BuildCase(Node parent)
    {
        Picture look = Art("suitcase");
        var open = Place("open", 0, table + 0.06f, parent);
        Picture("lid", look.Only("case:open").With("case:open"), order: 61, parent: open);
        Picture("front", look.Only("front:open").With("front:open"), order: 66, parent: open);
        return (open, Picture("shut", look.Only("case:shut", "front:shut"), 0, table + 0.06f, 61, parent: parent));
    }

    // ---- what comes of the things that must not fly

    void BuildStories(PersonBase loffa, PersonBase dog)
    {
        var (sword, openSword) = Story("sword");
        Picture("things/pirate_sword", 0, 1.25f, 63, parent: openSword).Add(new PopsUp { size = 1.4f });
        var (water, _) = Story("water");
        var bottle = Picture("bottle", "things/water_bottle", -2.5f, table + 0.72f, 62, parent: water);
        bottle.Add(new PopsUp());
        var inHand = Picture("bottle in hand", "things/water_bottle", parent: loffa.Node.Need<FigureRenderer>().Bone("hand_near"));
        inHand.On = false;
        loffa.Node.Add(new LoffaTakeBottleEvents1 { bottle = bottle, inHand = inHand, bin = Place("into the bin", binX, floor + 0.7f), orderInBin = 47 });
        Add("People", new PersonController
        {
            _wumpo = loffa, _dog = dog, atTable = Place("at the table", -4.35f, floor), sablya = sword, woterCase = water, vaiper = Pet("lizard"), morgan = Pet("parrot"),
        });
        Add("Pets", new PredmetController
        {
            move = Places("lizard hops", new(1.6f, -2), new(2.3f, -2.95f), new(binX, -2.75f), new(5.1f, -1.6f), new(5.9f, 0.5f)),
            fly = Places("parrot flies", new(1.2f, -0.6f), new(2.8f, 0.9f), new(4.6f, 1.7f), new(5.6f, 1.3f), new(6, 0.8f)),
        });

        Node Pet(string name)
        {
            var (story, _) = Story(name);
            var body = Place("body", parent: Place(name, 0, -2.35f, story));
            body.Parent!.SiblingIndex = 2;      // after the suitcase, open and shut
            body.Add(new PopsUp { size = 1.3f });
            body.Add(new Puppet(name) { Order = 63 });
            return story;
        }
    }

    (Node Story, Node Open) Story(string name)
    {
        var story = Place(name + " story");
        var (open, shut) = BuildCase(story);
        shut.On = false;
        Picture("table", 0, table, 60, parent: story);
        story.On = false;
        return (story, open);
    }
}
