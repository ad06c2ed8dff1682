using Assets.Game._Airport_New.Scripts._Munto;
using FlightControl;

namespace Tests;

public class FlightControlTests
{
    /// <summary>Opens a map as on a later visit.</summary>
    static (World, Finger) Open(int map, int seed)
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = Scenes.FlightControl.ToString() });
        world.Saved.Set(Fleximo4Parameters.FLIGHT_GAME_TUTORIAL_SHOWN, 1);
        world.Saved.Set("levelIndex", map);
        var finger = new Finger(world);
        Assert.True(finger.Until(() => GameManager.Instance != null, 5));
        return (world, finger);
    }

    static FlightControl.PlaneManager Planes => FlightControl.PlaneManager.Instance!;
    static FlightControl.InputManager Taps => FlightControl.InputManager.Instance!;

    /// <summary>A slow child: a tap every two and a half seconds, and every fourth goes to a wrong place.</summary>
    static void Play(Finger finger, Random chance, Func<bool> ends, double limit)
    {
        var view = Camera.Main!.View.Grown(-0.7f);
        Assert.True(finger.Until(() =>
        {
            if (ends() || chance.Next(150) != 0) return ends();
            if (FlightControl.InputManager.Instance!.PlaneScript is { } chosen)
            {
                var places = GameManager.Instance!.MapScript.Node.GetAll<LendingArea>().ToArray();
                var place = chance.Next(4) == 0 ? places[chance.Next(places.Length)] : Array.Find(places, p => p.colour == chosen.Colour)!;
                finger.Tap(place.Node.GetBelow<TapPoint>()!.Node);
            }
            else if (FlightControl.PlaneManager.Instance!.PlanesObjectInstances.Find(p => p.IsFree && view.Contains(p.Node.Place)) is { } plane) finger.Tap(plane.tap);
            return ends();
        }, limit), "the level never ends");
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void A_slow_child_that_makes_mistakes_wins_every_map(int map)
    {
        var (world, finger) = Open(map, seed: map + 1);
        var game = GameManager.Instance!;
        GamePlay.Listen(finger);
        Play(finger, new(map), () => GameManager.IsOver, 130);
        Assert.Equal((game.MapScript.TargetLandPlane, true, false), (game.Score, game.PanelWin.On, game.GameOver.On));
        finger.Wait(1);
        Assert.True(game.Loffa.On, "nobody is glad");
        Assert.False(game.pause.On);
        // the corner, and the card that Escape opens, are worth as much as the green tick of the card
        if (map == 2) finger.Press(Key.Escape);
        finger.Wait(0.5);
        finger.Tap(map switch { 1 => "map", 2 => "button_home", _ => "home" });
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.FlightControl)!);
        Assert.Equal(map + 1, world.Saved.GetInt("levelIndex"));
    }

    [Fact]
    public void The_first_visit_is_a_lesson_and_leads_into_the_first_map()
    {
        using var log = new HeardLog();
        var (world, finger) = GamePlay.Open(Scenes.FlightControl, seed: 1);
        var lesson = GamePlay.Controller<TutorialManager>(world);
        foreach (string colour in new[] { "red", "green" })
        {
            Assert.True(finger.Until(() => lesson.State == TutorialState.PLANEHINT_STATE && lesson.Plane.Colour == colour, 20));
            finger.Tap("tap " + colour);                // too early
            Assert.Equal(TutorialState.PLANEHINT_STATE, lesson.State);
            finger.Tap(lesson.Plane.tap);
            finger.Tap("tap " + (colour == "red" ? "green" : "red"));       // the wrong one
            Assert.Equal(TutorialState.TARGETHINT_STATE, lesson.State);
            finger.Tap("tap " + colour);
        }
        Assert.True(finger.Until(() => lesson.State == TutorialState.COMPLETED_STATE, 30));
        finger.Tap("tap green");                        // it gets dark already
        Assert.Empty(log.Errors);
        Assert.True(finger.Until(() => GameManager.Instance != null, 30));
        Assert.False(lesson.Node.On);
        Assert.Equal(1, world.Saved.GetInt(Fleximo4Parameters.FLIGHT_GAME_TUTORIAL_SHOWN));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_child_that_waits_is_told_again_what_to_do(bool lesson)
    {
        var finger = lesson ? GamePlay.Open(Scenes.FlightControl, 1).Finger : Open(0, 1).Item2;
        for (int i = 0; i < 3; i++)
        {
            Assert.True(finger.Until(() => AudioController.IsSoundPlaying("hp-tower-1"), 25));
            Assert.True(finger.Until(() => !AudioController.IsSoundPlaying("hp-tower-1"), 5));
        }
    }

    [Fact]
    public void Whom_the_hand_has_led_to_a_plane_soon_sees_the_landing_place()
    {
        var (world, finger) = Open(0, seed: 1);
        bool Shows() => world.Scenes.Active.All<PointingHand>().Any(h => h.IsActive);
        Assert.True(finger.Until(Shows, 20));
        finger.Tap(Planes.PlanesObjectInstances.Find(p => p.IsFree)!.tap);
        Assert.NotNull(Taps.PlaneScript);
        Assert.True(finger.Until(() => !Shows(), 1));
        Assert.True(finger.Until(Shows, 2), "time runs");
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void Whoever_only_does_what_the_hand_shows_wins_every_map(int map)
    {
        for (int seed = 1; seed <= 6; seed++)
        {
            var (world, finger) = Open(map, seed);
            Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => GameManager.IsOver, 130));
            Assert.True(GameManager.Instance!.PanelWin.On, $"{GameManager.Instance.Score} planes have landed, with seed {seed}");
        }
    }

    /// <summary>Just outside of it, planes have no way yet.</summary>
    [Fact]
    public void A_plane_that_is_sent_inside_of_a_cloud_lands_wherever_it_comes_out()
    {
        for (int angle = 0; angle < 360; angle += 30)
        {
            var (world, finger) = Open(0, 1);
            PlaneController plane = null!;
            Assert.True(finger.Until(() => (plane = Planes.PlanesObjectInstances.Find(p => p.IsFree)!) != null, 5));
            (plane.Node.Place, plane.Node.Angle) = (world.Scenes.Active.Find("storm_cloud")!.Place, angle);
            Assert.True(finger.Until(() => plane.InObstacle, 1));
            Taps.Tapped(plane.tap);
            Taps.Tapped(world.Scenes.Active.Find("tap red")!);
            Assert.True(finger.Until(() => GameManager.Instance!.Score == 1, 25), $"it flies away at {angle} degrees");
        }
    }

    [Fact]
    public void Loffa_does_not_explain_while_somebody_cheers()
    {
        var (_, finger) = Open(0, seed: 1);
        finger.Wait(5);
        var lines = GamePlay.Listen(finger);
        finger.Until(() =>
        {
            if (!AudioControllerHelper.IsVoiceSpeaking()) AudioController.PlayVoice("Hooray");
            return false;
        }, 40);
        Assert.DoesNotContain("hp-tower-1", lines);
        Assert.True(finger.Until(() => lines.Contains("hp-tower-1"), 20));
    }

    /// <summary>The finger comes down on its middle, whatever lies below, and not just somewhere on it.</summary>
    [Fact]
    public void A_plane_can_be_tapped_over_a_landing_place_and_sent_also_when_it_is_too_near()
    {
        var (_, finger) = Open(1, 1);
        PlaneController plane = null!;
        Assert.True(finger.Until(() => (plane = Planes.PlanesObjectInstances.Find(p => p.IsFree && p.Colour == "green")!) != null, 60));
        var runway = GameManager.Instance!.MapScript.PlacesFor(plane.CurrentState).Find(a => a.colour == "green")!;
        var point = runway.Node.GetBelow<TapPoint>()!.Node.Parent!;
        void TapPlane()
        {
            finger.TapAt(Camera.Main!.ToScreen(plane.body.Node.Place));
            Assert.Equal(plane, Taps.PlaneScript);
        }
        plane.Node.Place = point.Place + new Vector2(0, 1.6f);
        TapPlane();
        plane.Node.Place = point.Place;
        finger.TapAt(Camera.Main!.ToScreen(point.Place + new Vector2(0, 3)));
        Assert.Null(Taps.PlaneScript);
        finger.Wait(0.1);
        Assert.True(plane.IsFree, "it was not too near");
        TapPlane();                                     // it looks as if it had not heard
        Assert.True(finger.Until(() => plane.InUse, 10), "it never finds its way");
        finger.Wait(0.1);
        Assert.Equal((null, false, false), (Taps.PlaneScript, FlightControl.InputManager.PlaneTapped, plane.ring.On));
    }

    [Fact]
    public void A_wrong_place_shows_the_pads_of_a_helicopter_for_a_moment_only()
    {
        var (world, finger) = Open(3, 3);
        PlaneController? plane = null;
        Assert.True(finger.Until(() => (plane = Planes.PlanesObjectInstances.Find(p => p.IsFree && p.Colour == "red" && Camera.Main!.View.Contains(p.Node.Place))) != null, 60));
        bool Shines() => GameManager.Instance!.MapScript.lendingHelicopter.Exists(pad => pad.lightList.Any(lamp => lamp.On));
        var wrong = world.Scenes.Active.Find("tap green")!;
        foreach (var tapped in new[] { plane!.tap, wrong, wrong })
        {
            finger.Tap(tapped);
            Assert.True(Shines());
            finger.Wait(1.5);
            finger.Tap(wrong);
            finger.Wait(1);
            Assert.True(Shines(), "the lamps go out with those of the tap before");
            finger.Wait(1.5);
            Assert.False(Shines());
        }
    }

    [Fact]
    public void Who_leaves_the_lesson_has_played_too()
    {
        var (world, finger) = GamePlay.Open(Scenes.FlightControl, seed: 1);
        finger.Wait(2);
        finger.Tap("map");
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 10));
        Assert.Equal((1, 0), (world.Saved.GetInt("AvtoPlane"), world.Saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE)));
    }

    [Fact]
    public void When_the_time_is_over_there_are_stars_and_nothing_counts_any_more()
    {
        var (world, finger) = Open(0, seed: 3);
        var game = GameManager.Instance!;
        Play(finger, new(1), () => game.Score == 2, 90);
        Assert.True(finger.Until(() => GameManager.IsOver, 100));
        int score = game.Score;
        game.Landed(FlightControl.PlaneManager.Instance!.PlanesObjectInstances[0]);       // one that was still rolling
        finger.Wait(8);
        Assert.Equal((score, true, false, 2), (game.Score, game.GameOver.On, game.PanelWin.On, game.Stars.Count(s => s.On)));
        finger.Tap("play on");                          // the same map again
        Assert.True(finger.Until(() => GameManager.Instance is { } next && next != game, 10));
        Assert.Equal((0, 0), (world.Saved.GetInt("levelIndex"), world.Saved.GetInt("scenes_after_complete")));
    }

    /// <summary>And leaves in the middle of the third one.</summary>
    [Fact]
    public void Whoever_plays_on_and_on_finds_the_coins_of_all_maps_on_one_card()
    {
        var (world, finger) = Open(0, seed: 1);
        Play(finger, new(0), () => GameManager.IsOver, 130);
        for (int map = 1; map <= 2; map++)
        {
            finger.Tap("play on");
            Assert.True(finger.Until(() => !GameManager.IsOver, 10));
            if (map == 1) Assert.True(finger.Until(() => GameManager.IsOver, 130));     // its time runs out
        }
        finger.Wait(3);
        finger.Tap("map");
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 10));
        finger.Wait(1.5);
        finger.Tap("ok");
        finger.Wait(8);
        Assert.Equal((60, false), (CoinsController.Instance!.Coins, WellDoneController.IsSceneCompleted));
        Assert.Equal((1, 0), (world.Saved.GetInt("levelIndex"), world.Saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE)));
    }

    [Fact]
    public void Whoever_waits_on_the_last_card_is_led_to_the_coins()
    {
        var (world, finger) = Open(0, seed: 1);
        Assert.True(finger.Until(() => GameManager.IsOver, 100));
        GamePlay.IsAskedAgain(finger, "hp-coins-3");
        Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => GamePlay.IsOnTheMap, 10));
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.FlightControl)!);
    }

    /// <summary>
    /// A sky of half a unit a letter: # is an obstacle, a and b are start and goal, and where the way bends stand the
    /// numbers of its corners.
    /// </summary>
    [Theory]
    [InlineData("a...1b", true), InlineData("ab", true)]
    [InlineData("a.#..|.1#3b|..2..", true)]
    [InlineData("a.#.b|..#..", false), InlineData("a...#", false)]
    public void Planes_find_their_way_if_there_is_one(string sky, bool exists)
    {
        var world = new World(new() { Draws = false });
        string[] rows = sky.Split('|');
        Vector2 size = new(rows.Max(r => r.Length) / 2f, rows.Length / 2f), start = default, goal = default;
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++)
            {
                Vector2 at = new((x + 0.5f) / 2 - size.X / 2, size.Y / 2 - (y + 0.5f) / 2);
                if (rows[y][x] == 'a') start = at;
                if (rows[y][x] is 'b' or '#') goal = at;
                if (rows[y][x] == '#') new Node("cloud") { Tag = Obstacle.tag, LocalPosition = new(at, 0) }.Add(new Collider { Radius = 0.1f });
            }
        if (sky.Contains('b')) goal = Find('b');
        var map = new Node("sky");
        map.Add(new FlightControl.Grid { GridWorldSize = size });
        map.Add(new PathRequestManager());
        map.Add(new PathFinding());
        world.Frame();
        var answers = new List<(long Frame, Vector2[] Path, bool Success)>();
        long frame = 0;
        // two at once are answered one after the other
        for (int i = 0; i < 2; i++) PathRequestManager.RequestPath(start, goal, (path, success) => answers.Add((frame, path, success)));
        for (; frame < 5; frame++) world.Frame();
        Assert.Equal(2, answers.Count);
        Assert.Equal(1, answers[1].Frame - answers[0].Frame);
        Vector2[] corners = [.. "123".Where(sky.Contains).Select(Find)];
        Assert.All(answers, a => Assert.Equal((exists, string.Join(" ", corners)), (a.Success, string.Join(" ", a.Path))));

        Vector2 Find(char letter)
        {
            int row = Array.FindIndex(rows, r => r.Contains(letter));
            return new((rows[row].IndexOf(letter) + 0.5f) / 2 - size.X / 2, size.Y / 2 - (row + 0.5f) / 2);
        }
    }
}
