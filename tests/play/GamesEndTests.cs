using System.Collections.Concurrent;
using Assets.Game._Airport_New.Scripts._Munto;
using ZUB.SceneManagement;

namespace Tests;

/// <summary>Children who know nothing of a game play it to its end, in every build: one only taps, one only does what the hand shows, as well as a small hand can, and one has both hands on the screen before.</summary>
public class GamesEndTests
{
    const double minutes = 10;
    /// <summary>Seconds in which a child sees nothing new, and gives up.</summary>
    const double patience = 100;

    /// <summary>A film that goes on until the child leaves it.</summary>
    const Scenes endless = Scenes.ClassicLanding;

    // with these chances the games ask for most of what they have
    [Fact] public void Who_only_taps_comes_to_the_end() => PlayAll(4, (world, seed, _) => new TappingChild(world, seed).DoSomething);
    [Fact] public void Who_copies_the_hand_comes_to_the_end() => PlayAll(3, (world, seed, hasHand) => new CopyingChild(world, seed, isClumsy: true, taps: !hasHand).DoSomething);
    [Fact] public void Who_has_played_with_both_hands_comes_to_the_end() => PlayAll(5, (world, seed, hasHand) => new TwoHandedChild(world, seed, taps: !hasHand).DoSomething);

    static void PlayAll(int seed, Func<World, int, bool, Func<bool>> child)
    {
        var troubles = new ConcurrentBag<string>();
        Parallel.ForEach(Games, new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) }, game =>
        {
            var (scene, set, age) = game;
            var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = scene, Set = set, Platform = new() { Clock = GamePlay.Clock } });
            world.Saved.Set(Fleximo4Parameters.IS_TWO_PLUS_CHOOSEN, age < 5 ? 1 : 0);
            if (Play(world, scene, child(world, seed, HasHand(scene, set, age))) is { } trouble) troubles.Add($"{scene} ({set}, {age}+): {trouble}");
            world.Close();
        });
        Assert.True(troubles.IsEmpty, string.Join("\n", troubles.Order()));
    }

    /// <summary>The classic ones are harder for bigger children.</summary>
    static IEnumerable<(string Scene, ContentSet Set, int Age)> Games =>
        from build in RestlessChildTests.Builds
        from age in build.Set == ContentSet.Classic ? new[] { 2, 5 } : [2]
        select (build.Scene, build.Set, age);

    /// <summary>Title, film and the card for parents need none, and for the youngest of the classic games things shake.</summary>
    static bool HasHand(string scene, ContentSet set, int age) =>
        scene.ToEnum(Scenes.None) is not (Scenes.MainScene or Scenes.RateMeScene or endless) && (set != ContentSet.Classic || age >= 5);

    /// <returns>Where the child got stuck; null: the game has led on by itself.</returns>
    static string? Play(World world, string scene, Func<bool> doSomething)
    {
        if (!new Finger(world).Until(() => world.Scenes.Active.Name == scene, 2)) return "it does not open";
        bool ends = scene != endless.ToString();
        var seen = new HashSet<int>();
        double lastNew = 0;
        while (SceneLoaderBase.GetCurrentSceneName() == scene)
        {
            bool answers = doSomething();
            if (Look(world).Count(seen.Add) > 0 || answers && !ends) lastNew = Time.RealNow;
            string? trouble = Time.RealNow - lastNew > patience ? $"nothing new after {lastNew:0} s" : Time.RealNow > minutes * 60 && ends ? "it takes too long" : null;
            if (trouble != null) return $"{trouble}, and the finger is on {world.Input.Under(world.Input.Position, out _)?.Name ?? "nothing"}";
            if (Time.RealNow > minutes * 60) break;
        }
        return null;
    }

    /// <summary>What is there, where, and how: a thing that goes to and fro soon shows nothing new.</summary>
    static IEnumerable<int> Look(World world) =>
        from place in world.Scenes.Loaded
        from node in place.Root.Tree(alsoInactive: false)
        select HashCode.Combine(node.Name, node.Parent?.Name, (int)node.Place.X, (int)node.Place.Y, (int)node.Angle / 30, node.Get<Sprite>()?.Picture, (int)(50 * node.Get<RubAway>()?.Share ?? 0));
}
