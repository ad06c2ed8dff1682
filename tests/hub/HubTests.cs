using Assets.Game._Airport_New.Scripts.Munto;
using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

public class HubTests
{
    static Node Sign(World world, Scenes scene) => world.Scenes.Active.Find("sign " + scene)!;

    /// <summary>Who is new begins at the ticket office.</summary>
    [Theory, InlineData(0), InlineData(2)]
    public void A_waiting_child_is_taken_into_a_game(int finished)
    {
        var games = new HashSet<Scenes>();
        for (int seed = 0; seed < 6; seed++)
        {
            var (world, finger) = Open(finished, seed);
            finger.Wait(24.5);
            Assert.True(GamePlay.IsOnTheMap);
            Assert.True(finger.Until(() => !GamePlay.IsOnTheMap, 5), "nothing happens");
            games.Add(SceneLoader.GetCurrentScene());
            world.Close();
        }
        Assert.All(games, g => Assert.Contains(GameCard.All, c => c.Scene == g));
        Assert.Equal(finished == 0, games.SetEquals([Scenes.Menu]));
    }

    static (World World, Finger Finger) Open(int finished, int seed = 1) =>
        GamePlay.Open(Scenes.MapNew, seed, remembers: saved => saved.Set("scenes_after_complete", finished));

    [Theory, InlineData(true), InlineData(false)]
    public void Only_an_idle_child_is_taken_along_after_it_has_opened_the_chest(bool isBusy)
    {
        var (_, finger) = Open(2);
        PlaneMap? plane = null;
        Assert.True(finger.Until(() => (plane = PlaneManager.instance!.instantiatedPlanes.Find(p => p.PlaneCanvas.GetButton(PlaneButtonType.Land)!.Node.IsActive && p.Node.Place.X < 14)) != null, 20));
        if (isBusy) finger.Tap(plane!.PlaneCanvas.GetButton(PlaneButtonType.Land)!.Node);
        finger.Tap("chest");
        Assert.False(finger.Until(() => !GamePlay.IsOnTheMap, 24));
        Assert.Equal(isBusy, !finger.Until(() => !GamePlay.IsOnTheMap, 20));
    }

    /// <summary>In ten minutes she finds something new to say each time, and only what is true.</summary>
    [Fact]
    public void Loffa_calls_for_what_can_be_done_now()
    {
        var visit = new AirfieldVisit(3);
        var lines = GamePlay.Listen(visit.Finger);
        while (Time.Now < 600)
        {
            visit.DoSomething();
            visit.Finger.Wait(6);
        }
        Assert.All(["hp-6", "hp-call-2", "hp-call-3", "hp-landing-1"], call => Assert.Contains(call, lines));
        Assert.DoesNotContain(lines.Zip(lines.Skip(1)), pair => pair.First == pair.Second);
        Assert.InRange(lines.Count, 30, 45);

        visit.Finger.Tap("album button");
        visit.Finger.Wait(5);
        lines.Clear();
        visit.Finger.Wait(60);
        Assert.Empty(lines);
    }

    [Fact]
    public void Loffa_points_out_a_plane_while_a_child_can_still_find_its_button()
    {
        for (int seed = 1, planes = 0; planes < 3; seed++)
        {
            var (world, finger) = Open(2, seed);
            if (!finger.Until(() => AudioController.IsSoundPlaying("hp-landing-1"), 20)) continue;
            planes++;
            finger.Wait(4);
            var plane = PlaneManager.instance!.instantiatedPlanes.Find(p => p.PlaneCanvas.GetButton(PlaneButtonType.Land)!.Node.IsActive);
            Assert.True(plane != null, $"it has left, with seed {seed}");
            finger.Tap(plane.PlaneCanvas.GetButton(PlaneButtonType.Land)!.Node);
            finger.Wait(1);
            Assert.Equal(PlaneState.Landing, plane.State);
        }
    }

    [Fact]
    public void A_tapped_sign_is_not_overtaken_by_the_game_for_waiting_children()
    {
        for (int seed = 0; seed < 6; seed++)
        {
            var (world, finger) = GamePlay.Open(Scenes.MapNew, seed);
            finger.Wait(24.5);
            finger.Tap(Sign(world, Scenes.Scene10));
            Assert.True(finger.Until(() => !GamePlay.IsOnTheMap, 5));
            finger.Wait(2);
            Assert.Equal(Scenes.Scene10, SceneLoader.GetCurrentScene());
            world.Close();
        }
    }

