using System.Numerics;
using Engine;

namespace Airport.Classic.Customs;

sealed partial class CustomsScene
{
    // the numbers of the game hold on a canvas 600 units high; pictures are drawn for 1080
    const float px = 1 / 1.8f;

    /// <summary>A table with the open suitcase, and four strips of places that wait outside the window.</summary>
    (MiniGameController1 Game, (Node, Vector2)[] Strips) BuildUnpacking(BagsController1 bags)
    {
        const float outside = 400;
        var screen = Screen("unpacking", 5).Need<Canvas>();
        (screen.Width, screen.Height) = (1067, 600);
        var panel = screen.Node.AddFrame("gameWithItems", on: false);
        panel.NeedFrame().Fill();
        panel.AddPicture("table top", Art("table_top")).Node.Size = px;
        var suitcase = panel.AddPicture("suitcase", Art("suitcase"));
        suitcase.Node.Size = px;
        suitcase.Node.Add(new WearsColour { suitcase = suitcase, bags = bags });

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
        return (game, [(top, new(56, -59)), (left, new(100, 0)), (right, new(-100, 0)), (bottom, new(0, 70))]);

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
                shadow.Node.Size = DragableElementMiniGameXRayTwoPlus1.Scale;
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
}

/// <summary>The big suitcase has the colour of the bag that rode into the machine.</summary>
sealed class WearsColour : Component
{
    public required Image suitcase;
    public required BagsController1 bags;

    protected override void OnEnable() => suitcase.Picture = suitcase.Picture!.Tinted(BagSprites1.Colours[(int)bags.CurrentBag.collor]);
}
