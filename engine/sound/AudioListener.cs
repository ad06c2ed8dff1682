namespace Engine;

/// <summary>The ear of a game: the volume and the pause over all its sounds, and the clock that moves them.</summary>
public sealed class AudioListener
{
    static readonly PerRun<AudioListener> current = new(() =>
    {
        var ear = new AudioListener();
        World.Current.Ticked += ear.Step;
        return ear;
    });

    /// <summary>The ear of the running game.</summary>
    public static AudioListener Current => current.Value;

    readonly List<AudioSource> playing = [];

    /// <summary>Volume of everything, 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Holds all sounds, except those that ignore the pause.</summary>
    public bool Paused { get; set; }

    /// <summary>Where the sounds are mixed for a device. Without one they run just the same, only nobody hears them.</summary>
    public Mixer? Output { get; set; }

    /// <summary>Moves all sounds on by a frame of real time.</summary>
    void Step(float seconds)
    {
        for (int i = playing.Count - 1; i >= 0; i--)
            if (!playing[i].Advance(seconds)) playing.RemoveAt(i);
    }

    internal void Add(AudioSource source)
    {
        if (!playing.Contains(source)) playing.Add(source);
    }
}
