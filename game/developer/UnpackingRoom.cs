using Airport.Classic;
using Airport.Classic.Customs;
using SkiaSharp;

namespace Airport;

/// <summary>
/// The unpacking of the older customs in all its ways, and the screen: on the left as it is, on the right as it
/// was. The red button shows the next bag.
/// </summary>
[SceneContent("Unpacking", Folder = "classic/customs", Set = ContentSet.Developer)]
sealed class UnpackingRoom : UnpackingScene
{
    protected override void BuildGame()
    {
        Place("manager").Add(new SoundManager1 { makesBank = () => new XRaySoundAndMusicContainer1() });
        Picture("hall");
        var (game, table) = BuildUnpacking(() => ColorEnums1.Blue);
        var buttons = Screen("ways");
        var (bag, things, _) = BuildScreen(-4);
        var (olderBag, olderThings, _) = BuildScreen(3);
        Add("bags", new Bags { screens = [new SetBagInXRay1(bag, things), SetBagInXRay1.Older(olderBag, olderThings)] });
        var next = Picture("next bag", "game/classic/bag_drop/art/red_button", 0, -1.5f, 1);
        next.Add(new Collider());
        next.Add(new XRayTestButton1());

        Button("drag", -660, UnpackingWay.Drag);
        Button("tap", -220, UnpackingWay.Tap, new NewVersionSizeSetter1());
        Button("tap, old sizes", 220, UnpackingWay.Tap, new OldVersionSizeSetter1());
        Button("drag far", 660, UnpackingWay.DragWide);

        void Button(string name, float x, UnpackingWay way, ISizeSetter1? sizes = null)
        {
            var button = buttons.AddButton("controls/button_wide", () => table.Run(Unpack(game, table, way, sizes)), x, -400, name: name);
            button.Node.AddText(name, new() { Size = 44, Colour = SKColors.White });
        }
    }

    static IEnumerator Unpack(MiniGameController1 game, XRayCanvasController1 table, UnpackingWay way, ISizeSetter1? sizes)
    {
        if (game.Node.On) yield break;
        (game.way, game.sizes) = (way, sizes);
        game.SetGame();
        yield return table.Open();
        yield return Wait.Until(() => game.IsOver);
        table.Close();
    }

    /// <summary>All kinds of bags, one after the other, on both screens.</summary>
    sealed class Bags : Component, IShowsTestBag
    {
        public required QuestMaker1[] screens;
        int next;

        protected override void OnWake() => FORTEST();

        public void FORTEST()
        {
            var bag = new BagOnTrack1(ColorEnums1.Red, (TypeOfBagsEnum1)(next++ % 5));
            bag.SetRandomIndexes(CustomsThing.Common.Length);
            foreach (var screen in screens) screen.QuestInit(bag);
        }
    }
}
