using System.Buffers;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws turned pieces of sheets without a graphics card. Skia needs many times as long for them there, so a machine
/// without OpenGL could not show a crowd. People who are drawn one after another are gathered, put together in memory
/// by all cores, and reach the canvas as one image.
/// </summary>
sealed unsafe class SoftMesh
{
    /// <summary>A turned rectangle of a sheet: its upper left corner and its sides on the canvas.</summary>
    readonly record struct Quad(PieceSheet Sheet, Vector2 Corner, Vector2 Right, Vector2 Down, SKPoint From, SKPoint To);

    /// <summary>Rows that one core fills at a time.</summary>
    const int Band = 32;

    static readonly SKSamplingOptions exact = new(SKFilterMode.Nearest);

    readonly SKPaint paint = new();
    Quad[] quads = new Quad[64];
    int count;
    SKRectI area;
    SKCanvas canvas = null!;

    /// <summary>A canvas that paints into memory at once.</summary>
    public static bool CanDraw(SKCanvas canvas) => canvas.Context == null && canvas.Surface != null;

    /// <param name="places">Four corners of each piece on the canvas, beginning at the upper left.</param>
    /// <param name="sources">The same corners on the sheet.</param>
    public void Add(SKCanvas canvas, PieceSheet sheet, ReadOnlySpan<SKPoint> places, ReadOnlySpan<SKPoint> sources, SKColorFilter? tint)
    {
        var total = canvas.TotalMatrix;
        Span<Vector2> corners = stackalloc Vector2[places.Length];
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (int i = 0; i < corners.Length; i++)
        {
            var (x, y) = (places[i].X, places[i].Y);
            corners[i] = new(x * total.ScaleX + y * total.SkewX + total.TransX, x * total.SkewY + y * total.ScaleY + total.TransY);
            (min, max) = (Vector2.Min(min, corners[i]), Vector2.Max(max, corners[i]));
        }
        var own = SKRectI.Intersect(new((int)MathF.Floor(min.X), (int)MathF.Floor(min.Y), (int)MathF.Ceiling(max.X), (int)MathF.Ceiling(max.Y)), canvas.DeviceClipBounds);
        if (own.Width <= 0 || own.Height <= 0) return;

        // two who stand far apart are better off with an image each
        var both = SKRectI.Union(area, own);
        if (count > 0 && (tint != paint.ColorFilter || Size(both) > 1.3f * (Size(area) + Size(own)))) Flush();
        area = count == 0 ? own : both;
        this.canvas = canvas;
        paint.ColorFilter = tint;
        if (quads.Length < count + corners.Length / 4) Array.Resize(ref quads, 2 * quads.Length + corners.Length);
        for (int i = 0; i < corners.Length; i += 4)
            quads[count++] = new(sheet, corners[i], corners[i + 1] - corners[i], corners[i + 3] - corners[i], sources[i], sources[i + 2]);
    }

    static float Size(SKRectI r) => (float)r.Width * r.Height;

    /// <summary>Draws what was gathered. To be called before anything else reaches the canvas.</summary>
    public void Flush()
    {
        if (count == 0) return;
        uint[] pixels = ArrayPool<uint>.Shared.Rent(area.Width * area.Height);
        Parallel.For(0, (area.Height + Band - 1) / Band, band =>
        {
            var rows = new SKRectI(area.Left, area.Top + band * Band, area.Right, Math.Min(area.Bottom, area.Top + (band + 1) * Band));
            var part = pixels.AsSpan(band * Band * area.Width, rows.Width * rows.Height);
            part.Clear();
            fixed (uint* target = part)
                // from front to back: what is hidden costs nothing
                for (int i = count - 1; i >= 0; i--) Fill(target, rows, quads[i]);
        });
        fixed (uint* target = pixels)
        {
            var info = new SKImageInfo(area.Width, area.Height);
            using var image = SKImage.FromPixels(info, (nint)target);
            canvas.Save();
            canvas.ResetMatrix();
            canvas.DrawImage(image, area.Left, area.Top, exact, paint);
            canvas.Restore();
        }
        ArrayPool<uint>.Shared.Return(pixels);
        Array.Clear(quads, 0, count);
        count = 0;
    }

