using Airport.Classic;
using ButtonMenu;

namespace Tests;

public class ClassicPiecesTests
{
    static readonly Func<ASoundsHolder1>[] banks =
    [
        () => new MenuSoundAndMusicContainer1(), () => new GameOneSoundAndMusicContainer1(), () => new XRaySoundAndMusicContainer1(),
        () => new PassportControlSoundAndMusicContainer1(), () => new FlyAwaySoundAndMusicContainer1(), () => new DestanationFlyMapSoundAndMusicContainer1(),
        () => new PlaneLandingSoundAndMusicContainer1(), () => new PointOfDestanationSoundAndMusicContainer1(),
    ];

    [Fact]
    public void Every_bank_has_all_its_sounds_in_every_language()
    {
        ClassicRoom.Open();
        foreach (var bank in banks.Select(make => make()))
            foreach (var (language, folder) in new[] { (Languages.Language.English, "en/"), (Languages.Language.Russian, "ru/"), (Languages.Language.Spanish, "en/"), (Languages.Language.Japanese, "en/") })
            {
                bank.ChangeLanguage(language);
                Assert.NotEmpty(bank.GetSounds());
                Assert.All(bank.GetSounds(), s => Assert.True(s.Value != null && (s.Value.Key.StartsWith(folder) || s.Value.Key.StartsWith("neutral/")), $"{bank}, {language}: {s.Key}"));
                Assert.True(bank.GetLenthOfAudioFile("TryOnceMore") > 0, "a line that no bank lists");
            }
    }

    [Fact]
    public void A_line_takes_its_time_also_when_it_is_silent_and_a_missing_one_takes_none()
    {
        var (world, finger) = ClassicRoom.Open();
        var sounds = SoundManager1.Instanse!;
        sounds.SoundSwithc(false);
        float seconds = sounds.Play("IsItGun");
        Assert.InRange(seconds, 0.5f, 10);
        Assert.True(AudioController.IsMuted());
        finger.Wait(seconds - 0.1);
        Assert.True(sounds.IsPlaying());
        finger.Wait(0.2);
        Assert.False(sounds.IsPlaying());
        Assert.True(sounds.HasSaid("co-6"));
        Assert.Equal((0, 0), (sounds.Play("nobody made this"), sounds.SoundPlay("ScanerOn")));
        Assert.False(sounds.HasSaid("co-6"));
    }

    [Fact]
    public void Loffa_is_heard_when_she_drinks()
    {
        var (world, finger) = ClassicRoom.Open();
        var animator = ClassicRoom.The<Loffa1>(world).Node.Need<Animator>();
        animator.States["drink"] = new() { Seconds = 1, Next = "idle" };
        animator.Play("drink");
        Assert.True(finger.Until(() => AudioController.IsSoundPlaying("Vumpo vzala bytulky"), 0.2));
        finger.Wait(0.5);
        Assert.False(AudioController.IsSoundPlaying("Vumpo piet"));
        Assert.True(finger.Until(() => AudioController.IsSoundPlaying("Vumpo piet"), 1));
    }

    [Fact]
    public void The_settings_begin_switched_on_and_bags_are_counted_from_three_to_seven()
    {
        var (world, _) = ClassicRoom.Open();
        var settings = PlayerSettings1.Instance;
        Assert.True(settings.IsSoundPlay() && settings.IsMusicPlay());
        Assert.Equal(30, world.Saved.GetInt("Language"));
        var counts = new List<int>();
        for (int i = 0; i < 6; i++)
        {
            counts.Add(settings.GetCountOfPlayedGameInGame2());
            settings.PlayedGameInGame2();
        }
        Assert.Equal([3, 4, 5, 6, 7, 3], counts);
    }

    /// <summary>Older versions had a sound switch of their own; the volume is what the whole game remembers.</summary>
    [Theory]
    [InlineData(0, null, false), InlineData(0, 1f, true), InlineData(1, null, true)]
    public void Sound_that_was_switched_off_in_an_older_version_stays_off(int older, float? volume, bool isHeard)
    {
        var (_, finger) = GamePlay.Open(Scenes.ClassicPassportDesk, seed: 1, set: ContentSet.Classic, remembers: saved =>
        {
            foreach (var (key, value) in new[] { ("WasFirstInit", 1), ("Music", 1), ("Sound", older) }) saved.Set(key, value);
            if (volume is { } loudness) saved.Set(AudioController.main_volume_settings_pref, loudness);
        });
        finger.Wait(0.5);
        Assert.Equal(isHeard, !AudioController.IsMuted());
    }

