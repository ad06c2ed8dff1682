/// <summary>What stands after the word of a layer: "f=440 d=.3".</summary>
class Args(string[] w, double length)
{
    readonly Dictionary<string, string> d = w.Skip(1).Select(p => p.Split('=', 2)).ToDictionary(p => p[0], p => p[1]);
    public double N(string k, double other) => d.TryGetValue(k, out var s) ? Synth.D(s.Split('>')[0]) : other;
    public string S(string k, string other) => d.GetValueOrDefault(k, other);
    public bool Has(string k) => d.ContainsKey(k);
    public double Len(double other) => d.ContainsKey("d") ? N("d", other) : length > 0 ? length : other;
    // "200>800>400": a value that glides while the sound lasts (in equal steps of pitch)
    public Func<double, double> Glide(string k, double other)
    {
        var p = d.TryGetValue(k, out var s) ? s.Split('>').Select(Synth.D).ToArray() : [other];
        return u => { if (p.Length == 1) return p[0]; double q = Math.Clamp(u, 0, .9999) * (p.Length - 1); int i = (int)q; return p[i] * Math.Pow(p[i + 1] / p[i], q - i); };
    }
    public (double, double) Pair(string k) { if (!d.TryGetValue(k, out var s)) return (0, 0); var p = s.Split(','); return (Synth.D(p[0]), Synth.D(p[1])); }
}
