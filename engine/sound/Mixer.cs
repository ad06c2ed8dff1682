namespace Engine;

/// <summary>
/// Adds up all voices that are heard. It knows no sound card: whoever owns the device calls <see cref="Render"/> each
/// time the device wants more, on any thread, and hands the numbers on.
/// <code>
/// AudioListener.Current.Output = new Mixer();      // once the device is open; null again when it is closed
/// mixer.Render(buffer);                            // in the device's callback: 48,000 Hz, two channels, floats
/// </code>
/// Ask for 10 to 20 ms at a time, then a tap is heard within 50 ms. Without an output the game runs just the same.
/// </summary>
public sealed class Mixer
{
    public const int Rate = 48000;

    const int Stretch = 256;            // frames that are mixed at a time
    const int MostVoices = 64;
    const float Ceiling = 0.98f;

    // Replaced as a whole by the game's thread, so the device's thread can walk through it without a lock.
    volatile Voice[] voices = [];
    readonly float[] scratch = new float[(Stretch * Voice.LongestStep + 8) * 2];
    float duck = 1;

    /// <summary>For writing sound into a file faster than it plays: waits until the clips are decoded. Never for a device.</summary>
    public bool WaitsForFiles { get; init; }

    /// <summary>Fills the buffer with the next samples, left and right in turn.</summary>
    public void Render(Span<float> buffer)
    {
        buffer.Clear();
        var playing = voices;
        for (int from = 0; from < buffer.Length; from += Stretch * 2)
        {
            var part = buffer.Slice(from, Math.Min(Stretch * 2, buffer.Length - from));
            foreach (var voice in playing) voice.Mix(part, scratch);
            Limit(part);
        }
    }

    /// <summary>Called by the game's thread only.</summary>
    internal void Add(Voice voice)
    {
        // A device that hangs never ends its voices: then those that the game has done with are dropped.
        bool crowded = voices.Length >= MostVoices;
        voices = [.. voices.Where(v => !v.IsOver && !(crowded && v.IsLeft)), voice];
    }

    // Many sounds at once can add up to more than a device can play. The sum is turned down at once and comes back
    // within a fifth of a second; as long as nothing is too loud, nothing is changed.
    void Limit(Span<float> part)
    {
        for (int i = 0; i < part.Length; i += 2)
        {
            float peak = Math.Max(Math.Abs(part[i]), Math.Abs(part[i + 1]));
            duck += (1 - duck) * 0.0002f;
            if (peak * duck > Ceiling) duck = Ceiling / peak;
            part[i] *= duck;
            part[i + 1] *= duck;
        }
    }
}
