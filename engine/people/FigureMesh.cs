using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Gathers pieces of one sheet and draws them with a single call.</summary>
sealed class FigureMesh(int most)
{
    readonly SKPoint[] places = new SKPoint[most * 4], sources = new SKPoint[most * 4];
    readonly ushort[] order = Order(most);
    int count;

    /// <summary>Two triangles for each piece.</summary>
    static ushort[] Order(int most) => [.. from i in Enumerable.Range(0, most) from corner in (int[])[0, 1, 2, 0, 2, 3] select (ushort)(i * 4 + corner)];

    public void Add(CostumeSheet sheet, int piece, in Matrix3x2 matrix)
    {
        ref readonly var place = ref sheet.Place(piece);
        ref readonly var source = ref sheet.Source(piece);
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

    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        if (count == 0) return;
        Array.Clear(places, count, places.Length - count);      // what is left over has no area
        canvas.DrawVertices(SKVertexMode.Triangles, places, sources, null, order, paint);
        count = 0;
    }
}