    /// <summary>A table or a map lies over people: they must not laugh when a finger taps it.</summary>
    [Theory]
    [InlineData(Scenes.XRay, "gameWithItems", "officer"), InlineData(Scenes.Menu, "big map", "WumpoPapa")]
    public void Nobody_behind_the_game_hears_a_tap(Scenes scene, string cover, string hidden)
    {
        var (world, finger) = GamePlay.Open(scene, seed: 1, set: ContentSet.Classic);
        Assert.True(finger.Until(() => world.Scenes.Active.Find(cover)?.IsActive == true, 60));
        finger.Wait(2);
        var body = finger.Find(hidden).Place + new Vector2(0, 1);
        Assert.NotEqual(hidden, world.Input.Under(Camera.Main!.ToScreen(body), out _)?.Name);
    }

    // ---- the pause board

    [Fact]
    public void The_board_holds_the_game_until_it_is_taken_up_again()
    {
        var (world, finger) = ClassicRoom.Open();
        var menu = ClassicRoom.The<ClickOnMenu1>(world);
        finger.Wait(1);
        float seconds = SoundManager1.Instanse!.Play("IsItGun");
        finger.Tap("menu");
        finger.Tap("menu");             // it still comes down: nothing happens
        finger.Wait(0.6);
        Assert.Equal((true, 0f, true), (menu.isClicked, Time.Scale, AudioListener.Current.Paused));
        finger.Wait(seconds);
        // another pause in between changes nothing
        finger.Press(Key.Escape);
        finger.Wait(0.5);
        finger.Press(Key.Escape);
        finger.Wait(0.5);
        Assert.Equal((0f, true), (Time.Scale, AudioListener.Current.Paused));

        finger.Tap("menu");
        finger.Wait(0.1);
        Assert.Equal((1f, false), (Time.Scale, AudioListener.Current.Paused));
        Assert.True(SoundManager1.Instanse!.IsPlaying(), "the line was lost");
        finger.Wait(seconds);
        Assert.False(SoundManager1.Instanse!.IsPlaying());
    }

    /// <summary>What a family has switched off anywhere stays off, is shown everywhere, and can be switched on again.</summary>
    [Theory]
    [InlineData(Scenes.Menu), InlineData(Scenes.ClassicPassportDesk), InlineData(Scenes.XRay)]
    public void Board_and_card_have_the_same_switches(Scenes scene)
    {
        var (world, finger) = GamePlay.Open(Scenes.MapNew, seed: 1, set: ContentSet.Classic);
        finger.Wait(1);
        bool[] Heard() => [!AudioController.IsMuted(), !StreamGroup.MUSIC.Container().IsMuted()];
        bool[] Crosses() => [.. new[] { "button_sound_on", "button_music_on" }.Select(b => !finger.Find(b).Find("cross")!.On)];
        bool[] Card() => [.. new[] { "Sounds", "Music" }.Select(b => !finger.Find(b).Need<Toggle>().IsOn)];
        void Press(params string[] buttons)
        {
            foreach (string button in buttons)
            {
                if (button == "Escape") finger.Press(Key.Escape); else finger.Tap(button);
                finger.Wait(0.7);
            }
        }
        StreamGroup.MUSIC.Container().Mute(true, save_prefs: false);
        GamePlay.GoTo(finger, scene);
        finger.Wait(1);
        Assert.Equal([true, false], Heard());

        Press("menu");
        Assert.Equal([true, false], Crosses());
        Press("button_music_on", "button_sound_on");
        Assert.Equal([false, true], Heard());
        Press("Escape");
        Assert.Equal([false, true], Card());
        Press("Sounds", "Music", "Escape");
        Assert.Equal([true, false], Heard());
        Assert.Equal([true, false], Crosses());
        Assert.Equal(0, world.Saved.GetInt("Music", 1));
    }

