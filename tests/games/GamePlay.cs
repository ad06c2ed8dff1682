using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

/// <summary>Opens a mini-game, and tells how it ended: on the map, with the progress that <see cref="Finishes"/> tells.</summary>
static class GamePlay
{
    /// <summary>What the clock on the wall shows when a game begins.</summary>
    public static readonly DateTime Noon = new(2030, 5, 1, 12, 0, 0, DateTimeKind.Local);
    /// <summary>A clock on the wall that goes with the game, on any day and however busy this machine is.</summary>
    public static DateTime Clock() => Noon.AddSeconds(Time.RealNow);

    /// <param name="remembers">Fills in what was saved before this visit.</param>
    public static (World World, Finger Finger) Open(Scenes scene, int seed, string language = "en", Action<SavedValues>? remembers = null, ContentSet? set = null)
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = scene.ToString(), Set = set, Platform = new() { Language = language, Clock = Clock } });
        remembers?.Invoke(world.Saved);
        var finger = new Finger(world);
        Assert.True(finger.Until(() => world.Scenes.Active.Name == scene.ToString(), 2));
        return (world, finger);
    }

    public static T Controller<T>(World world) where T : class => world.Scenes.Active.All<T>().First();

    public static bool IsOnTheMap => SceneLoader.GetCurrentScene() == Scenes.MapNew;

    /// <summary>Switches as soon as the last curtain is open.</summary>
    public static void GoTo(Finger finger, Scenes scene)
    {
        Assert.True(finger.Until(() => !SceneLoader.IsLoadingLevel(), 10));
        SceneLoader.SwitchToScene(scene);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == scene, 10));
    }

    /// <summary>The map is reached, the card shows what the game is worth, and the progress is kept.</summary>
    /// <param name="older">What an older build of the game leaves behind; it has no row in the table.</param>
    public static void EndsOnTheMap(World world, Finger finger, GameCard card, Finish? older = null)
    {
        Assert.True(finger.Until(() => IsOnTheMap, 30), "the map is never reached");
        var saved = world.Saved;
        var expected = older ?? Finishes.Table.GetValueOrDefault(card.Scene);
        Assert.True(expected != null, $"{card.Scene} has no row in Finishes.cs yet");
        Assert.Equal(1, saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE));
        finger.Wait(1.5);
        finger.Tap("ok");
        finger.Wait(0.5);
        Assert.Equal(expected, new Finish(saved.GetInt(Fleximo4Parameters.SCENES_GAMES_COMPLETE), saved.GetInt(Fleximo4Parameters.LEVEL_FINGER),
            saved.GetInt("AvtoPlane"), saved.GetInt("Hint") > 0, CoinsController.Instance!.Coins));
    }

    /// <summary>Taps where the hand of hints points; false while it does not show.</summary>
    public static bool FollowTheHand(World world, Finger finger)
    {
        if (world.Scenes.Active.All<PointingHand>().FirstOrDefault(h => h.IsActive) is not { } hand) return false;
        finger.TapAt(Camera.Main!.ToScreen(hand.Node.Place));
        return true;
    }

    /// <summary>Where the hand of a tutorial first points; null if none comes.</summary>
    public static Vector2? Tutorial(World world, Finger finger, double limit)
    {
        Game.FingerTutorials.FingerSkeleton? Hand() => world.Scenes.Active.All<Game.FingerTutorials.FingerSkeleton>().FirstOrDefault(h => h.IsActive);
        return finger.Until(() => Hand() != null, limit) ? Hand()!.Node.Place : null;
    }

    /// <summary>Somebody says this line, now or within so many seconds.</summary>
    public static void IsSaid(Finger finger, string line, double within = 0)
    {
        var heard = new HashSet<string>();
        finger.Until(() =>
        {
            heard.UnionWith(Voices.Select(v => v.Line));
            return heard.Contains(line);
        }, within);
        Assert.Contains(line, heard);
    }

    static IEnumerable<(string Line, float Time)> Voices => AudioController.GetGroup(StreamGroup.VOICE).GetAllPlaying().Select(s => (Path.GetFileName(s.ToString()), s.Time()));

    /// <summary>A child does nothing after it was asked: it hears the line twice more, and not for ever.</summary>
    public static void IsAskedAgain(Finger finger, string line)
    {
        int times = 0;
        bool speaks = AudioControllerHelper.IsSpecificAudioVoicePlaying(line);
        finger.OnFrame = () =>
        {
            bool now = AudioControllerHelper.IsSpecificAudioVoicePlaying(line);
            if (now && !speaks) times++;
            speaks = now;
        };
        finger.Wait(60);
        finger.OnFrame = null;
        Assert.Equal(2, times);
    }

    /// <summary>Notes every line that is said from now on. Nobody talks across another one.</summary>
    public static List<string> Listen(Finger finger)
    {
        var (lines, last) = (new List<string>(), (Line: "", Time: 0f));
        finger.OnFrame = () =>
        {
            (string Line, float Time)[] all = [.. Voices];
            Assert.True(all.Length < 2, "two voices at once: " + string.Join(", ", all));
            var now = all.FirstOrDefault(("", 0));
            if (now.Line != "" && (now.Line != last.Line || now.Time < last.Time)) lines.Add(now.Line);
            last = now;
        };
        return lines;
    }

    /// <summary>A child that always waits for the hand and taps there, until something holds.</summary>
    public static bool FollowTheHandUntil(World world, Finger finger, Func<bool> condition, double limit)
    {
        int frame = 0;
        return finger.Until(() =>
        {
            bool holds = condition();
            if (!holds && frame++ % 40 == 0) FollowTheHand(world, finger);
            return holds;
        }, limit);
    }

    /// <summary>Many plays with other chances, interrupted by pauses: each ends on the map.</summary>
    /// <param name="play">Called in every frame: the child may do something.</param>
    public static void ManyVisits(Scenes scene, Action<World, Finger, Random> play, ContentSet? set = null, int visits = 20, Action<SavedValues>? remembers = null)
    {
        for (int seed = 0; seed < visits; seed++)
        {
            var (world, finger) = Open(scene, seed, set: set, remembers: remembers);
            finger.Wait(0.05);
            var chance = new Random(seed);
            Assert.True(finger.Until(() =>
            {
                SometimesPause(world, chance);
                if (!IsOnTheMap) play(world, finger, chance);
                return IsOnTheMap;
            }, 240), $"visit {seed} never ends");
            world.Close();
        }
    }

    /// <summary>Called in every frame: now and then somebody pauses the game for a while.</summary>
    public static void SometimesPause(World world, Random chance)
    {
        if (chance.Next(400) != 0) return;
        PauseManager.SetPause(true);
        for (int i = 0; i < 200; i++) world.Frame();
        PauseManager.SetPause(false);
    }
}
