using System.Globalization;
using ZUB.ADS.Core;
using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB.Audio;

/// <summary>
/// Plays sounds by name in groups, each with its own volume and switch. While a scene switch covers the screen,
/// music plays on and everything else is silent.
/// </summary>
public class AudioControllerBase
{
    public const string main_volume_settings_pref = "ZUBMainVolume";
    /// <summary>Beginning of a pause in a list of names: "||0.5" is half a second.</summary>
    public const string PAUSE = "||";

    sealed class State
    {
        public readonly AudioStreamContainer[] groups =
            [.. ZUBSettings.settings.audio_groups.Select((g, i) => new AudioStreamContainer(g, AudioGroupSettings.GetDefaultNameGroup(i)))];
        public bool valid_play = true;
        /// <summary>The scene behind the closed curtain: it has had its say.</summary>
        public Scene? leaving;

        public State()
        {
            AudioListener.Current.Volume = World.Current.Saved.GetFloat(main_volume_settings_pref, 1);
            AudioListener.Current.Paused = false;
            AdsInterop.muteSounds = AudioListener.Current.Volume < 0.01f;
            SceneLoaderBase.OnScreenObscured += ScreenObscured;
            SceneLoaderBase.OnLoadProgressChange += LoadProgress;
        }
    }

    static readonly PerRun<State> state = new(() => new());

    protected AudioControllerBase() { }

    /// <summary>Sounds that were switched off stay off from the first moment, also those that a scene plays by itself.</summary>
    [StartUp(StartPhase.AfterFirstScene)]
    static void Begin() => _ = state.Value;

    // ---- playing

    /// <summary>A request for clips; nothing is heard until it is started.</summary>
    public static AudioHandler Play(params Clip?[]? clips)
    {
        if (clips is not { Length: > 0 }) ZUBDebug.Audio.Error("ArgumentNull - AudioClips can not be empty!");
        else if (clips[0] == null) ZUBDebug.Audio.Error("You're trying to play a NULL AudioClip! Check it.");
        else return new AudioHandler(clips);
        return new AudioHandler(null);
    }

    /// <summary>A request for clips by name, one after the other; an entry such as "||0.5" is a pause between them.</summary>
    public static AudioHandler Play(params string[]? names)
    {
        if (names is not { Length: > 0 })
        {
            ZUBDebug.Audio.Error("ArgumentNull - Audio clip names can not be empty!");
            return new AudioHandler(null);
        }
        if (names.Length == 1) return new AudioHandler(GetSound(names[0]) is { } only ? [only] : null);

        var clips = new List<Clip?>();
        var intervals = new List<float>();
        float pause = 0;
        foreach (string name in names)
        {
            if (name.StartsWith(PAUSE, StringComparison.Ordinal))
            {
                if (float.TryParse(name.AsSpan(PAUSE.Length), CultureInfo.InvariantCulture, out float seconds)) pause += seconds;
            }
            else if (GetSound(name) is { } clip)
            {
                intervals.Add(pause);
                clips.Add(clip);
                pause = 0;
            }
        }
        if (clips.Count == 0)
        {
            ZUBDebug.Audio.Error("No sound was found for a queue! Sound Names: " + string.Join(", ", names));
            return new AudioHandler(null);
        }
        if (pause > 0) intervals.Add(pause);
        return new AudioHandler([.. clips]).Intervals([.. intervals]);
    }

    public static AudioHandler PlayRandom(params string[] names) => names.Length > 0 ? Play(Chance.Of(names)) : Play(names);
    public static AudioHandler PlayRandom(params Clip[] clips) => clips.Length > 0 ? Play(Chance.Of(clips)) : Play(clips);

    /// <summary>Music: if it plays already, it goes on and only its volume changes.</summary>
    public static PlayingSound PlayMusic(string snd_name, float volume = 1, bool loop = true) => Alone(Play(snd_name), AudioGroupSettings.MUSIC, volume, loop);
    public static PlayingSound PlayMusic(Clip clip, float volume = 1, bool loop = true) => Alone(Play(clip), AudioGroupSettings.MUSIC, volume, loop);

    /// <summary>A spoken line; said once, however often it is asked for while it lasts.</summary>
    public static PlayingSound PlayVoice(string snd_name, float volume_override = 1, bool loop = false) => Alone(Play(snd_name), AudioGroupSettings.VOICE, volume_override, loop);

