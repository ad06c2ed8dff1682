using Airport.Classic;
using Airport.Classic.Customs;
using ButtonMenu;

namespace Tests;

public class CustomsTests
{
    static MiniGameController1? Unpacking(World world) => world.Scenes.Active.All<XRayLevelGameController1>().FirstOrDefault()?.unpacking;

    /// <summary>Waits until the next suitcase lies open.</summary>
    static MiniGameController1 NextCase(World world, Finger finger)
    {
        Assert.True(finger.Until(() => Unpacking(world)?.Node.IsActive == true, 120), "no bag rings");
        finger.Wait(2);
        return Unpacking(world)!;
    }

    static SlotMiniGameXRay1 PlaceOf(MiniGameController1 unpacking, int thing) =>
        thing < 9 ? unpacking.commonPanelImages[thing] : unpacking.imagesOfForbiddendItems.Single(p => p.Thing == unpacking.Find);

    static bool Helps() => World.Current.Scenes.Active.All<PointingHand>().Any(h => h.IsActive);
    static void Sort(MiniGameController1 unpacking, Finger finger, int thing) => finger.Drag(unpacking.imagesInsideBag[thing].Node, PlaceOf(unpacking, thing).Node);

    /// <summary>Visits the customs until this is the first find, and plays to the end.</summary>
    [Theory]
    [InlineData("lizard"), InlineData("parrot"), InlineData("saberOfPirat"), InlineData("pistole"), InlineData("bottleThree")]
    public void Two_of_four_bags_are_unpacked(string find)
    {
        for (int seed = 1; ; seed++)
        {
            Assert.True(seed < 60, "never the first find");
            var (world, finger) = GamePlay.Open(Scenes.XRay, seed);
            var first = NextCase(world, finger).Find;
            if (first.Name != find)
            {
                world.Close();
                continue;
            }
            UnpackAll();
            Assert.NotEqual(first, NextCase(world, finger).Find);
            // a pet has moved in with the officer
            var guests = world.Scenes.Active.All<Character1>().Where(c => c is Lizard1 or Parrot1).Select(c => c.Node.Parent?.Name);
            Assert.Equal(find == "lizard" ? ["lizard_house"] : find == "parrot" ? ["bird_house"] : [], guests);
            UnpackAll();
            Assert.True(finger.Until(SceneLoader.IsLoadingLevel, 120), "the level never ends");
            GamePlay.EndsOnTheMap(world, finger, XRayLevelGameController1.Card, new(Level: 3, Finger: 0, AvtoPlane: 1, Hint: false, Coins: 25));
            return;

            void UnpackAll()
            {
                foreach (int thing in new[] { 0, 1, 2, 3, 4, 5, 6, 7, 9 }) Sort(Unpacking(world)!, finger, thing);
                Assert.True(finger.Until(() => !Unpacking(world)!.Node.IsActive, 3), "the suitcase stays open");
            }
        }
    }

    [Fact]
    public void Things_go_to_their_own_places_only_and_the_find_comes_last()
    {
        var (world, finger) = GamePlay.Open(Scenes.XRay, 1);
        var game = NextCase(world, finger);
        Node ball = game.imagesInsideBag[0].Node, find = game.imagesInsideBag[9].Node;
        var (home, locked) = (ball.Place, find.Place);
        Sort(game, finger, 9);
        Assert.Equal(locked, find.Place);
        Assert.Equal(SoundManager1.Instanse!.Sounds![game.Find.Name], SoundManager1.Instanse.Phrase);
        foreach (var place in new[] { game.commonPanelImages[9], game.commonPanelImages[5] })
        {
            finger.Drag(ball, place.Node);
            Assert.NotEqual(home, ball.Place);
            finger.Wait(1);
            Assert.True(Vector2.Distance(home, ball.Place) < 0.1f);
        }
        // the finger leaves the window with it
        finger.Press(finger.PointOf(ball));
        finger.MoveTo(new(300, 300), 0.2);
        finger.Release();
        finger.Wait(1);
        Sort(game, finger, 0);
        finger.Wait(1);
        Assert.Equal(game.commonPanelImages[0].Node, ball.Parent);
    }

