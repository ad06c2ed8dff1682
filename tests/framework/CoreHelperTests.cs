/*
 * Checks log channels, the saved and announced state of ad types, smooth value changes and fades,
 * and the stopping of routines. They run against a simulated world: a finger's waits move it
 * forward, so routines get on between those calls and not by themselves. The two tests about ad
 * types build a bare world without naming a scene, because they need only its platform and its
 * saved values. AdsInterop, ZUBSettings.settings and Time.Scale are static, so a test makes its
 * world first and touches them afterwards.
 */
using ZUB.ADS;
using ZUB.ADS.Core;
using ZUB.Utility;

namespace Tests;

/// <summary>Log channels, the state of advertising, and helpers that take time.</summary>
public class CoreHelperTests
{
    static (World, Finger) Start()
    {
        var world = GameRun.Start(new() { Draws = false, Seed = 1, Scene = "RoomA" });
        var finger = new Finger(world);
        finger.Wait(0.1);
        return (world, finger);
    }

    [Fact]
    public void Plain_lines_need_an_open_channel_and_errors_do_not()
    {
        Start();
        // Listening starts after the scene has, so lines from its start stay out of the
        // comparison.
        using var log = new HeardLog();
        ZUBDebug.SceneLoader.Log("silent");
        ZUBDebug.SceneLoader.Error("heard");
        ZUBDebug.SceneLoader.Exception("caught", new InvalidOperationException("why"));
        ZUBSettings.settings.audio_controller_debug = true;
        ZUBDebug.Audio.Log("by the settings");
        // SetEnabled(false) outweighs the settings, where audio_controller_debug is still on.
        ZUBDebug.Audio.SetEnabled(false);
        ZUBDebug.Audio.Log("silent");

        var page = CanvasConstructor.CreateSimpleCanvas();
        ZUBDebugExtensions.AddDebugToggleToHiddenMenu(page);
        var toggle = page.GetBelow<Toggle>()!;
        toggle.IsOn = true;
        ZUBDebug.Analytics.Log("by the developers' menu");
        // Switching the toggle off hands the channels back to the settings: Analytics falls
        // silent, while Audio is heard again although SetEnabled(false) had closed it.
        toggle.IsOn = false;
        ZUBDebug.Analytics.Log("silent");
        ZUBDebug.Audio.Log("by the settings again");
        // Only the text before the first line break counts, so whatever an exception adds below
        // its message does not matter.
        Assert.Equal(
        [
            "ZUB SceneLoader ► heard", "ZUB SceneLoader ► caught InvalidOperationException - why", "ZUB Audio ► by the settings",
            "ZUB Analytics ► by the developers' menu", "ZUB Audio ► by the settings again",
        ], log.Lines.Select(l => l.Split('\n')[0]));
    }

    /// <summary>
    /// On a phone a saved 2 reads as Everything and 0 as None, while a 1 under the deprecated key
    /// means None. With nothing saved under either key a phone has them all; a desktop has none,
    /// even with a 2 saved.
    /// </summary>
    [Theory]
    [InlineData(true, AdsInterop.enabledAdTypesInPrefs, 2, AdTypeFlags.Everything)]
    [InlineData(true, AdsInterop.enabledAdTypesInPrefs, 0, AdTypeFlags.None)]
    [InlineData(true, AdsInterop.deprecatedAdStateInPrefs, 1, AdTypeFlags.None)]
    [InlineData(true, "nothing saved", 1, AdTypeFlags.Everything)]
    [InlineData(false, AdsInterop.enabledAdTypesInPrefs, 2, AdTypeFlags.None)]
    [InlineData(false, "nothing saved", 1, AdTypeFlags.None)]
    public void Ad_types_are_all_or_none_and_only_on_phones(bool phone, string key, int saved, AdTypeFlags enabled)
    {
        var world = new World(new() { Draws = false, Platform = new() { System = phone ? SystemKind.Android : SystemKind.Desktop } });
        world.Saved.Set(key, saved);
        Assert.Equal(enabled, AdsInterop.enabledAds);
    }