    /// <summary>Fills a parallelogram with a rectangle of the sheet, behind what is there already.</summary>
    static void Fill(uint* target, SKRectI area, in Quad quad)
    {
        var (pieces, corner, right, down, from, to) = quad;
        uint* sheet = (uint*)pieces.Pixels.GetPixels();
        float det = right.X * down.Y - right.Y * down.X;
        if (MathF.Abs(det) < .01f) return;
        // how far one goes on the sheet for a step to the right, and for one down, on the canvas
        float w = (to.X - from.X) / det, h = (to.Y - from.Y) / det;
        Vector2 stepX = new(w * down.Y, -h * right.Y), stepY = new(-w * down.X, h * right.X);
        // between the middles of its outermost pixels every place has four neighbours to mix; the rest is for rounding
        Vector2 least = new(from.X + .6f, from.Y + .6f), most = new(to.X - .6f, to.Y - .6f);

        float top = corner.Y + MathF.Min(0, right.Y) + MathF.Min(0, down.Y), bottom = corner.Y + MathF.Max(0, right.Y) + MathF.Max(0, down.Y);
        int first = Math.Max(area.Top, (int)MathF.Floor(top)), last = Math.Min(area.Bottom, (int)MathF.Ceiling(bottom));
        for (int y = first; y < last; y++)
        {
            // the place on the sheet for the first pixel of this row, then the part of the row that lies on the piece
            Vector2 start = new Vector2(from.X, from.Y) + (area.Left + .5f - corner.X) * stepX + (y + .5f - corner.Y) * stepY;
            float left = 0, end = area.Width - 1;
            if (!Cut(start.X, stepX.X, least.X, most.X, ref left, ref end) || !Cut(start.Y, stepX.Y, least.Y, most.Y, ref left, ref end)) continue;
            int x = (int)MathF.Ceiling(left), count = (int)MathF.Floor(end) - x + 1;
            if (count <= 0) continue;
            start += x * stepX - new Vector2(.5f);
            Row(target + (y - area.Top) * area.Width + x, count, sheet, pieces.Pixels.RowBytes / 4, (int)(start.X * 65536), (int)(start.Y * 65536), (int)(stepX.X * 65536), (int)(stepX.Y * 65536));
        }
    }

    /// <summary>Narrows a row to where start + x * step lies between two limits.</summary>
    static bool Cut(float start, float step, float least, float most, ref float left, ref float end)
    {
        if (MathF.Abs(step) < 1e-5f) return start >= least && start <= most;
        float a = (least - start) / step, b = (most - start) / step;
        (left, end) = (MathF.Max(left, MathF.Min(a, b)), MathF.Min(end, MathF.Max(a, b)));
        return left <= end;
    }

    /// <summary>Puts one row behind what is there already, with u and v as places on the sheet in 65536ths of a pixel.</summary>
    static void Row(uint* target, int count, uint* sheet, int sheetWidth, int u, int v, int stepU, int stepV)
    {
        // lanes 0 to 3 hold the left neighbour, 4 to 7 the right one; the left one counts 256 - right
        var isLeft = Vector128.Create(0xFFFFFFFFFFFFFFFF, 0).AsUInt16();
        var leftBias = isLeft & Vector128.Create((ushort)257);
        for (; count > 0; count--, target++, u += stepU, v += stepV)
        {
            uint before = *target;
            if (before >> 24 == 255) continue;
            uint* texel = sheet + (v >> 16) * sheetWidth + (u >> 16);
            if (Sse.IsSupported) Sse.Prefetch0(texel + 2 * sheetWidth);     // for the next row: to wait for memory takes longer than to mix
            ulong upper = *(ulong*)texel, lower = *(ulong*)(texel + sheetWidth);
            if ((upper | lower) == 0) continue;
            ushort right = (ushort)(u >> 8 & 255), down = (ushort)(v >> 8 & 255);
            var column = Wide(upper) * Vector128.Create((ushort)(256 - down)) + Wide(lower) * Vector128.Create(down) >>> 8;
            var mixed = column * ((Vector128.Create(right) ^ isLeft) + leftBias);
            var colour = mixed + Vector128.Shuffle(mixed.AsUInt64(), Vector128.Create(1ul, 1ul)).AsUInt16() >>> 8;
            if (before != 0) colour = (colour * Vector128.Create((ushort)(256 - (before >> 24))) >>> 8) + Wide(before);
            *target = Vector128.Narrow(colour, colour).AsUInt32().ToScalar();
        }
    }

    static Vector128<ushort> Wide(ulong pixels) => Vector128.WidenLower(Vector128.CreateScalarUnsafe(pixels).AsByte());
}