    [Theory]
    [InlineData("drag"), InlineData("tap"), InlineData("tap, old sizes"), InlineData("drag far")]
    public void Every_way_of_unpacking_ends(string way)
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = "Unpacking" });
        var finger = new Finger(world);
        finger.Wait(0.5);
        finger.Tap("next bag");
        finger.Tap(way);
        Assert.True(finger.Until(() => world.Scenes.Active.All<MiniGameController1>().Any(), 3));
        var game = GamePlay.Controller<MiniGameController1>(world);
        finger.Wait(2);
        foreach (int thing in new[] { 9, 0, 1, 2, 3, 4, 5, 6, 7, 9 })
        {
            Assert.True(game.Node.IsActive);
            if (way.StartsWith("tap")) finger.Tap(game.imagesInsideBag[thing].Node); else Sort(game, finger, thing);
        }
        Assert.True(finger.Until(() => !game.Node.IsActive, 3), "the suitcase stays open");
    }

    [Fact]
    public void Each_thing_has_its_own_room_where_sizes_differ()
    {
        ISizeSetter1 now = new NewVersionSizeSetter1(), once = new OldVersionSizeSetter1();
        Assert.Equal([new(80, 70), new(84, 89), new(75, 81), new(43, 92)], new[] { "towel", "alarmСlockShadow", "saberShadow", "bottleThree" }.Select(now.GetSizeOfCommonItem));
        Assert.Equal([new(96, 78), new(51, 98), new(121, 56), new(86, 60)], new[] { "obj_0", "obj x-ray_1", "umbrella", "pistole" }.Select(once.GetSizeOfCommonItem));
        Assert.True(now.GetSizeOfCommonItem("nobody drew this").X > 0);
    }

    [Fact]
    public void The_hand_helps_only_a_child_that_waits()
    {
        var (world, finger) = GamePlay.Open(Scenes.XRay, 1);
        var game = NextCase(world, finger);
        for (int i = 0; i < 3; i++)
        {
            finger.Wait(4);
            Assert.False(Helps());
            Sort(game, finger, i);
        }
        Assert.True(finger.Until(Helps, 8));
        Sort(game, finger, 3);
        Assert.False(Helps());
        // and it hears twice what the next thing is
        finger.Wait(3);
        int heard = 0;
        for (int i = 0; i < 50; i++)
            if (finger.Until(() => SoundManager1.Instanse!.IsPlaying(), 1) && ++heard > 0) finger.Until(() => !SoundManager1.Instanse!.IsPlaying(), 5);
        Assert.Equal(SoundManager1.Instanse!.Sounds![game.imagesInsideBag[4].Thing.Name], SoundManager1.Instanse.Phrase);
        Assert.Equal(2, heard);
    }

    [Fact]
    public void Who_misses_the_place_of_a_thing_twice_sees_the_hand()
    {
        var (world, finger) = GamePlay.Open(Scenes.XRay, 1);
        var game = NextCase(world, finger);
        for (int i = 0; i < 2; i++)
        {
            Assert.False(Helps());
            finger.Drag(game.imagesInsideBag[0].Node, game.commonPanelImages[9].Node);
            finger.Wait(1);
        }
        Assert.True(Helps());
    }

    [Fact]
    public void A_child_that_only_taps_sees_the_hand_and_then_things_fly()
    {
        var (world, finger) = GamePlay.Open(Scenes.XRay, 1);
        var game = NextCase(world, finger);
        var thing = game.imagesInsideBag[0];
        void Tap()
        {
            finger.Tap(thing.Node);
            finger.Wait(1);
        }
        Tap();
        Assert.False(Helps());
        Tap();
        Assert.True(Helps());
        Assert.NotEqual(thing.Place, thing.Node.Parent);
        Tap();
        Assert.Equal(thing.Place, thing.Node.Parent);
    }

    [Fact]
    public void The_screen_shows_what_lies_in_the_suitcase()
    {
        var (world, finger) = GamePlay.Open(Scenes.XRay, 1);
        var bags = GamePlay.Controller<BagsController1>(world);
        var game = NextCase(world, finger);
        var seen = bags.CurrentBag.ImageIndexes.Select(i => CustomsThing.All[i]).ToArray();
        Assert.Equal((2, game.Find), (seen.Length, seen[1]));
        Assert.Equal(game.Find, game.imagesInsideBag[9].Thing);
        foreach (var thing in CustomsThing.Common.Append(seen[0]))
        {
            game.SetGame(thing);
            Assert.Contains(thing, game.imagesInsideBag.Select(t => t.Thing));
        }
    }

    [Fact]
    public void A_visit_has_two_finds_and_no_fifth_bag()
    {
        for (int seed = 0; seed < 20; seed++)
        {
            var (world, _) = GamePlay.Open(Scenes.XRay, seed);
            var bags = GamePlay.Controller<BagsController1>(world);
            List<BagOnTrack1> seen = [];
            for (int i = 0; i < 5; i++)
            {
                seen.Add(bags.CurrentBag);
                bags.SetCurrentBag();
            }
            Assert.Equal((4, 2), (seen.Distinct().Count(), seen.Distinct().Count(b => b.IsForbidden)));
            world.Close();
        }
    }

    [Fact]
    public void Every_find_comes_once_and_then_they_begin_anew()
    {
        var (world, _) = GamePlay.Open(Scenes.XRay, 1);
        var game = Unpacking(world)!;
        CustomsThing? last = null;
        for (int i = 0; i < 50; i++)
        {
            game.SetGame();
            Assert.NotEqual(last, game.Find);
            last = game.Find;
        }
    }

    [Fact]
    public void Every_thing_has_a_name_and_its_pictures()
    {
        GamePlay.Open(Scenes.XRay, 1);
        foreach (var thing in CustomsThing.Common.Concat([CustomsThing.Lizard, CustomsThing.Parrot, CustomsThing.Sword, CustomsThing.Pistol, CustomsThing.Bottle]))
        {
            Assert.True(SoundManager1.Instanse!.GetLenthOfAudioFile(thing.Name) > 0, thing.Name);
            foreach (var picture in new[] { thing.Picture, thing.Shadow, thing.InXRay }) Assert.False(Pictures.Bounds(picture).IsEmpty, picture.ToString());
        }
    }

    [Theory]
    [InlineData(null, Scenes.XRayTwo), InlineData(ContentSet.Classic, Scenes.XRay)]
    public void The_third_sign_opens_the_check_of_the_set(ContentSet? set, Scenes expected)
    {
        var (_, finger) = GamePlay.Open(Scenes.MapNew, 1, set: set);
        finger.Wait(3);
        finger.Tap("sign XRayTwo");
        Assert.True(finger.Until(() => !GamePlay.IsOnTheMap, 5));
        Assert.Equal(expected, SceneLoader.GetCurrentScene());
    }

    [Fact]
    public void The_first_bag_comes_while_the_officer_greets_and_stands_in_a_pause()
    {
        var (world, finger) = GamePlay.Open(Scenes.XRay, 1);
        finger.Wait(0.1);
        var track = GamePlay.Controller<TrackController1>(world).track;
        float start = track.Place.X;
        Assert.True(finger.Until(() => track.Place.X != start, 30));
        Assert.True(SoundManager1.Instanse!.HasSaid("co-1") && SoundManager1.Instanse.IsPlaying());
        finger.Tap("menu");
        float held = track.Place.X;
        finger.Wait(5);
        Assert.Equal(held, track.Place.X);
        finger.Tap("menu");
        finger.Wait(4);
        Assert.Equal(11, track.Place.X);
    }

    [Fact]
    public void Many_visits_with_pauses_never_hang() => GamePlay.ManyVisits(Scenes.XRay, (world, finger, chance) =>
    {
        if (chance.Next(600) == 0 && !SceneLoader.IsLoadingLevel())
        {
            finger.Tap("menu");
            finger.Wait(1);
            if (world.Scenes.Active.All<ClickOnMenu1>().Any(m => m.isClicked)) finger.Tap("menu");
        }
        if (chance.Next(20) != 0 || Unpacking(world) is not { Node.IsActive: true } game) return;
        int thing = chance.Next(10);
        if (chance.Next(4) == 0) finger.Drag(game.imagesInsideBag[thing].Node, game.commonPanelImages[chance.Next(10)].Node);
        else Sort(game, finger, thing);
    });
}
