/*
 * Plays the classic packing scene, in which bags come to a scanner one after another and the child
 * brings the things each one wants from a chooser with several pages. XRay.Wanted holds the ids
 * still missing and shrinks as things arrive; it is empty while no bag is ready, so tests wait for
 * it to fill. Open starts the scene with the way to play and the number of bags in the saved
 * values, and Bring turns the pages and then taps or drags. After the last bag the scene changes
 * to the menu.
 */
using Airport.Classic;
using Assets._Scripts.Game.G2InBag;
using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

public class ClassicPackingTests
{
    static (World World, Finger Finger, GameController1 Game) Open(bool isTwoPlus, int seed = 1, int bags = 3)
    {
        // The values are saved before the scene starts, because the controller takes the way to
        // play from them.
        var (world, finger) = GamePlay.Open(Scenes.ClassicPacking, seed, remembers: saved =>
        {
            saved.Set(Fleximo4Parameters.IS_TWO_PLUS_CHOOSEN, isTwoPlus ? 1 : 0);
            saved.Set("CountOfBagsInGame2", bags);
        }, set: ContentSet.Classic);
        finger.Wait(0.1);
        var game = GamePlay.Controller<GameController1>(world);
        Assert.Equal(isTwoPlus, game.isTwoPlusChosen);
        Assert.Equal("talk", GamePlay.Controller<Loffa1>(world).Animator.Current);
        return (world, finger, game);
    }

    static void Bring(GameController1 game, Finger finger, Item1 thing)
    {
        // The pattern with var always matches and only gives the page a name; the comparison after
        // it ends the loop. The page is read anew after each turn.
        while (Choser1.PageOf(thing.SpriteId) is var page && page != game.Choser.Page)
        {
            finger.Tap(page < game.Choser.Page ? "ButtonLeft" : "ButtonRight");
            finger.Wait(1);
        }
        // A small child only taps, a bigger one has to drag the thing onto the scanner.
        if (game.isTwoPlusChosen) finger.Tap(thing.Node); else finger.Drag(thing.Node, game.XRay.Shadow.Node);
        finger.Wait(0.1);
    }

