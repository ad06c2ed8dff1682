using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture, or the part of it in view, drawn into an image. Its pixels fall on whole pixels of the window when the
/// picture's 0/0 does, and a clear pixel all around keeps the edges soft.
/// </summary>
public sealed class DrawnPicture
{
    readonly float wanted;

    internal DrawnPicture(SKImage image, SKRect place, float scale, float wanted)
    {
        (Image, Place, Scale, this.wanted) = (image, place, scale, wanted);
        Bytes = 4L * image.Width * image.Height;
        GC.AddMemoryPressure(Bytes); // the collector sees only this small object, not the pixels behind it
    }

    ~DrawnPicture() => GC.RemoveMemoryPressure(Bytes);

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

    /// <summary>Where the image lies, in px of the file, y down.</summary>
    public SKRect Place { get; }

    /// <summary>Pixels of the image for one px of the file. Less than was asked for, if that would have made a giant.</summary>
    public float Scale { get; }

    /// <summary>Whether it was drawn for this very scale, so that no other image would look better.</summary>
    public bool IsFor(float scale) => MathF.Abs(wanted - scale) < scale * 0.0002f;

    /// <summary>How badly it fits another scale: 1 is exact, growing an image looks worse than shrinking it.</summary>
    internal float Misfit(float scale) => wanted >= scale ? wanted / scale : 2 * scale / wanted;

    /// <summary>Used or made a moment ago.</summary>
    internal bool IsFresh => Environment.TickCount64 - LastUsed < 5000;

    internal long Bytes { get; }
    internal long LastUsed { get; set; } = Environment.TickCount64;
}
