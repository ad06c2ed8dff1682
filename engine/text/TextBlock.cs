using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A text in its box: laid out once, drawn often. It never changes.</summary>
public sealed class TextBlock
{
    static readonly SKColor navy = new(0x2A, 0x3F, 0x86);

    readonly List<(SKPath Path, SKColor Colour)> layers = [];

    TextBlock() { }

    /// <summary>The room that the letters take, without the empty rest of the box.</summary>
    public SKSize Size { get; private set; }

    /// <summary>The height of a line after fitting into the box.</summary>
    public float FontSize { get; private set; }

    /// <summary>Lays out a text in a box. A width or height of 0 means: as much as the text needs.</summary>
    public static TextBlock Layout(string text, TextStyle style, float width, float height)
    {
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
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Save();
        canvas.Translate(x, y);
        // Layers lie on each other: they fade as one picture, or the lower ones would show through.
        bool together = alpha < 1 && layers.Count > 1;
        if (together)
        {
            paint.Color = SKColors.White.WithAlpha((byte)(alpha * 255));
            canvas.SaveLayer(paint);
        }
        foreach (var (path, colour) in layers)
        {
            paint.Color = together || alpha >= 1 ? colour : colour.WithAlpha((byte)(colour.Alpha * alpha));
            canvas.DrawPath(path, paint);
        }
        if (together) canvas.Restore();
        canvas.Restore();
    }

    static float LargestFitting(List<TextSign> signs, TextStyle style, float width, float height)
    {
        if (Fits(style.Size)) return style.Size;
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
            float grid = size / Alphabet.Line;
            List<Range> lines = TextSigns.Flow(signs, style.Wrap ? width / grid : float.PositiveInfinity);
            return Height(signs, lines, style) * grid <= height + 0.01f && lines.All(line => Width(Part(signs, line)) * grid <= width + 0.01f);
        }
    }

    void Place(List<TextSign> signs, TextStyle style, float width, float height)
    {
        float grid = FontSize / Alphabet.Line;
        List<Range> lines = TextSigns.Flow(signs, style.Wrap ? width / grid : float.PositiveInfinity);
        Size = new SKSize(lines.Max(line => Width(Part(signs, line))) * grid, Height(signs, lines, style) * grid);
        if (float.IsInfinity(width)) width = Size.Width;
        if (float.IsInfinity(height)) height = Size.Height;

        var placed = new List<(TextSign Sign, SKMatrix Matrix)>();
        float y = (height - Size.Height) * (int)style.VerticalAlign / 2;
        foreach (Range line in lines)
        {
            TextSign[] row = Part(signs, line).ToArray();
            TurnRightToLeft(row);
            float x = (width - Width(row) * grid) * (int)style.Align / 2;
            float tallest = Tallest(row);
            if (line.Start.Value > 0) y += (style.LineSpacing - 1) * Alphabet.Line * tallest * grid;
            foreach (TextSign sign in row)
            {
                float scale = sign.Scale * grid;
                if (sign.Letter != null) placed.Add((sign, new SKMatrix(scale, 0, x, 0, scale, y + Alphabet.Ascent * tallest * grid, 0, 0, 1)));
                x += sign.Advance * grid;
            }
            y += Alphabet.Line * tallest * grid;
        }
        Paint(placed, style, grid);
    }

    void Paint(List<(TextSign Sign, SKMatrix Matrix)> placed, TextStyle style, float grid)
    {
        if (style.Title)
        {
            // Widths and drops as the artists drew the game's titles.
            Layer(32, 7, _ => navy);
            Layer(24, 0, _ => SKColors.White);
            Layer(4, 5, colour => new SKColor((byte)(colour.Red * 0.9f), (byte)(colour.Green * 0.68f), (byte)(colour.Blue * 0.64f), colour.Alpha));
            Layer(2, 0, colour => colour);
            return;
        }
        if (style.OutlineWidth > 0) Layer((int)MathF.Round(2 * style.OutlineWidth / grid), 0, _ => style.Outline);
        Layer(0, 0, colour => colour);

        // One shape for all letters of one colour.
        void Layer(int extra, float drop, Func<SKColor, SKColor> tone)
        {
            foreach (var group in placed.GroupBy(p => tone(p.Sign.Run.Colour ?? style.Colour)))
            {
                using var builder = new SKPathBuilder();
                foreach (var (sign, matrix) in group)
                {
                    SKMatrix place = matrix;
                    place.TransY += drop * matrix.ScaleY;
                    if (sign.Letter!.Shape(extra + (sign.Run.Bold ? TextSigns.BoldExtra : 0)) is { } shape) builder.AddPath(shape, in place, SKPathAddMode.Append);
                }
                layers.Add((builder.Detach(), group.Key));
            }
        }
    }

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
        foreach (Range line in lines) height += Alphabet.Line * Tallest(Part(signs, line)) * (line.Start.Value > 0 ? style.LineSpacing : 1);
        return height;
    }

    static float Tallest(ReadOnlySpan<TextSign> line)
    {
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
            for (int j = end; j < line.Length && (line[j].RightToLeft || line[j].Kind == SignKind.Space); j++)
                if (line[j].RightToLeft) end = j + 1;
            Array.Reverse(line, i, end - i);
            i = end;
        }
    }
}
