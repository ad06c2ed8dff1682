using ZUB.Utility;

namespace Tests;

/// <summary>The services that every scene stands on.</summary>
public class ServicesTests
{
    static World NewWorld() => GameRun.Start(new() { Draws = false, Seed = 1, Scene = "RoomA" });

    sealed class Radio : AgentObject<Radio>;

    [Fact]
    public void The_first_agent_wins_and_lives_on()
    {
        var world = NewWorld();
        Radio.CheckAgent();
        var first = Radio.Instance!;
        var second = new Node("late").Add(new Radio());
        world.Frame();
        Assert.True(second.IsDestroyed);
        Assert.Same(first, Radio.Instance);
        world.Scenes.Load("RoomB");
        for (int i = 0; i < 6; i++) world.Frame();
        Assert.Same(first, Radio.Instance);
    }

    [Fact]
    public void An_event_keeps_each_handler_once_and_drops_the_one_that_throws()
    {
        NewWorld();
        int heard = 0;
        Action count = () => heard++, fail = () => throw new InvalidOperationException("no");
        SafeEvent<Action>? e = null;
        e += count;
        e += fail;
        e += count;
        e!.Invoke();
        e.Invoke();
        Assert.Equal((2, 1), (heard, e.Count));
        e += () => e += fail;
        e!.InvokeAndClear();
        Assert.Equal((3, 1), (heard, e.Count));         // what was added meanwhile waits for the next time
    }

    [Fact]
    public void A_handler_may_take_others_off_or_come_again()
    {
        NewWorld();
        var heard = new List<string>();
        SafeEvent<Action>? e = null;
        void Panel() => heard.Add("panel");
        void Again() { heard.Add("again"); e -= Again; e += Again; }
        void Closes() { heard.Add("closes"); e -= Panel; e += Again; }
        e += Closes;
        e += Panel;
        e += Again;
        e += () => heard.Add("last");
        e!.Invoke();
        Assert.Equal(["closes", "again", "last"], heard);
    }

    [Fact]
    public async Task Work_for_the_next_frame_runs_once_a_frame_even_if_it_asks_again()
    {
        var world = NewWorld();
        int runs = 0;
        void Again() { runs++; NextFrameCall.Add(Again); }
        NextFrameCall.Add(Again);
        await Task.Run(() => NextFrameCall.Add(() => runs += 100));
        world.Enter();      // the test may go on in another thread
        for (int i = 0; i < 3; i++) world.Frame();
        Assert.Equal(103, runs);
    }

    [Fact]
    public void Delayed_calls_keep_their_time_and_their_scene()
    {
        var world = NewWorld();
        for (int i = 0; i < 5; i++) world.Frame();
        var calls = new List<string>();
        this.InvokeRepeating(() => calls.Add("tick"), .5f);
        DelayedCallHandler.DelayedCall(() => calls.Add("real"), 1);
        DelayedCallHandler.DelayedCallScaled(() => calls.Add("scaled"), 1.2f);
        DelayedCallHandler.DelayedCall(() => calls.Add("lost"), 1.5f, undestroyable: false);
        for (int i = 0; i < 64; i++) world.Frame();
        Assert.Equal(["tick", "tick", "real"], calls.Order().Reverse());
        Time.Scale = 0;
        for (int i = 0; i < 10; i++) world.Frame();
        Time.Scale = 1;
        world.Scenes.Load("RoomB");
        for (int i = 0; i < 60; i++) world.Frame();
        Assert.Equal("scaled", calls[^1]);
        Assert.DoesNotContain("lost", calls);
        Assert.Throws<ArgumentException>(() => this.InvokeRepeating(() => { }, 0));
    }

