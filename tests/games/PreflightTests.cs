/*
 * Plays the checks before a flight, from the cockpit panels through the look from outside to the
 * take-off, in the newest content and in the older cabin one. Waiting finds the part whose
 * collider is switched on, and TapUntil taps such parts until a condition holds, so a test can
 * reach its starting point without knowing the steps before it. The two contents share their
 * scenes but differ in signs, timing and what follows, which is why several tests branch on the
 * content set.
 */
using Airport.Cockpit;
using Airport.OutsideInspection;
using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

public class PreflightTests
{
    /// <summary>What can be tapped right now, in both builds.</summary>
    static Node? Waiting(World world)
    {
        // Cockpit parts come first, then control surfaces, then engines; the first with an enabled
        // collider is returned, or null when nothing can be tapped.
        var scene = world.Scenes.Active;
        return scene.All<CockpitPart>().Select(p => p.Node)
            .Concat(scene.All<PreflightInspectionFlightControlSurface>().Select(s => s.Node))
            .Concat(scene.All<PreflightInspectionEngine>().Select(e => e.Node))
            .FirstOrDefault(n => n.Need<Collider>().Enabled);
    }

    /// <summary>Taps whatever waits, twice a second, until something holds.</summary>
    static bool TapUntil(World world, Finger finger, Func<bool> condition, double limit = 90)
    {
        int frame = 0;
        return finger.Until(() =>
        {
            // The condition is looked at before any tap, so the thing waited for is still
            // untouched when this returns.
            if (condition()) return true;
            // The first call may tap at once. The counter rises on every other call too, so if
            // nothing waits on a thirtieth frame, the next try comes thirty frames later.
            if (frame++ % 30 == 0 && Waiting(world) is { } part) finger.Tap(part);
            return false;
        }, limit);
    }

    [Theory, InlineData(ContentSet.Newest), InlineData(ContentSet.Cabin)]
    public void Each_tap_on_a_panel_moves_the_next_lever_and_one_too_many_does_nothing(ContentSet set)
    {
        var (world, finger) = GamePlay.Open(Scenes.PreflightInspection, seed: 1, set: set);
        finger.Wait(0.1);
        var game = GamePlay.Controller<CockpitGame>(world);
        // In the cabin content the sign stays in one place and a level lights up only after a
        // moment. In the newest one the sign moves to the next lever and the level lights up with
        // the tap.
        bool blinks = set == ContentSet.Cabin;
        foreach (var panel in new[] { game.leftPanel, game.centerPanel, game.rightPanel })
        {
            Assert.True(TapUntil(world, finger, () => panel.sign.On), $"{panel} is never asked for");
            Vector2 sign = panel.sign.Place;
            for (int i = 0; i < panel.levers.Length; i++)
            {
                Assert.Equal(blinks ? sign : panel.levers[i].Place, panel.sign.Place);
                // After i taps exactly i levels are lit and the panel is not yet used up.
                Assert.Equal((false, i), (panel.IsUsed, panel.levels.Count(l => l.On)));
                finger.Tap(panel.levers[0]);        // anywhere on it will do
                // After the first tap the newest content shows 1 level and the cabin one still 0;
                // the wait below lets it catch up before the next round.
                Assert.Equal(blinks ? i : i + 1, panel.levels.Count(l => l.On));
                if (blinks) finger.Wait(0.4);
            }
            // Called directly, past the collider, to bring one press more than there are levers.
            // The count must stay at the number of levers and the sign must stay off.
            panel.OnPress(default!);                // a second hand in the same moment
            Assert.Equal((true, false, panel.levers.Length), (panel.IsUsed, panel.sign.On, panel.levels.Count(l => l.On)));
        }
    }

    [Theory]
    [InlineData(ContentSet.Newest, Scenes.PreflightInspection, "p1-1"), InlineData(ContentSet.Cabin, Scenes.PreflightInspection, "p1-1")]
    [InlineData(ContentSet.Newest, Scenes.PreflightInspectionPlaneGeneralView, "p1-5")]
    public void The_captain_asks_again(ContentSet set, Scenes scene, string request)
    {
        var (world, finger) = GamePlay.Open(scene, seed: 1, set: set);
        // The question can only be repeated once something waits for the child, so the test begins
        // there.
        Assert.True(finger.Until(() => Waiting(world) != null, 20));
        GamePlay.IsAskedAgain(finger, request);
    }

