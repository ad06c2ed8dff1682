using ZUB.Utility;

namespace ZUB.Audio;

/// <summary>One audio source of a group: plays a clip, or several in a row, and tells when it ends.</summary>
public sealed class AudioStream
{
    readonly AudioSource src;
    readonly AudioStreamContainer container;
    internal bool playing, paused;
    internal bool mute_self;
    internal float volume_self = 1, pitch_self = 1;
    SafeEvent<Action>? onStop;
    AudioSequenceStream? sequence_playing;
    Routine? sequence, sound_stop_monitor, smooth_volume_change_action;

    /// <summary>Runs when the sound ends by itself.</summary>
    public Action? OnComplete { get; internal set; }
    /// <summary>Runs once when the sound stops, for whatever reason.</summary>
    public event Action OnStop { add => onStop += value; remove => onStop -= value; }

    internal AudioStream(AudioSource source, AudioStreamContainer group)
    {
        src = source;
        container = group;
        src.PlaysAtOnce = false;
        group.BindStream(this);
    }

    internal AudioSource Source => src;
    internal AudioStreamContainer Group => container;
    internal AudioSequenceStream? Sequence => sequence_playing;

    // ---- playing

    public PlayingSound Play(AudioHandler handler, bool firstOnly)
    {
        if (!src.Alive())
        {
            ZUBDebug.Audio.Error("Play is called on null AudioSource");
            return PlayingSound.Empty;
        }
        OnComplete = handler.complete_action;
        if (handler.repeats < 0 && OnComplete != null) WarnOfLoop();
        onStop = null;
        onStop += handler.stop_action;
        src.IgnoresPause = handler.ignore_pause;
        src.Group = handler.mixer_group;
        playing = true;
        paused = mute_self = false;
        src.Mute = container.IsMuted();
        SetPitch(handler.pitch);
        SetVolume(handler.volume);

        var clips = handler.audio_clips!;
        if (firstOnly)
        {
            var clip = clips[0]!;
            src.Loop = handler.loop;
            src.Clip = clip;
            src.Time = handler.start_time > 0 && clip.Length > 0 ? handler.start_time % clip.Length : 0;
            src.Play();
            if (!handler.loop && handler.managed_call_stop) StartSoundStopMonitor();
            LogClip("Play");
        }
        else
        {
            src.Loop = false;
            src.Time = 0;
            sequence_playing = new AudioSequenceStream(this, handler);
            if (ZUBDebug.Audio.IsEnabled()) ZUBDebug.Audio.Log("Playing sequence " + string.Join<Clip?>(", ", clips));
            sequence = RoutineHandler.Start(sequence_playing);
        }
        return new PlayingSound(this);
    }

    public void Pause(bool pause)
    {
        if (!src.Alive()) ZUBDebug.Audio.Error("Pause is called on null AudioSource");
        else if (!playing) ZUBDebug.Audio.Error("Pause is called on non-playing AudioStream");
        else if (paused != pause)
        {
            paused = pause;
            if (pause) src.Pause(); else src.Play();
        }
    }

    public void Stop()
    {
        if (!playing) return;
        smooth_volume_change_action?.Stop();
        sequence?.Stop();
        smooth_volume_change_action = sequence = null;
        sequence_playing = null;
        if (!IsAttachedTo(container.src_parent)) container.UnbindStream(this);
        KillSoundStopMonitor();
        playing = paused = false;
        if (src.Alive())
        {
            LogClip("Stopped");
            src.Stop();
            src.Clip = null;
        }
        else ZUBDebug.Audio.Log("Stop is called on null AudioSource");
        OnComplete = null;
        onStop?.InvokeAndClear();
    }

    public void Stop(float fade_duration)
    {
        if (!playing) return;       // a fade would go on into the next sound of this source
        if (src.Alive() && fade_duration > 0)
        {
            if (!src.Loop) fade_duration = Math.Min(fade_duration, GetTimeLeft());
            SetSmoothVolume(fade_duration, 0, Stop);
        }
        else Stop();
    }

    /// <summary>The sound has come to its own end.</summary>
    public void CompleteStream()
    {
        if (!playing) return;
        var done = OnComplete;
        LogClip("Completed");
        Stop();
        try { done?.Invoke(); }
        catch (Exception e) { Utils.LogException(e, "Audio On Complete"); }
    }

    public void StartSoundStopMonitor() => sound_stop_monitor ??= RoutineHandler.Start(Monitor());