    [Fact]
    public void Paths_of_words_and_bundles()
    {
        NewWorld();
        var s = ZUBSettings.settings;
        s.global_bundle_storage_path = "https://example.org/data/LanguageText/";
        s.localized_local_storage = [Languages.Language.English];
        var path = new PathInfo("main", ".locale");
        Assert.Equal("https://example.org/data/LanguageText/AndroidBundles/3/polish.locale", path.Path(Languages.Language.Polish, "", "AndroidBundles", "3", true, true));
        Assert.Equal("here/AndroidBundles/english.locale", path.Path(Languages.Language.English, "here", "AndroidBundles", "3", true, true));
        Assert.Equal("LanguageText/english.locale", path.PathResource(Languages.Language.English, true, false));
        Assert.Equal("LanguageText/Textenglish", new PathInfo("LanguageText/Text", "").PathResource(Languages.Language.English, true, false));
        Assert.Equal((123u, 1u, 1u), (ConstSettings.GetVersionNumber("1.2.3"), ConstSettings.GetVersionNumber("beta"), ConstSettings.GetVersionNumber("")));
    }

    [Fact]
    public void One_wrong_setting_does_not_spoil_the_others()
    {
        var read = ZUBSettings.Parse<ZUBSettingsData>("""{ "transition_method": "Sideways", "audio_groups": [{ "volume_multiplier": 0.5 }], "first_scene_name": "MapNew", "speed": 3, }"""u8.ToArray());
        Assert.Equal(("MapNew", ZUB.SceneManagement.TransitionMethod.Tween, 0.5f), (read.first_scene_name, read.transition_method, read.audio_groups.Single().volume_multiplier));
        Assert.Equal(new ZUBSettingsData().first_scene_name, ZUBSettings.Parse<ZUBSettingsData>("[ broken"u8.ToArray()).first_scene_name);
    }

    [Theory]
    [InlineData(uint.MaxValue, 1, ""), InlineData(0, 2104, "2104"), InlineData(7, 7, "7")]
    public void Version_of_the_bundles(uint custom, uint version, string folder)
    {
        GameRun.Start(new() { Draws = false, Platform = new() { Version = "2.10.4" } });
        var settings = new ZUBSettingsData { custom_global_assets_version = custom };
        Assert.Equal((version, folder), (settings.global_assets_version, settings.global_assets_version_folder));
    }

    [Fact]
    public void Helpers_at_their_edges()
    {
        NewWorld();
        Assert.Equal("ab", Utils.UnencodeHtml("a&#32;&#160;b"));
        Assert.Equal("a&#32", Utils.UnencodeHtml("a&#32"));
        Assert.Equal((Scenes.MapNew, Scenes.None), ("mapnew".ToEnum(Scenes.None), "nowhere".ToEnum(Scenes.None)));
        Assert.True(Utils.HasTimePassed("never", 1));
        Utils.SetCurrentTimeToPref("now");
        Assert.False(Utils.HasTimePassed("now", 1));
        World.Current.Saved.Set("to come", DateTime.Now.AddYears(4).ToBinary().ToString());
        Assert.True(Utils.HasTimePassed("to come", 1));
        Assert.Equal(Utils.GetUID(), Utils.GetUID());
        Assert.Throws<ArgumentException>(() => Utils.GetRandomIndex(new List<int>(), _ => true));
        Assert.Equal((-1, 0), (WeightedRandom.PrecalculatedRandomW([]), WeightedRandom.RandomW([0])));
        var list = new RandomList<int>([1, 2, 3]);
        int[] first = [list.Get(), list.Get(), list.Get()];
        Assert.Equal([1, 2, 3], first.Order());
        Assert.Equal(first[0], list.Get());
    }

    [Fact]
    public void Only_kept_icons_are_thrown_away()
    {
        string data = Directory.CreateTempSubdirectory("icons").FullName, letter = Path.Combine(data, "letter.txt");
        GameRun.Start(new() { Draws = false, Platform = new() { DataFolder = data } });
        foreach (string name in new[] { "../../outside", "a b:c|d", "" }) Assert.Null(ConstSettings.GetStorageIconPath(name));
        string icon = ConstSettings.GetStorageIconPath("some.game-1")!;
        foreach (string file in new[] { icon, letter })
        {
            File.WriteAllText(file, "no picture");
            Assert.False(Texture2DUtils.TryLoadSprite(file, out _));
        }
        Assert.Equal((false, true), (File.Exists(icon), File.Exists(letter)));
        Directory.Delete(data, true);
    }
}
