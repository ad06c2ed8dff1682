/// <summary>One word of a recipe: a sound of its own.</summary>
sealed class Word(Args a, int rate, Random rnd, string tmp)
{
    readonly double len = a.Len(.2);
    readonly int n = (int)(a.Len(.2) * rate);
    float[] x = new float[(int)(a.Len(.2) * rate)];

    public float[] Render(string kind)
    {
        switch (kind)
        {
            case "tone": Tone(); break;
            case "noise": Wind(); break;
            case "bell": Bell(); break;
            case "wood": Wood(); break;
            case "thump": Thump(); break;
            case "motor": Motor(); break;
            case "bubbles": Bubbles(); break;
            case "rustle": Rustle(); break;
            case "steps": Steps(); break;
            case "voice": Laugh(); break;
            case "crowd": Crowd(); break;
            case "play": Notes(); break;
            default: throw new Exception($"unknown effect word '{kind}'");
        }
        return x;
    }

    double Noise() => rnd.NextDouble() * 2 - 1;

    void Envelope(double attack, double release)
    {
        attack = a.N("a", attack); release = a.N("r", release); double k = a.N("k", 0); var (tf, td) = a.Pair("trem");
        for (int i = 0; i < n; i++)
        {
            double t = i / (double)rate, e = Math.Min(1, t / Math.Max(attack, 1e-4)) * Math.Min(1, (len - t) / Math.Max(release, 1e-4));
            e = Math.Sin(e * Math.PI / 2); if (k > 0) e *= Math.Exp(-t / k);
            x[i] *= (float)(e * (1 - td * (.5 + .5 * Math.Cos(2 * Math.PI * tf * t))));
        }
    }

    void Tone()
    {
        var f = a.Glide("f", 440); var (vf, vd) = a.Pair("vib"); double ph = 0; string w = a.S("w", "sine");
        for (int i = 0; i < n; i++)
        {
            double u = i / (double)n, t = i / (double)rate; ph += f(u) * (1 + vd * Math.Sin(2 * Math.PI * vf * t)) / rate; double q = 2 * Math.PI * ph;
            x[i] = (float)(w switch
            {
                "soft" => Math.Sin(q) + .35 * Math.Sin(2 * q) + .15 * Math.Sin(3 * q) + .05 * Math.Sin(4 * q),
                "reed" => Math.Sin(q) + .5 * Math.Sin(3 * q) + .3 * Math.Sin(5 * q) + .12 * Math.Sin(7 * q) + .2 * Math.Sin(2 * q),
                _ => Math.Sin(q),
            });
        }
        Envelope(.006, Math.Min(.05, len / 3));
    }

    void Wind()
    {
        var f = a.Glide("f", 1000); double q = a.N("q", 1), lo = 0, bp = 0, lo2 = 0, bp2 = 0;
        for (int i = 0; i < n; i++)
        {
            double g = 2 * Math.Sin(Math.PI * Math.Min(f(i / (double)n), rate / 7.0) / rate), r = 1 / Math.Max(q, .3);
            lo += g * bp; bp += g * (Noise() - lo - r * bp);
            lo2 += g * bp2; bp2 += g * (bp - lo2 - r * bp2); x[i] = (float)bp2;
        }
        Envelope(.02, Math.Min(.1, len / 2)); Unit(x);
    }

    // Glass, coin, chime
    void Bell()
    {
        double f = a.N("f", 1200), k = a.N("ring", len / 4); double[] m = a.S("m", "") == "metal" ? [1, 2.32, 4.25, 6.6] : [1, 2.01, 3.02, 5.1], v = [1, .4, .18, .07];
        for (int i = 0; i < n; i++) { double t = i / (double)rate; for (int p = 0; p < 4; p++) if (f * m[p] < rate * .42) x[i] += (float)(v[p] * Math.Sin(2 * Math.PI * f * m[p] * t) * Math.Exp(-t / k * (1 + p * .8))); }
        Envelope(.002, len / 3);
    }

    // Knock, click, marimba bar
    void Wood()
    {
        double f = a.N("f", 600), k = a.N("ring", .04), y = 0;
        for (int i = 0; i < n; i++)
        {
            double t = i / (double)rate; y += .35 * (Noise() - y);
            x[i] = (float)(Math.Sin(2 * Math.PI * f * t) * Math.Exp(-t / k) + .3 * Math.Sin(2 * Math.PI * f * 2.9 * t) * Math.Exp(-t / k * 2.5) + .35 * y * Math.Exp(-t / .004));
        }
        Envelope(.001, len / 3);
    }

