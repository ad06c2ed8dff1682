/*
 * Opens the short scenes between the larger games and checks when each one ends and where it
 * leads, in most cases to the ticket hall. SceneLoader tells the tests whether a scene is still
 * playing, already loading the next or has arrived there. Scenes that show a chosen place are
 * entered from the map instead, because the place has to be set in a running world before the
 * scene opens. Waits add up within a test, so changing one shifts the moments that the later
 * checks look at.
 */
using Airport.Classic;

namespace Tests;

/// <summary>The short films of the journey, each opened alone.</summary>
public class TripClipsTests
{
    static (World World, Finger Finger) Open(Scenes clip) => GamePlay.Open(clip, seed: 1, set: ContentSet.Classic);

    static bool IsInTheHall => SceneLoader.GetCurrentScene() == Scenes.Menu;

    /// <summary>
    /// The way out by the button ends on the map, while a clip that runs out by itself goes on to
    /// the ticket hall.
    /// </summary>
    static void LeavesByTheButton(Finger finger)
    {
        finger.Tap("map");
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 10), "the button leads nowhere");
    }

    [Fact]
    public void The_take_off_leads_to_the_ticket_hall_and_four_taps_skip_it()
    {
        var (world, finger) = Open(Scenes.ClassicTakeOff);
        finger.Wait(6);
        Assert.False(SceneLoader.IsLoadingLevel());
        Assert.True(finger.Until(() => IsInTheHall, 6));

        (world, finger) = Open(Scenes.ClassicTakeOff);
        finger.Wait(1.5);
        for (int tap = 1; tap <= 4; tap++)
        {
            // Checked before each tap: three taps must not be enough, and only the fourth may
            // start the loading.
            Assert.False(SceneLoader.IsLoadingLevel(), $"gone before tap {tap}");
            // Taps where the origin of the world appears on the screen, at no particular thing.
            finger.TapAt(Camera.Main!.ToScreen(default));
        }
        Assert.True(SceneLoader.IsLoadingLevel());
        Assert.True(finger.Until(() => IsInTheHall, 3));
    }

    [Fact]
    public void The_plane_flies_to_each_chosen_place_and_marks_every_second()
    {
        foreach (string place in ChosenCountryAndGameModeContainer1.Places)
        {
            var (world, finger) = GamePlay.Open(Scenes.MapNew, seed: 1, set: ContentSet.Classic);
            // Set before the flight opens, so that the flight finds its goal.
            ChosenCountryAndGameModeContainer1.SetCountry(place);
            GamePlay.GoTo(finger, Scenes.ClassicFlight);
            var ways = GamePlay.Controller<ObjectsContainer1>(world);
            finger.Wait(0.1);
            // One mark is there at 0.1 seconds and three at 2.1, which fits marks at 0, 1 and 2
            // seconds.
            Assert.Single(ways.Lines.Children);
            finger.Wait(2);
            Assert.Equal(3, ways.Lines.Children.Count);
            // The positions must be equal, not just close: the plane has to come to rest exactly
            // on the node named after the place.
            Assert.True(finger.Until(() => ways.AirPlane.Position == finger.Find(place).Position, 10), $"never reaches {place}");
            Assert.True(finger.Until(() => IsInTheHall, 5));
            world.Close();
        }
    }

    [Fact]
    public void A_flight_to_nowhere_leads_to_the_ticket_hall()
    {
        var (_, finger) = Open(Scenes.ClassicFlight);
        Assert.True(finger.Until(() => IsInTheHall, 5));
    }

    [Fact]
    public void The_landing_plays_and_waits_for_the_child_to_leave()
    {
        var (world, finger) = Open(Scenes.ClassicLanding);
        // Twelve seconds pass without a change of scene, so the landing doesn't end by itself in
        // that time; here the button ends it.
        finger.Wait(12);
        Assert.False(SceneLoader.IsLoadingLevel());
        LeavesByTheButton(finger);

        (world, finger) = Open(Scenes.ClassicLanding);
        finger.Wait(2);
        // With its controller destroyed, the landing must still lead on to the ticket hall.
        GamePlay.Controller<LandingController1>(world).Destroy();
        Assert.True(finger.Until(() => IsInTheHall, 5));

        (world, finger) = Open(Scenes.ClassicLanding);
        finger.Wait(2);
        world.Close();      // asks for no other scene
    }

    [Fact]
    public void The_arrival_shows_the_chosen_place_and_fireworks()
    {
        var (world, finger) = GamePlay.Open(Scenes.MapNew, seed: 1, set: ContentSet.Classic);
        ChosenCountryAndGameModeContainer1.SetCountry("Hawaii");
        GamePlay.GoTo(finger, Scenes.ClassicArrival);
        finger.Wait(0.5);
        var arrival = GamePlay.Controller<PointOfDestinationController1>(world);
        Assert.Contains("hawaii", arrival.countryImage.Picture!.File);
        Assert.True(SoundManager1.Instanse!.IsPlaying());
        Assert.False(arrival.fireworks.On);
        finger.Wait(2);
        Assert.True(arrival.fireworks.On && SoundManager1.Instanse.IsSoundPlaying());
        finger.Tap("Kavuk");
        // The condition accepts anything, so this only asks that some effect is playing after the
        // tap on Kavuk.
        Assert.Contains(StreamGroup.FX.Container().GetAllPlaying(), _ => true);
        finger.Wait(4);
        // About 6.5 seconds have passed by now and the arrival must still be showing; it has 12
        // more to reach the hall.
        Assert.False(SceneLoader.IsLoadingLevel());
        Assert.True(finger.Until(() => IsInTheHall, 12), "the journey ends here");
    }

    [Fact]
    public void The_logo_darkens_when_the_family_is_there_and_leads_to_the_ticket_hall()
    {
        var (world, finger) = GamePlay.Open(Scenes.MapNew, seed: 1, set: ContentSet.Classic);
        CharacterManager1.RemoveFromPool("Loffa");      // as a finished ticket hall does
        GamePlay.GoTo(finger, Scenes.ClassicLogo);
        var logo = GamePlay.Controller<Logo1>(world);
        // The shade must still be clear at 1.8 seconds and fully dark at 3.3, so the darkening has
        // to begin and end between these two checks.
        finger.Wait(1.8);
        Assert.Equal(0, logo.shadingImage.Colour.Alpha);
        finger.Wait(1.5);
        Assert.Equal(255, logo.shadingImage.Colour.Alpha);
        Assert.True(logo.loadingText.On && finger.Find("ProgressBar").On);
        Assert.True(finger.Until(() => IsInTheHall, 5));
    }
}
