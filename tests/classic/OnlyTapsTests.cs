using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

/// <summary>The games for bigger children want things to be dragged. Not every child does that.</summary>
public class OnlyTapsTests
{
    static (World World, Finger Finger) Open(Scenes scene, int seed) =>
        GamePlay.Open(scene, seed, remembers: saved => saved.Set(Fleximo4Parameters.IS_TWO_PLUS_CHOOSEN, 0), set: ContentSet.Classic);

    /// <summary>Two seeds each: with stamps and passports, with cash and card.</summary>
    [Theory]
    [InlineData(Scenes.ClassicPacking, 4), InlineData(Scenes.ClassicPacking, 5), InlineData(Scenes.Game1Remade, 5), InlineData(Scenes.Game1Remade, 6)]
    [InlineData(Scenes.ClassicPassportDesk, 1), InlineData(Scenes.ClassicPassportDesk, 2), InlineData(Scenes.Menu, 1), InlineData(Scenes.Menu, 2)]
    [InlineData(Scenes.XRay, 1), InlineData(Scenes.ClassicBagChoosing, 1)]
    public void Who_only_taps_where_the_hand_points_reaches_the_end(Scenes scene, int seed)
    {
        var (world, finger) = Open(scene, seed);
        Assert.True(finger.Until(() =>
        {
            if (GamePlay.FollowTheHand(world, finger)) finger.Wait(0.5);
            return SceneLoader.GetCurrentScene() != scene;
        }, 400), "it never ends");
    }
}
