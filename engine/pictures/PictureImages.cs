using SkiaSharp;

namespace Engine;

/// <summary>One picture and the images that were drawn of it.</summary>
sealed class PictureImages
{
    readonly List<DrawnPicture> images = [];

    public PictureImages(SvgFile file, Picture picture)
    {
        using var recorder = new SKPictureRecorder();
        Bounds = SvgPen.Draw(recorder.BeginRecording(new SKRect(-1e5f, -1e5f, 1e5f, 1e5f), useRTree: true), file, picture);
        Shapes = recorder.EndRecording();
    }

    public SKRect Bounds { get; }

    /// <summary>All that is to be drawn, as Skia remembers it: many times faster than to walk through the file again.</summary>
    public SKPicture Shapes { get; }

    public IReadOnlyList<DrawnPicture> All { get { lock (images) return [.. images]; } }

    public void Forget(DrawnPicture image) { lock (images) images.Remove(image); }

    public DrawnPicture At(float scale, SKRect? visible)
    {
        lock (images)
        {
            var image = images.Find(i => i.Scale == scale);
            if (image == null) images.Add(image = Draw(scale));
            image.LastUsed = Environment.TickCount64;
            return image;
        }
    }

    DrawnPicture Draw(float scale)
    {
        // The image begins at a whole pixel from 0/0, and a clear pixel around keeps its edges soft.
        var pixels = SKRectI.Ceiling(new SKRect(Bounds.Left * scale, Bounds.Top * scale, Bounds.Right * scale, Bounds.Bottom * scale), outwards: true);
        pixels.Inflate(1, 1);
        using var surface = SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height));
        surface.Canvas.Translate(-pixels.Left, -pixels.Top);
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(Shapes);
        return new(surface.Snapshot(), new SKRect(pixels.Left / scale, pixels.Top / scale, pixels.Right / scale, pixels.Bottom / scale), scale);
    }
}
