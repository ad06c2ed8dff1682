using SkiaSharp;

namespace Engine;

/// <summary>A picture, or the part of it in view, drawn into an image.</summary>
public sealed class DrawnPicture(SKImage image, SKRect place, float scale)
{
    public SKImage Image { get; } = image;

    /// <summary>Where the image lies, in px of the file, y down.</summary>
    public SKRect Place { get; } = place;

    /// <summary>Pixels of the image for one px of the file.</summary>
    public float Scale { get; } = scale;

    internal long Bytes => 4L * Image.Width * Image.Height;
    internal long LastUsed;
}
