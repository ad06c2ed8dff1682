using System.Runtime.CompilerServices;
using ZUB.Audio;
using ZUB.Localization;
using ZUB.SceneManagement;

namespace Tests;

public class AudioTests
{
    const double Frame = 1 / 60.0;

    readonly World world = new(new() { Draws = false });

    public AudioTests() => LocalizationManager.Initialize(new LocalizationResources());

    sealed class Listener : Component
    {
        public int Frames;
        public IEnumerator WaitFor(object thing) { yield return thing; Frames = Time.Frame; }
    }

    void Play(double seconds)
    {
        for (int i = 0; i < seconds * 60; i++) world.Frame();
    }

    double SecondsUntil(Func<bool> over)
    {
        int frames = 0;
        for (; !over() && frames < 6000; frames++) world.Frame();
        return frames * Frame;
    }

    static double Length(string name) => AudioController.GetSound(name)!.Length;

    [Fact]
    public void Names_and_pauses_play_in_a_row()
    {
        bool done = false;
        var sound = AudioController.Play("hp-1", "||0.5", "knopka", "no such sound", "||1").OnComplete(() => done = true).Start();
        Assert.True(sound.IsSequence());
        Assert.True(AudioController.IsSoundPlaying("knopka", searchInWholeSequence: true));
        Assert.False(AudioController.IsSoundPlaying("KNOPKA"));
        double all = Length("hp-1") + 0.5 + Length("knopka");
        Assert.Equal(all, sound.Length(), 0.2);
        Assert.Equal(all + 1, SecondsUntil(() => done), 0.2);
        Assert.True(sound == null);
    }

    [Fact]
    public void A_routine_waits_for_a_voice_through_a_pause()
    {
        var listener = new Node("listener").Add(new Listener());
        world.Frame();
        int start = world.Clock.Frame;
        listener.Run(listener.WaitFor(AudioController.PlayVoice("hp-1")));
        Play(0.5);
        AudioController.Pause(true);
        Play(10);
        Assert.Equal(0, listener.Frames);
        AudioController.Pause(false);
        Play(10);
        Assert.Equal(Length("hp-1") + 10, (listener.Frames - start) * Frame, 0.1);

        // nothing to wait for: on at once
        listener.Run(listener.WaitFor(AudioController.PlayVoice("no such line")));
        Assert.Equal(world.Clock.Frame, listener.Frames);
    }

    [Fact]
    public void Voices_and_music_are_not_doubled_but_effects_are()
    {
        var voice = AudioController.PlayVoice("hp-1");
        Assert.True(voice == AudioController.PlayVoice("HP-1", 0.5f));
        Assert.Equal(0.5f, voice.Volume());
        Assert.Equal(1, AudioController.StopSound("hp-1"));

        var click = AudioController.PlaySound("knopka");
        Assert.True(click != AudioController.PlaySound("knopka"));
        Assert.Equal(2, AudioController.GetGroup(StreamGroup.FX).GetAllPlaying().Count());
        Play(3);
        AudioController.PlaySound("knopka");
        Assert.Equal(2, AudioController.GetGroup(StreamGroup.FX).src_parent.Components.Count);      // used again

        AudioController.PlayMusic("Kid_Melody_1_Loop");
        Play(70);
        AudioController.PlayMusic("Kid_Melody_2_Loop");
        Assert.False(AudioController.IsSoundPlaying("Kid_Melody_1_Loop"));
        Assert.True(AudioController.IsSoundPlaying("Kid_Melody_2_Loop"));
    }

    [Fact]
    public void A_belt_that_is_switched_off_hums_no_more()
    {
        var belt = new Node("belt");
        AudioController.PlaySound("hall_loop", belt.Add(new AudioSource()), loop: true);
        Play(0.2);
        Assert.True(AudioController.IsSoundPlaying("hall_loop"));
        foreach (bool on in new[] { false, true })
        {
            belt.On = on;
            Assert.False(AudioController.IsSoundPlaying("hall_loop"));
        }
    }

