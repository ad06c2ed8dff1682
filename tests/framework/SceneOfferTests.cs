/*
 * Checks how an offer puts its own scene between two others. Visit is registered with AddOffer,
 * and a later switch or simulated transition that matches its ScenesList shows RoomB first. The
 * scene asked for stays suspended until the test calls OnComplete.
 */
using ZUB.SceneManagement;
using static Tests.Rooms;

namespace Tests;

/// <summary>What may come between two scenes, such as the question for a rating.</summary>
public class SceneOfferTests
{
    /// <summary>Shows RoomB to whoever leaves RoomA.</summary>
    sealed class Visit : SceneOfferBase
    {
        public override int priority => 50;
        public override string OfferScene() => "RoomB";
        /// <summary>
        /// "here" is no scene but the place name that SimulateTransition is given below.
        /// </summary>
        public override IReadOnlyCollection<string> ScenesList() => ["RoomA", "here"];
    }

    [Fact]
    public void An_offer_leads_to_its_own_scene_first_and_not_again_at_once()
    {
        var (_, finger) = Open("RoomA");
        var visit = new Visit();
        SceneLoaderBase.AddOffer(visit);
        SceneLoaderBase.SwitchToScene("Cards");
        finger.Wait(2);
        Assert.Equal(("RoomB", "Cards", "RoomA"), (Now, SceneLoaderBase.GetSuspendedSceneName(), SceneLoaderBase.GetPreviousSceneName()));
        visit.OnComplete();
        finger.Wait(2);
        Assert.Equal(("Cards", "RoomA"), (Now, SceneLoaderBase.GetPreviousSceneName()));      // an offer's scene is none to go back to

        // The first round comes too soon after the last showing and goes straight to Cards. The 65
        // seconds at its end let the offer come again in the second.
        foreach (string expected in new[] { "Cards", "RoomB" })
        {
            SceneLoaderBase.SwitchToScene("RoomA");
            finger.Wait(2);
            SceneLoaderBase.SwitchToScene("Cards");
            finger.Wait(2);
            Assert.Equal(expected, Now);
            finger.Wait(65);
        }
    }

    [Fact]
    public void An_offer_can_lie_over_a_scene_that_stays()
    {
        var (world, finger) = Open("RoomA");
        var visit = new Visit();
        SceneLoaderBase.AddOffer(visit);
        Node lamp = finger.Find("lamp");
        int changed = 0;
        SceneLoaderBase.SimulateTransition("here", () => changed++);
        finger.Wait(2);
        // The callback waits for the end of the visit, and the living lamp shows that RoomA was
        // not unloaded beneath it.
        Assert.Equal(("RoomB", true, 0), (Now, lamp.Alive(), changed));
        visit.OnComplete();
        finger.Wait(2);
        Assert.Equal(("RoomA", true, 1), (Now, lamp.Alive(), changed));
        Assert.Single(world.Scenes.Loaded);
    }
}