    /// <summary>Otherwise a game that planes ask for, too, would look after the plane of an earlier visit.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void No_plane_has_sent_a_child_who_taps_a_sign_or_waits(bool taps)
    {
        var (world, finger) = GamePlay.Open(Scenes.MapNew, 1);
        world.Saved.Set("PlaneId", 3);
        finger.Wait(2);
        if (taps) finger.Tap(Sign(world, Scenes.Scene10));
        Assert.True(finger.Until(() => !GamePlay.IsOnTheMap, 40));
        Assert.Equal(0, world.Saved.GetInt("PlaneId"));
    }

    [Fact]
    public void A_plane_that_is_tapped_while_a_sign_still_hops_is_looked_after()
    {
        var (_, finger) = Open(2);
        finger.Wait(2);
        var plane = PlaneManager.instance!.instantiatedPlanes[^1];
        var wish = plane.Node.GetAll<ServiceController>(alsoInactive: true).First(s => s.IsOffered);
        finger.Tap("sign Scene10");
        finger.Wait(0.4);
        wish.PlayGames();
        Assert.True(finger.Until(() => !GamePlay.IsOnTheMap, 5));
        Assert.Equal((wish.GoToScenes, plane.idPlane), (SceneLoader.GetCurrentScene(), World.Current.Saved.GetInt("PlaneId")));
    }

    [Fact]
    public void Who_pulls_the_view_at_a_sign_or_taps_the_ground_beside_it_opens_nothing()
    {
        var (world, finger) = GamePlay.Open(Scenes.MapNew, 1);
        finger.Wait(2);
        var sign = Sign(world, Scenes.Scene10);
        finger.Drag(sign, finger.PointOf(sign) + new System.Numerics.Vector2(60, 0));
        finger.Wait(2);
        finger.TapAt(finger.PointOf(sign) + new System.Numerics.Vector2(60, 0));
        finger.Wait(2);
        Assert.True(GamePlay.IsOnTheMap);

        // a small finger that slips a little means the sign
        finger.Press(finger.PointOf(sign));
        finger.MoveTo(finger.PointOf(sign) + new System.Numerics.Vector2(14, 14), 0.1);
        finger.Release();
        Assert.True(finger.Until(() => !GamePlay.IsOnTheMap, 5));
    }

    [Fact]
    public void Pictures_hop_when_Loffa_calls_and_stay_as_large_as_they_were()
    {
        var (world, finger) = GamePlay.Open(Scenes.MapNew, 1);
        finger.Wait(10);
        var signs = MinigamesLoader.Instance!.MiniGameButtons;
        var largest = new float[signs.Length];
        Assert.False(finger.Until(() =>
        {
            for (int i = 0; i < signs.Length; i++) largest[i] = Math.Max(largest[i], signs[i].Size);
            return false;
        }, 10));
        Assert.All(largest, size => Assert.True(size > 1.25f));
        Assert.All(signs, s => Assert.Equal(1.2f, s.Size, 0.001));
    }

    [Fact]
    public void A_new_child_hears_nothing_about_the_chest_that_it_cannot_see()
    {
        for (int seed = 1; seed <= 12; seed++)
        {
            var (world, finger) = GamePlay.Open(Scenes.MapNew, seed);
            var lines = GamePlay.Listen(finger);
            Assert.True(finger.Until(() => lines.Count > 0, 2));
            Assert.NotEqual("hp-call-4", lines[0]);
            world.Close();
        }
    }

    [Theory]
    [InlineData(Scenes.Scene10, 25), InlineData(Scenes.LoadDevelopScene, 20)]       // one that has no record yet is worth something, too
    public void The_card_pays_once(Scenes game, int worth)
    {
        var (world, finger) = GamePlay.Open(Scenes.Menu, 1);
        finger.Wait(0.5);
        WellDoneController.currentScenes = game;
        Assert.Equal(worth, WellDoneController.GetLevelEntity().addCoins);      // also before anything is owed
        WellDoneController.IsSceneCompleted = true;
        GamePlay.GoTo(finger, Scenes.MapNew);
        var lines = GamePlay.Listen(finger);
        finger.Wait(60);
        Assert.Equal((true, "hp-coins-3 hp-coins-3"), (lines[0] is "hp-coins-1" or "hp-coins-2", string.Join(" ", lines.Skip(1))));
        Assert.True(finger.Until(() => world.Scenes.Active.All<PointingHand>().Any(h => h.IsActive), 4), "nobody shows the tick");
        var ok = finger.PointOf(finger.Find("ok"));
        for (int i = 0; i < 3; i++) finger.TapAt(ok);
        finger.Wait(0.2);
        Assert.Equal(worth, CoinsController.Instance!.Coins);
        // away and back before the fanfare is over
        GamePlay.GoTo(finger, Scenes.Menu);
        GamePlay.GoTo(finger, Scenes.MapNew);
        finger.Wait(1);
        Assert.False(world.Scenes.Active.All<Main>().First().wellDonePanel.IsOpened);
    }

