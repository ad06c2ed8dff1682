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
        Play(finger, new(map), () => GameManager.IsOver, 130);
        Assert.Equal((game.MapScript.TargetLandPlane, true, false), (game.Score, game.PanelWin.On, game.GameOver.On));
        finger.Wait(1);
        Assert.True(game.Loffa.On, "nobody is glad");
        finger.Tap("home");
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

    /// <summary>A sky of half a unit a letter: # is an obstacle, a and b are start and goal.</summary>
    [Theory]
    [InlineData("a....b", "straight", 1)]
    [InlineData("ab", "next to it", 0)]
    [InlineData("a.#..|..#.b|.....", "around", 2)]
    [InlineData("a.#.b|..#..", "closed", -1)]
    [InlineData("a...#", "into a cloud", -1)]
    public void Planes_find_their_way_if_there_is_one(string sky, string what, int least)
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
        Assert.All(answers, a => Assert.True(a.Success == least >= 0 && a.Path.Length >= least, what));

        Vector2 Find(char letter)
        {
            int row = Array.FindIndex(rows, r => r.Contains(letter));
            return new((rows[row].IndexOf(letter) + 0.5f) / 2 - size.X / 2, size.Y / 2 - (row + 0.5f) / 2);
        }
    }
}
