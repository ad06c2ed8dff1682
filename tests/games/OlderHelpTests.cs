/*
 * Plays the older cabin and classic scenes with a simulated finger. One test obeys the pointing
 * hand until a named scene is current; the other touches two passengers and the stewardess and
 * checks that they react and then settle. Both begin with GamePlay.Open and the same seed, which
 * hands back the world to look into and the finger that acts in it.
 */
using Airport.Cabin;

namespace Tests;

/// <summary>A child that only waits for the hand, and taps where it points, gets through the older games.</summary>
public class OlderHelpTests
{
    [Theory]
    [InlineData(ContentSet.Cabin, Scenes.FeedPassengers, Scenes.HarmfulClient)]
    [InlineData(ContentSet.Cabin, Scenes.SecurityTwo, Scenes.MapNew)]
    [InlineData(ContentSet.Cabin, Scenes.PreflightInspection, Scenes.Scene6_2)]
    [InlineData(ContentSet.Cabin, Scenes.DutyFreePayMoneyMiniGameTwoPlus, Scenes.DutyFreeMiniGame)]
    [InlineData(ContentSet.Classic, Scenes.FeedPassengers, Scenes.HarmfulClient)]
    [InlineData(ContentSet.Classic, Scenes.HarmfulClient, Scenes.MapNew)]
    [InlineData(ContentSet.Classic, Scenes.SecurityTwo, Scenes.MapNew)]
    public void The_hand_shows_the_whole_way(ContentSet set, Scenes from, Scenes to)
    {
        var (world, finger) = GamePlay.Open(from, seed: 1, set: set);
        // The message is built after the walk has ended, so it names the scene where the child
        // stopped.
        Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => SceneLoader.GetCurrentScene() == to, 400), $"stuck in {SceneLoader.GetCurrentScene()}");
    }

    [Theory]
    [InlineData(ContentSet.Cabin, Scenes.FeedPassengers)]
    [InlineData(ContentSet.Cabin, Scenes.SecurityTwo)]
    [InlineData(ContentSet.Classic, Scenes.FeedPassengers)]
    [InlineData(ContentSet.Classic, Scenes.HarmfulClient)]
    [InlineData(ContentSet.Classic, Scenes.SecurityTwo)]
    public void Everybody_on_board_answers_a_touch_and_goes_on(ContentSet set, Scenes scene)
    {
        var (world, finger) = GamePlay.Open(scene, seed: 1, set: set);
        finger.Wait(2);         // some close their belts first
        foreach (string name in new[] { "kavuk", "grandmother" })
        {
            // The joy is read directly after the tap. After the wait a range is enough, as it
            // relies on the order of the sitting states in AnimatorState.
            var person = world.Scenes.Active.Find(name)!.Need<SeatedPassenger>().personBase;
            finger.Tap(person.Node);
            Assert.Equal(AnimatorState.joy_sit, person.GetPersonAnimator().GetState());
            finger.Wait(2);
            Assert.InRange(person.GetPersonAnimator().GetState(), AnimatorState.idel_sit, AnimatorState.idel_sit_5);
        }
        var stewardess = world.Scenes.Active.Find("stewardess")!;
        // The size at rest is kept first, because the answer to a tap is a passing change of size.
        float size = stewardess.Size;
        finger.Tap(stewardess);
        finger.Wait(0.1);
        Assert.NotEqual(size, stewardess.Size);
        finger.Wait(1);
        Assert.Equal(size, stewardess.Size, 0.001);
    }
}
