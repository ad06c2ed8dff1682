namespace Airport.Classic.Customs;

/// <summary>Builds what a child unpacks at: the table with the suitcase, and the screen that made somebody curious.</summary>
abstract class UnpackingScene : ClassicScene
{
    // the numbers of the game hold on a canvas 600 units high; pictures are drawn for 1080
    const float px = 1 / 1.8f;

    /// <summary>A table with the open suitcase, and four strips of places that wait outside the window.</summary>
    /// <param name="colour">Asked when the suitcase is opened.</param>
    protected (MiniGameController1 Game, XRayCanvasController1 Table) BuildUnpacking(Func<ColorEnums1> colour)
    {
        const float outside = 400;
        var screen = Screen("unpacking", 5).Need<Canvas>();
        (screen.Width, screen.Height) = (1067, 600);
        var panel = screen.Node.AddFrame("gameWithItems", on: false);
        panel.NeedFrame().Fill();
        panel.Add(new Image { Colour = new(0xFFABE1C9) });       // as wide as the window: the people behind the table feel nothing
        panel.AddPicture("table top", Art("table_top")).Node.Size = px;
        var suitcase = panel.AddPicture("suitcase", Art("suitcase"));
        suitcase.Node.Size = px;
        suitcase.Node.Add(new WearsColour { suitcase = suitcase, colour = colour });

        var (top, finds) = Strip("strip_forbidden", "find place", 4, new(0.5f, 1), 56, outside);
        var (left, first) = Strip("strip_side", "left place", 3, new(0, 0.5f), -outside, 0, isUpright: true);
        var (right, second) = Strip("strip_side", "right place", 3, new(1, 0.5f), outside, 0, isUpright: true);
        var (bottom, third) = Strip("strip_bottom", "low place", 4, new(0.5f, 0), 0, -outside);

        var bag = panel.AddFrame("things");
        bag.NeedFrame().Fill();
        var game = panel.Add(new MiniGameController1
        {
            commonPanelImages = [.. first, .. second, .. third], imagesOfForbiddendItems = finds,
            imagesInsideBag = [.. Enumerable.Range(0, 10).Select(i => Thing(bag, i, new(-222 + 111 * (i % 5), i < 5 ? 71 : -73)))],
        });
        foreach (var thing in game.imagesInsideBag) thing.game = game;
        game.help = panel.Add(new ShowsNextStep { next = game.ShowNext, patience = 7 });
        return (game, screen.Node.Add(new XRayCanvasController1
        {
            gameWithItems = panel, strips = [(top, new(56, -59)), (left, new(100, 0)), (right, new(-100, 0)), (bottom, new(0, 70))],
        }));

        (Node Strip, SlotMiniGameXRay1[] Places) Strip(string picture, string place, int cells, Vector2 anchor, float x, float y, bool isUpright = false)
        {
            var strip = panel.AddFrame(picture, x: x, y: y, anchor: anchor);
            strip.AddPicture("strip", Art(picture)).Node.Size = px;
            var places = new SlotMiniGameXRay1[cells];
            for (int i = 0; i < cells; i++)
            {
                float at = 100 * (i - (cells - 1) / 2f);
                var cell = strip.AddFrame($"{place} {i}", 96, 96, isUpright ? 0 : at, isUpright ? -at : 0);
                cell.Add(new Image(Art("cell")));
                var shadow = cell.AddPicture("shadow", CustomsThing.Bottle.Shadow);
                places[i] = cell.Add(new SlotMiniGameXRay1 { shadow = shadow });
            }
            return (strip, places);
        }
    }

    static DragableElementMiniGameXRayTwoPlus1 Thing(Node bag, int number, Vector2 place)
    {
        var thing = bag.AddPicture($"thing {number}", CustomsThing.Bottle.Picture, place.X, place.Y);
        thing.TakesTouch = true;
        return thing.Node.Add(new DragableElementMiniGameXRayTwoPlus1 { picture = thing, bag = bag, home = place });
    }

    /// <summary>What the machine sees: the outline of the bag, and two things in it.</summary>
    protected (Sprite Bag, Sprite[] Things, Sprite Rim) BuildScreen(float x = -1.45f)
    {
        Picture look = Art("screen");
        var screen = Place("screen", x, 3.2f);
        screen.Size = 1.15f;
        Picture("glass", look.Only("cable", "glass"), order: 12, parent: screen);
        var rim = Picture("rim", look.Only("rim"), order: 16, parent: screen).Need<Sprite>();
        var scale = Place("scale", 0, -0.98f, screen);
        scale.Size = 0.65f;
        var bag = Picture("bag inside the screen", "game/classic/art/trunk_outline", order: 13, parent: scale);
        Sprite[] things = [.. new[] { "first thing", "second thing" }.Select(name => Picture(name, CustomsThing.Common[0].InXRay, order: 14, parent: bag).Need<Sprite>())];
        return (bag.Need<Sprite>(), things, rim);
    }
}

/// <summary>The big suitcase has the colour of the bag that rode into the machine.</summary>
sealed class WearsColour : Component
{
    public required Image suitcase;
    public required Func<ColorEnums1> colour;

    protected override void OnEnable() => suitcase.Picture = suitcase.Picture!.Tinted(BagSprites1.Colours[(int)colour()]);
}
