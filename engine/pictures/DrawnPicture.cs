using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture, or the part of it in view, drawn into an image. Its pixels fall on whole pixels of the window when the
/// picture's 0/0 does, and a clear pixel all around keeps the edges soft.
/// </summary>
public sealed class DrawnPicture
{
    internal DrawnPicture(SKImage image, SKRect place, float scale)
    {
        (Image, Place, Scale, Bytes) = (image, place, scale, 4L * image.Width * image.Height);
        GC.AddMemoryPressure(Bytes); // the collector sees only this small object, not the pixels behind it
    }

    ~DrawnPicture() => GC.RemoveMemoryPressure(Bytes);

    public SKImage Image { get; }

    /// <summary>Where the image lies, in px of the file, y down.</summary>
    public SKRect Place { get; }

    /// <summary>Pixels of the image for one px of the file.</summary>
    public float Scale { get; }

    internal long Bytes { get; }
}
