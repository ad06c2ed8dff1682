using ZUB.Utility;

namespace ZUB.Audio;

/// <summary>Adds the sounds that somebody outside the groups plays (or stopped) to a count. No name means all.</summary>
public delegate void SoundCounter(string? snd_name, ref int counter);

/// <summary>A group of sounds with one volume and one switch. It keeps its audio sources and uses them again.</summary>
public sealed class AudioStreamContainer
{
    public const string settings_volume_pref = "zubgroupvolume", settings_muted_pref = "zubgroupmuted";
    const int ManyStreams = 15;
    const float FadeStep = 0.2f;

    readonly string stream_type_name;
    readonly AudioGroupSettings group_settings;
    readonly List<AudioStream> elements = [];
    float volume, hush = 1;
    bool mute, handle_time_scale;
    Routine? fadeVolumeAction;
    SafeEvent<Action<bool>>? groupMuted;

    public event SoundCounter? OnSoundPlayingRequest, OnStopSound;
    public event Action<float>? OnGroupVolumeChanged;
    public event Action<bool> OnGroupMuted { add => groupMuted += value; remove => groupMuted -= value; }

    internal AudioStreamContainer(AudioGroupSettings settings, string name)
    {
        group_settings = settings;
        stream_type_name = name;
        Solo = settings.isSoloGroup;
        volume = World.Current.Saved.GetFloat(settings_volume_pref + name, 1);
        mute = SavedMute;
        src_parent = new Node($"[{name}] AudioSources");
        src_parent.Keep();
    }

    /// <summary>Holds the group's own sources for the whole run.</summary>
    public Node src_parent { get; }

    // ---- volume and switch

    public float Volume { get => volume; set => SetVolume(value, false); }
    public float VolumeMultiplierForStreams() => volume * hush * group_settings.volume_multiplier;

    /// <summary>Below 1 the group is softer for a while, whatever volume the family has chosen. Whoever lowers it gives it back: see <see cref="Hush"/>.</summary>
    public float Hushed { get => hush; set { hush = value; SetVolume(volume, false); } }

    public void SetVolume(float volume, bool save_prefs)
    {
        if (save_prefs) World.Current.Saved.Set(settings_volume_pref + stream_type_name, volume);
        this.volume = volume;
        float all = VolumeMultiplierForStreams();
        foreach (var stream in elements) stream.OnGroupVolume(all);
        Guard(() => OnGroupVolumeChanged?.Invoke(all));
    }

    /// <summary>Gets there little by little, five steps a second.</summary>
    public void SetVolume(float volume, float duration, bool save_prefs)
    {
        if (duration <= 0) { SetVolume(volume, save_prefs); return; }
        if (save_prefs) World.Current.Saved.Set(settings_volume_pref + stream_type_name, volume);
        fadeVolumeAction?.Stop();
        fadeVolumeAction = RoutineHandler.Start(Fade(Math.Clamp(volume, 0, 1), duration));
    }

    IEnumerator Fade(float target, float duration)
    {
        float step = Math.Abs(volume - target) / duration * FadeStep * 1.001f;      // a hair more, so that rounding asks for no extra step
        while (volume != target)
        {
            yield return Wait.RealSeconds(FadeStep);
            SetVolume(Utils.MoveTowards(volume, target, step), false);
        }
        fadeVolumeAction = null;
    }

    public void Mute(bool mute, bool save_prefs)
    {
        this.mute = mute;
        if (save_prefs) World.Current.Saved.Set(settings_muted_pref + stream_type_name, mute ? 1 : 0);
        foreach (var stream in elements) stream.OnGroupMute();
        groupMuted?.Invoke(mute);
    }

    bool SavedMute => World.Current.Saved.GetInt(settings_muted_pref + stream_type_name) == 1;

    public bool IsMuted() => mute;
    public bool IsMusicLike() => group_settings.isMusicLike;