    [Fact]
    public void A_flag_changes_the_voices_of_its_scene_only_and_the_door_asks_before_it_leads_out()
    {
        var (world, finger) = ClassicRoom.Open();
        finger.Wait(1);
        finger.Tap("menu");
        finger.Wait(0.7);
        finger.Tap("flag Russian");
        Assert.Equal([false, true], new[] { "flag English", "flag Russian" }.Select(f => finger.Find(f).Find("tick")!.On));
        SoundManager1.Instanse!.Play("IsItGun");
        Assert.StartsWith("ru/", SoundManager1.Instanse.Phrase!.Key);
        Assert.StartsWith("en/", new MenuSoundAndMusicContainer1().GetSounds()["Egypt"]!.Key);

        foreach (string answer in new[] { "button_no", "button_yes" })
        {
            finger.Tap("button_door");
            finger.Wait(0.7);
            Assert.False(world.QuitAsked);
            finger.Tap(answer);
            finger.Wait(0.7);
        }
        Assert.True(world.QuitAsked);
    }

    [Fact]
    public void Its_house_leads_to_the_ticket_hall_with_sound()
    {
        var (_, finger) = ClassicRoom.Open();
        finger.Wait(1);
        finger.Tap("menu");
        finger.Wait(0.6);
        finger.Tap("button_home");
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.Menu, 5));
        Assert.Equal((1f, false), (Time.Scale, AudioListener.Current.Paused));
    }

    [Fact]
    public void A_board_that_comes_down_while_the_child_leaves_does_not_hold_the_next_scene()
    {
        var (world, finger) = ClassicRoom.Open();
        var menu = ClassicRoom.The<ClickOnMenu1>(world);
        finger.Wait(1);
        finger.Press(finger.PointOf(menu.Node));
        SceneLoader.SwitchToScene(Scenes.MapNew)!.AnimationDuration(1);
        finger.Release();
        Assert.True(finger.Until(() => !menu.Node.Need<Button>().Interactable, 0.1), "the board does not come down");
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap && !SceneLoader.IsLoadingLevel(), 10));
        Assert.Equal((1f, false), (Time.Scale, AudioListener.Current.Paused));
    }

    // ---- people

    [Fact]
    public void An_event_carries_the_next_state_and_walking_ends_with_the_next_one()
    {
        var (world, finger) = ClassicRoom.Open();
        var loffa = ClassicRoom.The<Loffa1>(world);
        void Go(string state) => EventsManager1.Instance.TriggerEvent("LoffaChangeState", state);

        float start = loffa.Node.Place.X;
        Go("JoyRunState");
        finger.Wait(1);
        Assert.Equal("spec_run", loffa.Animator.Current);
        Assert.Equal(start + 2, loffa.Node.Place.X, 0.05f);
        Go("nobody knows this");
        finger.Wait(1);
        Assert.Equal(start + 2, loffa.Node.Place.X, 0.05f);
        Go("IdleState");
        Assert.Equal("idle", loffa.Animator.Current);

        SoundManager1.Instanse!.Play("IsItGun");
        Go("IdleTalkState");
        finger.Wait(0.3);
        Assert.Equal("talk", loffa.Animator.Current);
        Assert.True(finger.Until(() => loffa.Animator.Current == "idle", 10));
        Assert.False(SoundManager1.Instanse!.IsPlaying());
    }

    sealed class Counts(List<string> log) : StateHook
    {
        public override void OnStateEnter() => log.Add("enter");
        public override void OnStateExit() => log.Add("exit");
        public override void OnDestroy() => log.Add("end");
    }

    [Fact]
    public void Who_is_hidden_and_comes_back_begins_with_new_hooks()
    {
        var (world, finger) = ClassicRoom.Open();
        var loffa = ClassicRoom.The<Loffa1>(world);
        var log = new List<string>();
        loffa.Hooks["idle"] = () => new Counts(log);
        loffa.Animator.Play("joy");
        finger.Wait(0.1);
        loffa.Animator.Play("idle");
        finger.Wait(0.1);
        loffa.Node.On = false;
        finger.Wait(0.1);
        loffa.Node.On = true;
        finger.Wait(0.1);
        loffa.Animator.Play("joy");
        finger.Wait(0.1);
        Assert.Equal(["exit", "enter", "end", "enter", "exit"], log);
    }

    [Fact]
    public void Two_delayed_events_keep_their_own_names()
    {
        var (_, finger) = ClassicRoom.Open();
        var heard = new List<string>();
        foreach (string name in new[] { "first", "second" })
            EventsManager1.Instance.StartListening(name, (string argument) => heard.Add(name + argument), Invoker1.Instance);
        Invoker1.Instance!.InVoke("first", " a", 0.2f);
        Invoker1.Instance!.InVoke("second", " b", 0.1f);
        finger.Wait(0.5);
        Assert.Equal(["second b", "first a"], heard);
    }
}
