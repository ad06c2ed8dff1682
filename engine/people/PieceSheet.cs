using SkiaSharp;

namespace Engine;

/// <summary>All pieces of a figure in one image, drawn for one size on the screen.</summary>
sealed class PieceSheet
{
    /// <summary>Clear pixels around each picture: its edge stays soft, and no neighbour shines through.</summary>
    const int Margin = 2;

    readonly SKRect[] places, sources;
    readonly SKImage image;

    public PieceSheet(Piece[] pieces, float scale)
    {
        var cells = pieces.Select(p => Cell(p.Bounds, scale)).ToArray();
        var corners = Pack(cells, out int width, out int height);
        places = new SKRect[cells.Length];
        sources = new SKRect[cells.Length];
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var canvas = surface.Canvas;
        for (int i = 0; i < cells.Length; i++)
        {
            var cell = cells[i];
            if (cell.IsEmpty) continue;
            places[i] = new(cell.Left / scale, cell.Top / scale, cell.Right / scale, cell.Bottom / scale);
            sources[i] = SKRect.Create(corners[i].X, corners[i].Y, cell.Width, cell.Height);
            canvas.Save();
            canvas.Translate(corners[i].X - cell.Left, corners[i].Y - cell.Top);
            canvas.Scale(scale);
            canvas.DrawPicture(pieces[i].Shapes);
            canvas.Restore();
        }
        image = surface.Snapshot();
        Pixels = image.PeekPixels();
        Shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        Bytes = 4L * width * height;
    }

    /// <summary>The image, as a colour to fill the pieces with.</summary>
    public SKShader Shader { get; }
    /// <summary>The image as it lies in memory.</summary>
    public SKPixmap Pixels { get; }
    public long Bytes { get; }
    /// <summary>Where a piece lies on the person at rest, in pixels of the picture.</summary>
    public ref readonly SKRect Place(int piece) => ref places[piece];
    /// <summary>Where it lies in the image.</summary>
    public ref readonly SKRect Source(int piece) => ref sources[piece];

    static SKRectI Cell(SKRect bounds, float scale)
    {
        if (bounds.IsEmpty) return SKRectI.Empty;
        var cell = SKRectI.Ceiling(new SKRect(bounds.Left * scale, bounds.Top * scale, bounds.Right * scale, bounds.Bottom * scale), outwards: true);
        cell.Inflate(Margin, Margin);
        return cell;
    }

    /// <summary>Lays the cells in rows, the highest first.</summary>
    static SKPointI[] Pack(SKRectI[] cells, out int width, out int height)
    {
        var corners = new SKPointI[cells.Length];
        long area = cells.Sum(c => (long)c.Width * c.Height);
        width = Math.Max((int)MathF.Sqrt(area * 1.1f), cells.Max(c => c.Width));
        int x = 0, row = 0;
        height = 1;
        foreach (int i in Enumerable.Range(0, cells.Length).OrderByDescending(i => cells[i].Height))
        {
            if (x + cells[i].Width > width) (x, row) = (0, height);
            corners[i] = new(x, row);
            x += cells[i].Width;
            height = Math.Max(height, row + cells[i].Height);
        }
        return corners;
    }
}
