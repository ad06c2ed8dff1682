using Scaner;
using SkiaSharp;

namespace Airport.Story;

/// <summary>The hall of the passport control. Behind its window lies the place that the family has won.</summary>
[SceneContent(Scenes.Scene10, Set = ContentSet.Story, Folder = "story/passport_check")]
sealed class PassportCheckScene : StoryScene
{
    const float floor = -4.6f;
    const string hallArt = "game/terminal/passport_control/art/";
    const int tableOrder = 300;

    /// <summary>In the order of their turns, with where they come from: even the widest windows do not see them wait.</summary>
    static readonly (string Name, string Costume, string Says, uint Cover, float X)[] family =
    [
        ("WumpoMama", "mother", "Mama", 0xFF9A6CC8, -12.4f), ("Kavuk", "kavuk", "Kavuk", 0xFF5FBE58, -13),
        ("Loffa", "loffa", "Lofa", 0xFFFF9A4D, -12.4f), ("WumpoPapa", "father", "Papa", 0xFF3E86DE, -13.5f),
    ];

    protected override bool HasStoryMusic => false;

    protected override void BuildStory()
    {
        Add("left edge", new KeepsLeftEdge { edge = -8.8f });
        var hall = new Picture("places/passport_control");
        Picture("outside", hall.Only("outside").Without("plane-at-the-gate"), order: -60);
        var cities = Destinations.Names.Select(name =>
        {
            var place = Picture(name, "game/story/art/" + Destinations.Picture(name), -3.3f, 0.85f, -59);
            place.Size = 0.63f;
            place.On = false;
            return place;
        }).ToArray();
        Picture("hall", hall.Without("outside", "desk", "snail", "wall-pictures", "gate-sign"), order: -50);
        Picture("desk", hall.Only("desk").Without("desk-things"), order: -10).AddDetail("desk-things", hall, order: -10);
        BuildDetails(hall);
        BuildOfficer();

        var onDesk = Place("table", 2.15f, -3.95f);
        var types = family.Select(f => BuildMember(f.Name, f.Costume, f.Says, f.X, onDesk)).ToArray();
        foreach (var (point, x) in new[] { ("Table", 0.6f), ("Kavuk", -1.75f), ("Lofa", -3.9f), ("Papa", -6.6f), ("Finish", 12) }) Place(point + "WayPoint", x, floor);

        var desk = Place("officer's place", 3.6f, -2.2f);
        desk.Add(new Collider { Centre = new(0.4f, 0.6f), Size = new(5, 6) });
        var (tray, onTray) = BuildTray(types);
        var (table, pages, inks, stamps) = BuildTable(types);
        var game = Add("Game", new Scene10
        {
            cities = cities, desk = desk.Add(new DragGame_Parent { type = PlayerType.other }), Steps = Add("Steps", new AudioSource()),
            passportsPanel = tray, PanelPassports = onTray, table = table, passports = pages, inks = inks, stamps = stamps,
        });
        ShowDrags(game, game.Help, game.AskAgain);
    }

    /// <summary>While the officer talks there is something to find. The snail is on its way to the plane, too.</summary>
    void BuildDetails(Picture hall)
    {
        var details = Place("details");
        PassingPlane.Add(Place("small plane", -11, 3.1f, details), goal: 2.5f, order: -58);
        details.AddDetail("plane-at-the-gate", hall, "Syvenir", -58).Stirs();
        details.AddDetail("wall-pictures", hall, order: -49);
        details.AddDetail("gate-sign", hall, order: -49);
        var snail = details.AddDetail("snail", hall, "story beetle", -9);
        snail.MoveXTo(snail.Place.X + 1.2f, 60).With(Eases.Linear);
        snail.Stirs(3);
    }

    /// <summary>She stands behind the desk; only her arm with the stamp reaches over it.</summary>
    void BuildOfficer()
    {
        var officer = Member("Giraffe", "matilda", 4.4f, -3.1f, facesLeft: true);
        var figure = officer.Node.Need<FigureRenderer>();
        figure.Order = -20;
        officer.Node.Add(new EyesAdjuster());
        Add("officer's arm", new FigurePart(figure, "arm_near"));

        var rest = Place("stamp place", 5.05f, -2.2f);
        var hand = Place("hand");
        rest.Size = hand.Size = 0.75f;
        hand.Add(new PalmPoint { hand = figure.Bone("hand_near"), offset = new(0.1f, 0.3f) });
        var placer = officer.Node.Add(new StampPlacer { stamp = Picture("stamp", "things/stamp", parent: rest), hand = hand, parent = rest });
        officer.animPlayer!.On("Stamp", "Stamp").States["Stamp"] = new()
        {
            Seconds = 1.8f, Next = "idle", OnEnter = () => figure.Play("Stamp", loop: false),
            Events =
            [
                (0.08f, placer.GiveStampInHand), (0.3f, placer.GirafeZig), (0.85f, placer.GirafeHandNearHead),
                (1.3f, placer.GirafeBeforeStandBack), (1.65f, placer.GirafeEnd),
            ],
        };
    }

