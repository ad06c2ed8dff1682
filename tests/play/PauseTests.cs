/*
 * Lets a RestlessChild play each build for a while, pauses the game and compares what every active
 * node looks like, second by second, with how it looked when the pause began. Look turns a node
 * into a text of its place, film, picture and sound, so any difference in the text is a movement.
 * The builds run side by side and share one bag of findings.
 */
using System.Collections.Concurrent;
using ZUB.SceneManagement;

namespace Tests;

/// <summary>A restless child is called away again and again: until it comes back, nothing moves in any scene and nobody speaks.</summary>
public class PauseTests
{
    const int seed = 2, pauses = 4;

    [Fact]
    public void A_pause_holds_all_that_a_child_sees_and_hears()
    {
        var moved = new ConcurrentBag<string>();
        Parallel.ForEach(RestlessChildTests.Builds, new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) }, b => Play(b.Scene, b.Set, moved));
        Assert.Empty(moved.Distinct());
    }

    static void Play(string opened, ContentSet set, ConcurrentBag<string> moved)
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = opened, Set = set, Platform = new() { Clock = GamePlay.Clock } });
        var finger = new Finger(world);
        finger.Wait(1);
        var child = new RestlessChild(world, opened, seed);
        for (int i = 0; i < pauses; i++)
        {
            // Play takes a point on the game's clock in minutes, not a span: at second 30 this
            // gives 0.7, so the child stops at second 42.
            child.Play((Time.RealNow + 12) / 60, leaves: false);
            if (!finger.Until(() => !SceneLoaderBase.IsLoadingLevel() && !PauseManager.IsPaused(), 30)) continue;
            string scene = SceneLoaderBase.GetCurrentSceneName();
            PauseManager.SetPause(true);
            finger.Wait(1);         // the card of the pause has come
            if (SceneLoaderBase.IsLoadingLevel() || SceneLoaderBase.GetCurrentSceneName() != scene) continue;      // it was just being left
            // Taken only after the card has come, which would otherwise count as movement itself.
            var before = Look(world);
            for (int second = 0; second < 6; second++)
            {
                finger.Wait(1);
                // A node that was not there before has no earlier look and is reported, too.
                foreach (var (node, look) in Look(world))
                    if (before.GetValueOrDefault(node) is var was && was != look) moved.Add($"{scene} ({set}): {node.Parent?.Name}/{node.Name} was {was ?? "not there"}, is {look}");
            }
            if (!PauseManager.IsPaused()) moved.Add($"{scene} ({set}): the pause has ended");
            PauseManager.SetPause(false);
        }
        world.Close();
    }

    static Dictionary<Node, string> Look(World world) =>
        (from place in world.Scenes.Loaded.Append(world.Scenes.Kept)
         from node in place.Root.Tree(alsoInactive: false)
         select node).ToDictionary(n => n, Look);

    /// <summary>
    /// Sounds that are allowed to ignore the pause are left out, as their time may run on.
    /// </summary>
    static string Look(Node node)
    {
        string look = $"{node.LocalPosition} {node.Scale} {node.LocalAngle}";
        foreach (var part in node.Components)
            look += part switch
            {
                FigureRenderer { Figure.Track.Current: { } movement } => $" {movement.Name} {movement.Time}",
                Sprite sprite => $" {sprite.Picture} {sprite.Colour} {sprite.Alpha}",
                AudioSource { IsPlaying: true, IgnoresPause: false } sound => $" {sound.Clip?.Name} {sound.Time}",
                _ => "",
            };
        return look;
    }
}