    // Something soft and heavy
    void Thump()
    {
        double f = a.N("f", 90), k = a.N("ring", .06), ph = 0, y = 0, cut = a.N("cut", 500) * 2 * Math.PI / rate;
        for (int i = 0; i < n; i++)
        {
            double t = i / (double)rate; ph += f * (1 + .9 * Math.Exp(-t / .018)) / rate; y += Math.Min(cut, .9) * (Noise() - y);
            x[i] = (float)(Math.Sin(2 * Math.PI * ph) * Math.Exp(-t / k) + .5 * Math.Sin(4.7 * Math.PI * ph) * Math.Exp(-t / (k * .6)) + 1.2 * a.N("rough", .5) * y * Math.Exp(-t / (k * .5)));   // the second tone is for small loudspeakers
        }
        Envelope(.002, len / 3);
    }

    // Engine: f = turns a second, tone = how bright, rough = how uneven
    void Motor()
    {
        var f = a.Glide("f", 60); double ph = 0, rough = a.N("rough", .3), y = 0, z = 0; int h = (int)a.N("tone", 8); var w = new double[h + 1]; for (int p = 1; p <= h; p++) w[p] = rnd.NextDouble() * 6.28;
        for (int i = 0; i < n; i++)
        {
            ph += f(i / (double)n) / rate; double s = 0; for (int p = 1; p <= h; p++) s += Math.Sin(2 * Math.PI * ph * p + w[p]) / Math.Pow(p, .45);
            y += .12 * (Noise() - y); z += .3 * (y - z); x[i] = (float)(s * (1 - .3 * rough) + 6 * rough * z * (.6 + .4 * Math.Sin(2 * Math.PI * ph)));
        }
        Envelope(.05, Math.Min(.2, len / 3)); Unit(x);
    }

    // Every = seconds between drops
    void Bubbles()
    {
        var f = a.Glide("f", 700); double every = a.N("every", .05), spread = a.N("spread", 1.6);
        for (double t = 0; t < len - .02; t += every * (.4 + 1.2 * rnd.NextDouble()))
        {
            double f0 = f(t / len) * Math.Pow(spread, Noise()), d = Math.Min(.03 + 12 / f0, len - t), ph = 0, v = .4 + .6 * rnd.NextDouble(), rise = a.N("rise", .6);
            int s = (int)(t * rate), m = (int)(d * rate);
            for (int i = 0; i < m && s + i < n; i++) { double u = i / (double)m; ph += f0 * (1 + rise * u) / rate; x[s + i] += (float)(v * Math.Sin(2 * Math.PI * ph) * Math.Sin(Math.PI * Math.Min(1, u * 6) / 2) * Math.Pow(1 - u, 2)); }
        }
        Envelope(.003, .02);
    }

    // Paper, cloth: many tiny brushes of noise
    void Rustle()
    {
        double f = a.N("f", 3500), every = a.N("every", .012), q = .8, lo = 0, bp = 0; var e = new double[n + 1];
        for (double t = 0; t < len; t += every * 2 * rnd.NextDouble() + .002) { double v = rnd.NextDouble(), d = .004 + .02 * rnd.NextDouble(); for (int i = (int)(t * rate); i < n; i++) { double u = i / (double)rate - t; if (u > 6 * d) break; e[i] += v * Math.Exp(-u / d) * Math.Min(1, u / .001); } }
        double g = 2 * Math.Sin(Math.PI * Math.Min(f, rate / 7.0) / rate);
        for (int i = 0; i < n; i++) { lo += g * bp; bp += g * (Noise() - lo - bp / q); x[i] = (float)(bp * e[i]); }
        Envelope(.01, len / 2); Unit(x);
    }

    // Every = seconds between steps, people = how many walk
    void Steps()
    {
        double every = a.N("every", .5), f = a.N("f", 110), hard = a.N("hard", .4); int people = (int)a.N("people", 1);
        for (int p = 0; p < people; p++)
        {
            double start = p * every / people + (p > 0 ? .06 * Noise() : .02); int s = 0;
            for (double t = Math.Max(0, start); t < len + every; t += every, s++)
            {
                double v = (p == 0 ? 1 : .5) * (s % 2 == 0 ? 1 : .85), ff = f * (1 + .12 * p) * (s % 2 == 0 ? 1 : 1.08), y = 0;
                for (int i = 0; i < rate / 6; i++)
                {
                    int at = (int)(t * rate) + i; if (at >= n) break; double u = i / (double)rate; y += .25 * (Noise() - y);
                    x[at] += (float)(v * Math.Min(1, u / .003) * (Math.Sin(2 * Math.PI * ff * u) * Math.Exp(-u / .025) + hard * 1.5 * y * Math.Exp(-u / .012) + .25 * hard * y * Math.Exp(-Math.Abs(u - .07) / .012)));
                }
            }
        }
    }

