using System.Text.RegularExpressions;

/// <summary>ABC scores, played by fluidsynth. What rings on after the end is laid over the beginning, so the loop has no seam.</summary>
static class Music
{
    public static float[][] Render(string folder, string recipe, string tmp)
    {
        var words = recipe.Split(' ');   // score NAME.abc [hum]
        string id = Guid.NewGuid().ToString("N"), mid = $"{tmp}/{id}.mid", wav = $"{tmp}/{id}.wav", abc = File.ReadAllText(Path.Combine(folder, words[1]));
        double bpm = double.Parse(Regex.Match(abc, @"^Q:\s*1/4\s*=\s*(\d+)", RegexOptions.Multiline).Groups[1].Value);
        double beats = double.Parse(Regex.Match(abc, @"^%\s*beats\s+(\d+)", RegexOptions.Multiline).Groups[1].Value);
        Tools.Run("abc2midi", Path.Combine(folder, words[1]), "-o", mid);
        File.WriteAllBytes(mid, Midi.Lengthen(File.ReadAllBytes(mid), 8, beats, words[1]));
        var x = Midi.Play(mid, wav, 44100);
        int loop = (int)Math.Round(beats * 60 / bpm * 44100);
        var o = x.Select(c => { var y = new float[loop]; for (int i = 0; i < c.Length && i < 2 * loop; i++) y[i % loop] += c[i]; return y; }).ToArray();
        if (words.Contains("hum"))
        {
            var hum = Synth.Loop(loop / 44100.0, 44100, t => Synth.Layer("noise f=220 q=.4 v=.7 + tone f=98 w=soft v=.25 trem=.5,.3 + tone f=147 w=soft v=.1", t, 44100));
            foreach (var c in o) { double g = .05 * Sound.Rms(c) / Sound.Rms(hum) * 4; for (int i = 0; i < c.Length; i++) c[i] += (float)(g * hum[i]); }
        }
        return Sound.Level(o, 44100, -18, .89);
    }
}
