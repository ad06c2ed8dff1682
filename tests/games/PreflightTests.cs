using System.Numerics;
using Airport;
using Airport.Cockpit;
using Airport.OutsideInspection;
using Engine;
using ZUB;

namespace Tests;

public class PreflightTests
{
    [Fact]
    public void Each_tap_on_a_panel_moves_the_next_lever_and_one_too_many_does_nothing()
    {
        var (world, finger) = GamePlay.Open(Scenes.PreflightInspection, seed: 1);
        finger.Wait(0.1);
        var game = GamePlay.Controller<GameCockpitPreflightInspectionController>(world);
        foreach (var panel in new[] { game.leftPanel, game.centerPanel, game.rightPanel })
        {
            Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => panel.finger.On, 90), $"{panel} is never asked for");
            for (int i = 0; i < panel.levers.Length; i++)
            {
                Assert.Equal(panel.levers[i].Place, panel.finger.Place);
                Assert.Equal((false, i), (panel.IsUsed, panel.levels.Count(l => l.On)));
                finger.Tap(panel.levers[0]);        // anywhere on it will do
            }
            panel.OnPress(default!);                // a second hand in the same moment
            Assert.Equal((true, false, panel.levers.Length), (panel.IsUsed, panel.finger.On, panel.levels.Count(l => l.On)));
        }
    }

    [Theory, InlineData(0, 1, 2, 3), InlineData(3, 1, 0, 2)]
    public void Engines_start_in_any_order_and_each_is_announced(params int[] order)
    {
        var (world, finger) = GamePlay.Open(Scenes.PreflightInspectionPlaneGeneralView, seed: 1);
        finger.Wait(0.1);
        var game = GamePlay.Controller<GamePlanePreflightInspectionController>(world);
        Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => game.engines[0].IsWaiting, 90));
        foreach (int i in order)
        {
            finger.Tap(game.engines[i].Node);
            Assert.True(AudioControllerHelper.IsSpecificAudioVoicePlaying("p2-" + (9 + i)));
            Assert.Equal((false, false, true), (game.finger.On, game.engines[i].IsWaiting, game.engines[i].smoke.IsPlaying));
        }
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.PreflightInspection, 10));
    }

    [Fact]
    public void The_plane_takes_off_by_itself()
    {
        var (world, finger) = GamePlay.Open(Scenes.Scene6_2, seed: 1);
        var plane = finger.Find("plane");
        Vector2 start = plane.Place;
        finger.Wait(1.7);
        Assert.Equal(start, plane.Place);
        finger.Wait(4);
        Assert.True(plane.Place.Y > start.Y + 2, "it stays on the ground");
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 3));
    }
}
