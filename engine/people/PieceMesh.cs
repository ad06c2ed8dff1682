using SkiaSharp;

namespace Engine;

/// <summary>Gathers the pieces of one figure and draws them with a single call.</summary>
sealed class PieceMesh(int most)
{
    readonly SKPoint[] places = new SKPoint[most * 4], sources = new SKPoint[most * 4];
    readonly ushort[] corners = Corners(most);
    readonly SKPaint paint = new();
    Piece[] pieces = [];
    Painter painter = null!;
    PieceSheet? sheet;
    float lastScale;
    int count;

    /// <summary>Two triangles for each piece.</summary>
    static ushort[] Corners(int most)
    {
        ReadOnlySpan<int> triangles = [0, 1, 2, 0, 2, 3];
        var all = new ushort[most * 6];
        for (int i = 0; i < all.Length; i++) all[i] = (ushort)(i / 6 * 4 + triangles[i % 6]);
        return all;
    }

    /// <param name="pieces">All that the figure has.</param>
    public void Begin(Painter painter, Piece[] pieces)
    {
        (this.painter, this.pieces, sheet) = (painter, pieces, null);
        paint.ColorFilter = painter.Filter;
    }

    /// <summary>Adds a piece where a matrix brings it from its place at rest. Only for what is in view a sheet is drawn.</summary>
    public void Add(Piece piece, in Matrix3x2 matrix)
    {
        if (!Painter.Skia(matrix).MapRect(piece.Bounds).IntersectsWith(painter.Visible)) return;
        if (sheet == null)
        {
            sheet = PieceSheets.Get(pieces, painter.Scale, out bool fits, grows: lastScale > 0 && painter.Scale != lastScale);
            if (!fits) painter.Unfinished = true;
            lastScale = painter.Scale;
            paint.Shader = sheet.Shader;
        }
        ref readonly var place = ref sheet.Place(piece.Number);
        ref readonly var source = ref sheet.Source(piece.Number);
        Put(place.Left, place.Top, source.Left, source.Top, matrix);
        Put(place.Right, place.Top, source.Right, source.Top, matrix);
        Put(place.Right, place.Bottom, source.Right, source.Bottom, matrix);
        Put(place.Left, place.Bottom, source.Left, source.Bottom, matrix);
    }

    void Put(float x, float y, float u, float v, in Matrix3x2 m)
    {
        places[count] = new(x * m.M11 + y * m.M21 + m.M31, x * m.M12 + y * m.M22 + m.M32);
        sources[count++] = new(u, v);
    }

    /// <summary>Draws what was added since the last time.</summary>
    public void Draw()
    {
        if (count == 0 || sheet == null) return;
        var canvas = painter.Canvas;
        if (SoftMesh.CanDraw(canvas)) painter.Soft.Add(canvas, sheet, places.AsSpan(0, count), sources.AsSpan(0, count), paint.ColorFilter);
        else
        {
            Array.Clear(places, count, places.Length - count);      // what is left over has no area
            using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, places, sources, null, corners);
            canvas.DrawVertices(mesh, SKBlendMode.Modulate, paint);
        }
        count = 0;
    }
}
