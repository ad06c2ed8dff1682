using ZUB.Utility;

namespace ZUB.Audio;

/// <summary>
/// A sound request: says what to play and how, and plays nothing until it is started.
/// <code>yield return AudioController.Play("hp-1", "||0.5", "hp-6").LikeVoice().Wait();</code>
/// </summary>
public sealed class AudioHandler
{
    internal const string wrongOnCompleteSubscribe =
        "You are trying to add a listener to the OnComplete event, while the sound is in the loop. Under these conditions, the event will never be triggered.\n" +
        "You can use the Onstop event that will be triggered when sound is interrupted.\n" +
        "The subscription will still be successful if you are confident that you are doing.";

    const float RefusedStopDelay = 1;

    internal Clip?[]? audio_clips;
    internal float[]? intervals;
    internal float volume = 1, pitch = 1, start_time;
    internal bool loop, ignore_pause, managed_call_stop = true;
    internal int repeats;
    internal MixerGroup? mixer_group;
    internal Action? complete_action, stop_action;
    int stream_group_id;
    bool duplicates_allowed = true;
    PlayingSound? playingSound;
    string? start_call_stack;

    internal AudioHandler(Clip?[]? clips)
    {
        audio_clips = clips;
        if (clips != null && ZUBDebugExtensions.isDevelopmentBuild) start_call_stack = Environment.StackTrace;
        else GC.SuppressFinalize(this);
    }

    /// <summary>Tells developers of a request that nobody started.</summary>
    ~AudioHandler()
    {
        if (start_call_stack != null) Log.Error("Sound won't be played because you did not call Start()\n" + start_call_stack);
    }

    /// <summary>It may stay unheard: nobody has to be told.</summary>
    public AudioHandler DisableWarning()
    {
        start_call_stack = null;
        return this;
    }

    public bool isSoundStarted => playingSound is { } sound && sound.IsPlaying();

    // ---- what has to be said before the start

    public AudioHandler Group(int group) => Before("Group", () => stream_group_id = group);
    public AudioHandler Group(StreamGroup group) => Group((int)group);
    public AudioHandler LikeVoice() => Group(AudioGroupSettings.VOICE);
    public AudioHandler LikeMusic() => Group(AudioGroupSettings.MUSIC);
    /// <summary>False: a sound of the same name that already plays in the group goes on instead.</summary>
    public AudioHandler AllowDuplicate(bool allow) => Before("AllowDuplicate", () => duplicates_allowed = allow);
    public AudioHandler IgnorePause(bool ignore) => Before("Ignore Pause", () => ignore_pause = ignore);
    /// <summary>Seconds of silence before each clip; one more entry follows the last clip.</summary>
    public AudioHandler Intervals(float[]? seconds) => Before("Intervals", () => intervals = seconds);
    public AudioHandler StartTime(float seconds) => Before("StartTime", () => start_time = seconds);

    public AudioHandler AddIntervals(float[]? seconds) => Before("Intervals", () =>
    {
        if (seconds is not { Length: > 0 }) return;
        if (intervals == null) { intervals = seconds; return; }
        intervals = [.. intervals];
        for (int i = 0; i < Math.Min(intervals.Length, seconds.Length); i++) intervals[i] += seconds[i];
    });

    AudioHandler Before(string setting, Action set)
    {
        if (isSoundStarted) ZUBDebug.Audio.Log($"Can't be changed {setting} after start");
        else set();
        return this;
    }

    /// <summary>The end of the sound is left to the caller.</summary>
    public AudioHandler DisableManagedStopCall() { managed_call_stop = false; return this; }

    // ---- what also changes a running sound

    public AudioHandler Volume(float value)
    {
        volume = value < 0 ? 1 : value;
        return Running(s => s.Volume(volume));
    }

    public AudioHandler Pitch(float value)
    {
        pitch = value;
        return Running(s => s.Pitch(value));
    }

    public AudioHandler Loop(bool value) => Loops(value ? -1 : 0);

    /// <summary>How often the clips are played; below zero for ever.</summary>
    public AudioHandler Loops(int times)
    {
        repeats = times;
        loop = times < 0;
        return Running(s => s.Loops(times));
    }

    public AudioHandler MixerGroup(MixerGroup? group)
    {
        mixer_group = group;
        return Running(s => s.MixerGroup(group));
    }

