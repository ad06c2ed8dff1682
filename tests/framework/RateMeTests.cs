/*
 * Checks when the question for a rating is offered, how an answer is counted and where the player
 * goes next. The first test writes the three saved counters and asks the registered offer
 * directly. The second goes through the scene itself, taps stars and buttons by name, and compares
 * the counters and the calls to the store. The last opens the card over a running scene through
 * RateMeModule, without a change of scene.
 */
using RateMePlugin;
using ZUB.SceneManagement;

namespace Tests;

public class RateMeTests
{
    /// <summary>A phone whose store has a card of its own.</summary>
    sealed class Store : Platform
    {
        /// <summary>
        /// Counts the calls, so that a test can tell that the store's card came up for a good
        /// answer and for no other.
        /// </summary>
        public int Asked;
        public override void AskForRating(Action<bool> done)
        {
            Asked++;
            done(true);
        }
    }

    [Theory]
    [InlineData(SystemKind.Android, Network.Local, "Scene8", 0, 0, 0, true)]
    [InlineData(SystemKind.IPhone, Network.Carrier, "XRayTwo", 0, 1, 2, true)]
    [InlineData(SystemKind.Desktop, Network.Local, "Scene8", 0, 0, 0, false)]
    [InlineData(SystemKind.Android, Network.None, "Scene8", 0, 0, 0, false)]
    [InlineData(SystemKind.Android, Network.Local, "Scene10", 0, 0, 0, false)]
    [InlineData(SystemKind.Android, Network.Local, "Scene8", 1, 0, 0, false)]
    [InlineData(SystemKind.Android, Network.Local, "Scene8", 0, 2, 0, false)]
    [InlineData(SystemKind.Android, Network.Local, "Scene8", 0, 0, 3, false)]
    public void It_is_offered(SystemKind system, Network network, string after, int good, int poor, int closed, bool offered)
    {
        var world = GameRun.Start(new() { Draws = false, Scene = "RoomA", Platform = new() { System = system, Network = network } });
        // The counters live in the world's own saved values, so they can be written only once the
        // world exists. One good answer, two poor ones or three closings end the offer; one poor
        // answer with two closings does not.
        world.Saved.Set(RateMeModule.prefPositiveCountKey, good);
        world.Saved.Set(RateMeModule.prefNegativeCountKey, poor);
        world.Saved.Set(RateMeModule.prefCloseCountKey, closed);
        new Finger(world).Wait(0.2);
        // No registered offer counts as not offered, the same as an offer that refuses.
        Assert.Equal(offered, SceneLoaderBase.FindOffer<RateMeOffer>()?.CanBeShown(after) ?? false);
    }

    [Theory]
    [InlineData(SystemKind.Android, "5", 1, 0, 0)]              // is sent by itself
    [InlineData(SystemKind.Android, "2 rate", 0, 1, 0)]
    [InlineData(SystemKind.Android, "4 close", 1, 0, 0)]
    [InlineData(SystemKind.Android, "5 3 close", 0, 0, 1)]      // another mind within the second
    [InlineData(SystemKind.Android, "rate close", 0, 0, 1)]     // the button sleeps until a star is touched
    [InlineData(SystemKind.Desktop, "close", 0, 0, 1)]          // opened by hand
    public void An_answer_counts_once_and_the_way_goes_on(SystemKind system, string touches, int good, int poor, int closed)
    {
        bool isPhone = system != SystemKind.Desktop;
        var platform = new Store { System = system };
        // A phone starts in a scene of the game and meets the question on its way to RoomB. A
        // desktop gets no offer, so its run starts in the question's scene, and the way on leads
        // to the first scene, set to RoomB below.
        var world = GameRun.Start(new() { Draws = false, Seed = 1, Scene = isPhone ? "PreflightInspection" : "RateMeScene", Platform = platform });
        ZUBSettings.settings.first_scene_name = "RoomB";
        var finger = new Finger(world);
        finger.Wait(0.5);
        if (isPhone) SceneLoaderBase.SwitchToScene("RoomB");
        Assert.True(finger.Until(() => world.Scenes.Active.Name == "RateMeScene", 5));
        finger.Wait(4);
        var stars = world.Scenes.Active.All<StarScript>().ToArray();
        foreach (string touch in touches.Split(' '))
            if (int.TryParse(touch, out int star))
            {
                finger.Tap(stars[star - 1].Node);
                // A tap on a star lights it and those before it, and a lower choice puts the rest
                // out: after "5 3" three are lit.
                Assert.Equal(star, stars.Count(s => s.starImage.Alpha == 1));
            }
            else finger.TapAt(finger.PointOf(finger.Find(touch)));
        Assert.True(finger.Until(() => world.Scenes.Active.Name == "RoomB", 5));
        int Count(string key) => world.Saved.GetInt(key);
        Assert.Equal((good, poor, closed), (Count(RateMeModule.prefPositiveCountKey), Count(RateMeModule.prefNegativeCountKey), Count(RateMeModule.prefCloseCountKey)));
        Assert.Equal(good, platform.Asked);
    }

    [Fact]
    public void It_can_lie_over_a_scene_and_come_again_later()
    {
        var world = GameRun.Start(new() { Draws = false, Scene = "RoomA", Platform = new() { System = SystemKind.Android } });
        var finger = new Finger(world);
        finger.Wait(1);
        for (int i = 0; i < 2; i++)
        {
            Assert.True(RateMeModule.ShowDialogue(true));
            finger.Wait(4);
            finger.Tap("close");
            finger.Wait(0.5);
            // The active scene is still RoomA, so the card lay over it and replaced nothing.
            Assert.Equal((false, "RoomA", i + 1), (RateMeModule.IsVisible(), world.Scenes.Active.Name, world.Saved.GetInt(RateMeModule.prefCloseCountKey)));
            // Directly after a closing the card refuses to come again. The minute below has to
            // pass before the second round can open it.
            Assert.False(RateMeModule.ShowDialogue(true));
            finger.Wait(60);
        }
    }
}
