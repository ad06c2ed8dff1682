namespace Engine;

/// <summary>The sheets of all figures at the sizes that were asked for. Every thread may ask.</summary>
static class PieceSheets
{
    /// <summary>Sheets that nobody used lately are forgotten when all together take more than this.</summary>
    const long Most = 48 << 20;
    const int Lately = 3000;

    sealed record Entry(Piece[] Pieces, int Step, Lazy<PieceSheet> Sheet) { public long LastUsed; }

    static readonly List<Entry> entries = [];

    /// <summary>A sheet for a place where one pixel of the picture is so many pixels of the screen.</summary>
    public static PieceSheet Get(Piece[] pieces, float scale)
    {
        // somebody who comes nearer grows a little in every frame: four sheets take him to twice his size
        int step = (int)MathF.Ceiling(MathF.Log2(Math.Clamp(scale, .05f, 8)) * 4 - .01f);
        Entry? entry;
        lock (entries)
        {
            entry = entries.Find(e => e.Pieces == pieces && e.Step == step);
            if (entry == null)
            {
                Forget();
                entries.Add(entry = new(pieces, step, new(() => new(pieces, MathF.Pow(2, (step + 1) / 4f)))));
            }
            entry.LastUsed = Environment.TickCount64;
        }
        return entry.Sheet.Value;
    }

    static void Forget()
    {
        long now = Environment.TickCount64, bytes = entries.Sum(e => e.Sheet.IsValueCreated ? e.Sheet.Value.Bytes : 0);
        foreach (var old in entries.Where(e => e.Sheet.IsValueCreated && now - e.LastUsed > Lately).OrderBy(e => e.LastUsed).ToList())
        {
            if (bytes <= Most) return;
            bytes -= old.Sheet.Value.Bytes;
            entries.Remove(old);
        }
    }
}
