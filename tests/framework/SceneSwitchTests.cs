/*
 * Checks the whole course of a scene switch: its order in frames, its fallbacks, and what happens
 * when it is held, stopped, paused or closed halfway. Most tests open a room with Rooms.Open, ask
 * SceneLoaderBase for a change, let time pass through the finger and compare the current scene
 * with the loading state. LoadableObject work can hold a switch back, and TransitionHandler.Stop
 * breaks one off. Timing matters throughout, as the waits decide which stage of the switch a
 * request meets.
 */
using System.Text.RegularExpressions;
using ZUB.SceneManagement;
using static Tests.Rooms;

namespace Tests;

public class SceneSwitchTests
{
    sealed class Curtain(Action<string> tell) : IFadeCallbackReceiver
    {
        public void OnScreenBeganToGetDark() => tell("darkens");
        public void OnScreenBecameFullyVisible() => tell("visible");
    }

    [Fact]
    public void A_switch_goes_as_the_page_about_it_tells()
    {
        string page = File.ReadAllText(Path.Combine(ContentFiles.Root, "docs", "scene-switch.md"));
        // The table in the page is the expected result: a row that begins with `covered` and 12
        // becomes "covered: 12". A change in the frames or the order of a switch therefore needs a
        // change in the page too.
        var told = Regex.Matches(page, @"^\| `([^`]+)` \| ([^|]+) \|", RegexOptions.Multiline).Select(m => $"{m.Groups[1].Value}: {m.Groups[2].Value}");

        var (world, finger) = Open("RoomA");
        // every moment with the frames since the one before it
        var moments = new List<(string Name, int Frame)>();
        // Only the first time of each name is kept, since progress is reported again and again
        // during a load.
        void Add(string name) { if (moments.All(m => m.Name != name)) moments.Add((name, world.Clock.Frame)); }
        Lamp.Heard.Value = Add;
        ServiceFade.AddReceiver(new Curtain(Add));
        SceneLoaderBase.OnScreenObscured += () => Add("covered");
        SceneLoaderBase.OnLoadProgressChange += p => Add(p < 0.5f ? "loads" : "half loaded");
        SceneLoader.OnSceneLoaded += (_, _) => Add("scene loaded");
        Assert.NotNull(SceneLoaderBase.SwitchToScene("RoomB"));
        Add("asked");
        finger.Until(() => !SceneLoaderBase.IsLoadingLevel(), 5);
        Add("opens");
        finger.Wait(1);
        // Frames are counted from the moment before, and the first is measured against itself:
        // frames 40, 40 and 58 give 0, 0 and 18.
        Assert.Equal(told, moments.Select((m, i) => $"{m.Name}: {m.Frame - moments[Math.Max(0, i - 1)].Frame}"));
        Assert.Equal("RoomB", Now);
    }

    [Theory]
    [InlineData("Nowhere"), InlineData("BrokenRoom")]
    public void A_missing_or_broken_scene_gives_way_to_the_first(string scene)
    {
        var (_, finger) = Open("RoomB");
        // One scene does not exist and the other throws while it is built. Both end in the first
        // scene, which Open has set to RoomA.
        SceneLoaderBase.SwitchToScene(scene);
        finger.Wait(3);
        Assert.Equal(("RoomA", false), (Now, SceneLoaderBase.IsLoadingLevel()));
    }

    [Fact]
    public void With_no_scene_left_a_card_tries_again_or_leads_back_to_the_old_one()
    {
        var (_, finger) = Open("RoomB");
        // Takes away the fallback too, so the loader has nothing left to show but the card.
        ZUBSettings.settings.first_scene_name = "Nowhere";
        SceneLoaderBase.SwitchToScene("BrokenRoom");
        // The first button tries again and fails the same way, so the card must come a second
        // time. The second button gives up and leads back to RoomB.
        foreach (string button in new[] { "button_yes", "close" })
        {
            Assert.True(finger.Until(() => WarningPanel.IsShown, 5));
            finger.Wait(0.5);
            finger.Tap(button);
        }
        finger.Wait(2);
        Assert.Equal(("RoomB", false, false), (Now, SceneLoaderBase.IsLoadingLevel(), WarningPanel.IsShown));
        SceneLoaderBase.SwitchToScene("RoomA");
        finger.Wait(2);
        Assert.Equal("RoomA", Now);
    }

    [Fact]
    public void One_change_at_a_time_and_never_with_a_pause()
    {
        var (world, finger) = Open("RoomA");
        var first = SceneLoaderBase.SwitchToScene("RoomB");
        // A request during a switch starts nothing new: it returns the change under way, and RoomB
        // is still where it ends.
        Assert.Same(first, SceneLoaderBase.SwitchToScene("RoomA"));
        finger.Wait(0.3);
        // Both ways to a pause are tried while the switch runs, by call and by key. Neither may
        // leave the new scene paused.
        PauseManager.SetPause(true);
        world.Input.KeyDown(Key.Escape);
        finger.Wait(3);
        Assert.Equal(("RoomB", false, 1f), (Now, PauseManager.IsPaused(), Time.Scale));
        Assert.Null(SceneLoaderBase.SwitchToScene("None"));
    }

