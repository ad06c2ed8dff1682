/// <summary>What every sound goes through: filters and loudness.</summary>
static class Sound
{
    public static double Rms(float[] x) => Math.Sqrt(x.Sum(v => (double)v * v) / Math.Max(1, x.Length));
    public static float[] Filter(float[] x, double[] c)
    {
        var y = new float[x.Length]; double a = 0, b = 0;
        for (int i = 0; i < x.Length; i++) { double v = x[i], o = c[0] * v + a; a = c[1] * v - c[3] * o + b; b = c[2] * v - c[4] * o; y[i] = (float)o; }
        return y;
    }
    public static float[] Resample(float[] x, int from, int to)
    {
        if (from == to) return x;
        var y = new float[(long)x.Length * to / from]; double step = from / (double)to, cut = Math.Min(1, to / (double)from) * .95; const int W = 24;
        for (int i = 0; i < y.Length; i++)
        {
            double c = i * step, s = 0;
            for (int k = Math.Max(0, (int)c - W + 1); k <= Math.Min(x.Length - 1, (int)c + W); k++)
            {
                double d = c - k, w = .5 + .5 * Math.Cos(Math.PI * d / (W + 1)); s += x[k] * w * (Math.Abs(d) < 1e-9 ? cut : Math.Sin(Math.PI * d * cut) / (Math.PI * d));
            }
            y[i] = (float)s;
        }
        return y;
    }
    // Loudness after ITU-R BS.1770 (400 ms blocks, gated)
    public static double Loudness(float[][] ch, int rate)
    {
        int block = Math.Min(ch[0].Length, rate * 2 / 5), hop = Math.Max(1, block / 4); var e = new List<double>();
        var k = ch.Select(c => Filter(Filter(c, Biquad.Shelf(rate)), Biquad.HighPass(rate, 38.135, .5003))).ToArray();
        for (int s = 0; s + block <= ch[0].Length; s += hop) { double p = 0; foreach (var c in k) for (int i = s; i < s + block; i++) p += (double)c[i] * c[i]; e.Add(p / block); }
        double L(double p) => -.691 + 10 * Math.Log10(p + 1e-12);
        var g = e.Where(p => L(p) > -70).ToList(); if (g.Count == 0) return -70; double gate = L(g.Average()) - 10;
        return L(g.Where(p => L(p) > gate).Average());
    }
    public static float[] Level(float[] x, int rate, double lufs, double peak) => Level([x], rate, lufs, peak)[0];
    public static float[][] Level(float[][] ch, int rate, double lufs, double peak)
    {
        for (int pass = 0; pass < 3; pass++)
        {
            double g = Math.Pow(10, (lufs - Loudness(ch, rate)) / 20);
            double top = ch.Max(c => c.Max(Math.Abs)) * g; if (top > peak * 2.2) g *= peak * 2.2 / top;   // short clicks stay quieter instead of being squashed
            ch = Limit(ch.Select(c => c.Select(v => (float)(v * g)).ToArray()).ToArray(), rate, peak);
        }
        return ch;
    }
    // Nothing startles a small child: where 50 ms are louder than "most", they come down to it. All other sounds stay as they are.
    public static float[] Calm(float[] x, int rate, double most)
    {
        int half = rate / 40, n = x.Length; double limit = Math.Pow(10, (most + .691) / 10);
        var heard = Filter(Filter(x, Biquad.Shelf(rate)), Biquad.HighPass(rate, 38.135, .5003));
        var power = Sums(heard.Select(v => (double)v * v));
        var gain = Enumerable.Range(0, n).Select(i => Math.Min(1, Math.Sqrt(limit * 2 * half / Math.Max(1e-9, Between(power, i - half, i + half))))).ToArray();
        if (gain.Min() >= 1) return x;
        var smooth = Sums(gain);
        return x.Select((v, i) => (float)(v * Between(smooth, i - half, i + half) / (Math.Min(n, i + half) - Math.Max(0, i - half)))).ToArray();
    }
    static double[] Sums(IEnumerable<double> x) { double s = 0; return x.Select(v => s += v).Prepend(0).ToArray(); }
    static double Between(double[] sums, int from, int to) => sums[Math.Min(to, sums.Length - 1)] - sums[Math.Max(from, 0)];
    static float[][] Limit(float[][] ch, int rate, double peak)
    {
        int n = ch[0].Length, w = rate / 250; var g = new double[n];
        for (int i = 0; i < n; i++) { double m = 0; foreach (var c in ch) m = Math.Max(m, Math.Abs(c[i])); g[i] = m > peak ? peak / m : 1; }
        if (g.Min() >= 1) return ch;
        var low = new double[n]; for (int i = 0; i < n; i++) { double m = 1; for (int k = Math.Max(0, i - w); k <= Math.Min(n - 1, i + w); k++) m = Math.Min(m, g[k]); low[i] = m; }
        var sum = new double[n + 1]; for (int i = 0; i < n; i++) sum[i + 1] = sum[i] + low[i];
        return ch.Select(c => c.Select((v, i) => { int a = Math.Max(0, i - w), b = Math.Min(n, i + w + 1); return (float)(v * (sum[b] - sum[a]) / (b - a)); }).ToArray()).ToArray();
    }
}
