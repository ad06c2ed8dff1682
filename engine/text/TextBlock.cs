/*
 * Lays out a styled text once and keeps it as finished Skia blobs, so that drawing it only replays
 * a list. Layout reads the text into signs, settles the font size and calls Place, which breaks
 * lines, aligns them and gives each visible sign a point relative to the box's corner. AddLayers
 * then turns the signs of each run into coloured layers through Write, and Draw paints these in
 * list order. The widths and heights of signs are in units of the font size, so results are
 * multiplied by FontSize, which must be set before Place runs.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A text in its box: laid out once, drawn often. It never changes.</summary>
public sealed class TextBlock
{
    static readonly SKColor navy = new(0x2A, 0x3F, 0x86);

    /// <summary>Letters drawn in one go. The pen is how much thicker than the plain letters they are.</summary>
    readonly record struct Layer(SKTextBlob Letters, SKColor Colour, float Pen, float Drop);

    /// <summary>
    /// The lowest layer comes first, since Draw paints them in this order.
    /// </summary>
    readonly List<Layer> layers = [];
    /// <summary>
    /// Bounds of all layers relative to the box's corner; Draw needs them only when several layers
    /// fade together.
    /// </summary>
    SKRect inked;

    TextBlock() { }

    /// <summary>The room that the letters take, without the empty rest of the box.</summary>
    public SKSize Size { get; private set; }

    /// <summary>The height of a line, after fitting into the box.</summary>
    public float FontSize { get; private set; }

    /// <summary>Lays out a text in a box. A width or height of 0 means: as much as the text needs.</summary>
    public static TextBlock Layout(string text, TextStyle style, float width, float height)
    {
        // Written as a negated comparison so that a size that is not a number ends here too. The
        // empty block has no layers and draws nothing.
        if (!(style.Size > 0)) return new TextBlock();
        if (!(width > 0)) width = float.PositiveInfinity;
        if (!(height > 0)) height = float.PositiveInfinity;
        List<TextSign> signs = TextSigns.Read(text, style);
        float size = style.BestFit ? LargestFitting(signs, style, width, height) : style.Size;
        var block = new TextBlock { FontSize = size };
        block.Place(signs, style, width, height);
        return block;
    }

    /// <summary>Draws the text; x and y are the top left corner of its box, y points down.</summary>
    public void Draw(SKCanvas canvas, float x, float y, float alpha = 1)
    {
        if (layers.Count == 0 || !(alpha > 0)) return;
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        // Layers lie on each other: they fade as one picture, or the lower ones would show through.
        bool together = alpha < 1 && layers.Count > 1;
        if (together)
        {
            SKRect bounds = inked;
            bounds.Offset(x, y);
            // The fade sits in the paint of the saved layer alone: alpha goes back to 1 below, or
            // it would be applied twice.
            paint.Color = SKColors.White.WithAlpha((byte)(alpha * 255));
            canvas.SaveLayer(bounds, paint);
            alpha = 1;
        }
        foreach (Layer layer in layers)
        {
            paint.Color = alpha < 1 ? layer.Colour.WithAlpha((byte)(layer.Colour.Alpha * alpha)) : layer.Colour;
            paint.Style = layer.Pen > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            paint.StrokeWidth = layer.Pen;
            canvas.DrawText(layer.Letters, x, y + layer.Drop, paint);
        }
        if (together) canvas.Restore();
    }

    static float LargestFitting(List<TextSign> signs, TextStyle style, float width, float height)
    {
        if (Fits(style.Size)) return style.Size;
        // Halves the span until it is at most 0.25: from 10 to 40 that takes seven tries. Low is a
        // size that fitted or the smallest one allowed, which is not tested itself, so a long text
        // may still run over its box.
        float low = Math.Min(style.SmallestSize, style.Size), high = style.Size;
        while (high - low > 0.25f)
        {
            float middle = (low + high) / 2;
            if (Fits(middle)) low = middle;
            else high = middle;
        }
        return low;

        bool Fits(float size)
        {
            // The edge of outlined letters stays inside the box, too.
            float room = width - (style.Title ? 0.08f * size : style.OutlineWidth);
            // Signs are measured in font sizes, so the room is divided by the size: 200 wide at
            // size 40 holds 5. The 0.01 below forgives rounding.
            List<Range> lines = TextSigns.Flow(signs, style.Wrap ? room / size : float.PositiveInfinity);
            return Height(signs, lines, style) * size <= height + 0.01f && lines.All(line => Width(Part(signs, line)) * size <= room + 0.01f);
        }
    }

    void Place(List<TextSign> signs, TextStyle style, float width, float height)
    {
        List<Range> lines = TextSigns.Flow(signs, style.Wrap ? width / FontSize : float.PositiveInfinity);
        // Max throws on an empty sequence, so Flow has to give at least one line.
        Size = new SKSize(lines.Max(line => Width(Part(signs, line))) * FontSize, Height(signs, lines, style) * FontSize);
        // A box without a limit shrinks to the text. The free room is then 0, where infinity would
        // spoil every position.
        if (float.IsInfinity(width)) width = Size.Width;
        if (float.IsInfinity(height)) height = Size.Height;

        var placed = new List<(TextSign Sign, SKPoint At)>(signs.Count);
        // The alignment counts as a number of halves of the free room: with 40 left over, 1 moves
        // the text by 20 and 2 by 40.
        float y = (height - Size.Height) * (int)style.VerticalAlign / 2;
        foreach (Range line in lines)
        {
            // A copy, because turning words round must not change the shared list that the ranges
            // point into.
            TextSign[] row = Part(signs, line).ToArray();
            TurnRightToLeft(row);
            float x = (width - Width(row) * FontSize) * (int)style.Align / 2;
            float tall = Tallest(row) * FontSize;
            // Extra spacing goes above every line but the first, just as Height counts it; both
            // must change together.
            if (line.Start.Value > 0) y += (style.LineSpacing - 1) * tall;
            foreach (TextSign sign in row)
            {
                // The base line follows from the tallest sign, so smaller ones in the row stand on
                // the same line. A sign without a shape only moves x on.
                if (sign.Shape != null) placed.Add((sign, new SKPoint(x, y + Alphabet.Ascent / Alphabet.Line * tall)));
                x += sign.Advance * FontSize;
            }
            y += tall;
        }
        AddLayers([.. placed.GroupBy(p => p.Sign.Run)], style);
    }

    /// <summary>All letters of one look, ready for Skia.</summary>
    SKTextBlob Write(IEnumerable<(TextSign Sign, SKPoint At)> letters, bool solid)
    {
        using var builder = new SKTextBlobBuilder();
        foreach (var group in letters.GroupBy(l => l.Sign.Shape!.Typeface))
        {
            // The first sign's scale stands for the whole group, so signs of one run and typeface
            // must share it.
            float size = FontSize * group.First().Sign.Scale;
            using var font = new SKFont(group.Key, size) { Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
            var glyphs = new List<ushort>();
            var places = new List<SKPoint>();
            foreach (var (sign, at) in group)
            {
                // Both glyph lists use the same places, so they must be equally long.
                glyphs.AddRange(solid ? sign.Shape!.Solid : sign.Shape!.Glyphs);
                foreach (SKPoint place in sign.Shape.Places) places.Add(new SKPoint(at.X + place.X * size, at.Y + place.Y * size));
            }
            builder.AddPositionedRun(CollectionsMarshal.AsSpan(glyphs), font, CollectionsMarshal.AsSpan(places));
        }
        return builder.Build()!;
    }

    /// <summary>
    /// Each pass covers all runs before the next begins, so the outline of one run can't lie over
    /// the letters of its neighbour.
    /// </summary>
    void AddLayers(List<IGrouping<TextRun, (TextSign Sign, SKPoint At)>> runs, TextStyle style)
    {
        if (style.Title)
        {
            // Widths and drops as the artists drew the game's titles.
            Add(32, 7, _ => navy, solid: true);
            Add(24, 0, _ => SKColors.White, solid: true);
            // The darker copy lies 5 lower and shows as an edge beneath the last pass.
            Add(4, 5, Shade);
            Add(2, 0, colour => colour);
            return;
        }
        // Doubled, as half of a stroke falls inside the letter. Dividing by the grid here cancels
        // the multiplication in Add: an outline of 3 gives a pen of 6.
        if (style.OutlineWidth > 0) Add(2 * style.OutlineWidth * Alphabet.Line / FontSize, 0, _ => style.Outline);
        Add(0, 0, colour => colour);

        void Add(float pen, float drop, Func<SKColor, SKColor> tone, bool solid = false)
        {
            // Pens and drops are given in the alphabet's grid, 170 to a line: at size 85 a pen of
            // 32 becomes 16.
            float grid = FontSize / Alphabet.Line;
            foreach (var run in runs)
            {
                SKTextBlob letters = Write(run, solid);
                var layer = new Layer(letters, tone(run.Key.Colour ?? style.Colour), (pen + (run.Key.Bold ? 7 : 0)) * grid, drop * grid);
                layers.Add(layer);
                SKRect bounds = letters.Bounds;
                // Half the pen and the drop downwards would do; the rectangle is rather too big,
                // so that fading cuts nothing off.
                bounds.Inflate(layer.Pen, layer.Pen + layer.Drop);
                inked = inked.IsEmpty ? bounds : SKRect.Union(inked, bounds);
            }
        }
    }

    /// <summary>
    /// Green and blue lose more than red, so the shade turns warmer: white becomes 229, 173, 163.
    /// </summary>
    static SKColor Shade(SKColor colour) => new((byte)(colour.Red * 0.9f), (byte)(colour.Green * 0.68f), (byte)(colour.Blue * 0.64f), colour.Alpha);

    /// <summary>
    /// A view into the list's own memory, valid only while nothing is added to the list.
    /// </summary>
    static ReadOnlySpan<TextSign> Part(List<TextSign> signs, Range line) => CollectionsMarshal.AsSpan(signs)[line];

    /// <summary>Width of a line without the spaces at its end.</summary>
    static float Width(ReadOnlySpan<TextSign> line)
    {
        while (line.Length > 0 && line[^1].Kind == SignKind.Space) line = line[..^1];
        float width = 0;
        foreach (TextSign sign in line) width += sign.Advance;
        return width;
    }

    static float Height(List<TextSign> signs, List<Range> lines, TextStyle style)
    {
        float height = 0;
        foreach (Range line in lines) height += Tallest(Part(signs, line)) * (line.Start.Value > 0 ? style.LineSpacing : 1);
        return height;
    }

    static float Tallest(ReadOnlySpan<TextSign> line)
    {
        // An empty line counts as 1, so a blank line keeps its height.
        float tallest = line.Length == 0 ? 1 : 0;
        foreach (TextSign sign in line) tallest = Math.Max(tallest, sign.Scale);
        return tallest;
    }

    /// <summary>Hebrew and Arabic words come one after the other from the right.</summary>
    static void TurnRightToLeft(TextSign[] line)
    {
        for (int i = 0; i < line.Length; i++)
        {
            if (!line[i].RightToLeft) continue;
            int end = i + 1;
            // Spaces join the stretch only between two such words. With X and Y from the right, "a
            // X Y b" becomes "a Y X b", and spaces at the end of a line stay there for Width to
            // leave out.
            for (int j = end; j < line.Length && (line[j].RightToLeft || line[j].Kind == SignKind.Space); j++)
                if (line[j].RightToLeft) end = j + 1;
            Array.Reverse(line, i, end - i);
            // The sign at end can't be from the right, or the stretch would have gone on, so the
            // loop may step over it.
            i = end;
        }
    }
}
