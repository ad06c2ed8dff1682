/*
 * Plays games that run over several scenes, from the first one to the map. The table of chains
 * feeds both the theories and PlayThrough, which follows the helping hand and compares each scene
 * reached with the next in the row. The other tests interrupt that way, by a pause or by leaving
 * through the map button, and look at where the child ends up.
 */
namespace Tests;

/// <summary>Games that go through several scenes. Some of these are played twice: then the saved key tells where the child is.</summary>
public class ChainTests
{
    /// <summary>
    /// The first scene is the key of its chain: Chain uses Single, so two chains with the same
    /// beginning would throw. A scene may come back later in its row.
    /// </summary>
    static readonly Scenes[][] chains =
    [
        [Scenes.SecurityMeasures, Scenes.SecurityMeasuresTvClip, Scenes.SecurityMeasures, Scenes.SecurityTwo],
        [Scenes.PreflightInspection, Scenes.PreflightInspectionPlaneGeneralView, Scenes.PreflightInspection, Scenes.Scene6_2],
        [Scenes.FeedPassengers, Scenes.HarmfulClient],
    ];

    public static TheoryData<Scenes> Games => [.. chains.Select(c => c[0])];
    /// <summary>
    /// One case for each place in each chain, 4 + 4 + 2 = 10, including the second visit to a
    /// repeated scene.
    /// </summary>
    public static TheoryData<Scenes, int> Moments => [.. from c in chains from i in Enumerable.Range(0, c.Length) select (c[0], i)];

    static Scenes[] Chain(Scenes first) => chains.Single(c => c[0] == first);

    /// <summary>Taps wherever the hand points, until so many scenes have begun.</summary>
    static void PlayThrough(World world, Finger finger, Scenes[] scenes)
    {
        // Pairs each scene with its successor, so n scenes mean n - 1 transitions and a row of one
        // scene plays nothing.
        foreach (var (scene, next) in scenes.Zip(scenes.Skip(1)))
        {
            Assert.Equal(scene, WellDoneController.currentScenes);
            Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => SceneLoader.GetCurrentScene() != scene, 300), $"{scene} never ends");
            Assert.Equal(next, SceneLoader.GetCurrentScene());
            finger.Wait(0.1);
        }
    }

    [Theory, MemberData(nameof(Games))]
    public void The_hand_leads_through_all_scenes_and_back_to_the_map(Scenes first)
    {
        var (world, finger) = GamePlay.Open(first, seed: 1);
        finger.Wait(0.1);
        PlayThrough(world, finger, [.. Chain(first), Scenes.MapNew]);
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(first)!);
    }

    [Fact]
    public void A_pause_in_the_last_frames_holds_also_the_way_to_the_next_scene()
    {
        var (_, finger) = GamePlay.Open(Scenes.FeedPassengers, seed: 1);
        finger.Wait(1);
        PauseManager.SetPause(true);
        // Asked for during the pause, the change has to wait: three seconds later the old scene is
        // still there, and it goes through once the pause is lifted.
        GameProgress.GoOn(Scenes.HarmfulClient);
        finger.Wait(3);
        Assert.Equal((true, Scenes.FeedPassengers), (PauseManager.IsPaused(), SceneLoader.GetCurrentScene()));
        PauseManager.SetPause(false);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.HarmfulClient, 3));
    }

    /// <summary>Leaves in one of the scenes, by the button, and opens the game again.</summary>
    [Theory, MemberData(nameof(Moments))]
    public void Who_leaves_in_the_middle_begins_anew(Scenes first, int scene)
    {
        var (world, finger) = GamePlay.Open(first, seed: 2);
        finger.Wait(0.1);
        // For SecurityMeasures and scene 2 this plays two transitions, so the child leaves during
        // the second visit to that scene.
        PlayThrough(world, finger, Chain(first)[..(scene + 1)]);
        finger.Wait(1);
        finger.Tap("map");
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 5));
        finger.Wait(3);
        Assert.True(GamePlay.IsOnTheMap, "the game pulls the child back");
        GamePlay.GoTo(finger, first);
        finger.Wait(0.1);
        // The first transition must again lead to the second scene of the chain. Progress kept
        // from before would send SecurityMeasures on to SecurityTwo instead of the clip.
        PlayThrough(world, finger, Chain(first)[..2]);
    }
}
