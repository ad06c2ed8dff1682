// Makes assets/letters.ttf, the font that the game writes with, out of the strokes in assets/letters.json.
//   dotnet run tools/letters/make-font.cs          after every change of a letter
//
// Letter n of the font has a twin without holes, n + half the number of shapes: the white edge of titles is drawn with it.
// Shape 0 stands for letters that no font knows.
#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux.NoDependencies
#:property PublishAot=false
#:property Nullable=enable
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;
using SkiaSharp;

const int Fineness = 10; // points of the font to one of the letters' grid
const int Line = 170 * Fineness, Ascent = 135 * Fineness, Descent = Line - Ascent;
const string Pebble = "M30 -34L54 -34";

string assets = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(Here())!, "../../assets"));
using var json = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(assets, "letters.json")));
float stroke = json.RootElement.GetProperty("stroke").GetSingle();
var letters = json.RootElement.GetProperty("glyphs").EnumerateObject()
    .Select(g => (Char: g.Name[0], Advance: g.Value[0].GetInt32() * Fineness, Drawing: g.Value[1].GetString()!))
    .Prepend((Char: '\0', Advance: 84 * Fineness, Drawing: Pebble)).OrderBy(l => l.Char).ToList();

var outlines = letters.Select(l => Outline(l.Char, l.Drawing)).ToList();
List<List<Contour>> shapes = [.. outlines, .. outlines.Select(o => o.Where(c => !c.IsHole).ToList())];
byte[] font = FontFile([.. letters.Skip(1).Select(l => l.Char)], shapes, [.. letters.Concat(letters).Select(l => l.Advance)]);
File.WriteAllBytes(Path.Combine(assets, "letters.ttf"), font);
Console.WriteLine($"{letters.Count - 1} letters, {font.Length / 1024} KB");

static string Here([CallerFilePath] string path = "") => path;

// ---- from strokes to outlines ----

// The edge of all strokes together. Left as they are, crossing strokes would show dark seams.
List<Contour> Outline(char letter, string drawing)
{
    if (drawing == "") return [];
    // The joining of outlines fails now and then where edges nearly touch: another scale gets it past that.
    foreach (float scale in new[] { 1, 0.97f, 1.03f, 0.9f, 1.1f, 0.8f, 1.2f })
    {
        using SKPath strokes = Strokes(drawing, Fineness * scale);
        using SKPath? joined = strokes.Simplify();
        if (joined == null) continue;
        joined.Transform(SKMatrix.CreateScale(1 / scale, 1 / scale));
        using SKPath wanted = Strokes(drawing, Fineness);
        if (Difference(joined, wanted) < 20) return Contours(joined);
    }
    Console.WriteLine($"{letter}: its strokes can't be joined, draw them a little apart");
    return Contours(Strokes(drawing, Fineness));
}

SKPath Strokes(string drawing, float scale)
{
    using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = stroke * scale, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    using SKPath lines = SKPath.ParseSvgPathData(drawing);
    lines.Transform(SKMatrix.CreateScale(scale, scale));
    return pen.GetFillPath(lines)!;
}

// How many dots differ between two shapes, drawn 200 dots wide.
static int Difference(SKPath a, SKPath b)
{
    byte[] Dots(SKPath path)
    {
        using var surface = SKSurface.Create(new SKImageInfo(200, 200, SKColorType.Bgra8888));
        surface.Canvas.Clear(SKColors.White);
        surface.Canvas.Translate(0, 160);
        surface.Canvas.Scale(0.1f);
        using var paint = new SKPaint { IsAntialias = true };
        surface.Canvas.DrawPath(path, paint);
        using SKPixmap pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }
    return Dots(a).Zip(Dots(b)).Count(p => Math.Abs(p.First - p.Second) > 100) / 3;
}

