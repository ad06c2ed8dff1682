namespace Engine;

/// <summary>
/// Plays one clip at a time. Its position follows the game's clock, not the sound card: a wait for a voice takes
/// equally long in a test, at triple speed and without a device. What is heard follows the position.
/// It falls silent when it or its node is switched off. A routine can wait for its end.
/// </summary>
public sealed class AudioSource : Component, IWait
{
    // Picture and sound may part by this much before the sound is put right; smaller steps would be heard more than the gap.
    const double Apart = 0.2, Together = 0.02;

    readonly AudioListener listener = AudioListener.Current;
    Clip? clip;
    Voice? voice;
    double time;
    float volume = 1, pitch = 1;
    bool mute, loop;

    /// <summary>What it plays. Another clip stops the one before.</summary>
    public Clip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            Stop();
            clip = value;
        }
    }

    /// <summary>Begins by itself when its node appears.</summary>
    public bool PlaysAtOnce { get; set; }

    public bool IsPlaying { get; private set; }
    public float Volume { get => volume; set { volume = value; Follow(); } }
    public bool Mute { get => mute; set { mute = value; Follow(); } }
    public bool Loop { get => loop; set { loop = value; Follow(); } }
    /// <summary>Speed and height of the sound. At 0 it stands still. Nothing plays backwards: the sign does not count.</summary>
    public float Pitch { get => pitch; set { pitch = value; Follow(); } }
    /// <summary>Goes on while the listener is paused.</summary>
    public bool IgnoresPause { get; set; }
    public MixerGroup? Group { get; set; }

    /// <summary>Seconds from the beginning of the clip. Set before playing, it starts there.</summary>
    public double Time
    {
        get => time;
        set
        {
            time = clip == null ? 0 : Math.Clamp(value, 0, clip.Length);
            voice?.Jump(time);
        }
    }

    public int TimeSamples
    {
        get => (int)Math.Ceiling(time * Mixer.Rate);
        set => Time = value / (double)Mixer.Rate;
    }

    protected internal override void OnEnable()
    {
        if (PlaysAtOnce) Play();
    }

    protected internal override void OnDisable() => Stop();

    /// <summary>Begins, or goes on after a pause. If it is playing already, it begins again.</summary>
    public void Play()
    {
        if (clip == null) return;
        if (Node != null && !IsActive) { Log.Warning($"{this} is switched off and stays silent"); return; }
        if (IsPlaying) Time = 0;
        IsPlaying = true;
        listener.Add(this);
        Follow();
    }

    /// <summary>Stands still where it is; <see cref="Play"/> goes on from there.</summary>
    public void Pause()
    {
        IsPlaying = false;
        Follow();
    }

    public void Stop()
    {
        IsPlaying = false;
        time = 0;
        voice?.Stop();
        voice = null;
    }

    bool IWait.IsOver => !IsPlaying && time == 0;      // a pause is no end

    /// <summary>Moves the position on. False once it plays no more.</summary>
    internal bool Advance(float seconds)
    {
        if (!IsPlaying) return false;
        if (!IsHeld) time += seconds * Math.Abs(pitch);
        if (time >= clip!.Length)
        {
            if (!loop || clip.Length <= 0)
            {
                voice?.Leave();         // the device is a little behind: let it finish
                voice = null;
                IsPlaying = false;
                time = 0;
                return false;
            }
            time %= clip.Length;
        }
        Follow();
        return true;
    }

    bool IsHeld => !IsPlaying || listener.Paused && !IgnoresPause;

    /// <summary>Tells the device's side what it should do now.</summary>
    void Follow()
    {
        var mixer = listener.Output;
        bool isNew = IsPlaying && mixer != null && (voice == null || voice.Mixer != mixer || voice.IsOver && (loop || clip!.Length - time > Apart));
        if (isNew) voice = new Voice(mixer!, Decoder.Get(clip!), time);
        if (voice == null) return;
        voice.Loudness = mute ? 0 : volume * listener.Volume * (Group?.Volume ?? 1);
        voice.Pitch = Math.Abs(pitch);
        voice.Loop = loop;
        // Nothing waits for a place in a loop, and a jump in a melody would be heard: loops run freely.
        double ahead = loop ? 0 : voice.Position - time;
        if (ahead < -Apart) voice.Jump(time);
        voice.Held = IsHeld || ahead > (voice.Held ? Together : Apart);
        if (isNew) mixer!.Add(voice);
        voice.Samples.Need(voice.Position);
    }
}