    /// <summary>A new sound of the group ends the one before.</summary>
    public bool Solo { get; set; }

    /// <summary>Whether sounds get slower and deeper with the game's time.</summary>
    public bool HandleTimeScale
    {
        get => handle_time_scale;
        set
        {
            handle_time_scale = value;
            foreach (var stream in elements) stream.SetPitch(stream.pitch_self);
        }
    }

    // ---- what plays

    public int StopSound(string snd_name, float fade_duration)
    {
        if (string.IsNullOrEmpty(snd_name)) return 0;
        ZUBDebug.Audio.Log($"StopSound {snd_name} with fade {fade_duration}");
        return Stop(snd_name, elements.Where(s => s.IsPlayingClip(snd_name, true)), fade_duration);
    }

    public void StopSounds(float fade_duration) => Stop(null, elements, fade_duration);
    public void Release() => StopSounds(0);

    int Stop(string? snd_name, IEnumerable<AudioStream> streams, float fade_duration)
    {
        var stopped = streams.ToArray();        // a stream may leave the group as it stops
        foreach (var stream in stopped) stream.Stop(fade_duration);
        int count = stopped.Length;
        Guard(() => OnStopSound?.Invoke(snd_name, ref count));
        return count;
    }

    public bool IsSoundPlaying(string snd_name, bool searchInWholeSequence) =>
        !string.IsNullOrEmpty(snd_name) && (elements.Any(s => s.IsPlayingClip(snd_name, searchInWholeSequence)) || IsPlayingElsewhere(snd_name));

    public bool IsSoundPlayingAny() => elements.Any(s => s.IsHeard) || IsPlayingElsewhere(null);

    bool IsPlayingElsewhere(string? snd_name)
    {
        int counter = 0;
        Guard(() => OnSoundPlayingRequest?.Invoke(snd_name, ref counter));
        return counter > 0;
    }

    public PlayingSound? GetPlaying(string? snd_name) =>
        !string.IsNullOrEmpty(snd_name) && elements.Find(s => s.IsPlayingClip(snd_name, true)) is { } stream ? new PlayingSound(stream) : null;

    public IEnumerable<PlayingSound> GetAllPlaying() => elements.Where(s => s.IsHeard).Select(s => new PlayingSound(s)).ToArray();

    /// <summary>In a solo group a new sound ends all others, except those that somebody waits for.</summary>
    public void OnPrepareNewSound()
    {
        if (!Solo) return;
        var (kept, ending) = (elements.Where(s => s.playing && s.OnComplete != null), elements.Where(s => s.playing && s.OnComplete == null));
        foreach (var stream in kept)
            ZUBDebug.Audio.Error($"[{stream_type_name}] Sound {stream.GetClipName()} cannot be stopped due to SOLO playback, as it has listeners for OnComplete.");
        Stop(null, ending, 0);
    }

    // ---- streams

    public AudioStream GetEmpty()
    {
        if (elements.Find(s => !s.playing && s.IsAttachedTo(src_parent)) is { } free) return free;
        ZUBDebug.Audio.Log("Creating new stream on group " + stream_type_name);
        if (ZUBDebugExtensions.isDevelopmentBuild && elements.Count > ManyStreams)
            ZUBDebug.Audio.Error($"Too many [{elements.Count}] sound streams are created for {stream_type_name} group.\nIt is recommended to take measures to reduce their number.\nList active streams now:\n"
                + string.Join('\n', elements.Where(s => s.IsAttachedTo(src_parent)).Select((s, i) => $"{i}. {s.GetClipName()}")));
        return new AudioStream(src_parent.Add(new AudioSource()), this);
    }

    public void BindStream(AudioStream stream) => elements.Add(stream);
    public void UnbindStream(AudioStream stream) => elements.Remove(stream);

    void Guard(Action call)
    {
        try { call(); }
        catch (Exception e) { Utils.LogException(e, "Audio group " + stream_type_name); }
    }
}