    [Fact]
    public void A_second_gain_in_the_middle_of_a_coin_rain_leaves_no_coin_behind()
    {
        var (world, finger) = GamePlay.Open(Scenes.MapNew, 1);
        foreach (double wait in new[] { 0.4, 1.1, 0.05, 4 })
        {
            CoinsController.Instance!.AddCoins(10);
            finger.Wait(wait);
        }
        Assert.Equal(40, CoinsController.Instance!.Coins);
        Assert.All(CoinBurst.Instance!._coins, c => Assert.False(c.Node.On));
        Assert.True(CoinBurst.Instance.AllCoinsHide);
    }

    [Theory]
    [InlineData("<root><miniGame scenes=\"7\""), InlineData("<!DOCTYPE root [<!ENTITY a SYSTEM \"file:///etc/passwd\">]><root>&a;</root>")]
    [InlineData("<root><miniGame scenes=\"many\">sign</miniGame></root>"), InlineData("")]
    public void Damaged_states_of_the_signs_do_no_harm(string text)
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            File.WriteAllText(Path.Combine(folder, "gamesProps.xml"), text);
            var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = nameof(Scenes.MapNew), Platform = new() { DataFolder = folder } });
            var finger = new Finger(world);
            finger.Wait(2);
            Assert.True(Sign(world, Scenes.Menu).Need<MiniGamesCrossOptions>().IsActive);
            world.Close();
            Assert.Contains("isActive=\"true\"", File.ReadAllText(Path.Combine(folder, "gamesProps.xml")));
        }
        finally { Directory.Delete(folder, true); }
    }

    [Fact]
    public void Coins_wait_for_a_child_who_leaves_the_open_card_and_plays_another_game()
    {
        var (world, finger) = GamePlay.Open(Scenes.Menu, 1, remembers: saved => saved.Set(Fleximo4Parameters.SCENES_AFTER_COMPLETE, 2));
        finger.Wait(0.5);
        foreach (var game in new[] { Scenes.Scene10, Scenes.LoadDevelopScene })
        {
            WellDoneController.currentScenes = game;
            WellDoneController.IsSceneCompleted = true;
            GamePlay.GoTo(finger, Scenes.MapNew);
            finger.Wait(6);
            GamePlay.GoTo(finger, Scenes.MainScene);
        }
        GamePlay.GoTo(finger, Scenes.MapNew);
        var signs = world.Scenes.Active.All<MiniGamesCrossOptions>().Select(s => s.Node.Need<Collider>()).ToArray();
        foreach (int coins in new[] { 25, 45 })
        {
            Assert.True(finger.Until(() => world.Scenes.Active.All<Main>().First().wellDonePanel.IsOpened, 3));
            finger.Wait(1);
            Assert.DoesNotContain(signs, s => s.Enabled);
            finger.Tap("ok");
            finger.Wait(0.1);
            Assert.Equal(coins, CoinsController.Instance!.Coins);
            if (coins != 25) continue;
            finger.Tap("album button");         // the second card waits until the child has looked at its planes
            Assert.False(finger.Until(() => world.Scenes.Active.All<Main>().First().wellDonePanel.IsOpened, 5));
            finger.Tap("close album");
        }
        finger.Wait(3);
        Assert.False(world.Scenes.Active.All<Main>().First().wellDonePanel.IsOpened);
        Assert.Contains(signs, s => s.Enabled);
    }

    [Fact]
    public void Coins_wait_for_a_child_whose_program_was_closed_on_the_open_card()
    {
        string folder = Directory.CreateTempSubdirectory("hub").FullName;
        try
        {
            Finger Start(Scenes scene) => new(GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = scene.ToString(), Platform = new() { DataFolder = folder } }));
            var finger = Start(Scenes.Scene8);
            finger.Wait(1);
            GameProgress.Finish(GameCard.Of(Scenes.Scene8)!);
            Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 10));
            finger.Wait(6);
            World.Current.Close();
            finger = Start(Scenes.MapNew);
            finger.Wait(6);
            finger.Tap("ok");
            finger.Wait(0.5);
            Assert.Equal(25, CoinsController.Instance!.Coins);
            World.Current.Close();
        }
        finally { Directory.Delete(folder, true); }
    }
}