    /// <summary>Each bag with a wrong thing first.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void Every_bag_is_packed_and_the_ticket_hall_follows(bool isTwoPlus)
    {
        var (world, finger, game) = Open(isTwoPlus, bags: 7);
        for (int bag = 1; bag <= 7; bag++)
        {
            Assert.True(finger.Until(() => game.XRay.Wanted.Any(), 20), $"bag {bag} never comes");
            // A copy, because Wanted shrinks while the things are brought, and the loop below
            // still needs the full list.
            int[] wanted = [.. game.XRay.Wanted];
            Bring(game, finger, game.Choser.items.First(i => !wanted.Contains(i.SpriteId)));
            Assert.Equal(wanted, game.XRay.Wanted);
            finger.Wait(2);
            foreach (int id in wanted)
            {
                Assert.Contains(id, game.XRay.Wanted);
                // The id of a thing is also its index in the chooser's items.
                Bring(game, finger, game.Choser.items[id]);
                Assert.DoesNotContain(id, game.XRay.Wanted);
            }
        }
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.Menu, 20));
        // Seven bags were asked for this once; after the game the saved number is back at 3.
        Assert.Equal(3, world.Saved.GetInt("CountOfBagsInGame2"));

        // a second game has as many bags, and the next one, too
        GamePlay.GoTo(finger, Scenes.ClassicPacking);
        // The scene was loaded again, so the controller of the first game must not be used any
        // more.
        game = GamePlay.Controller<GameController1>(world);
        // The condition plays the game itself. It looks at the scene first, so nothing is brought
        // once the menu has come.
        Assert.True(finger.Until(() =>
        {
            if (SceneLoader.GetCurrentScene() == Scenes.Menu) return true;
            foreach (int id in game.XRay.Wanted.ToArray()) Bring(game, finger, game.Choser.items[id]);
            return false;
        }, 90), "the second game never ends");
        Assert.Equal(3, world.Saved.GetInt("CountOfBagsInGame2"));
    }

    /// <summary>Corners of the screen, in shares of its size, and places beside it.</summary>
    [Theory]
    [InlineData(0, 0, true), InlineData(-0.45f, -0.45f, true), InlineData(0.45f, 0.45f, true), InlineData(-0.45f, 0.45f, true)]
    [InlineData(-1.2f, 0, false), InlineData(1.2f, 0, false)]
    public void What_lies_over_the_screen_is_packed(float x, float y, bool isPacked)
    {
        var (_, finger, game) = Open(isTwoPlus: false, seed: 3);
        Assert.True(finger.Until(() => game.XRay.Wanted.Any(), 20));
        var thing = game.Choser.items[game.XRay.Wanted.First()];
        while (Choser1.PageOf(thing.SpriteId) is var page && page != game.Choser.Page)
        {
            finger.Tap(page < game.Choser.Page ? "ButtonLeft" : "ButtonRight");
            finger.Wait(1);
        }
        // The offsets are shares of the screen counted from its centre, so its edge is at 0.5. A
        // share of 0.45 is just inside a corner, 1.2 is well beside it.
        var screen = game.XRay.Shadow.WorldBounds;
        finger.Drag(thing.Node, Camera.Main!.ToScreen(screen.Centre + new System.Numerics.Vector2(x * screen.Width, y * screen.Height)));
        Assert.Equal(!isPacked, game.XRay.Wanted.Contains(thing.SpriteId));
    }

    [Fact]
    public void The_bags_of_the_bag_drop_come_and_others_fill_up()
    {
        // Fewer bags than the three of a game, none, and more than three: the gaps must be filled,
        // and the surplus must not lengthen the game.
        foreach (int chosen in new[] { 0, 2, 5 })
        {
            var (world, finger) = GamePlay.Open(Scenes.MapNew, seed: 1, set: ContentSet.Classic);
            for (int i = 0; i < chosen; i++) GameOneServiceContainer1.AddCollorAndTypeOfBag(ColorEnums1.Red, TypeOfBagsEnum1.Large);
            GamePlay.GoTo(finger, Scenes.ClassicPacking);
            var game = GamePlay.Controller<GameController1>(world);
            int trunks = 0;
            for (int bag = 0; bag < 3; bag++)
            {
                Assert.True(finger.Until(() => game.XRay.Wanted.Any(), 20));
                if (game.Convayor.bag.Picture == BagSprites1.GetSprite(ColorEnums1.Red, TypeOfBagsEnum1.Large)) trunks++;
                foreach (int id in game.XRay.Wanted.ToArray()) Bring(game, finger, game.Choser.items[id]);
            }
            // A bag that fills a gap may happen to be a large red one too, so only the lower bound
            // is sure. For 5 chosen bags both bounds are 3.
            Assert.InRange(trunks, Math.Min(chosen, 3), 3);
            Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.Menu, 20));
            world.Close();
        }
    }

    [Fact]
    public void For_a_small_child_that_waits_the_pages_turn_to_the_nearest_wanted_thing()
    {
        for (int seed = 0; seed < 12; seed++)
        {
            var (world, finger, game) = Open(isTwoPlus: true, seed);
            Assert.True(finger.Until(() => game.XRay.Wanted.Any(), 20));
            var thing = game.Choser.items[game.XRay.Wanted.First()].Node;
            float size = thing.Size;
            Assert.True(finger.Until(() => thing.Size > size, 1.5), "it never shakes");

            // Sorted first, so of two pages equally near the lower one wins: from page 2, with
            // things on 1 and 3, the goal is 1.
            int start = game.Choser.Page, goal = game.XRay.Wanted.Select(Choser1.PageOf).Order().MinBy(p => Math.Abs(p - start));
            finger.Wait(12);
            // The tap comes after 12 seconds and starts the waiting anew. Without that, the 14
            // seconds after it would make 26 and the page would have turned.
            finger.TapAt(Camera.Main!.ToScreen(default));        // it is still there: the count begins anew
            finger.Wait(14);
            Assert.Equal(start, game.Choser.Page);
            // Allows 1.5 seconds for the turning to begin and 1.2 for each page: for two pages 3.9
            // seconds. The last wait shows that it stops at the goal.
            finger.Wait(1.5 + 1.2 * Math.Abs(goal - start));
            Assert.Equal(goal, game.Choser.Page);
            finger.Wait(20);
            Assert.Equal(goal, game.Choser.Page);
            world.Close();
        }
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void After_the_second_wrong_thing_the_page_with_the_wanted_one_comes(bool isTwoPlus)
    {
        var (_, finger, game) = Open(isTwoPlus, seed: 1);
        Assert.True(finger.Until(() => game.XRay.Wanted.Any(), 20));
        int start = game.Choser.Page;
        // The first page must hold nothing wanted, or the loop below would end without a mistake.
        Assert.DoesNotContain(start, game.XRay.Wanted.Select(Choser1.PageOf));
        var (heard, last) = (0, false);
        finger.OnFrame = () =>
        {
            // Counts only the moment at which the line begins, by comparing with the frame before.
            // Otherwise one long line would be counted in each of its frames.
            bool says = SoundManager1.Instanse!.IsPlaying() && SoundManager1.Instanse.HasSaid("Try once");
            if (says && !last) heard++;
            last = says;
        };
        for (int i = 0; i < 12 && !game.XRay.Wanted.Select(Choser1.PageOf).Contains(game.Choser.Page); i++)
        {
            // The first thing on the open page is wrong, since the loop goes on only while that
            // page has nothing wanted.
            Bring(game, finger, game.Choser.items[game.Choser.Page * Choser1.OnPage]);
            finger.Wait(1.5);
        }
        Assert.Contains(game.Choser.Page, game.XRay.Wanted.Select(Choser1.PageOf));
        Assert.InRange(heard, 1, 2);
    }

    [Fact]
    public void A_small_child_that_waits_is_asked_again()
    {
        var (_, finger, game) = Open(isTwoPlus: true);
        Assert.True(finger.Until(() => game.XRay.Wanted.Any(), 20));
        // Lets the first request pass, so the two lines counted in the next minute are
        // repetitions.
        finger.Wait(5);
        var lines = GamePlay.Listen(finger);
        finger.Wait(60);
        Assert.Equal(2, lines.Count(line => line.Contains("Drag item on scanner")));
    }

    [Fact]
    public void A_bigger_child_that_taps_the_right_thing_sees_how_to_bring_it()
    {
        var (world, finger, game) = Open(isTwoPlus: false, seed: 3);
        Assert.True(finger.Until(() => game.XRay.Wanted.Any(), 20));
        finger.Wait(0.5);
        // Follows the arrow that the help points out until it names none, which leaves a page with
        // a wanted thing open.
        while (game.help.Way is { } arrow)
        {
            finger.Tap(arrow.Node);
            finger.Wait(1);
        }
        var thing = game.Choser.items[game.XRay.Wanted.First(id => Choser1.PageOf(id) == game.Choser.Page)];
        finger.Tap(thing.Node);
        finger.Wait(0.5);
        // A tap on the right thing is no mistake: neither the words nor the sound for one may
        // come, only the hand that shows the way.
        Assert.False(SoundManager1.Instanse!.HasSaid("Try once"));
        Assert.NotEqual(SoundManager1.Instanse.Sounds!["Wrong"], SoundManager1.Instanse.SoundPlayer!.Clip);
        Assert.Contains(world.Scenes.Active.All<PointingHand>(), h => h.IsActive);
    }

    [Fact]
    public void A_bigger_child_that_waits_hears_of_the_arrows()
    {
        var (_, finger, game) = Open(isTwoPlus: false);
        Assert.True(finger.Until(() => game.XRay.Wanted.Any(), 20));
        finger.Wait(14);
        Assert.False(SoundManager1.Instanse!.HasSaid("arrows"));
        // Between 14 and 16 seconds she speaks of the arrows while the left one grows. The page
        // itself stays at 2, unlike for a small child, for whom it turns.
        Assert.True(finger.Until(() => SoundManager1.Instanse.HasSaid("arrows") && game.ButtonLeft.Node.Size > 1.3f, 2));
        Assert.Equal(2, game.Choser.Page);
    }

    [Fact]
    public void The_house_leads_out_and_Escape_only_pauses()
    {
        var (world, finger, _) = Open(isTwoPlus: true);
        finger.Tap("map");
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.Menu, 10));
        (world, finger, _) = Open(isTwoPlus: true);
        // Escape must stop the game without leaving it and without asking the program to quit.
        finger.Press(Key.Escape);
        finger.Wait(1);
        Assert.True(PauseManager.IsPaused() && !world.QuitAsked);
    }
}
