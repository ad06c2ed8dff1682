using Assets._Scripts.Game.G2InBag;
using Button = Assets._Scripts.All.Button;

namespace Airport.Classic.Packing;

/// <summary>
/// The older packing game: the porter drops a bag, the scanner shows what belongs in it, and the child finds these things
/// on a long shelf of five pages.
/// </summary>
[SceneContent(Scenes.ClassicPacking, Set = ContentSet.Classic, Folder = "classic/packing")]
sealed class PackingScene : ClassicScene
{
    const string layer = "Interface";
    const float belt = -1.75f, floor = -1.95f, shelf = -3.6f;
    /// <summary>The widest windows never see two pages of the shelf.</summary>
    const float page = 21.5f;

    /// <summary>What can be packed: pictures of <c>assets/things</c>, five a page.</summary>
    static readonly string[] things =
    [
        "camera", "phone", "ball", "teddy_bear", "binoculars",
        "coloured_pens", "dress", "alarm_clock", "laptop", "necklace",
        "straw_hat", "newspaper", "notebook", "sun_hat", "passports",
        "umbrella", "swimming_ring", "toy_ship", "shoes", "shorts",
        "shovel", "suit", "towel", "sunglasses", "toy_car",
    ];

    protected override Scenes Home => Scenes.Menu;

    protected override void BuildGame()
    {
        Exit.Need<Image>().Picture = "controls/button_home";
        ChosenCountryAndGameModeContainer1.UseSavedMode();
        Place("manager").Add(new SoundManager1 { makesBank = () => new XRaySoundAndMusicContainer1() });
        Picture room = Art("room");
        Backdrop("room", room.Without("cat")).AddDetail("cat", room, "meow").Stirs();
        var items = new Item1[things.Length];
        var choser = Place("Choser", 0, shelf).Add(new Choser1 { items = items, pageWidth = page });
        var xray = BuildScanner();
        var arrows = Screen("Arrows");
        Button left = Arrow(arrows, "ButtonLeft", "controls/button_back", 0), right = Arrow(arrows, "ButtonRight", "button_next", 1);
        var conveyor = BuildBelt();
        var game = Place("game").Add(new GameController1
        {
            XRay = xray, Convayor = conveyor, Porter = BuildPeople(conveyor.bag.Node), Choser = choser, ButtonLeft = left, ButtonRight = right,
            bagOnScreen = Place("bag on the screen", -0.5f, -0.7f),
        });
        BuildShelf(items, choser.Node, game);
        game.help = game.Node.Add<ArrowHelp>(game.isTwoPlusChosen ? new TwoPlusArrowController1 { XRay = xray, left = left, right = right, Choser = choser }
            : new FivePlusArrowController { XRay = xray, left = left, right = right, Choser = choser });
        if (game.isTwoPlusChosen) game.Node.Add(new TwoPlusScaleCurrentItemController1 { XRay = xray, listOfItems = items });
    }

    /// <summary>Bags ride behind its big screen.</summary>
    XRay1 BuildScanner()
    {
        Picture look = Art("scanner");
        var xray = Place("XRay", -0.5f, belt);
        Picture("body", look.Without("lamp:on"), 0, 0, 3, layer, xray);
        var lamp = Picture("Lamp", look.Only("lamp:on"), 0, 0, 4, layer, xray).Need<Sprite>();
        lamp.Alpha = 0;

        var screen = Place("screen", -0.15f, 0, xray);
        screen.Size = 3;        // its pictures are drawn small
        var frame = Place("bag", parent: screen);
        var bag = Picture("Bag", Art("outline_trunk"), 0, 0, 5, layer, frame);
        Sprite[] outlines = [.. Enumerable.Range(0, 2).Select(i => Picture($"outline {i}", Art("xray_camera"), 0, 0, 6 + i, layer, bag).Need<Sprite>())];
        foreach (var outline in outlines) outline.Node.On = false;
        return xray.Add(new XRay1
        {
            Shadow = Picture("Shadow", Art("screen_cover"), 0, 1.61f, 8, layer, xray).Need<Sprite>(), Lamp = lamp, outlines = outlines,
            questMaker = new(frame, bag.Need<Sprite>(), outlines, [.. BagSprites1.Kinds.Select(k => Art("outline_" + k))], [.. things.Select(t => Art("xray_" + t))],
                [Array.IndexOf(things, "straw_hat"), Array.IndexOf(things, "umbrella")]),
        });
    }

    Convayor1 BuildBelt()
    {
        var conveyor = Place("Convayor", 0, belt);
        // for each bag it runs some 20 units to the right
        var tape = Picture("Tape", Art("belt"), 0, 0, 0, layer, conveyor);
        Picture("more of it", Art("belt"), -21, 0, 0, layer, tape);
        Picture("frame", Art("belt_frame").Only("front"), 0, 0, 2, layer, conveyor);
        return conveyor.Add(new Convayor1
        {
            Tape = tape, bag = Picture("travelling bag", Art("outline_trunk"), -20, belt, 1, layer).Need<Sprite>(),
            BagParent = Place("BagParent", -3.85f, 0.1f), poinOfRespount = Place("poinOfRespount", -4.5f, 0, conveyor),
        });
    }

    /// <summary>They stand behind the belt, and their eyes follow the bag.</summary>
    Porter1 BuildPeople(Node bag)
    {
        var loffa = ClassicPeople.Add<Loffa1>(Place("Loffa", 4.4f, floor), "loffa", -1, facesLeft: true);
        loffa.Node.Need<SortingGroup>().Layer = layer;
        loffa.Node.Need<FigureRenderer>().Watched = bag;
        var porter = Place("Porter", -5.8f, floor);
        porter.Size = 0.95f;
        porter.Add(new SortingGroup { Layer = layer, Order = -1 });
        porter.Add(new FigureRenderer("porter", "hold_bag")).Watched = bag;
        foreach (var somebody in new[] { loffa.Node, porter }) somebody.Add(new AnswersTap());
        return porter.Add(new Porter1());
    }

    void BuildShelf(Item1[] items, Node choser, GameController1 game)
    {
        Picture("shelf", 0, shelf, 20, layer);
        for (int i = 0; i < items.Length; i++)
        {
            int p = Choser1.PageOf(i), place = i % Choser1.OnPage;
            var cells = place == 0 ? Picture($"page {p + 1}", Art("shelf_page").With($"page:{p + 1}"), (p - 2) * page, 0, 21, layer, choser) : choser.Children[p];
            var slot = Place($"slot {place}", 2.4f * (place - 2), 0, cells);
            var thing = Picture(things[i], new Picture("things/" + things[i]), 0, 0, 22, layer, slot);
            thing.Size = 1.2f;
            items[i] = thing.Add(new Item1 { SpriteId = i, game = game });
        }
    }

    /// <param name="side">0: left; 1: right.</param>
    Button Arrow(Node screen, string name, string picture, int side) =>
        screen.AddButton(Art(picture), x: side == 0 ? 100 : -100, y: 152, name: name, anchor: new(side, 0)).Node.Add(new Button());
}
