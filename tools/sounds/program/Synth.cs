using System.Globalization;

/// <summary>Adds up the layers of a recipe.</summary>
static class Synth
{
    public const int Rate = 32000;
    public static double D(string s) => double.Parse(s, CultureInfo.InvariantCulture);

    // A loop is rendered a little longer; its end is faded into its beginning with equal power.
    public static float[] Loop(double seconds, int rate, Func<double, float[]> make)
    {
        int n = (int)Math.Round(seconds * rate), f = Math.Min(n / 3, rate / 3); var x = make(seconds + f / (double)rate); Array.Resize(ref x, n + f);
        var o = x[..n];
        for (int i = 0; i < f; i++) { double a = i / (double)f * Math.PI / 2; o[i] = (float)(x[i] * Math.Sin(a) + x[n + i] * Math.Cos(a)); }
        return o;
    }

    public static float[] Layer(string recipe, double length, int rate, string tmp = "")
    {
        var sum = new List<float>(); int seed = 7;
        foreach (var l in recipe.Split(" + "))
        {
            var w = l.Trim().Split(' ', StringSplitOptions.RemoveEmptyEntries); var a = new Args(w, length);
            var x = new Word(a, rate, new Random(seed++), tmp).Render(w[0]); int at = (int)(a.N("at", 0) * rate); float v = (float)a.N("v", 1);
            while (sum.Count < at + x.Length) sum.Add(0);
            for (int i = 0; i < x.Length; i++) sum[at + i] += v * x[i];
        }
        return sum.ToArray();
    }
}
