using AirportNew.AirportEnums;
using AirportNew.Character;
using Assets.Game._Airport_New.Scripts.Munto;
using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

/// <summary>How the airfield opens for a new player.</summary>
public class FirstLandingTests
{
    static (World World, Finger Finger, GameController Lesson) Open(int finished, int firstGame = 0, bool savedPlane = false)
    {
        var (world, finger) = GamePlay.Open(Scenes.MapNew, 1, remembers: saved =>
        {
            saved.Set(Fleximo4Parameters.SCENES_AFTER_COMPLETE, finished);
            if (firstGame > 0) saved.Set("FirstGame", firstGame);
            if (savedPlane) JSONSerializator.SavePlanes([new(1, 0, 0, (int)PlaneState.Repair, PlaneData.Now)]);
        });
        return (world, finger, GamePlay.Controller<GameController>(world));
    }

    [Theory]
    [InlineData(0, 0, false, "clouds"), InlineData(0, 2, false, "clouds")]
    [InlineData(1, 0, false, "lesson"), InlineData(1, 1, false, "lesson")]
    [InlineData(1, 2, false, "open"), InlineData(1, 0, true, "open"), InlineData(2, 0, false, "open"), InlineData(50, 0, false, "open")]
    public void What_the_child_has_done_decides_how_the_field_looks(int finished, int firstGame, bool savedPlane, string expected)
    {
        var (world, finger, lesson) = Open(finished, firstGame, savedPlane);
        finger.Wait(1);
        Assert.Equal(expected, lesson.IsTutorialRun ? "lesson" : lesson.planeManager.Enabled ? "open" : "clouds");
        Assert.Equal(expected != "open", lesson.cloudsHolder.On);
        Assert.All(lesson.buyElements, e => Assert.Equal(expected == "open", e.On));
        Assert.Equal(expected == "open" ? 2 : firstGame, world.Saved.GetInt("FirstGame"));
    }

    [Fact]
    public void A_hand_leads_the_child_through_the_first_landing()
    {
        var (world, finger, lesson) = Open(1);
        var lines = GamePlay.Listen(finger);
        finger.Wait(4);
        Assert.Equal(8, Camera.Main!.Size, 0.01);
        PauseManager.SetPause(true);
        finger.Wait(1);
        PauseManager.SetPause(false);
        Assert.All(lesson.objectsToDisable, o => Assert.False(o.On));

        Assert.True(finger.Until(() => lesson.planeManager.instantiatedPlanes.Exists(p => p.PlaneCanvas.Buttons.Any(b => b.IsActive)), 20));
        Assert.Equal(["hp-landing-1"], lines);          // the button comes with its words

        // nobody taps: the plane waits in the air, and no other one comes
        finger.Wait(60);
        Assert.Equal(Enumerable.Repeat("hp-landing-1", 3), lines);
        var plane = Assert.Single(lesson.planeManager.instantiatedPlanes, p => p.State != PlaneState.ReadyToFly);
        Assert.Equal((PlaneState.Flying, true), (plane.State, plane.PlaneMotor.IsHold));
        Assert.True(GamePlay.FollowTheHand(world, finger));
        Assert.True(finger.Until(() => plane.State == PlaneState.Repair, 30));
        finger.Wait(3);
        Assert.Equal("hp-landing-2", lines[^1]);
        Assert.True(GamePlay.FollowTheHand(world, finger));
        finger.Wait(0.1);
        Assert.Equal((false, 2), (lesson.IsTutorialRun, world.Saved.GetInt("FirstGame")));
        Assert.All(lesson.objectsToDisable, o => Assert.True(o.On));
        if (!GamePlay.IsOnTheMap || SceneLoader.IsLoadingLevel()) return;       // the plane has asked for a game
        finger.Wait(3);
        Assert.Equal((9, 0), (Camera.Main!.Size, Camera.Main.Node.Place.Y));
        Assert.True(finger.Until(() => lesson.planeManager.instantiatedPlanes.Exists(p => p.State == PlaneState.Flying), 10), "no other plane comes");
    }

    [Fact]
    public void Who_leaves_the_lesson_gets_it_again()
    {
        var (world, finger, _) = Open(1);
        finger.Wait(12);
        GamePlay.GoTo(finger, Scenes.Menu);
        GamePlay.GoTo(finger, Scenes.MapNew);
        finger.Wait(15);
        Assert.True(GamePlay.Controller<GameController>(world).IsTutorialRun);
        Assert.True(GamePlay.FollowTheHand(world, finger));
    }

    [Fact]
    public void At_lunch_everybody_has_a_ticket_of_another_colour()
    {
        var (world, _, _) = Open(2);
        foreach (var person in PassengerInPlane.Seated) person.SetColorOfTicket(ColorsEnum.BLACK);
        GamePlay.Controller<Main>(world).ParametersLoader.SetParameters(Scenes.FeedPassengers);
        Assert.Equal(Enumerable.Range(0, 6), PassengerInPlane.Seated.Select(p => (int)p.GetColorOfTicket()).Order());
    }
}
