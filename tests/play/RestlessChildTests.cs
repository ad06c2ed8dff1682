using System.Collections.Concurrent;
using ZUB.SceneManagement;

namespace Tests;

/// <summary>Every scene that is built plays here by itself, the older builds, too.</summary>
public class RestlessChildTests
{
    const double minutes = 10;
    const int seed = 4;

    // the log tells these rightly, and the game goes on
    static readonly string[] harmless = ["there is no scene \"", "There is still a transition"];

    /// <summary>All that players can come to.</summary>
    internal static IEnumerable<(string Scene, ContentSet Set)> Builds => SceneBook.Builds.Where(b => b.Scene.ToEnum(Scenes.None) != Scenes.None);

    [Fact]
    public void A_restless_child_never_gets_stuck()
    {
        string[] rooms = ["Cards", "Playground", "Tuning"];
        var scenes = Builds.Concat(rooms.Select(r => (r, ContentSet.Developer))).ToArray();
        var troubles = new ConcurrentBag<string>();
        Parallel.ForEach(scenes, new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) }, s => Play(s.Item1, s.Item2, troubles));
        Assert.True(troubles.IsEmpty, string.Join("\n", troubles));
    }

    static void Play(string scene, ContentSet set, ConcurrentBag<string> troubles)
    {
        using var log = new HeardLog();
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = scene, Set = set, Platform = new() { Clock = GamePlay.Clock } });
        // while the title is not built there is no other place to end in
        if (!SceneBook.IsBuilt(SceneLoaderBase.first_scene)) ZUBSettings.settings.first_scene_name = scene;
        var child = new RestlessChild(world, scene, seed);
        child.Play(minutes, leaves: set != ContentSet.Developer);
        if (child.Trouble is { } trouble) troubles.Add($"{scene} ({set}): {trouble}");
        world.Close();
        foreach (string fault in log.Errors.Distinct().Where(e => !harmless.Any(e.Contains))) troubles.Add($"{scene} ({set}): {fault}");
    }
}