    [SceneContent("A greeting", Set = ContentSet.Developer)]
    sealed class GreetingScene : SceneBuilder
    {
        protected override void Build() => Add("greeter", new Greeter());
    }

    sealed class Greeter : Component
    {
        public PlayingSound? Greeting;
        protected override void OnWake() => Greeting = AudioController.PlayVoice("hp-1");
    }

    [Fact]
    public void A_scene_that_is_opened_at_once_can_speak_as_it_wakes()
    {
        var run = GameRun.Start(new() { Scene = "A greeting", Draws = false });
        for (int i = 0; i < 10; i++) run.Frame();
        Assert.True(run.Scenes.Active.Root.GetBelow<Greeter>()!.Greeting != null);
    }

    [Fact]
    public void A_scene_switch_leaves_only_the_music()
    {
        var run = GameRun.Start(new() { Scene = "A greeting", Draws = false });
        PlayingSound? Greeting() => run.Scenes.Active.Root.GetBelow<Greeter>()?.Greeting;
        bool Until(Func<bool> over)
        {
            for (int i = 0; i < 300 && !over(); i++) run.Frame();
            return over();
        }
        Assert.True(Until(() => Greeting() != null));
        var old = Greeting();
        AudioController.PlayMusic("Kid_Melody_1_Loop");
        SceneLoaderBase.SwitchToScene("A greeting");
        Assert.True(Until(() => old == null));

        // behind the curtain nobody speaks
        bool stopped = false, completed = false;
        Assert.True(AudioController.Play("hp-1").OnStop(() => stopped = true).OnComplete(() => completed = true).Start() == null);
        // but the new scene may do so as it wakes
        Assert.True(Until(() => Greeting() != null));
        Assert.True(AudioController.IsSoundPlaying("Kid_Melody_1_Loop"));
        Assert.True(Until(() => stopped));
        Assert.False(completed);
    }

    /// <summary>Behind the closed curtain the old scene lives on until the new one is ready. What it begins then nobody would end.</summary>
    [Fact]
    public void A_scene_that_is_left_begins_no_sound_for_the_next()
    {
        var (run, finger) = Rooms.Open("RoomA");
        IEnumerator Walk()
        {
            while (true)
            {
                if (!AudioController.IsSoundPlaying("shagi")) AudioController.PlaySound("shagi", loop: true);
                yield return null;
            }
        }
        run.Scenes.Active.Find("lamp")!.Need<Lamp>().Run(Walk());
        finger.Wait(0.1);
        Assert.True(AudioController.IsSoundPlaying("shagi"));
        SceneLoaderBase.SwitchToScene("RoomB");
        Assert.True(finger.Until(() => Rooms.Now == "RoomB", 5));
        Assert.False(AudioController.IsSoundPlaying("shagi"));
    }

    [Fact]
    public void A_mouth_closes_once_however_a_phrase_ends()
    {
        var endings = new (string Name, Action<PlayingSound> End)[]
        {
            ("hp-1", s => { }),
            ("hp-1", s => s.Stop()),
            ("hp-1", s => s.Stop(0.2f)),
            ("hp-1", s => AudioController.Release()),
            ("no such line", s => { }),
        };
        foreach (var (name, end) in endings)
        {
            var heard = new List<bool>();
            end(AudioController.Play(name).StartPhrase(heard.Add)!);
            Play(10);
            Assert.Equal([true, false], heard);
        }
        var twice = new List<bool>();
        var phrase = AudioController.Play("hp-1");
        for (int i = 0; i < 2; i++) { phrase.StartPhrase(twice.Add); Play(10); }
        Assert.Equal([true, false, true, false], twice);
        AudioController.MuteStreams(StreamGroup.VOICE, true);
        Assert.Null(AudioController.Play("hp-1").StartPhrase(_ => Assert.Fail("a mute person moved the mouth")));
    }