    [Fact]
    public void Enabled_ad_types_are_told_and_saved_only_when_they_change()
    {
        var world = new World(new() { Draws = false });
        var told = new List<AdTypeFlags>();
        AdsInterop.OnEnabledAdsChanged += told.Add;
        AdsInterop.supportedAds = AdTypeFlags.Small | AdTypeFlags.Rewarded;
        // Everything is cut down to supportedAds, so Small | Rewarded is what gets saved and told.
        AdsInterop.enabledAds = AdTypeFlags.Everything;
        Assert.Equal((int)AdsInterop.supportedAds, world.Saved.GetInt(AdsInterop.enabledAdTypesInPrefs));
        // With the saved values gone, a second save would show. Assigning the set that is already
        // enabled must neither write the key nor add to told.
        world.Saved.Clear();
        AdsInterop.enabledAds = AdTypeFlags.Small | AdTypeFlags.Rewarded;
        Assert.False(world.Saved.Has(AdsInterop.enabledAdTypesInPrefs));
        Assert.Equal([AdTypeFlags.Small | AdTypeFlags.Rewarded], told);
    }

    [Fact]
    public void Values_flow_and_groups_fade_also_during_a_pause()
    {
        var (_, finger) = Start();
        Time.Scale = 0;
        var seen = new List<float>();
        int done = 0;
        // Three passes of 0.5 seconds take 1.5, so the routine is unfinished after 1.3 and over
        // after 1.7. The second one keeps to scaled time, which stands still; had it ended, done
        // would have grown by 10.
        RoutineHandler.Start(new DoSmoothInstruction(0, 1, 0.5f, seen.Add).SetUnscaleTime(true).SetLoop(3, true).OnComplete(() => done++));
        RoutineHandler.Start(new DoSmoothInstruction(0, 1, 0.5f, _ => { }).OnComplete(() => done += 10));
        finger.Wait(1.3);
        Assert.Equal(0, done);
        finger.Wait(0.4);
        Assert.Equal((1, 1f), (done, seen[^1]));
        Assert.Equal(2, seen.Count(v => v == 1));       // there, back and there again

        seen.Clear();
        // With a duration of zero the end value arrives inside Start, once and without a frame in
        // between.
        RoutineHandler.Start(new DoSmoothInstruction(0, 7, 0, seen.Add));
        Assert.Equal([7], seen);

        var group = new Node("card").Add(new AlphaGroup());
        IEnumerator Fade(float to) => Utils.FadeAction(group, to, 0.5f, () => done++);
        RoutineHandler.Start(Fade(0));
        finger.Wait(0.25);
        // Halfway through 0.5 seconds Alpha is near 0.5, though Time.Scale is still 0: fades run
        // on real time too.
        Assert.InRange(group.Alpha, 0.4f, 0.6f);
        finger.Wait(0.5);
        Assert.Equal((0f, false, 2), (group.Alpha, group.Node.On, done));
        RoutineHandler.Start(Fade(1));
        // A node that was switched off at Alpha 0 has to be on before the fade begins, or nothing
        // of it would be seen.
        Assert.True(group.Node.On);
        finger.Wait(0.6);
        Assert.Equal((1f, 3), (group.Alpha, done));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_routine_is_stopped_by_its_handle_or_by_itself(bool byHandle)
    {
        var (_, finger) = Rooms.Open("RoomA");
        int frames = 0;
        IEnumerator Counts() { while (true) { frames++; yield return null; } }
        var story = Counts();
        var handle = RoutineHandler.Start(story);
        finger.Wait(0.1);
        if (byHandle) RoutineHandler.Stop(handle); else RoutineHandler.Stop(story);
        int before = frames;
        finger.Wait(0.1);
        // More than three counted frames prove that the routine ran at all; a routine that never
        // started would also stand still.
        Assert.Equal((before, true), (frames, before > 3));
    }
}