// The outline as a font knows it: points on the line, and between them those that bend it.
static List<Contour> Contours(SKPath shape)
{
    var contours = new List<Contour>();
    List<Dot> dots = [];
    void Add(SKPoint p, bool onLine)
    {
        var dot = new Dot((int)MathF.Round(p.X), (int)MathF.Round(-p.Y), onLine);
        if (dots.Count == 0 || dots[^1] != dot) dots.Add(dot);
    }
    void End()
    {
        if (dots.Count > 1 && dots[^1] == dots[0]) dots.RemoveAt(dots.Count - 1);
        if (dots.Count > 2) contours.Add(new Contour(dots));
        dots = [];
    }
    using var iterator = shape.CreateRawIterator();
    var p = new SKPoint[4];
    for (SKPathVerb verb; (verb = iterator.Next(p)) != SKPathVerb.Done;)
        switch (verb)
        {
            case SKPathVerb.Move: End(); Add(p[0], true); break;
            case SKPathVerb.Line: Add(p[1], true); break;
            case SKPathVerb.Quad: Add(p[1], false); Add(p[2], true); break;
            case SKPathVerb.Conic:
                SKPoint[] arcs = SKPath.ConvertConicToQuads(p[0], p[1], p[2], iterator.ConicWeight(), 1);
                for (int i = 1; i < arcs.Length; i++) Add(arcs[i], i % 2 == 0);
                break;
            case SKPathVerb.Cubic: throw new NotSupportedException("outlines of strokes hold no cubic curves");
        }
    End();
    // Fonts tell holes by their direction: edges run clockwise, holes the other way.
    foreach (Contour contour in contours)
    {
        contour.IsHole = contours.Count(other => other != contour && other.Surrounds(contour.Dots[0])) % 2 == 1;
        if (contour.Area() > 0 != contour.IsHole) contour.Dots.Reverse();
    }
    return contours;
}

// ---- the file ----

static byte[] FontFile(List<char> letters, List<List<Contour>> shapes, List<int> advances)
{
    Table glyf = new(), loca = new(), hmtx = new();
    var box = new SKRectI();
    for (int i = 0; i < shapes.Count; i++)
    {
        loca.Long(glyf.Bytes.Count);
        int left = 0;
        if (shapes[i].Count > 0)
        {
            SKRectI own = Glyph(glyf, shapes[i]);
            left = own.Left;
            box.Union(own);
        }
        hmtx.Short(advances[i], left);
    }
    loca.Long(glyf.Bytes.Count);

    int widest = advances.Max(), dots = shapes.Max(s => s.Sum(c => c.Dots.Count)), contours = shapes.Max(s => s.Count);
    var tables = new SortedDictionary<string, Table>(StringComparer.Ordinal)
    {
        ["glyf"] = glyf, ["loca"] = loca, ["hmtx"] = hmtx, ["cmap"] = LetterTable(letters), ["name"] = Names("Airport Letters"),
        ["head"] = new Table().Long(0x10000, 0x10000, 0, 0x5F0F3CF5).Short(3, Line).Long(0, 0, 0, 0).Short(box.Left, box.Top, box.Right, box.Bottom, 0, 8, 2, 1, 0),
        ["hhea"] = new Table().Long(0x10000).Short(Ascent, -Descent, 0, widest, box.Left, 0, box.Right, 1, 0, 0, 0, 0, 0, 0, 0, shapes.Count),
        ["maxp"] = new Table().Long(0x10000).Short(shapes.Count, dots, contours, 0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0),
        ["post"] = new Table().Long(0x30000, 0).Short(-100, 50).Long(0, 0, 0, 0, 0),
        ["OS/2"] = new Table().Short(4, widest / 2, 400, 5, 0, Line / 2, Line / 2, 0, Line / 8, Line / 2, Line / 2, 0, Line / 3, Line / 20, Line / 4, 0, 0, 0, 0, 0, 0)
            .Long(0x207, 0, 0, 0, 0x20202020).Short(0x40, letters[0], letters[^1], Ascent, -Descent, 0, Ascent, Descent).Long(5, 0)
            .Short(68 * Fineness, 100 * Fineness, 0, ' ', 1),
    };
    return Join(tables);
}

static SKRectI Glyph(Table table, List<Contour> contours)
{
    List<Dot> dots = [.. contours.SelectMany(c => c.Dots)];
    var box = new SKRectI(dots.Min(d => d.X), dots.Min(d => d.Y), dots.Max(d => d.X), dots.Max(d => d.Y));
    table.Short(contours.Count, box.Left, box.Top, box.Right, box.Bottom);
    int last = -1;
    foreach (Contour contour in contours) table.Short(last += contour.Dots.Count);
    table.Short(0);
    foreach (Dot dot in dots) table.Bytes.Add((byte)(dot.OnLine ? 1 : 0));
    for (int i = 0; i < dots.Count; i++) table.Short(dots[i].X - (i > 0 ? dots[i - 1].X : 0));
    for (int i = 0; i < dots.Count; i++) table.Short(dots[i].Y - (i > 0 ? dots[i - 1].Y : 0));
    table.Fill();
    return box;
}