    [Fact]
    public void A_developer_hears_of_a_request_that_nobody_started()
    {
        _ = new World(new() { Draws = false, Platform = new() });
        LocalizationManager.Initialize(new LocalizationResources());
        using var log = new HeardLog(about: nameof(Forget));      // the request tells it on the collector's thread
        Forget();
        GC.Collect();
        GC.WaitForPendingFinalizers();
#if DEBUG
        Assert.StartsWith("Sound won't be played", Assert.Single(log.Lines));
#else
        Assert.Empty(log.Lines);        // a family's game keeps no trace of who asked
#endif
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void Forget()
    {
        AudioController.Play("hp-1");
        AudioController.Play("hp-1").DisableWarning();
        AudioController.Play("hp-1").Start();
    }

    [Fact]
    public void Switches_and_volumes_are_remembered_where_they_should_be()
    {
        string folder = Directory.CreateTempSubdirectory("saved").FullName;
        World Run() => GameRun.Start(new() { Scene = "A greeting", Draws = false, Platform = new() { DataFolder = folder } });
        var first = Run();
        AudioController.Mute(true, save_prefs: true);
        AudioController.GetGroup(StreamGroup.FX).SetVolume(0.5f, save_prefs: true);
        AudioController.EnableMusic(false);
        AudioController.MuteStreams(StreamGroup.VOICE, true);
        first.Close();
        var second = Run();
        Assert.Equal(0, AudioListener.Current.Volume);
        Assert.Equal(0.5f, AudioController.GetGroupVolume(StreamGroup.FX));
        Assert.True(AudioController.GetGroup(StreamGroup.MUSIC).IsMuted());
        Assert.False(AudioController.GetGroup(StreamGroup.VOICE).IsMuted());
        second.Close();
        Directory.Delete(folder, true);
    }

    /// <summary>The switch on the cards is for now: nobody wonders tomorrow why there is no music.</summary>
    [Fact]
    public void Music_that_was_switched_off_is_heard_again_after_a_new_start()
    {
        var saved = GameRun.SavedIn(null);
        foreach (bool isOff in new[] { true, false })
        {
            new Finger(GameRun.Start(new() { Draws = false, IsFast = true, Scene = nameof(Scenes.MapNew), Saved = saved })).Wait(0.5);
            Assert.False(AudioController.GetGroup(StreamGroup.MUSIC).IsMuted());
            AudioController.MuteStreams(StreamGroup.MUSIC, isOff);
        }
    }

    [Fact]
    public void A_tick_on_a_sound_switch_means_off()
    {
        AudioController.MuteStreams(StreamGroup.MUSIC, true);
        Toggle Switch(AudioToggle.Toggles type)
        {
            var node = new Node(type.ToString());
            var toggle = node.Add(new Toggle());
            node.Add(new AudioToggle { ToggleType = type });
            return toggle;
        }
        var music = Switch(AudioToggle.Toggles.Music);
        Assert.True(music.IsOn);
        music.IsOn = false;
        Assert.False(AudioController.GetGroup(StreamGroup.MUSIC).IsMuted());

        var all = Switch(AudioToggle.Toggles.Sounds);
        Assert.False(all.IsOn);
        all.IsOn = true;
        Assert.True(AudioController.IsMuted());
        Assert.Equal(0f, world.Saved.GetFloat(AudioControllerBase.main_volume_settings_pref, 1));
        Assert.False(Switch(AudioToggle.Toggles.Vibro).Node.IsActive);      // nothing to shake on a desktop
    }

    [Fact]
    public void In_the_sound_room_every_sound_can_be_found_and_heard()
    {
        var finger = new Finger(GameRun.Start(new() { Scene = "SoundRoom", Draws = false }));
        finger.Find("search").Need<InputField>().Text = "I'm Loffa";      // what she says finds her line
        finger.Wait(0.1);
        finger.Tap("MultiLanguage/hp-1");
        Assert.True(AudioController.IsSoundPlaying("en/MultiLanguage/hp-1", StreamGroup.VOICE));
        finger.Tap("Russian");
        Assert.True(AudioController.IsSoundPlaying("ru/MultiLanguage/hp-1", StreamGroup.VOICE));
    }

    [Fact]
    public void Fades_take_their_time_and_end_with_the_clip()
    {
        var hall = AudioController.PlaySound("hall_loop", loop: true);
        hall.Stop(2);
        Assert.Equal(2, SecondsUntil(() => hall == null), 0.05);
        var line = AudioController.PlayVoice("hp-1");
        line.Time((float)Length("hp-1") - 0.5f).Stop(2);
        Assert.Equal(0.5, SecondsUntil(() => line == null), 0.05);

        // a fade of everything does not reach what is played right afterwards
        AudioController.PlaySound("knopka");
        Play(1);
        AudioController.GetGroup(StreamGroup.FX).StopSounds(0.5f);
        var next = AudioController.PlaySound("win_baggage");
        Play(0.8);
        Assert.Equal((true, 1f), (next.IsPlaying(), next.Volume()));

        var group = AudioController.GetGroup(StreamGroup.FX);
        group.SetVolume(0, 1, save_prefs: false);
        Assert.Equal(1, SecondsUntil(() => group.Volume == 0), 0.1);
    }

    [Fact]
    public void Loops_play_as_often_as_asked()
    {
        bool done = false;
        AudioController.Play("knopka").Loops(3).OnComplete(() => done = true).Start();
        Assert.Equal(3 * Length("knopka"), SecondsUntil(() => done), 0.15);
        var endless = AudioController.Play("knopka", "||0.1").Loop(true).Start();
        Play(20);
        Assert.True(endless.IsPlaying());
    }

    /// <summary>A minute of play as it would be heard, in a file to listen to: AIRPORT_SOUND=minute.wav.</summary>
    [Fact]
    public void In_a_minute_of_play_voices_lie_above_effects_and_effects_above_music()
    {
        var mixer = AudioListener.Current.Output = new Mixer { WaitsForFiles = true };
        var lines = ClipStore.Folder("Sounds/English/MapNew").Take(12).ToArray();
        var effects = new[] { "knopka", "CoinDrop_1", "detali", "other_button" };

        double Loudness(StreamGroup only)
        {
            foreach (var group in Enum.GetValues<StreamGroup>()) AudioController.MuteStreams(group, group != only);
            return Level(Record(mixer, 20, lines, effects));
        }
        var (voice, effect, music) = (Loudness(StreamGroup.VOICE), Loudness(StreamGroup.FX), Loudness(StreamGroup.MUSIC));
        TestContext.Current.SendDiagnosticMessage($"voice {voice:0.0} effect {effect:0.0} music {music:0.0} dB");
        Assert.InRange(voice - music, 12, 22);      // decibels
        Assert.InRange(effect - music, 3, 22);

        AudioController.MuteAllStreams(false);
        var minute = Record(mixer, 60, lines, effects);
        Assert.InRange(minute.Max(Math.Abs), 0.2f, 0.99f);
        if (Environment.GetEnvironmentVariable("AIRPORT_SOUND") is { } file) Wave.Write(file, minute, Mixer.Rate);
    }

    float[] Record(Mixer mixer, int seconds, Clip[] lines, string[] effects)
    {
        AudioController.Release();
        AudioController.PlayMusic("Kid_Melody_1_Loop", 0.5f);
        var sound = new float[seconds * Mixer.Rate * 2];
        const int perFrame = Mixer.Rate / 60 * 2;
        for (int frame = 0; frame < seconds * 60; frame++)
        {
            if (frame % 240 == 0) AudioController.PlaySound(lines[frame / 240 % lines.Length], StreamGroup.VOICE);
            if (frame % 50 == 0) AudioController.PlaySound(effects[frame / 50 % effects.Length]);
            world.Frame();
            mixer.Render(sound.AsSpan(frame * perFrame, perFrame));
        }
        return sound;
    }

    // The mean loudness of the stretches in which something is heard, in decibels.
    static double Level(float[] sound)
    {
        var heard = sound.Chunk(9600).Select(c => c.Average(s => (double)s * s)).Where(power => power > 1e-6).ToArray();
        return 10 * Math.Log10(heard.Average());
    }
}
