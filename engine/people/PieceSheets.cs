namespace Engine;

/// <summary>The sheets of all figures at the sizes that were asked for. Every thread may ask.</summary>
static class PieceSheets
{
    /// <summary>Sheets that nobody used lately are forgotten when all together take more than this.</summary>
    const long Most = 48 << 20;
    /// <summary>In milliseconds. When the view comes near, people need larger and larger ones, each for a moment.</summary>
    const int Lately = 400, UntilFirstUse = 3000;

    sealed record Entry(Piece[] Pieces, int Step, Lazy<PieceSheet> Sheet) { public long LastUsed; }

    static readonly List<Entry> entries = [];

    /// <summary>A sheet for a place where one pixel of the picture is so many pixels of the screen.</summary>
    /// <param name="fits">Off: it serves only until the right one is there.</param>
    /// <param name="ahead">It will be drawn a little later.</param>
    /// <param name="grows">Or shrinks: then the sheet of the next size is as good, and every other one is never drawn.</param>
    /// <remarks>While a new one is drawn in the background, one of nearly the same size serves.</remarks>
    public static PieceSheet Get(Piece[] pieces, float scale, out bool fits, bool ahead = false, bool grows = false)
    {
        // somebody who comes nearer grows a little in every frame: four sheets take him to twice his size
        int step = (int)MathF.Ceiling(MathF.Log2(Math.Clamp(scale, .05f, 8)) * 4 - .01f);
        Entry? entry;
        lock (entries)
        {
            entry = entries.Find(e => e.Pieces == pieces && e.Step == step);
            if (entry == null && grows && Near(pieces, step) is { } next && Math.Abs(next.Step - step) == 1) entry = next;
            if (entry == null)
            {
                entries.Add(entry = new(pieces, step, new(() => new(pieces, MathF.Pow(2, (step + 1) / 4f)))));
                if (!ahead && Near(pieces, step) != null)
                {
                    var sheet = entry.Sheet;
                    Task.Run(() => sheet.Value);
                }
            }
            entry.LastUsed = Environment.TickCount64 + (ahead ? UntilFirstUse : 0);
            if (!ahead && !entry.Sheet.IsValueCreated && Near(pieces, step) is { } near)
            {
                near.LastUsed = entry.LastUsed;
                fits = false;
                return near.Sheet.Value;
            }
        }
        fits = true;
        return entry.Sheet.Value;
    }

    static Entry? Near(Piece[] pieces, int step) => entries
        .Where(e => e.Pieces == pieces && Math.Abs(e.Step - step) <= 3 && e.Sheet.IsValueCreated)
        .MinBy(e => Math.Abs(e.Step - step));

    /// <summary>Forgets sheets that nobody used lately, because people are shown at another size now.</summary>
    public static void ForgetOutgrown()
    {
        lock (entries)
        {
            int before = entries.Count;
            long now = Environment.TickCount64, bytes = entries.Sum(e => e.Sheet.IsValueCreated ? e.Sheet.Value.Bytes : 0);
            foreach (var old in entries.Where(e => e.Sheet.IsValueCreated && now - e.LastUsed > Lately).OrderBy(e => e.LastUsed).ToList())
            {
                if (bytes <= Most) break;
                bytes -= old.Sheet.Value.Bytes;
                entries.Remove(old);
            }
            if (entries.Count == before) return;
        }
        // the collector would wait long, since it sees only small objects; it alone knows whether another thread still draws with them
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
