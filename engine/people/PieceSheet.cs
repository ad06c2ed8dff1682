using SkiaSharp;

namespace Engine;

/// <summary>All pieces of a figure in one image, drawn for one size on the screen.</summary>
sealed class PieceSheet
{
    /// <summary>Clear pixels around each piece: its edge stays soft, and no neighbour shines through.</summary>
    const int Margin = 2;

    /// <summary>A piece on the sheet.</summary>
    sealed class Cell
    {
        /// <summary>What the piece covers at rest, in pixels of the sheet around its 0/0.</summary>
        public SKRectI Area;
        /// <summary>The upper left corner on the sheet.</summary>
        public int X, Y;
    }

    readonly SKRect[] places, sources;
    readonly SKImage image;

    public PieceSheet(Piece[] pieces, float scale)
    {
        var cells = new Cell[pieces.Length];
        for (int i = 0; i < cells.Length; i++) cells[i] = new() { Area = Covered(pieces[i].Bounds, scale) };
        var (width, height) = Pack([.. cells]);

        places = new SKRect[cells.Length];
        sources = new SKRect[cells.Length];
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var canvas = surface.Canvas;
        for (int i = 0; i < cells.Length; i++)
        {
            var (area, x, y) = (cells[i].Area, cells[i].X, cells[i].Y);
            if (area.IsEmpty) continue;
            // one clear pixel is enough for a soft edge; the other keeps the neighbour away
            places[i] = new((area.Left + 1) / scale, (area.Top + 1) / scale, (area.Right - 1) / scale, (area.Bottom - 1) / scale);
            sources[i] = SKRect.Create(x + 1, y + 1, area.Width - 2, area.Height - 2);
            canvas.Save();
            canvas.Translate(x - area.Left, y - area.Top);
            canvas.Scale(scale);
            canvas.DrawPicture(pieces[i].Shapes);
            canvas.Restore();
        }
        image = surface.Snapshot();
        Pixels = image.PeekPixels();
        Shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        Bytes = 4L * width * height;
        GC.AddMemoryPressure(Bytes); // the collector sees only this small object, not the pixels behind it
    }

    ~PieceSheet() => GC.RemoveMemoryPressure(Bytes);

    /// <summary>The image, as a colour to fill the pieces with.</summary>
    public SKShader Shader { get; }
    /// <summary>The image as it lies in memory.</summary>
    public SKPixmap Pixels { get; }
    public long Bytes { get; }
    /// <summary>Where a piece lies on the figure at rest, in pixels of the picture.</summary>
    public ref readonly SKRect Place(int piece) => ref places[piece];
    /// <summary>Where it lies in the image.</summary>
    public ref readonly SKRect Source(int piece) => ref sources[piece];

    static SKRectI Covered(SKRect bounds, float scale)
    {
        if (bounds.IsEmpty) return SKRectI.Empty;
        var area = SKRectI.Ceiling(new SKRect(bounds.Left * scale, bounds.Top * scale, bounds.Right * scale, bounds.Bottom * scale), outwards: true);
        area.Inflate(Margin, Margin);
        return area;
    }

    /// <summary>Lays the cells in rows, the highest first.</summary>
    static (int Width, int Height) Pack(List<Cell> cells)
    {
        int width = 1, height = 1, all = 0, x = 0, row = 0;
        foreach (var cell in cells)
        {
            all += cell.Area.Width * cell.Area.Height;
            width = Math.Max(width, cell.Area.Width);
        }
        width = Math.Max(width, (int)MathF.Sqrt(all * 1.1f));
        cells.Sort((a, b) => b.Area.Height.CompareTo(a.Area.Height));
        foreach (var cell in cells)
        {
            if (x + cell.Area.Width > width) (x, row) = (0, height);
            (cell.X, cell.Y) = (x, row);
            x += cell.Area.Width;
            height = Math.Max(height, row + cell.Area.Height);
        }
        return (width, height);
    }
}