// Which letter has which shape: one row for letters that follow each other.
static Table LetterTable(List<char> letters)
{
    var rows = new List<(int First, int Last, int Shape)>();
    for (int i = 0; i < letters.Count; i++)
        if (rows.Count > 0 && rows[^1].Last + 1 == letters[i]) rows[^1] = rows[^1] with { Last = letters[i] };
        else rows.Add((letters[i], letters[i], i + 1));
    rows.Add((0xFFFF, 0xFFFF, 0));
    int power = (int)Math.Log2(rows.Count), search = 2 << power;
    return new Table().Short(0, 1, 3, 1).Long(12).Short(4, 16 + 8 * rows.Count, 0, 2 * rows.Count, search, power, 2 * rows.Count - search)
        .Short([.. rows.Select(r => r.Last)]).Short(0).Short([.. rows.Select(r => r.First)]).Short([.. rows.Select(r => r.Shape - r.First)]).Short(new int[rows.Count]);
}

static Table Names(string name)
{
    string[] names = [name, "Regular", name, name, "Version 1.0", name.Replace(" ", "")];
    Table table = new Table().Short(0, names.Length, 6 + 12 * names.Length), texts = new();
    for (int i = 0; i < names.Length; i++)
    {
        byte[] text = Encoding.BigEndianUnicode.GetBytes(names[i]);
        table.Short(3, 1, 0x409, i + 1, text.Length, texts.Bytes.Count);
        texts.Bytes.AddRange(text);
    }
    table.Bytes.AddRange(texts.Bytes);
    return table;
}

static byte[] Join(SortedDictionary<string, Table> tables)
{
    int power = (int)Math.Log2(tables.Count), search = 16 << power, start = 12 + 16 * tables.Count, head = 0;
    Table file = new Table().Long(0x10000).Short(tables.Count, search, power, 16 * tables.Count - search), content = new();
    foreach (var (tag, table) in tables)
    {
        int length = table.Bytes.Count, at = start + content.Bytes.Count;
        table.Fill();
        if (tag == "head") head = at;
        file.Bytes.AddRange(Encoding.ASCII.GetBytes(tag));
        file.Long((int)table.Sum(), at, length);
        content.Bytes.AddRange(table.Bytes);
    }
    file.Bytes.AddRange(content.Bytes);
    byte[] done = [.. file.Bytes];
    BinaryPrimitives.WriteUInt32BigEndian(done.AsSpan(head + 8), 0xB1B0AFBA - file.Sum());
    return done;
}

readonly record struct Dot(int X, int Y, bool OnLine);

sealed class Contour(List<Dot> dots)
{
    public List<Dot> Dots => dots;
    public bool IsHole;

    // Above 0 when the dots run against the clock.
    public double Area() => Sides().Sum(s => (double)s.From.X * s.To.Y - (double)s.To.X * s.From.Y) / 2;

    public bool Surrounds(Dot dot) => Sides().Count(s => s.From.Y > dot.Y != s.To.Y > dot.Y
        && dot.X < (s.To.X - s.From.X) * (double)(dot.Y - s.From.Y) / (s.To.Y - s.From.Y) + s.From.X) % 2 == 1;

    IEnumerable<(Dot From, Dot To)> Sides() => dots.Select((dot, i) => (dot, dots[(i + 1) % dots.Count]));
}

sealed class Table
{
    public readonly List<byte> Bytes = [];

    public Table Short(params int[] values)
    {
        foreach (int value in values) Bytes.AddRange([(byte)(value >> 8), (byte)value]);
        return this;
    }

    public Table Long(params int[] values)
    {
        foreach (int value in values) Short(value >> 16, value);
        return this;
    }

    public void Fill()
    {
        while (Bytes.Count % 4 != 0) Bytes.Add(0);
    }

    public uint Sum()
    {
        uint sum = 0;
        for (int i = 0; i < Bytes.Count; i += 4) sum += (uint)(Bytes[i] << 24 | Bytes[i + 1] << 16 | Bytes[i + 2] << 8 | Bytes[i + 3]);
        return sum;
    }
}
