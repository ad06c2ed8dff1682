using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture, or the part of it in view, drawn into an image. Its pixels fall on whole pixels of the window when the
/// picture's 0/0 does, and a clear pixel all around keeps the edges soft.
/// </summary>
public sealed class DrawnPicture
{
    const int MostCopies = 12;

    readonly float wanted;
    readonly bool passing;
    readonly long own;
    readonly List<StandingCopy> copies = [];

    internal DrawnPicture(SKImage image, SKRect place, float scale, float wanted, bool passing)
    {
        (Image, Place, Scale, this.wanted, this.passing) = (image, place, scale, wanted, passing);
        own = 4L * image.Width * image.Height;
        GC.AddMemoryPressure(own); // the collector sees only this small object, not the pixels behind it
    }

    ~DrawnPicture() => GC.RemoveMemoryPressure(own);

    public SKImage Image { get; private set; }

    /// <summary>
    /// The image for a canvas. Once a graphics card shows it, it lies there alone: a copy in memory would only take as
    /// much room again. Only for the thread that draws.
    /// </summary>
    public SKImage For(SKCanvas canvas)
    {
        var card = canvas.Context as GRContext;
        if (card != null == Image.IsTextureBacked) return Image;
        if ((card != null ? Image.ToTextureImage(card) : Image.ToRasterImage(true)) is not { } moved) return Image;
        Image.Dispose();
        return Image = moved;
    }

    /// <summary>
    /// The image in other colours or turned, as it stands on a canvas in memory. Only for the thread that draws.
    /// null: nothing of it is seen, or so many are in use that it is better drawn anew each time.
    /// </summary>
    /// <param name="seen">More of the canvas is not needed; null: all of the image is.</param>
    internal StandingCopy? Copy(SKColorFilter? colour, in SKMatrix place, SKRectI? seen)
    {
        var area = SKRectI.Ceiling(place.MapRect(new SKRect(0, 0, Image.Width, Image.Height)), outwards: true);
        if (seen is { } part) area = SKRectI.Intersect(area, part);
        if (area.Width <= 0 || area.Height <= 0) return null;      // one that only touches the edge is not "empty"
        long now = Environment.TickCount64;
        foreach (var known in copies)
            if (known.Colour == colour && known.Place == place && known.Seen == seen)
            {
                known.LastUsed = now;
                return known;
            }
        if (copies.Count == MostCopies)
        {
            var oldest = copies.MinBy(c => c.LastUsed)!;
            if (now - oldest.LastUsed < 1000) return null;
            copies.Remove(oldest);
            oldest.Image.Dispose();
        }
        using var surface = SKSurface.Create(new SKImageInfo(area.Width, area.Height));
        using var paint = new SKPaint { ColorFilter = colour };
        surface.Canvas.Translate(-area.Left, -area.Top);
        surface.Canvas.Concat(place);
        surface.Canvas.DrawImage(Image, 0, 0, new SKSamplingOptions(place.IsIdentity ? SKFilterMode.Nearest : SKFilterMode.Linear), paint);
        var copy = new StandingCopy(colour, place, seen, surface.Snapshot(), area.Location) { LastUsed = now };
        copies.Add(copy);
        return copy;
    }

    /// <summary>The collector would wait long: it sees only small objects.</summary>
    internal void Forget()
    {
        foreach (var copy in copies) copy.Image.Dispose();
        copies.Clear();
        Image.Dispose();
    }

    /// <summary>Where the image lies, in px of the file, y down.</summary>
    public SKRect Place { get; }

    /// <summary>Pixels of the image for one px of the file. Less than was asked for, if that would have made a giant.</summary>
    public float Scale { get; }

    /// <summary>Whether it was drawn for this very scale, so that no other image would look better.</summary>
    public bool IsFor(float scale) => MathF.Abs(wanted - scale) < scale * 0.0002f;

    /// <summary>How badly it fits another scale: 1 is exact, growing an image looks worse than shrinking it.</summary>
    internal float Misfit(float scale) => wanted >= scale ? wanted / scale : 2 * scale / wanted;

    /// <summary>Used or made a moment ago.</summary>
    internal bool IsFresh => Environment.TickCount64 - LastUsed < (passing ? 500 : 5000);

    internal long Bytes => own + copies.Sum(c => 4L * c.Image.Width * c.Image.Height);
    internal long LastUsed { get; set; } = Environment.TickCount64;
}

/// <param name="Place">From the image to the canvas.</param>
/// <param name="Corner">Where the copy lies on the canvas.</param>
sealed record StandingCopy(SKColorFilter? Colour, SKMatrix Place, SKRectI? Seen, SKImage Image, SKPointI Corner)
{
    public long LastUsed;
}
