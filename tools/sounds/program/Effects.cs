/// <summary>Effects: a recipe is a sum of layers, "word key=value ... + word ..." (README.md lists the words).</summary>
static class Effects
{
    public static float[] Render(string recipe, string tmp)
    {
        double level = -18, loop = 0, cut = 7500; var layers = new List<string>();
        foreach (var l in recipe.Split(" + "))
        {
            var w = l.Trim().Split(' ');
            if (w[0] == "loop") loop = Synth.D(w[1]); else if (w[0] == "level") level = Synth.D(w[1]); else if (w[0] == "soften") cut = Synth.D(w[1]); else layers.Add(l.Trim());
        }
        // Soft above, and nothing below 150 Hz: small loudspeakers cannot play it, and it would only eat loudness.
        float[] Shape(float[] y) => Sound.Filter(Sound.Filter(y, Biquad.LowPass(Synth.Rate, cut, .6)), Biquad.HighPass(Synth.Rate, 150, .7));
        float[] x;
        if (loop > 0) x = Synth.Loop(loop, Synth.Rate, t => Shape(Synth.Layer(string.Join(" + ", layers), t, Synth.Rate, tmp)));
        else
        {
            x = Shape(Synth.Layer(string.Join(" + ", layers), 0, Synth.Rate, tmp));
            int end = x.Length; double top = x.Max(Math.Abs) * .002;
            while (end > 800 && Math.Abs(x[end - 1]) < top) end--;
            x = x[..end]; int f = Math.Min(end / 4, 640);
            for (int i = 0; i < f; i++) x[^(i + 1)] *= i / (float)f;
            for (int i = 0; i < 32; i++) x[i] *= i / 32f;
        }
        return Sound.Calm(Sound.Level(x, Synth.Rate, level, .7), Synth.Rate, -12);
    }
}
