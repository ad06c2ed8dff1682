using ZUB.Utility;

namespace ZUB.Audio;

/// <summary>
/// A sound that plays. A routine can wait for its end. Once the sound has stopped the handle is empty, equals null,
/// and everything asked of it does nothing.
/// </summary>
public sealed class PlayingSound : IEnumerator
{
    const float NoLength = 0.1f;

    /// <summary>What one gets for a sound that could not be played.</summary>
    public static readonly PlayingSound Empty = new(null);

    readonly bool allowWarnings;
    AudioStream? stream;

    internal PlayingSound(AudioStream? stream)
    {
        if (stream is not { playing: true }) return;
        this.stream = stream;
        allowWarnings = true;
        stream.OnStop += Dispose;
    }

    // ---- changes

    public PlayingSound Volume(float value) => With(s => s.SetVolume(value < 0 ? 1 : value));
    public PlayingSound Pitch(float value) => With(s => s.SetPitch(value));
    public PlayingSound Mute(bool value) => With(s => s.SetMute(value));
    public PlayingSound MixerGroup(MixerGroup? group) => With(s => s.SetOutputMixerGroup(group));
    public PlayingSound Time(float seconds) => With(s => s.Source.Time = seconds);
    public PlayingSound Pause(bool value) => With(s => s.Pause(value));
    public PlayingSound Loops(int times) => With(s => s.SetLoops(times));
    public PlayingSound Loop(bool value) => Loops(value ? -1 : 0);
    public PlayingSound FadeVolume(float target, float duration, Action? callback = null) => With(s => s.SetSmoothVolume(duration, target, callback));

    public PlayingSound OnComplete(Action call)
    {
        if (stream == null) NextFrameCall.Add(call);
        return With(s =>
        {
            s.OnComplete += call;
            if (Loop()) s.WarnOfLoop();
        });
    }

    public PlayingSound OnStop(Action call)
    {
        if (stream == null) NextFrameCall.Add(call);
        return With(s => s.OnStop += call);
    }

    public void Stop() => stream?.Stop();
    public void Stop(float fade_duration) => stream?.Stop(fade_duration);

    PlayingSound With(Action<AudioStream> change)
    {
        if (stream != null) change(stream);
        else if (allowWarnings) ZUBDebug.Audio.Log("Can not access the stream because it is already completed!");
        return this;
    }

    // ---- questions

    public float Volume() => Ask(s => s.volume_self, 1);
    public float Pitch() => Ask(s => s.pitch_self, 1);
    public bool Mute() => Ask(s => s.mute_self, false);
    public bool Loop() => Ask(s => s.Sequence is { } q ? q.repeats < 0 : s.Source.Loop, false);
    public int Loops() => Ask(s => s.Sequence is { } q ? q.repeats : s.Source.Loop ? -1 : 0, 0);
    public MixerGroup? MixerGroup() => Ask(s => s.Source.Group, null);
    public bool IgnoreListenerPause() => Ask(s => s.Source.IgnoresPause, false);
    public float Time() => Ask(s => (float)s.Source.Time, 0);
    public float TimeLeft() => Ask(s => s.GetTimeLeft(), NoLength);
    public float Length() => Ask(s => s.GetLength(), NoLength);
    public Clip? Clip() => stream?.Source.Clip;
    public bool IsPlaying() => stream is { playing: true };
    public bool IsPaused() => stream is { paused: true };
    public bool IsSequence() => stream is { } s && s.IsSequence();

    T Ask<T>(Func<AudioStream, T> question, T otherwise)
    {
        if (stream != null) return question(stream);
        With(_ => { });
        return otherwise;
    }

    /// <summary>The source, if it is one of the group's own.</summary>
    public bool TryGetSource(out AudioSource? source)
    {
        source = stream != null && stream.IsAttachedTo(stream.Group.src_parent) ? stream.Source : null;
        return source != null;
    }

    public static implicit operator float(PlayingSound sound) => sound.TimeLeft();

    // ---- waiting

    public PlayingSound Wait() => this;

    public object? Current => null;
    public bool MoveNext() => stream != null || !AudioControllerBase.IsValidPlay();
    public void Reset() { }

    /// <summary>Lets go of the sound, which plays on.</summary>
    public void Dispose()
    {
        if (stream != null) stream.OnStop -= Dispose;
        stream = null;
    }

    // ---- two handles of the same sound are equal, and all empty ones are

    public static bool operator ==(PlayingSound? a, PlayingSound? b) => ReferenceEquals(a?.stream, b?.stream);
    public static bool operator !=(PlayingSound? a, PlayingSound? b) => !(a == b);
    public override bool Equals(object? other) => stream != null && other is PlayingSound sound && ReferenceEquals(sound.stream, stream);
    public override int GetHashCode() => stream?.GetHashCode() ?? 0;
    public override string ToString() => stream?.GetClipName() ?? "";
}