    [Fact]
    public void A_switch_can_wait_and_can_be_broken_off()
    {
        var (_, finger) = Open("RoomA");
        // With activation forbidden the switch stays in its loading state and RoomA remains,
        // however long the wait. The later call without an argument lets it go on.
        var change = SceneLoaderBase.SwitchToScene("RoomB")!.AllowSceneActivation(false);
        finger.Wait(3);
        Assert.Equal(("RoomA", true), (Now, SceneLoaderBase.IsLoadingLevel()));
        change.AllowSceneActivation();
        finger.Wait(1);
        Assert.Equal(("RoomB", false), (Now, SceneLoaderBase.IsLoadingLevel()));

        SceneLoaderBase.SwitchToScene("RoomA")!.AllowSceneActivation(false);
        finger.Wait(2);
        // Stopped while held back, the switch must leave RoomB in place.
        TransitionHandler.Stop();
        finger.Wait(2);
        Assert.Equal("RoomB", Now);
        // A pause set before the switch has to be gone when the new scene plays.
        PauseManager.SetPause(true);
        SceneLoaderBase.SwitchViaEmpty("RoomA");
        finger.Wait(3);
        Assert.Equal(("RoomA", 1f), (Now, Time.Scale));
        int covered = 0;
        SceneLoaderBase.SimulateTransition(() => covered++, null);
        finger.Wait(2);
        Assert.Equal((1, "RoomA"), (covered, Now));
    }

    /// <summary>
    /// Work whose progress the test sets by hand: the instruction only watches done, and ends once
    /// it reaches 1.
    /// </summary>
    sealed class Download : LoadableObject
    {
        public float done;
        public Download() : base("https://example.org/words.json") => content_length = 2048;
        public override float progress => done;
        protected override System.Collections.IEnumerator GetInstruction() { while (done < 1) yield return null; }
    }