    PlayerType BuildMember(string name, string costume, string says, float x, Node onDesk)
    {
        var member = Member(name, costume, x, floor);
        var figure = member.Node.Need<FigureRenderer>();
        member.Node.Add(new EyesAdjuster());

        // the passport hangs far below this point and is shown small
        var hand = Place("hand of " + costume, parent: figure.Bone("hand_near"));
        hand.Size = 2.9f;
        hand.Add(new PalmPoint { hand = figure.Bone("hand_near"), offset = new(-0.4f * hand.Size, 1.2f * hand.Size) });
        var passport = Picture("passport", hallArt + "passport_" + costume, 0.4f, -1.2f, parent: hand);
        passport.Size = 0.12f;
        var placer = member.Node.Add(new PassportPlacer { passport = passport, table = onDesk, hand = hand, spot = new(1, 1.7f) });
        Does("GivePassport", (0, placer.ActivatePassport), (0.5f, placer.GetPasspotrtAnotherPlace));
        Does("TakePassport", (0.5f, placer.GetPasspotrtBack));
        // a child already runs off while its hand still goes down
        member.animPlayer!.When(a => a.GetBool(nameof(WalkAnimType.SpecRun)), nameof(WalkAnimType.SpecRun), from: says + "TakePassport");
        return member.playerType;

        void Does(string what, params (float, Action)[] events) => member.animPlayer!.States[says + what] = new()
        {
            Seconds = 1.8f, Next = "idle", Events = events, OnEnter = () => figure.Play("take_passport", loop: false),
        };
    }

    /// <summary>Everybody's passport on a tray that slides in from above.</summary>
    (Animator Tray, DragGame_Child[] Passports) BuildTray(PlayerType[] types)
    {
        const float x = -2.5f, above = 9, way = 5.55f;        // out of sight also in a high window
        var tray = Place("passportsPanel", x, above);
        tray.Size = 0.82f;
        Picture("wood", hallArt + "tray", order: tableOrder, parent: tray);
        var passports = types.Select((type, i) =>
            Hops(Picture("passport " + family[i].Costume, hallArt + "passport_" + family[i].Costume, -3.6f + 2.4f * i, 0, tableOrder + 1, parent: tray), type)).ToArray();
        var slides = tray.Add(new Animator { States = { ["PanelIn"] = new() { Seconds = 0.6f, Show = t => tray.Place = new(x, above - way * Eases.OutBack(t)) } } });
        return (slides, passports);
    }

    /// <summary>A thing to drag that can hop twice, unless somebody has it.</summary>
    static DragGame_Child Hops(Node node, PlayerType type)
    {
        var thing = node.Add(new DragGame_Child { type = type });
        node.Add(new Collider());
        void Hop(float t)
        {
            if (thing.currentState == DragGame_Child_State.drag || thing.busyBack || thing.isInMoveNow) return;
            node.LocalPosition = node.LocalPosition with { Y = 0.45f * MathF.Abs(MathF.Sin(t * 2 * MathF.PI)) };
        }
        node.Add(new Animator { States = { ["hint"] = new() { Seconds = 0.8f, Show = Hop } } }.On("hint", "hint"));
        return thing;
    }

    /// <summary>Open passports, one at a time, and a ledge with the stamps of all four.</summary>
    (Node Table, DragGame_Parent[] Passports, Node[] Inks, DragGame_Child[] Stamps) BuildTable(PlayerType[] types)
    {
        var table = Place("stamp table");
        var inks = new List<Node>();
        var passports = family.Select(f =>
        {
            var page = Picture("passport of " + f.Costume, new Picture(hallArt + "passport_open").With("face:" + f.Costume).Tinted(new SKColor(f.Cover)), -4.37f, 2.85f, tableOrder, parent: table);
            page.Size = 0.585f;
            page.On = false;
            foreach (string look in new[] { "outline:", "ink:" })
            {
                var sign = Picture(look + f.Costume, Art("sign").With(look + f.Costume), 2.5f, -0.05f, tableOrder + 1, parent: page);
                sign.Size = 2;
                if (look != "ink:") continue;
                sign.On = false;
                inks.Add(sign);
            }
            page.Add(new Collider());
            return page.Add(new DragGame_Parent { type = PlayerType.other });
        }).ToArray();

        var ledge = Picture("ledge", hallArt + "ledge", 0.6f, 0.93f, tableOrder, parent: table);
        ledge.Size = 0.7f;
        var stamps = types.Select((type, i) =>
        {
            var home = Place("home of stamp " + i, i % 2 == 0 ? -1.12f : 1.12f, i < 2 ? 2.76f : 0, ledge);
            home.Size = 1.2f;
            var stamp = Hops(Picture("stamp " + family[i].Costume, Art("stamp_" + family[i].Costume), order: tableOrder + 2, parent: home), type);
            stamp.parent = home;
            return stamp;
        }).ToArray();
        table.On = false;
        table.Add(new FadesIn());
        return (table, passports, [.. inks], stamps);
    }
}