    static PlayingSound Alone(AudioHandler request, int group, float volume, bool loop) =>
        request.Group(group).Volume(volume).AllowDuplicate(false).Loop(loop).Start();

    public static Clip? GetSound(string snd_name) => LocalizationManager.GetSound(snd_name);

    public static int StopSound(string snd_name, float fade_duration = 0) => state.Value.groups.Sum(g => g.StopSound(snd_name, fade_duration));

    /// <summary>Whether a clip of that name is heard in any group.</summary>
    public static bool IsSoundPlaying(string snd_name, bool searchInWholeSequence = false) =>
        state.Value.groups.Any(g => g.IsSoundPlaying(snd_name, searchInWholeSequence));

    /// <summary>Stops everything at once.</summary>
    public static void Release(bool leave_music = false)
    {
        foreach (var group in state.Value.groups)
            if (!leave_music || !group.IsMusicLike()) group.Release();
    }

    // ---- volumes and switches

    public static void SetVolume(float volume, bool save_prefs = false)
    {
        _ = state.Value;
        AudioListener.Current.Volume = volume;
        if (!save_prefs) return;
        World.Current.Saved.Set(main_volume_settings_pref, volume);
        AdsInterop.muteSounds = volume < 0.01f;
    }

    public static float GetVolume()
    {
        _ = state.Value;        // the first use reads the saved volume
        return AudioListener.Current.Volume;
    }

    public static void Mute(bool main_mute, bool save_prefs = false) => SetVolume(main_mute ? 0 : 1, save_prefs);
    public static bool IsMuted() => GetVolume() == 0;

    public static void Pause(bool pause)
    {
        _ = state.Value;
        AudioListener.Current.Paused = pause;
    }

    public static bool IsPaused() => AudioListener.Current.Paused;

    public static void SetSoundsVolume(float volume, bool save_prefs = false) => SetVolumes(false, volume, save_prefs);
    public static void SetMusicVolume(float volume, bool save_prefs = false) => SetVolumes(true, volume, save_prefs);

    static void SetVolumes(bool music_like, float volume, bool save_prefs)
    {
        foreach (var group in GetGroups(music_like)) group.SetVolume(volume, save_prefs);
    }

    public static void MuteAllStreams(bool mute, bool save_prefs = false)
    {
        foreach (var group in state.Value.groups) group.Mute(mute, save_prefs);
    }

    public static void EnableSounds(bool enable, bool save_prefs = false) => MuteAllStreams(!enable, save_prefs);
    public static bool IsEnabledSounds() => !IsMuted() && state.Value.groups.Any(g => !g.IsMuted());

    // ---- groups

    public static AudioStreamContainer GetGroup(int index) => state.Value.groups[index];
    public static IEnumerable<AudioStreamContainer> GetGroups() => state.Value.groups;
    public static IEnumerable<AudioStreamContainer> GetGroups(bool music_like) => state.Value.groups.Where(g => g.IsMusicLike() == music_like);

    /// <summary>A switch for the music on a page of the developers' menu.</summary>
    [Utility.HiddenMenuExtension(Utility.HiddenMenuExtension.Utility)]
    public static void AddMuteMusicToHiddenMenu(Node parent)
    {
        var music = GetGroup(AudioGroupSettings.MUSIC);
        CanvasConstructor.AddToggle(parent, "Enable Music", !music.IsMuted(), (_, on) => music.Mute(!on, false));
    }

    // ---- scene switches

    /// <summary>Whether a scene switch silences what was heard before it.</summary>
    public static void ReleaseOnChangeScene(bool enabled)
    {
        _ = state.Value;
        SceneLoaderBase.OnScreenObscured -= ScreenObscured;
        if (enabled) SceneLoaderBase.OnScreenObscured += ScreenObscured;
    }

    static void ScreenObscured()
    {
        Release(leave_music: true);
        (state.Value.valid_play, state.Value.leaving) = (false, World.Current.Scenes.Active);
    }

    static void LoadProgress(float progress) => state.Value.valid_play = progress > 0.5f;

    /// <summary>False while a scene switch allows no new sounds.</summary>
    public static bool IsValidPlay()
    {
        var s = state.Value;
        if (!SceneLoaderBase.IsLoadingLevel()) (s.valid_play, s.leaving) = (true, null);
        return s.valid_play && s.leaving != World.Current.Scenes.Active;
    }
}