    [Fact]
    public void A_switch_waits_for_work_but_not_for_ever()
    {
        var (_, finger) = Open("RoomA");
        var download = new Download();
        download.LoadForNextScene();
        SceneLoaderBase.SwitchToScene("RoomB");
        finger.Wait(3);
        download.done = 0.75f;
        // Three quarters of 2048 bytes are 1536, shown as 1.5 of 2 Kb.
        Assert.Equal(("RoomA", "1.5/2 Kb"), (Now, download.GetProgressBytesString()));
        download.done = 1;
        finger.Wait(1.5);
        Assert.Equal("RoomB", Now);

        // This work never ends, so RoomA can come only if the loader gives up waiting; 65 seconds
        // are allowed for that.
        static System.Collections.IEnumerator Endless() { while (true) yield return null; }
        new LoadableObject.LoadableEnumerator(Endless(), "runs round and round").LoadForNextScene();
        SceneLoaderBase.SwitchToScene("RoomA");
        Assert.True(finger.Until(() => Now == "RoomA", 65));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Work_that_throws_holds_no_switch(bool begunBefore)
    {
        static System.Collections.IEnumerator Broken()
        {
            yield return null;
            throw new InvalidOperationException("the cable is cut");
        }
        var (_, finger) = Open("RoomA");
        var work = new LoadableObject.LoadableEnumerator(Broken(), "breaks");
        // Work begun beforehand can fail outside the switch's own waiting, so both orders are
        // tried.
        if (begunBefore) work.LoadAsync();
        work.LoadForNextScene();
        SceneLoaderBase.SwitchToScene("RoomB");
        Assert.True(finger.Until(() => Now == "RoomB", 3));
    }

    [Theory]
    [InlineData(0), InlineData(0.2), InlineData(0.55), InlineData(1)]
    public void What_is_broken_off_goes_no_further(double moment)
    {
        var (_, finger) = Open("RoomA");
        // Half-done work keeps the switch from finishing, so that Stop meets it still under way at
        // each of the four moments.
        var download = new Download { done = 0.5f };
        download.LoadForNextScene();
        SceneLoaderBase.SwitchToScene("RoomB");
        finger.Wait(moment);
        TransitionHandler.Stop();
        // Removes the last thing the switch waited for. Anything left running after Stop would now
        // carry on to RoomB.
        download.done = 1;
        finger.Wait(2);
        Assert.Equal(("RoomA", false), (Now, SceneLoaderBase.IsLoadingLevel()));
        // The pattern fails for a missing instance as well as for one that is switched off, so
        // either will do.
        Assert.False(ServiceMessage.Instance is { Node.On: true });
        Assert.False(ServiceFade.Instance is { Node.On: true });
    }

    [Fact]
    public void An_emptied_stage_does_not_stay_empty()
    {
        var (world, finger) = Open("RoomB");
        // Neither the scene asked for nor the first one can be had, and the way through the empty
        // scene has already given up RoomB.
        ZUBSettings.settings.first_scene_name = "Nowhere";
        SceneLoaderBase.SwitchViaEmpty("BrokenRoom");
        Assert.True(finger.Until(() => WarningPanel.IsShown, 5));
        finger.Wait(0.5);
        finger.TapAt(new(10, 10));
        // any scene of the game will do; a game without scenes ends
        Assert.True(finger.Until(() => Now != "None" || world.QuitAsked, 5));
    }

    /// <summary>Whatever is asked for at whatever moment, in the end a scene plays and hears the player.</summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void No_hail_of_requests_leaves_the_curtain_closed(int seed)
    {
        var (world, finger) = Open("RoomA");
        // A fixed seed gives the same requests in the same order, so a failure can be played
        // again.
        var random = new Random(seed);
        string[] scenes = ["RoomA", "RoomB", "BrokenRoom", "Nowhere", "None", ""];
        for (int i = 0; i < 300; i++)
        {
            string scene = scenes[random.Next(scenes.Length)];
            switch (random.Next(9))
            {
                // Three of the nine draws are plain switches, with a delay of 0, 0.1 or 0.2
                // seconds.
                case < 3: SceneLoaderBase.SwitchToScene(scene, random.Next(3) * 0.1f); break;
                case 3: SceneLoaderBase.SwitchViaEmpty(scene); break;
                case 4: SceneLoaderBase.SimulateTransition(() => { }, AdsManager.ShowInterstitial); break;
                case 5: SceneLoaderBase.SimulateTransition("here", null); break;
                case 6: TransitionHandler.Stop(); break;
                case 7: PauseManager.TogglePause(); break;
                case 8: world.Input.Minimised(!world.Input.IsMinimised); break;
            }
            // Waits are shorter than 0.7 seconds, so that requests often fall into a switch that
            // is still going on.
            finger.Wait(random.NextDouble() * 0.7);
        }
        // The hail may end with the window put away or the game paused. Both are undone, or the
        // checks below would see that state and not the loader's.
        world.Input.Minimised(false);
        PauseManager.SetPause(false);
        finger.Wait(5);
        Assert.Contains(Now, scenes[..2]);
        Assert.False(SceneLoaderBase.IsLoadingLevel());
        Assert.Equal(1, Time.Scale);
        // One more ordinary switch shows that the loader still works, and that only one scene
        // stays loaded.
        SceneLoaderBase.SwitchToScene(Now == "RoomA" ? "RoomB" : "RoomA");
        finger.Wait(2);
        Assert.Single(world.Scenes.Loaded);
        Assert.Null(world.Input.Under(new(100, 100), out bool control));
        Assert.False(control);      // no curtain in the way
    }

    [Theory]
    [InlineData("RoomA", "RoomB"), InlineData("FeedPassengers", "HarmfulClient")]       // a card of a pause ends the pause as it goes
    public void A_window_put_away_while_the_curtain_closes_stays_paused_until_it_is_back(string from, string to)
    {
        var (world, finger) = Open(from);
        SceneLoaderBase.SwitchToScene(to);
        finger.Wait(0.3);
        world.Input.Minimised(true);
        finger.Wait(3);
        // The switch runs to its end although the time scale is 0, and the pause of the hidden
        // window outlasts it.
        Assert.Equal((to, true, 0f), (Now, PauseManager.IsPaused(), Time.Scale));
        world.Input.Minimised(false);
        // No frame is played in between, so the pause has to end inside the call that brings the
        // window back.
        Assert.Equal((false, 1f), (PauseManager.IsPaused(), Time.Scale));
    }

    [Fact]
    public void The_window_may_close_at_any_moment_of_a_switch()
    {
        // Opened before the first world, so that it hears the errors of all the runs.
        using var log = new HeardLog();
        // Closes a new world after 0, 2, 4 and so on up to 74 frames, to hit the switch at its
        // different stages.
        for (int frames = 0; frames < 75; frames += 2)
        {
            var (world, _) = Open("RoomA");
            SceneLoaderBase.SwitchToScene("RoomB");
            for (int i = 0; i < frames; i++) world.Frame();
            world.Close();
        }
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void Nothing_keeps_a_scene_that_was_left()
    {
        var (world, finger) = Open("RoomA");
        // Weak references let the test watch the old scenes without keeping them alive itself.
        var left = new List<WeakReference>();
        for (int i = 0; i < 20; i++)
        {
            Leave(world, left);
            finger.Wait(1.5);
        }
        // Objects with a finalizer outlive the first collection. The second one takes them once
        // their finalizers have run.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.InRange(left.Count(w => w.IsAlive), 0, 1);       // the last one may still be named somewhere
    }

    /// <summary>
    /// Kept apart from the test, so that no local variable there still holds an old root or lamp
    /// when memory is collected.
    /// </summary>
    static void Leave(World world, List<WeakReference> left)
    {
        left.Add(new(world.Scenes.Active.Root));
        // The lamp is registered as the owner of a handler, a tie that could keep its whole scene
        // alive.
        CoinsController.onAddCoins.Add(world.Scenes.Active.Find("lamp")!.Need<Lamp>(), () => { });      // lives for the whole run, and is not raised here
        SceneLoaderBase.SwitchToScene(Now == "RoomA" ? "RoomB" : "RoomA");
    }
}