    /// <summary>When the sound ends by itself.</summary>
    public AudioHandler OnComplete(Action call)
    {
        if (isSoundStarted) playingSound!.OnComplete(call); else complete_action += call;
        return this;
    }

    /// <summary>When the sound ends for whatever reason.</summary>
    public AudioHandler OnStop(Action call)
    {
        if (isSoundStarted) playingSound!.OnStop(call); else stop_action += call;
        return this;
    }

    AudioHandler Running(Action<PlayingSound> change)
    {
        if (isSoundStarted) change(playingSound!);
        return this;
    }

    public AudioHandler SetVolume(float value) => Volume(value);
    public AudioHandler SetLoop(bool value) => Loop(value);
    public AudioHandler SetPitch(float value) => Pitch(value);
    public AudioHandler SetIgnorePause(bool value) => IgnorePause(value);
    public AudioHandler SetIntervals(float[]? value) => Intervals(value);
    public AudioHandler SetMixerGroup(MixerGroup? value) => MixerGroup(value);

    public float Volume() => volume;
    public float Pitch() => pitch;
    public bool Loop() => loop;

    // ---- the start

    public PlayingSound Start() => Start(null);
    public PlayingSound Play() => Start(null);
    public PlayingSound Play(AudioSource? source) => Start(source);

    /// <summary>Starts on a source of the caller's, or on one of the group's.</summary>
    public PlayingSound Start(AudioSource? source)
    {
        DisableWarning();
        if (audio_clips is not { Length: > 0 })
        {
            if (complete_action != null) NextFrameCall.Add(complete_action);
            if (stop_action != null) NextFrameCall.Add(stop_action);
            return PlayingSound.Empty;
        }
        if (!AudioControllerBase.IsValidPlay())
        {
            if (stop_action != null) DelayedCallHandler.DelayedCallScaled(stop_action, RefusedStopDelay);
            return PlayingSound.Empty;
        }
        var group = AudioControllerBase.GetGroup(stream_group_id);
        if (!duplicates_allowed && group.GetPlaying(audio_clips[0]?.Key) is { } running) return playingSound = TakeOver(running);

        group.OnPrepareNewSound();
        var stream = source != null ? new AudioStream(source, group) : group.GetEmpty();
        playingSound = stream.Play(this, firstOnly: audio_clips.Length == 1 && repeats <= 1 && intervals == null);
        complete_action = null;     // it lives on the stream now
        return playingSound;
    }

    // The same sound plays already: it goes on as this request wishes.
    PlayingSound TakeOver(PlayingSound running)
    {
        if (complete_action != null) running.OnComplete(complete_action);
        if (stop_action != null) running.OnStop(stop_action);
        running.Volume(volume).Pitch(pitch).MixerGroup(mixer_group);
        return running.IsSequence() ? running.Loops(repeats) : running.Loop(loop);
    }

    /// <summary>The sound to wait for; starts it if it does not play.</summary>
    public PlayingSound Playing() => isSoundStarted ? playingSound! : Start();
    public PlayingSound Wait() => Playing();

    /// <summary>
    /// Speaks: <paramref name="talking"/> hears true at the start and false once at the end, however it ends.
    /// Null when voices are switched off.
    /// </summary>
    public PlayingSound? StartPhrase(Action<bool> talking)
    {
        if (!isSoundStarted) LikeVoice();
        if (AudioControllerBase.GetGroup(stream_group_id).IsMuted()) return null;
        bool talks = true;
        talking(true);
        OnStop(() => { if (talks) talking(talks = false); });      // a request may be started again
        return Playing();
    }

    /// <summary>The seconds that are left; a request that does not play yet is started.</summary>
    public static implicit operator float(AudioHandler request) => request.isSoundStarted ? request.playingSound!.TimeLeft() : request.Start().Length();

    /// <summary>Length of all clips and the pauses before them.</summary>
    internal float FullLength()
    {
        float length = 0.1f, pause = 0;
        for (int i = 0; i < audio_clips!.Length; i++)
        {
            if (i < intervals?.Length) pause += intervals[i];
            if (audio_clips[i] is not { } clip) continue;
            length += pause + (float)(clip.Length / Math.Abs(pitch)) + Time.Delta;
            pause = 0;
        }
        return length + pause;
    }
}
