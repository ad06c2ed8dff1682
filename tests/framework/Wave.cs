namespace Tests;

/// <summary>Writes what was heard into a file that any player opens.</summary>
static class Wave
{
    public static void Write(string file, float[] stereo, int rate)
    {
        using var wave = new BinaryWriter(File.Create(file));
        int bytes = stereo.Length * 2;
        wave.Write("RIFF"u8); wave.Write(36 + bytes); wave.Write("WAVEfmt "u8); wave.Write(16);
        wave.Write((short)1); wave.Write((short)2); wave.Write(rate); wave.Write(rate * 4); wave.Write((short)4); wave.Write((short)16);
        wave.Write("data"u8); wave.Write(bytes);
        foreach (float s in stereo) wave.Write((short)(Math.Clamp(s, -1, 1) * 32767));
    }
}