    // No words: laughs, giggles, murmurs. say = vowels, one a syllable; h = breath before each
    void Laugh()
    {
        var f = a.Glide("f", 300); string say = a.S("say", "aaaa"); double every = a.N("every", .19), size = a.N("size", 1), breath = a.N("breath", .35), open = a.N("open", .6), fall = a.N("fall", .12), nose = a.N("nose", 0), jit = 0;
        var bank = new double[4, 2]; double ph = 0, last = 0, d1 = 0;
        for (int i = 0; i < n; i++)
        {
            double t = i / (double)rate; int k = (int)(t / every); double u = t / every - k; if (k >= say.Length) break; char c = say[k]; if (c == '-') { last = 0; continue; }
            double[] F = c switch { 'a' => [800, 1250, 2600, 3600], 'e' => [560, 1850, 2600, 3600], 'i' => [330, 2300, 3000, 3700], 'o' => [500, 900, 2500, 3500], 'u' => [350, 750, 2400, 3400], _ => [280, 1100, 2300, 3300] };
            double b = 1 - open, voiced = u < b ? 0 : Math.Sin(Math.PI * Math.Pow((u - b) / open, .7)), air = u < b ? Math.Sin(Math.PI * u / b) : 0, drop = Math.Pow(.93, k);
            if (i % 64 == 0) jit = .985 * jit + .006 * Noise();
            double p0 = ph; ph += f(t / (say.Length * every)) * (1 + jit) * (1 + fall * (.5 - Math.Max(0, (u - b) / open))) / rate; double w = ph - Math.Floor(ph);
            double glottis = w < .4 ? .5 - .5 * Math.Cos(Math.PI * w / .4) : w < .6 ? Math.Cos(Math.PI * (w - .4) / .4) : 0; double g = glottis - d1; d1 = glottis;
            double s = 14 * g * voiced + Noise() * (.5 * breath * air + .05 * voiced), o = 0;
            for (int j = 0; j < 4; j++)
            {
                double ff = F[j] * size, bw = (70 + 45 * j) * (1 + nose), r = Math.Exp(-Math.PI * bw / rate), c1 = 2 * r * Math.Cos(2 * Math.PI * ff / rate), y = s * (1 - r) + c1 * bank[j, 0] - r * r * bank[j, 1];
                bank[j, 1] = bank[j, 0]; bank[j, 0] = y; o += (j % 2 == 0 ? 1 : -1) * y * (j switch { 0 => 1, 1 => .8 - .5 * nose, 2 => .5 - .35 * nose, _ => .25 });
            }
            last = o; x[i] = (float)(last * drop);
        }
        Envelope(.005, .04); Unit(x);
    }

    // Far voices of a hall
    void Crowd()
    {
        for (int p = 0; p < (int)a.N("people", 12); p++)
        {
            double t = 0, f0 = 110 + 130 * rnd.NextDouble(), pause = 1 + 2 * rnd.NextDouble();
            while (t < len)
            {
                int syl = 3 + rnd.Next(8); string say = string.Concat(Enumerable.Range(0, syl).Select(_ => "aeoiumae"[rnd.Next(8)])); double ev = .15 + .07 * rnd.NextDouble();
                var y = Synth.Layer($"voice say={say} d={syl * ev:0.###} every={ev:0.###} f={f0 * 1.1:0}>{f0 * .85:0} size={.95 + .2 * rnd.NextDouble():0.##} open=.85 breath=.2 nose=.8", 0, rate);
                int s = (int)(t * rate); double v = .3 + .7 * rnd.NextDouble(); for (int i = 0; i < y.Length && s + i < n; i++) x[s + i] += (float)(v * y[i]);
                t += syl * ev + pause * rnd.NextDouble();
            }
        }
        x = Sound.Filter(Sound.Filter(x, Biquad.LowPass(rate, 900, .6)), Biquad.HighPass(rate, 180, .7)); Unit(x);
    }

    // Notes of a General MIDI instrument
    void Notes()
    {
        x = Midi.Notes((int)a.N("on", 12), a.S("notes", "C5:.2"), tmp, rate);
        double top = x.Max(Math.Abs);
        for (int i = 0; i < x.Length; i++) x[i] /= (float)top;
        if (!a.Has("d") || x.Length <= n) return;
        x = x[..n];       // d: let it ring so long
        for (int i = 0; i < n; i++) x[i] *= (float)Math.Min(1, 2.2 * (1 - i / (double)n));
    }

    static void Unit(float[] x) { double r = Sound.Rms(x) * 3; if (r > 0) for (int i = 0; i < x.Length; i++) x[i] /= (float)r; }
}
