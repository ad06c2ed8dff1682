/// <summary>Speaks a line with hts_engine, then makes it clear and calm.</summary>
static class Speech
{
    public static float[] Render(Job j, string tmp, string ruVoice)
    {
        // One to three words: a little slower, since a child has nothing else to guess from. (Much slower is less clear.)
        var v = j.Voice!; double speed = v.Speed * (j.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Length <= 3 ? .94 : 1); string wav = $"{tmp}/{j.Hash}.raw.wav";
        string N(double d) => d.ToString("0.###");
        Tools.Run("hts_engine", "-m", j.Lang == "en" ? Tools.En : ruVoice, "-a", N(v.Formants), "-fm", N(v.Pitch), "-r", N(speed), "-jf", N(v.Lively), "-ow", wav, "-od", wav + ".times", $"{tmp}/{j.Hash}.lab");
        var (x, rate) = Wav.Read(wav); File.Delete(wav);
        var times = File.ReadAllLines(wav + ".times");
        if (v.Effect == "laugh")   // every "h" cuts the voice, or "hee hee hee" runs into one long "heee"
            foreach (var t in times.Select(l => l.Split(' ')).Where(t => t[2].Contains("-hh+")))
            {
                int a = (int)(double.Parse(t[0]) / 1e7 * rate), b = Math.Min(x.Length, (int)(double.Parse(t[1]) / 1e7 * rate));
                for (int i = a; i < b; i++) x[i] *= (float)(1 - .92 * Math.Sqrt(Math.Sin(Math.PI * (i - a) / (b - a))));
            }
        x = Pauses(x, rate, times);
        x = Sound.Resample(x, rate, 32000);
        x = Sound.Filter(x, Biquad.HighPass(32000, 90, .7));
        // The English voice is weak where consonants live (2 to 5 kHz) and hisses above; the Russian one is thin around 1 kHz.
        x = j.Lang == "en" ? Sound.Filter(Sound.Filter(x, Biquad.Peak(32000, 3900, .8, 6)), Biquad.Peak(32000, 7200, 1, -5)) : Sound.Filter(x, Biquad.Peak(32000, 1100, .8, 4));
        x = Trim(x, 32000);
        if (v.Effect == "radio")
        {
            x = Sound.Filter(Sound.Filter(x, Biquad.HighPass(32000, 350, .8)), Biquad.LowPass(32000, 3800, .8));
        }
        return Sound.Calm(Sound.Level(x, 32000, -18, .89), 32000, -9.5);
    }
    // A pause inside a line lasts 0.36 to 0.42 s, so that a child can follow. Lines of "times": from, to (in 100 ns), sound.
    static float[] Pauses(float[] x, int rate, string[] times)
    {
        var o = new List<float>(); int from = 0;
        void Add(int to) { var p = x[Math.Min(from, x.Length)..Math.Clamp(to, Math.Min(from, x.Length), x.Length)]; int f = Math.Min(rate / 125, p.Length / 2); for (int i = 0; i < f; i++) { p[i] *= i / (float)f; p[^(i + 1)] *= i / (float)f; } o.AddRange(p); }
        foreach (var t in times[1..^1].Select(l => l.Split(' ')).Where(t => t[2].Contains("-pau+")))
        {
            double a = double.Parse(t[0]) / 1e7, b = double.Parse(t[1]) / 1e7, half = Math.Min(b - a, .42) / 2;
            Add((int)((a + half) * rate)); o.AddRange(new float[(int)(Math.Max(0, .36 - 2 * half) * rate)]); from = (int)((b - half) * rate);
        }
        Add(x.Length);
        return o.ToArray();
    }
    // 50 ms of silence stay at both ends.
    static float[] Trim(float[] x, int rate)
    {
        int h = rate / 100, n = x.Length / h;
        var e = new double[n];
        for (int i = 0; i < n; i++) for (int k = 0; k < h; k++) e[i] += x[i * h + k] * x[i * h + k];
        double top = e.Max() * Math.Pow(10, -4.2);
        int a = Array.FindIndex(e, q => q > top), b = Array.FindLastIndex(e, q => q > top);
        if (a < 0) throw new Exception("the line is silent");
        var o = x[(Math.Max(0, a - 5) * h)..(Math.Min(n, b + 6) * h)]; int f = rate / 125;
        for (int i = 0; i < f && i < o.Length; i++) { o[i] *= i / (float)f; o[^(i + 1)] *= i / (float)f; }
        return o;
    }
}
