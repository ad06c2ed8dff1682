/// <summary>Writes notes for fluidsynth and lets it play them.</summary>
static class Midi
{
    // Moves the end of every track, so that the last notes may ring. Also says when a score is longer than its loop.
    public static byte[] Lengthen(byte[] m, double moreBeats, double beats, string name)
    {
        int division = m[12] << 8 | m[13]; var o = new List<byte>(m[..14]); int p = 14; double longest = 0;
        while (p + 8 <= m.Length)
        {
            int len = m[p + 4] << 24 | m[p + 5] << 16 | m[p + 6] << 8 | m[p + 7], q = p + 8, end = q + len, status = 0, tick = 0, cut = end;
            while (q < end)
            {
                int start = q; tick += Var(m, ref q);
                if (m[q] >= 0x80) status = m[q++];
                if (status == 0xFF) { int type = m[q++]; int n = Var(m, ref q); q += n; if (type == 0x2F) { cut = start; break; } }
                else if (status is 0xF0 or 0xF7) q += Var(m, ref q);
                else { if ((status & 0xF0) == 0x90 && m[q + 1] > 0) longest = Math.Max(longest, tick / (double)division); q += (status & 0xE0) == 0xC0 ? 1 : 2; }
            }
            var body = new List<byte>(m[(p + 8)..cut]); Var(body, (int)(moreBeats * division)); body.AddRange([0xB0, 0x7F & 102, 0, 0, 0xFF, 0x2F, 0]);
            o.AddRange(m[p..(p + 4)]); o.AddRange([(byte)(body.Count >> 24), (byte)(body.Count >> 16), (byte)(body.Count >> 8), (byte)body.Count]); o.AddRange(body);
            p = end;
        }
        if (longest >= beats + .01) throw new Exception($"{name}: a note starts at beat {longest:0.##}, but the score says '% beats {beats}'");
        if (longest < beats - 8) throw new Exception($"{name}: the last note starts at beat {longest:0.##}, but the score says '% beats {beats}'");
        return o.ToArray();
    }
    static int Var(byte[] m, ref int q) { int v = 0; do v = v << 7 | m[q] & 0x7F; while (m[q++] >= 0x80); return v; }
    static void Var(List<byte> o, int v) { for (int s = 21; s > 0; s -= 7) if (v >> s != 0) o.Add((byte)(0x80 | v >> s & 0x7F)); o.Add((byte)(v & 0x7F)); }

    // "C5:.2 E5.G5:.3 r:.1" on one General MIDI instrument (1 to 128; 0 = drums, notes are numbers)
    public static float[] Notes(int program, string notes, string tmp, int rate)
    {
        var t = new List<byte>(); int ch = program == 0 ? 9 : 0, wait = 0;
        if (program > 0) t.AddRange([0, 0xC0, (byte)(program - 1)]);
        foreach (var n in notes.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var a = n.Split(':'); int ticks = (int)(Synth.D(a[1]) * 1000); int vel = a.Length > 2 ? int.Parse(a[2]) : 90;
            if (a[0] == "r") { wait += ticks; continue; }
            var keys = a[0].Split('.').Select(Key).ToList();
            foreach (var k in keys) { Var(t, wait); wait = 0; t.AddRange([(byte)(0x90 | ch), (byte)k, (byte)vel]); }
            wait = ticks;
            foreach (var k in keys) { Var(t, wait); wait = 0; t.AddRange([(byte)(0x80 | ch), (byte)k, 0]); }
        }
        Var(t, wait + 1500); t.AddRange([(byte)(0xB0 | ch), 102, 0, 0, 0xFF, 0x2F, 0]);
        byte[] head = [(byte)'M', (byte)'T', (byte)'h', (byte)'d', 0, 0, 0, 6, 0, 0, 0, 1, 1, 0xF4, (byte)'M', (byte)'T', (byte)'r', (byte)'k', 0, 0, (byte)(t.Count >> 8), (byte)t.Count];   // 500 ticks a beat of 0.5 s
        string id = $"{tmp}/{Guid.NewGuid():N}"; File.WriteAllBytes(id + ".mid", [.. head, .. t]);
        var x = Play(id + ".mid", id + ".wav", rate);
        return x[0].Zip(x[1], (l, r) => (l + r) / 2).ToArray();
    }
    static int Key(string n)
    {
        if (char.IsDigit(n[0])) return int.Parse(n);
        int k = "C D EF G A B".IndexOf(n[0]), i = 1;
        if (n[i] == '#') { k++; i++; } else if (n[i] == 'b') { k--; i++; }
        return k + 12 * (int.Parse(n[i..]) + 1);
    }
    public static float[][] Play(string mid, string wav, int rate)
    {
        Tools.Run("fluidsynth", "-ni", "-q", "-g", "0.5", "-r", rate.ToString(), "-F", wav, "-T", "wav", "-O", "s16", Tools.Font, mid);
        var x = Wav.ReadStereo(wav); File.Delete(wav); File.Delete(mid);
        return x;
    }
}
