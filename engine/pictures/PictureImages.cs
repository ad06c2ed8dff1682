using SkiaSharp;

namespace Engine;

/// <summary>
/// One picture and the images that were drawn of it.
///
/// What rests gets an image of exactly its size. What grows or shrinks would need a new one in every frame; it uses
/// whatever comes near, and a better one is drawn in the background. Of a picture that is far larger than the window
/// only the part in view is drawn.
/// </summary>
sealed class PictureImages
{
    /// <summary>The largest image: 64 MB. Every graphics card takes images of <see cref="MostSide"/>.</summary>
    const float MostPixels = 16e6f, MostSide = 8192;

    /// <summary>A picture up to this size is drawn whole even if little of it is in view, so that the view can travel.</summary>
    const float WholePixels = 10e6f;

    /// <summary>An image drawn for a movement goes when it was not used for this long.</summary>
    const long PassingMs = 2000;

    /// <summary>What grows will soon be larger still.</summary>
    const float Ahead = 1.4f;

    sealed class Entry
    {
        public required DrawnPicture Image { get; init; }

        /// <summary>What it was drawn for. The image itself may be smaller, if that would have been a giant.</summary>
        public required float Scale { get; init; }
        public required bool Passing { get; init; }
        public long LastUsed = Environment.TickCount64;

        public bool IsFor(float scale) => MathF.Abs(Scale - scale) < scale * 0.0002f;

        /// <summary>How badly it fits another scale: 1 is exact, growing it looks worse than shrinking it.</summary>
        public float Misfit(float scale) => Scale >= scale ? Scale / scale : 2 * scale / Scale;
    }

    readonly SKPicture shapes;
    readonly SKRect? cut;
    readonly List<Entry> entries = [];
    readonly Queue<float> lastScales = [];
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
        cut = file.Page;
        Bounds = SKRect.Intersect(Bounds, file.Page);
    }

    public SKRect Bounds { get; }

    public void Draw(SKCanvas canvas)
    {
        canvas.Save();
        if (cut is { } page) canvas.ClipRect(page, antialias: true);
        canvas.DrawPicture(shapes); // Skia's own list of shapes: many times faster than to walk through the file again
        canvas.Restore();
    }

    public DrawnPicture At(float scale, SKRect? view)
    {
        scale = Math.Clamp(MathF.Abs(scale), 0.01f, 1000);
        lock (entries)
        {
            var entry = Best(scale, view);
            if (entry == null || (!entry.IsFor(scale) && Rests(scale))) entry = Add(Draw(scale, view, passing: false));
            else if (entry.Misfit(scale) > 8) entry = Add(Draw(scale * Ahead, view, passing: true));
            else if (entry.Misfit(scale) > 2 && !drawsInBackground)
            {
                drawsInBackground = true;
                Task.Run(() => DrawInBackground(scale * Ahead, view));
            }
            entry.LastUsed = Environment.TickCount64;
            return entry.Image;
        }
    }

    /// <summary>Every image with the time of its last use.</summary>
    public IReadOnlyList<(DrawnPicture Image, long LastUsed)> Images
    {
        get { lock (entries) return [.. entries.Select(e => (e.Image, e.LastUsed))]; }
    }

    /// <summary>Returns whether any image is left.</summary>
    public bool Forget(DrawnPicture image)
    {
        lock (entries)
        {
            entries.RemoveAll(e => e.Image == image);
            return entries.Count > 0;
        }
    }

    Entry? Best(float scale, SKRect? view)
    {
        var part = Part(scale, view, margin: 0);
        Entry? best = null;
        foreach (var entry in entries)
            if (entry.Image.Place.Contains(part) && (best == null || entry.Misfit(scale) < best.Misfit(scale))) best = entry;
        return best;
    }

    /// <summary>Asked for again and again. Several things may show one picture, each at its own scale.</summary>
    bool Rests(float scale)
    {
        lastScales.Enqueue(scale);
        if (lastScales.Count > 48) lastScales.Dequeue();
        return lastScales.Count(s => s == scale) >= 4;
    }

    /// <summary>What must be drawn: all, or of a giant the part in view and some more around it.</summary>
    SKRect Part(float scale, SKRect? view, float margin)
    {
        if (view is not { } part || Bounds.Width * Bounds.Height * scale * scale <= WholePixels) return Bounds;
        part.Inflate(part.Width * margin, part.Height * margin);
        return SKRect.Intersect(part, Bounds);
    }

    void DrawInBackground(float scale, SKRect? view)
    {
        var entry = Draw(scale, view, passing: true);
        lock (entries)
        {
            Add(entry);
            drawsInBackground = false;
        }
    }

    Entry Add(Entry entry)
    {
        long now = Environment.TickCount64;
        entries.RemoveAll(e => e.Passing && now - e.LastUsed > PassingMs);
        entries.Add(entry);
        return entry;
    }

    Entry Draw(float scale, SKRect? view, bool passing)
    {
        var part = Part(scale, view, margin: passing ? 0.4f : 0.15f);
        return new Entry { Image = Draw(part, scale), Scale = scale, Passing = passing || part != Bounds };
    }

    DrawnPicture Draw(SKRect part, float scale)
    {
        scale = Math.Min(scale, MathF.Sqrt(MostPixels / Math.Max(1, part.Width * part.Height)));
        scale = Math.Min(scale, MostSide / Math.Max(1, Math.Max(part.Width, part.Height)));
        var pixels = SKRectI.Ceiling(new SKRect(part.Left * scale, part.Top * scale, part.Right * scale, part.Bottom * scale), outwards: true);
        pixels.Inflate(1, 1);

        using var bitmap = new SKBitmap(new SKImageInfo(pixels.Width, pixels.Height));
        // A large image is drawn in strips, by all processors at once.
        int strips = Math.Clamp(pixels.Width * pixels.Height / 100_000, 1, 4 * Environment.ProcessorCount);
        Parallel.For(0, strips, i =>
        {
            int top = pixels.Height * i / strips, bottom = pixels.Height * (i + 1) / strips;
            using var surface = SKSurface.Create(bitmap.Info.WithSize(pixels.Width, bottom - top), bitmap.GetPixels() + top * bitmap.RowBytes, bitmap.RowBytes);
            surface.Canvas.Translate(-pixels.Left, -pixels.Top - top);
            surface.Canvas.Scale(scale);
            Draw(surface.Canvas);
        });
        bitmap.SetImmutable(); // so the image takes over the pixels and copies nothing
        return new(SKImage.FromBitmap(bitmap), new SKRect(pixels.Left / scale, pixels.Top / scale, pixels.Right / scale, pixels.Bottom / scale), scale);
    }
}
