using System.Text;

/// <summary>Sound files with 16 bits, as the tools read and write them.</summary>
static class Wav
{
    public static (float[], int) Read(string f) { var (c, r) = All(f); return (c[0], r); }
    public static float[][] ReadStereo(string f) => All(f).Item1;
    static (float[][], int) All(string f)
    {
        var b = File.ReadAllBytes(f); int ch = b[22], rate = BitConverter.ToInt32(b, 24), p = 12;
        while (Encoding.ASCII.GetString(b, p, 4) != "data") p += 8 + BitConverter.ToInt32(b, p + 4);
        int n = Math.Min(BitConverter.ToInt32(b, p + 4) is var s and > 0 ? s : int.MaxValue, b.Length - p - 8) / (2 * ch); var x = Enumerable.Range(0, ch).Select(_ => new float[n]).ToArray();
        for (int i = 0; i < n; i++) for (int c = 0; c < ch; c++) x[c][i] = BitConverter.ToInt16(b, p + 8 + 2 * (i * ch + c)) / 32768f;
        return (x, rate);
    }
    public static void Write(string f, float[][] x, int rate)
    {
        int ch = x.Length, n = x[0].Length; using var w = new BinaryWriter(File.Create(f));
        w.Write("RIFF"u8); w.Write(36 + n * ch * 2); w.Write("WAVEfmt "u8); w.Write(16); w.Write((short)1); w.Write((short)ch); w.Write(rate); w.Write(rate * ch * 2); w.Write((short)(ch * 2)); w.Write((short)16); w.Write("data"u8); w.Write(n * ch * 2);
        for (int i = 0; i < n; i++) for (int c = 0; c < ch; c++) w.Write((short)Math.Round(Math.Clamp(x[c][i], -1, 1) * 32767));
    }
}