    /// <summary>
    /// The numbers after the content set are gathered into the order in which the engines are
    /// tapped.
    /// </summary>
    [Theory, InlineData(ContentSet.Newest, 0, 1, 2, 3), InlineData(ContentSet.Newest, 3, 1, 0, 2), InlineData(ContentSet.Cabin, 2, 0, 3, 1)]
    public void Engines_start_in_any_order_and_each_is_announced(ContentSet set, params int[] order)
    {
        var (world, finger) = GamePlay.Open(Scenes.PreflightInspectionPlaneGeneralView, seed: 1, set: set);
        finger.Wait(0.1);
        var game = GamePlay.Controller<OutsideInspectionGame>(world);
        // Whatever has to be checked before the engines is tapped away first.
        Assert.True(TapUntil(world, finger, () => game.engines[0].IsWaiting));
        finger.Wait(1);
        foreach (int i in order)
        {
            finger.Tap(game.engines[i].Node);
            // The line belongs to the engine and not to its turn: engine 0 is announced with p2-9
            // and engine 3 with p2-12, whenever they are started.
            GamePlay.IsSaid(finger, "p2-" + (9 + i));
            Assert.Equal((false, true), (game.engines[i].IsWaiting, game.engines[i].smoke.IsPlaying));
            if (game is GamePlanePreflightInspectionController newest) Assert.False(newest.finger.On);
        }
        if (set == ContentSet.Cabin)
        {
            var close = Camera.Main!.Size;
            finger.Wait(0.9);
            // Nearly a second after the last tap the camera must not have begun to zoom; only then
            // may the scene change.
            Assert.Equal(close, Camera.Main.Size);      // one sees the last engine start
        }
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.PreflightInspection, 10));
    }

    [Fact]
    public void Without_small_planes_and_with_an_engine_that_has_no_line_the_look_from_outside_goes_on()
    {
        var (world, finger) = GamePlay.Open(Scenes.PreflightInspectionPlaneGeneralView, seed: 1, set: ContentSet.Cabin);
        var game = GamePlay.Controller<PI_GV_LevelController>(world);
        // Both changes are made before the game is played on: no planes at all, and an order
        // number that has no line.
        game._planes = [];
        game.engines[2].engineOrderNumber = (PreflightInspectionEngineOrderNumber)7;
        // Has to listen before the play begins, so that an error on the way is caught even if the
        // scene still comes to its end.
        using var log = new HeardLog();
        Assert.True(TapUntil(world, finger, () => SceneLoader.GetCurrentScene() == Scenes.PreflightInspection));
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void What_blinks_leads_through_the_older_checks_and_back_to_the_map()
    {
        var (world, finger) = GamePlay.Open(Scenes.PreflightInspection, seed: 1, set: ContentSet.Cabin);
        var ways = new List<Scenes>();
        Assert.True(TapUntil(world, finger, () =>
        {
            // A scene is noted only when it differs from the last one noted, so the cockpit
            // rightly appears twice. This runs before the check for the map, or the map would be
            // missing from the list.
            if (SceneLoader.GetCurrentScene() is var scene && ways.LastOrDefault() != scene) ways.Add(scene);
            return GamePlay.IsOnTheMap;
        }, 400), "it never ends");
        Assert.Equal([Scenes.PreflightInspection, Scenes.PreflightInspectionPlaneGeneralView, Scenes.PreflightInspection, Scenes.Scene6_2, Scenes.MapNew], ways);
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.PreflightInspection)!);
    }

    /// <summary>Only the map begins the older checks anew.</summary>
    [Fact]
    public void Who_has_left_the_older_cockpit_finds_it_checked()
    {
        string visited = Fleximo4Parameters.PREFLIGHT_SCENE_ENTERED_SECOND_TIME;
        var (world, finger) = GamePlay.Open(Scenes.PreflightInspection, seed: 1, set: ContentSet.Cabin);
        GamePlay.GoTo(finger, Scenes.PreflightInspectionPlaneGeneralView);
        // Leaving the cockpit for the outside view has set the saved mark to 1. With it the
        // cockpit opens with all levels lit, and going to the map sets it back to 0.
        Assert.Equal(1, world.Saved.GetInt(visited));
        GamePlay.GoTo(finger, Scenes.PreflightInspection);
        finger.Wait(0.1);
        Assert.All(GamePlay.Controller<CockpitGame>(world).leftPanel.levels, level => Assert.True(level.On));
        GamePlay.GoTo(finger, Scenes.MapNew);
        finger.Wait(0.1);
        Assert.Equal(0, world.Saved.GetInt(visited));
    }

    [Fact]
    public void The_plane_takes_off_by_itself()
    {
        var (world, finger) = GamePlay.Open(Scenes.Scene6_2, seed: 1);
        var plane = finger.Find("plane");
        Vector2 start = plane.Place;
        // Nobody taps here. The plane stands still for 1.7 seconds, has risen by more than 2 units
        // after 5.7, and the map follows within 3 more.
        finger.Wait(1.7);
        Assert.Equal(start, plane.Place);
        finger.Wait(4);
        Assert.True(plane.Place.Y > start.Y + 2, "it stays on the ground");
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 3));
    }
}