    public void KillSoundStopMonitor()
    {
        sound_stop_monitor?.Stop();
        sound_stop_monitor = null;
    }

    IEnumerator Monitor()
    {
        yield return new WaitForEndAudio(this);
        sound_stop_monitor = null;
        CompleteStream();
    }

    // ---- volume, pitch, repetitions

    public void SetVolume(float volume)
    {
        volume_self = volume;
        OnGroupVolume(container.VolumeMultiplierForStreams());
    }

    public void OnGroupVolume(float volume)
    {
        if (src.Alive()) src.Volume = volume_self * volume;
    }

    public void SetMute(bool mute)
    {
        mute_self = mute;
        OnGroupMute();
    }

    internal void OnGroupMute()
    {
        if (src.Alive()) src.Mute = mute_self || container.IsMuted();
    }

    public void SetPitch(float pitch)
    {
        pitch_self = pitch;
        if (src.Alive()) src.Pitch = FollowsTime ? pitch * Time.Scale : pitch;
    }

    internal bool FollowsTime => container.HandleTimeScale && !src.IgnoresPause;

    public void SetOutputMixerGroup(MixerGroup? group)
    {
        if (src.Alive()) src.Group = group;
    }

    /// <summary>How often a running sound is still played; below zero for ever.</summary>
    public void SetLoops(int repetitions)
    {
        if (!src.Alive()) return;
        if (sequence_playing != null)
        {
            src.Loop = false;
            sequence_playing.repeats = repetitions;
            return;
        }
        src.Loop = repetitions < 0;
        if (repetitions < 0) KillSoundStopMonitor();
        else if (repetitions <= 1) StartSoundStopMonitor();
        else LogClip("Set repetitions not supported for started single play. Try set number of repetitions before Start playback.", true);
    }

    public void SetSmoothVolume(float duration, float target, Action? callback = null)
    {
        smooth_volume_change_action?.Stop();
        smooth_volume_change_action = null;
        if (duration > 0)
        {
            smooth_volume_change_action = RoutineHandler.Start(Fade(duration, Math.Clamp(target, 0, 1), callback));
            return;
        }
        SetVolume(target);
        callback?.Invoke();
    }

    IEnumerator Fade(float duration, float target, Action? callback)
    {
        float speed = Math.Abs(volume_self - target) / duration;
        while (volume_self != target)
        {
            yield return null;
            SetVolume(Utils.MoveTowards(volume_self, target, speed * (src.Alive() && src.IgnoresPause ? Time.RealDelta : Time.Delta)));
        }
        smooth_volume_change_action = null;
        callback?.Invoke();
    }

    // ---- questions

    /// <summary>Seconds until the end. A sequence answers its full length.</summary>
    public float GetTimeLeft()
    {
        if (!playing || !src.Alive()) return 0.1f;
        if (sequence_playing != null) return sequence_playing.length;
        return src.Clip == null ? 0 : (float)((src.Clip.Length - src.Time) / Math.Abs(pitch_self));
    }

    public float GetLength()
    {
        if (sequence_playing != null) return sequence_playing.length;
        return !src.Alive() || src.Clip == null ? 0 : (float)(src.Clip.Length / Math.Abs(pitch_self));
    }

    /// <summary>It plays, and its source is still there and on: a loop of the scene's own may have gone with its node.</summary>
    internal bool IsHeard => playing && src.Alive() && (!src.Loop || src.IsPlaying || paused);

    public bool IsPlayingClip(string snd_name, bool searchInWholeSequence) => IsHeard &&
        (src.Clip?.IsCalled(snd_name) == true || searchInWholeSequence && sequence_playing?.clips.Any(c => c?.IsCalled(snd_name) == true) == true);

    public string GetClipName() => src.Alive() ? src.Clip?.Name ?? "" : "";
    public bool IsAttachedTo(Node node) => src.Alive() && src.Node == node;
    public bool IsSequence() => sequence_playing != null;

    public static implicit operator bool(AudioStream? stream) => stream != null && stream.src.Alive();

    internal void WarnOfLoop()
    {
        if (ZUBDebugExtensions.isDevelopmentBuild) LogClip(AudioHandler.wrongOnCompleteSubscribe, true);
    }

    void LogClip(string msg, bool error = false)
    {
        if (!error && !ZUBSettings.settings.audio_controller_debug) return;
        string line = $"Audio: {(src.Alive() ? src.Node.Name : "source is missing")} [{GetClipName()}] {msg}";
        if (error) Log.Error(line); else Log.Info(line);
    }
}
