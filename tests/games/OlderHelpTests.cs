using Airport;
using Engine;
using ZUB;

namespace Tests;

/// <summary>A child that only waits for the hand, and taps where it points, gets through the older games on board.</summary>
public class OlderHelpTests
{
    [Theory]
    [InlineData(ContentSet.Cabin, Scenes.FeedPassengers, Scenes.HarmfulClient)]
    [InlineData(ContentSet.Cabin, Scenes.SecurityTwo, Scenes.MapNew)]
    [InlineData(ContentSet.Cabin, Scenes.PreflightInspection, Scenes.Scene6_2)]
    [InlineData(ContentSet.Classic, Scenes.FeedPassengers, Scenes.HarmfulClient)]
    [InlineData(ContentSet.Classic, Scenes.HarmfulClient, Scenes.MapNew)]
    [InlineData(ContentSet.Classic, Scenes.SecurityTwo, Scenes.MapNew)]
    public void The_hand_shows_the_whole_way(ContentSet set, Scenes from, Scenes to)
    {
        var (world, finger) = GamePlay.Open(from, seed: 1, set: set);
        Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => SceneLoader.GetCurrentScene() == to, 400), $"stuck in {SceneLoader.GetCurrentScene()}");
    }
}
