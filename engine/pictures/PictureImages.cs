using SkiaSharp;

namespace Engine;

/// <summary>
/// One picture and the images that were drawn of it.
///
/// What stands still gets an image of exactly its size. What grows or shrinks would need a new one in every frame; it
/// uses whatever comes near, and a better one is drawn in the background. Of a picture that is far larger than the
/// window only the part in view is drawn.
/// </summary>
sealed class PictureImages
{
    /// <summary>The largest image: 64 MB, and a side that every graphics card takes.</summary>
    const float MostPixels = 16e6f, MostSide = 8192;

    /// <summary>A picture up to this size is drawn whole even if little of it is in view, so that the view can travel.</summary>
    const float WholePixels = 10e6f;

    readonly SKPicture shapes;
    readonly SKRect? edge;
    readonly List<DrawnPicture> images = [];
    bool drawsInBackground;

    public PictureImages(SvgFile file, Picture picture)
    {
        foreach (string group in picture.Named)
            if (!file.Elements.ContainsKey(group)) Log.Once($"{file.Name} has no group \"{group}\"");

        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(new SKRect(-1e5f, -1e5f, 1e5f, 1e5f), useRTree: true);
        (Bounds, bool fillsPage) = SvgPen.Draw(canvas, file, picture);
        shapes = recorder.EndRecording();
        if (!fillsPage) return;
        edge = file.Page;
        Bounds = SKRect.Intersect(Bounds, file.Page);
    }

    public SKRect Bounds { get; }

    public void Draw(SKCanvas canvas)
    {
        canvas.Save();
        if (edge is { } page) canvas.ClipRect(page, antialias: true);
        canvas.DrawPicture(shapes); // Skia's own list of shapes: many times faster than to walk through the file again
        canvas.Restore();
    }

    public DrawnPicture At(float scale, SKRect? view, bool still)
    {
        scale = Math.Clamp(MathF.Abs(scale), 0.01f, 1000);
        float soon = scale * 1.4f; // what grows will be larger when its image is ready
        lock (images)
        {
            var image = Best(scale, view);
            if (image != null && still && !image.IsFor(scale) && image.Misfit(scale) < 3 && TakesTime(scale, view)) DrawInBackground(scale, view, margin: 0.15f);
            else if (image == null || (still && !image.IsFor(scale))) image = Add(Image(scale, view, margin: 0.15f, WholePixels));
            else if (image.Misfit(scale) > 8) image = Add(Image(soon, view, margin: 0.4f, WholePixels));
            else if (image.Misfit(scale) > 2) DrawInBackground(soon, view, margin: image.Scale < scale ? 0.05f : 0.25f, passing: true);      // of what grows, less and less is in view
            image.LastUsed = Environment.TickCount64;
            return image;
        }
    }

    /// <summary>Draws an image for later. What has many times more pixels than the window is drawn only where it will be seen.</summary>
    public void Prepare(float scale, SKRect? view, float window)
    {
        if (view?.IntersectsWith(Bounds) == false) view = null;     // it will come into view from somewhere
        lock (images)
            if (Best(scale, view) is { } image && image.IsFor(scale)) return;
        var made = Image(scale, view, margin: 0.02f, Math.Min(WholePixels, 2.8f * window));
        lock (images) Add(made);
    }

    public IReadOnlyList<DrawnPicture> Images
    {
        get { lock (images) return [.. images]; }
    }

    /// <summary>Returns whether any other image is left.</summary>
    public bool Forget(DrawnPicture image)
    {
        lock (images)
        {
            images.Remove(image);
            image.Forget();
            return images.Count > 0;
        }
    }

    DrawnPicture? Best(float scale, SKRect? view)
    {
        var part = view is { } seen ? SKRect.Intersect(seen, Bounds) : Bounds;
        DrawnPicture? best = null;
        foreach (var image in images)
            if (image.Place.Contains(part) && (best == null || image.Misfit(scale) < best.Misfit(scale))) best = image;
        return best;
    }

    DrawnPicture Add(DrawnPicture image)
    {
        images.Add(image);
        return image;
    }

    /// <summary>The one that was used last stays in any case.</summary>
    public void ForgetOutgrown()
    {
        lock (images)
        {
            if (images.Count < 2) return;
            long last = images.Max(i => i.LastUsed);
            foreach (var image in images.Where(i => !i.IsFresh && i.LastUsed < last).ToList())
            {
                images.Remove(image);
                image.Forget();
            }
        }
    }

    /// <summary>When a view comes to rest all its pictures need new images at once: then only the smallest are worth waiting for.</summary>
    bool TakesTime(float scale, SKRect? view)
    {
        var part = Part(scale, view, 0.15f, WholePixels);
        return part.Width * part.Height * scale * scale > 1e4f;
    }

    void DrawInBackground(float scale, SKRect? view, float margin, bool passing = false)
    {
        if (drawsInBackground) return;
        drawsInBackground = true;
        Task.Run(() =>
        {
            var image = Image(scale, view, margin, passing ? WholePixels / 8 : WholePixels, passing);
            lock (images)
            {
                Add(image);
                drawsInBackground = false;
            }
        });
    }

    /// <summary>What must be drawn: all, or of a giant the part in view and some more on each side.</summary>
    SKRect Part(float scale, SKRect? view, float margin, float whole)
    {
        if (view is not { } part || Bounds.Width * Bounds.Height * scale * scale <= whole) return Bounds;
        part.Inflate(part.Width * margin, part.Height * margin);
        return SKRect.Intersect(part, Bounds);
    }

    /// <param name="passing">Of use only for a moment of growing: not worth much memory.</param>
    /// <param name="mostWhole">Of a picture with more pixels only the part in view is drawn.</param>
    DrawnPicture Image(float wanted, SKRect? view, float margin, float mostWhole, bool passing = false)
    {
        var part = Part(wanted, view, margin, mostWhole);
        float scale = Math.Min(wanted, MathF.Sqrt(MostPixels / Math.Max(1, part.Width * part.Height)));
        scale = Math.Min(scale, MostSide / Math.Max(1, Math.Max(part.Width, part.Height)));
        var pixels = SKRectI.Ceiling(new SKRect(part.Left * scale, part.Top * scale, part.Right * scale, part.Bottom * scale), outwards: true);
        pixels.Inflate(1, 1);

        using var bitmap = new SKBitmap(new SKImageInfo(pixels.Width, pixels.Height));
        // A large image is drawn in strips, by all processors at once.
        int strips = Math.Clamp(pixels.Width * pixels.Height / 100_000, 1, 4 * Environment.ProcessorCount);
        Parallel.For(0, strips, i =>
        {
            int top = pixels.Height * i / strips, bottom = pixels.Height * (i + 1) / strips;
            var info = bitmap.Info.WithSize(pixels.Width, bottom - top);
            using var surface = SKSurface.Create(info, bitmap.GetPixels() + top * bitmap.RowBytes, bitmap.RowBytes);
            surface.Canvas.Translate(-pixels.Left, -pixels.Top - top);
            surface.Canvas.Scale(scale);
            Draw(surface.Canvas);
        });
        bitmap.SetImmutable(); // so that the image takes over the pixels and copies nothing
        var place = new SKRect(pixels.Left / scale, pixels.Top / scale, pixels.Right / scale, pixels.Bottom / scale);
        return new(SKImage.FromBitmap(bitmap), place, scale, wanted, passing);
    }
}
