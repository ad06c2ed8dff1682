namespace Engine;

/// <summary>
/// One playing of a clip as the device hears it. The game's thread writes its wishes, the device's thread reads them
/// before each stretch of sound: single values, so neither ever waits for the other. No wish makes a click, because
/// the loudness always glides.
/// </summary>
sealed class Voice(Mixer mixer, Samples samples, double start)
{
    // A start may be quick, or a wooden knock loses its bite; everything else takes 5 ms.
    const float StartGlide = 1 / 48f, Glide = 1 / 240f;
    /// <summary>The most frames of a file that one sample of the mix may go on.</summary>
    public const int LongestStep = 8;

    // ---- the game's wishes
    public volatile float Loudness = 1, Pitch = 1;
    public volatile bool Loop, Held;
    volatile bool stopped;
    double jump = start;                // seconds; not a number: it goes on where it is

    // ---- what the device tells
    double position;                    // seconds
    volatile bool over;

    // ---- only the device's thread
    double frame;                       // position in frames of the file
    float loudness, glide;

    public Mixer Mixer => mixer;
    public Samples Samples => samples;
    public bool IsOver => over;
    public double Position => Volatile.Read(ref jump) is var j && double.IsNaN(j) ? Volatile.Read(ref position) : j;

    /// <summary>The game has done with it: it only sounds out.</summary>
    public bool IsLeft { get; private set; }
    public void Leave() => IsLeft = true;
    public void Stop() => IsLeft = stopped = true;

    /// <summary>Goes on from another place, with a short fade between.</summary>
    public void Jump(double seconds) => Volatile.Write(ref jump, seconds);

    /// <summary>Adds its next stretch to the sum (two channels). Called by the device's thread only.</summary>
    public void Mix(Span<float> sum, float[] scratch)
    {
        bool stopped = this.stopped;
        if (mixer.WaitsForFiles) WaitForFile();
        if (samples.Opened is not { } c)
        {
            over |= stopped;            // the file is being opened: the sound begins a little later
            return;
        }
        double target = Volatile.Read(ref jump);
        bool jumping = !double.IsNaN(target), loop = Loop;
        if (jumping && loudness == 0)
        {
            frame = Math.Clamp(target * c.Rate, 0, c.Frames - 1);
            glide = target == 0 ? StartGlide : Glide;
            Volatile.Write(ref position, target);
            jumping = Interlocked.CompareExchange(ref jump, double.NaN, target) != target;
        }

        int count = sum.Length / 2;
        double step = Math.Clamp((double)Pitch * c.Rate / Engine.Mixer.Rate, 0, LongestStep);
        int reach = (int)((count + 1 / Glide) * step) + 4;      // so far ahead that a fade still fits in
        bool ending = !loop && frame + reach > c.Frames;
        bool silent = stopped || Held || jumping || ending || step == 0 || !Samples.Has(c, (int)frame, reach, loop);
        if (silent && loudness == 0)
        {
            over |= stopped || ending;
            return;
        }
        float wanted = silent ? 0 : Loudness;
        if (wanted != 0 || loudness != 0) Add(sum, scratch, c, step, wanted, loop);
        frame += count * step;
        if (loop) frame %= c.Frames;
        Volatile.Write(ref position, frame / c.Rate);
    }

    void WaitForFile()
    {
        double from = Position;
        for (samples.Need(from); samples.Opened is not { } c || !Samples.Has(c, (int)(from * c.Rate), c.Rate / 4, Loop); samples.Need(from)) Thread.Sleep(1);
    }

    void Add(Span<float> sum, float[] scratch, Samples.Content c, double step, float wanted, bool loop)
    {
        int first = (int)frame - 1, channels = c.Channels;
        var source = scratch.AsSpan(0, ((int)(sum.Length / 2 * step) + 5) * channels);
        Samples.Read(c, first, source, loop);
        double at = frame - first;
        for (int i = 0; i < sum.Length; i += 2, at += step)
        {
            loudness += Math.Clamp(wanted - loudness, -glide, glide);
            int n = (int)at * channels;
            float t = (float)(at - (int)at);
            float left = Between(source, n, channels, t);
            sum[i] += left * loudness;
            sum[i + 1] += (channels == 1 ? left : Between(source, n + 1, channels, t)) * loudness;
        }
        if (loudness == wanted) glide = Glide;
    }

    // A smooth curve through the four samples around a place: straight lines would sound dull and grainy.
    static float Between(ReadOnlySpan<float> s, int n, int channels, float t)
    {
        float a = s[n - channels], b = s[n], c = s[n + channels], d = s[n + 2 * channels];
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }
}
