/// <summary>
/// One sound that plays, on a node of its own, and goes when it has ended. It tells what becomes of it. A pause holds
/// it, though it does not follow the game's speed.
/// </summary>
public sealed class SoundTrack : Component
{
    /// <summary>Heard each time the clip is through, with the seconds of the next round.</summary>
    public event Action<SoundTrack, float>? complete_action;
    /// <summary>A sound that had to wait begins.</summary>
    public event Action<SoundTrack>? start_action;
    public event Action<SoundTrack>? processing;
    /// <summary>Heard once: whether it came to its end, and where in its clip it was.</summary>
    public event Action<SoundTrack, bool, float, Clip>? destroy_action;

    float firstVolume = 1, firstPitch = 1;
    bool repeats, ownSceneObject;

    public Clip Clip { get; private set; } = null!;
    public bool HasEnded { get; private set; }
    public AudioSource AudioSrc { get; private set; } = null!;
    public float volume { get => AudioSrc.Volume; set => AudioSrc.Volume = value; }
    public float pitch { get => AudioSrc.Pitch; set => AudioSrc.Pitch = value; }
    public float time_position { get; private set; }
    public float playing_time { get; private set; }
    public float life_time { get; private set; }
    /// <summary>It ends after so many seconds of playing.</summary>
    public float loop_time { get; private set; }
    public float delay_time { get; private set; }
    public bool was_started { get; private set; }
    public float length => (float)Clip.Length;

    /// <param name="loop_time">0: once; below 0: for ever; else it is repeated for so many seconds.</param>
    public static SoundTrack PlaySound(Clip clip, float volume, float pitch, float loop_time, float delay_time)
    {
        var track = PlaySound(new Node("[~SOUND]" + clip.Name), clip, volume, pitch, loop_time, delay_time);
        track.ownSceneObject = true;
        return track;
    }

    public static SoundTrack PlaySound(Node node, Clip clip, float volume, float pitch, float loop_time, float delay_time)
    {
        var track = node.Add(new SoundTrack
        {
            Clip = clip, AudioSrc = node.Add(new AudioSource()), firstVolume = volume, firstPitch = pitch, delay_time = delay_time, repeats = loop_time != 0,
            loop_time = loop_time == 0 ? (float)clip.Length : loop_time < 0 ? float.PositiveInfinity : loop_time,
        });
        if (delay_time <= 0) track.Begin();
        return track;
    }

    void Begin()
    {
        was_started = true;
        AudioController.PlaySound(Clip, AudioSrc, StreamGroup.VOICE, firstVolume, repeats, firstPitch);
    }

    /// <summary>Jumps to a second of the clip.</summary>
    public void setTimePosition(float seconds)
    {
        AudioSrc.Time = seconds;
        Go(seconds - time_position);
    }

    void Go(float seconds)
    {
        time_position += seconds;
        playing_time += seconds;
        if (time_position < length || length <= 0) return;
        time_position %= length;
        complete_action?.Invoke(this, time_position);
    }

    protected override void OnUpdate()
    {
        if (AudioListener.Current.Paused) return;
        life_time += Time.RealDelta;
        if (!was_started)
        {
            if (life_time < delay_time) return;
            Begin();
            start_action?.Invoke(this);
        }
        else if (AudioSrc.IsPlaying) Go(Time.RealDelta * pitch);
        else if (!AudioSrc.Loop)
        {
            End(true);
            return;
        }
        if (playing_time < loop_time) processing?.Invoke(this);
        else End(true);
    }

    public void DestroyTrack() => End(false);
    protected override void OnDestroy() => End(false);

    void End(bool atEnd)
    {
        if (HasEnded) return;
        HasEnded = true;
        destroy_action?.Invoke(this, atEnd, time_position, Clip);
        if (Node.IsDestroyed) return;
        if (ownSceneObject) Node.Destroy();
        else
        {
            AudioSrc.Destroy();
            Destroy();
        }
    }
}
