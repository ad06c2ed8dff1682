using SkiaSharp;

namespace Engine;

/// <summary>Hands a renderer the canvas, with its place, size and transparency already set.</summary>
public sealed class Painter
{
    readonly SKPaint paint = new() { IsAntialias = true };
    // An image has a clear pixel all around: its edges are soft without more work.
    readonly SKPaint imagePaint = new();

    public SKCanvas Canvas { get; internal set; } = null!;
    /// <summary>All of the canvas.</summary>
    internal SKRectI Paper { get; set; }
    /// <summary>Pixels of the screen for one pixel of a picture.</summary>
    public float Scale { get; internal set; }
    /// <summary>Colour and transparency of the renderer and of all groups above it.</summary>
    public SKColor Colour { get; internal set; }
    public float Alpha => Colour.Alpha / 255f;
    /// <summary>What can be seen, in picture space.</summary>
    public SKRect Visible { get; internal set; }

    internal Stillness Stillness { get; set; } = new();
    /// <summary>People on their way to the canvas.</summary>
    internal SoftMesh Soft { get; } = new();
    /// <summary>Something moved and was drawn a little soft: once it stands still, it must be drawn again.</summary>
    internal bool Unfinished { get; set; }

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear), exact = new(SKFilterMode.Nearest);

    /// <summary>A paint with the renderer's colour and transparency, for images; valid until the next call.</summary>
    SKPaint ImagePaint()
    {
        imagePaint.Color = SKColors.White.WithAlpha(Colour.Alpha);
        imagePaint.ColorFilter = Filter;
        return imagePaint;
    }

    /// <summary>A paint with a plain colour, transparent like the renderer; valid until the next call.</summary>
    public SKPaint Fill(SKColor colour)
    {
        paint.ColorFilter = null;
        paint.Color = Multiply(colour, Colour);
        return paint;
    }

    /// <summary>Draws a picture with its 0/0 at the node.</summary>
    public void Draw(Picture picture) => DrawImage(picture, Scale, Visible);

    /// <summary>Draws a picture so that all of it that is seen fills a rectangle.</summary>
    public void Draw(Picture picture, SKRect place) => Draw(picture, place, Pictures.Bounds(picture));

    /// <summary>Draws a picture so that a part of its file fills a rectangle.</summary>
    public void Draw(Picture picture, SKRect place, SKRect bounds)
    {
        if (bounds.Width <= 0 || bounds.Height <= 0) return;
        Canvas.Save();
        Canvas.Translate(place.Left, place.Top);
        Canvas.Scale(place.Width / bounds.Width, place.Height / bounds.Height);
        Canvas.Translate(-bounds.Left, -bounds.Top);
        float k = Math.Max(place.Width / bounds.Width, place.Height / bounds.Height);
        DrawImage(picture, Scale * k, Canvas.LocalClipBounds);
        Canvas.Restore();
    }

    void DrawImage(Picture picture, float scale, SKRect visible)
    {
        if (!visible.IntersectsWith(Pictures.Bounds(picture))) return;      // no image is made for nobody
        Stillness.Add(scale, Canvas.TotalMatrix, Colour);
        var drawn = Pictures.Drawn(picture, scale, visible, Stillness.IsStill);
        bool fits = drawn.IsFor(scale);
        if (!fits) Unfinished = true;
        var image = drawn.For(Canvas);
        var paint = ImagePaint();
        var place = fits ? OnWholePixels(image, drawn.Place) : null;
        // without a graphics card it takes many times as long to turn an image or to change its colours as to draw it
        bool turned = place == null && fits && Stillness.Stands && Canvas.TotalMatrix is not { SkewX: 0, SkewY: 0 };
        if (Canvas.Context == null && Stillness.KeepsColour && (turned || paint.ColorFilter != null)
            && (turned ? drawn.Copy(paint.ColorFilter, ToCanvas(image, drawn.Place), Paper) : drawn.Copy(paint.ColorFilter, SKMatrix.Identity, null)) is { } copy)
        {
            image = copy.Image;
            paint.ColorFilter = null;
            if (turned) place = SKMatrix.CreateTranslation(copy.Corner.X, copy.Corner.Y);
        }
        if (place is { } whole)
        {
            Canvas.Save();
            Canvas.SetMatrix(whole);
            Canvas.DrawImage(image, 0, 0, exact, paint);
            Canvas.Restore();
        }
        else Canvas.DrawImage(image, drawn.Place, smooth, paint);
    }

    SKMatrix ToCanvas(SKImage image, SKRect place) => Canvas.TotalMatrix
        .PreConcat(SKMatrix.CreateScaleTranslation(place.Width / image.Width, place.Height / image.Height, place.Left, place.Top));

    /// <summary>
    /// An image of the right size that lies on whole pixels needs no softening, which costs much time. What stands still
    /// is moved there, by half a pixel at most; what moves would tremble. null: it must be softened.
    /// </summary>
    SKMatrix? OnWholePixels(SKImage image, SKRect place)
    {
        var m = Canvas.TotalMatrix;
        if (m is not { SkewX: 0, SkewY: 0 } || !Same(m.ScaleX * place.Width, image.Width) || !Same(m.ScaleY * place.Height, image.Height)) return null;
        float x = m.TransX + place.Left * m.ScaleX, y = m.TransY + place.Top * m.ScaleY;
        // not at one half: there, parts that lie on each other would go different ways
        float wholeX = MathF.Floor(x + 0.49f), wholeY = MathF.Floor(y + 0.49f);
        if (!Stillness.Stands && (MathF.Abs(x - wholeX) > 0.02f || MathF.Abs(y - wholeY) > 0.02f))
        {
            Unfinished = true;
            return null;
        }
        return new(MathF.Sign(m.ScaleX), 0, wholeX, 0, MathF.Sign(m.ScaleY), wholeY, 0, 0, 1);

        static bool Same(float length, int pixels) => MathF.Abs(MathF.Abs(length) - pixels) < 1.5f;
    }

    /// <summary>What gives images the renderer's colour.</summary>
    internal SKColorFilter? Filter => Tint(Colour);

    /// <summary>
    /// For things made of parts that overlap: all that is drawn until <see cref="EndFade"/> gets the answer fades as
    /// one, and what lies behind an arm does not shine through it.
    /// </summary>
    internal int FadeAsOne(Area around)
    {
        int before = Canvas.SaveCount;
        if (Colour.Alpha == 255) return before;
        Soft.Flush();
        const float u = World.PixelsPerUnit;
        paint.ColorFilter = null;
        paint.Color = SKColors.White.WithAlpha(Colour.Alpha);
        Canvas.SaveLayer(new SKRect(around.Left * u, -around.Top * u, around.Right * u, -around.Bottom * u), paint);
        return before;
    }

    internal void EndFade(int before)
    {
        if (Canvas.SaveCount == before) return;
        Soft.Flush();
        Canvas.RestoreToCount(before);
    }

    /// <summary>Draws another renderer where it is, but as a part of this one: a ticket in somebody's hand.</summary>
    internal void Draw(Renderer part, Renderer whole)
    {
        float alpha = part.Alpha;
        for (var n = part.Node; n != null && n != whole.Node; n = n.Parent)
            if (n.Get<AlphaGroup>() is { Enabled: true } group) alpha *= group.Alpha;
        var (scale, colour, visible) = (Scale, Colour, Visible);
        Soft.Flush();
        Canvas.Save();
        Move(whole.Node, part.Node);
        Colour = part.Colour.WithAlpha((byte)(255 * Math.Clamp(alpha, 0, 1)));
        if (Scale > 1e-4f && alpha > 0) part.Draw(this);
        Canvas.Restore();
        (Scale, Colour, Visible) = (scale, colour, visible);
    }

    /// <summary>What is drawn from now on lies where another node is.</summary>
    internal void Move(Node from, Node to)
    {
        const float unit = 1 / World.PixelsPerUnit;
        Matrix3x2.Invert(from.Matrix, out var back);        // a node squeezed to nothing is not drawn at all
        var m = Matrix3x2.CreateScale(unit, -unit) * to.Matrix * back * Matrix3x2.CreateScale(1 / unit, -1 / unit);
        Canvas.Concat(Skia(m));
        Scale *= MathF.Sqrt(Math.Abs(m.GetDeterminant()));
        Visible = Canvas.LocalClipBounds;
    }

    static readonly System.Collections.Concurrent.ConcurrentDictionary<uint, SKColorFilter> filters = new();

    static SKColorFilter? Tint(SKColor c)
    {
        uint rgb = (uint)c.WithAlpha(255);
        if (rgb == 0xFFFFFFFF) return null;
        if (filters.Count > 2000) filters.Clear();      // a colour that flows has many steps
        return filters.GetOrAdd(rgb, static v => SKColorFilter.CreateBlendMode(new SKColor(v), SKBlendMode.Modulate));
    }

    public static SKColor Multiply(SKColor a, SKColor b) => new(
        (byte)(a.Red * b.Red / 255), (byte)(a.Green * b.Green / 255), (byte)(a.Blue * b.Blue / 255), (byte)(a.Alpha * b.Alpha / 255));

    /// <summary>What is turned and turned back is a hair's breadth off upright, and would be drawn as slowly as what leans.</summary>
    internal static SKMatrix Skia(in Matrix3x2 m)
    {
        bool leans = MathF.Abs(m.M12) + MathF.Abs(m.M21) > 1e-5f * (MathF.Abs(m.M11) + MathF.Abs(m.M22));
        return new(m.M11, leans ? m.M21 : 0, m.M31, leans ? m.M12 : 0, m.M22, m.M32, 0, 0, 1);
    }
}
