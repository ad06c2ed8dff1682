/*
 * Walks the element tree of an SvgFile depth first, paints its shapes on a canvas and adds up the
 * area they cover. Each static Draw makes a new pen for one drawing, because bounds, corners and
 * repeats in progress collect in its fields. The private Draw decides whether an element is shown,
 * DrawVisible applies its style, opacity, transform and clip, and Paint paints and measures it.
 * What groups hand down travels in Around, so a change for one element cannot reach its siblings.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Draws a file, or a part of it, as shapes, and measures what it has drawn.</summary>
sealed class SvgPen
{
    readonly SKCanvas canvas;
    readonly SvgFile file;
    readonly Picture? picture;
    /// <summary>
    /// The repeats being drawn at this moment, from the outermost inwards; meeting one again means
    /// that it contains itself.
    /// </summary>
    readonly List<SvgElement> used = [];
    SKRect bounds;
    /// <summary>
    /// Corners of the page that no painted box has reached yet. Measure takes them out, and an
    /// empty list means that the page is filled.
    /// </summary>
    readonly List<SKPoint> emptyCorners;

    /// <summary>What an element is told by the groups around it.</summary>
    readonly record struct Around(SvgStyle Style, SKMatrix Matrix, SKRect Clip, float Opacity, SKColor? Tint, bool Shown);

    /// <summary>
    /// Stands for "no clip". It has to be a real rectangle, since Measure intersects every box with
    /// it.
    /// </summary>
    static readonly SKRect everywhere = new(-1e6f, -1e6f, 1e6f, 1e6f);

    SvgPen(SKCanvas canvas, SvgFile file, Picture? picture)
    {
        (this.canvas, this.file, this.picture) = (canvas, file, picture);
        var page = file.Page;
        emptyCorners = [new(page.Left, page.Top), new(page.Right, page.Top), new(page.Left, page.Bottom), new(page.Right, page.Bottom)];
    }

    /// <summary>Draws one element, even if it is hidden. Returns the tight bounds of everything painted.</summary>
    public static SKRect Draw(SKCanvas canvas, SvgFile file, SvgElement element)
    {
        var pen = new SvgPen(canvas, file, null);
        // Skips the private Draw, whose check for Hidden would drop the element. Its children
        // still go through that check.
        pen.DrawVisible(element, new(SvgStyle.Default, SKMatrix.Identity, everywhere, 1, null, Shown: true));
        return pen.bounds;
    }

    /// <summary>
    /// Draws what a picture shows of its file. Also tells whether the page is painted into its corners: then this is a
    /// place or a card, drawn beyond the edge on purpose, and the page is to cut it. Things are not cut.
    /// </summary>
    public static (SKRect Bounds, bool FillsPage) Draw(SKCanvas canvas, SvgFile file, Picture picture)
    {
        var pen = new SvgPen(canvas, file, picture);
        // With nothing chosen all is shown from the start. Otherwise the walk begins unseen and
        // only looks for the chosen groups.
        var around = new Around(SvgStyle.Default, SKMatrix.Identity, everywhere, 1, null, Shown: picture.Chosen.Count == 0);
        pen.Draw(file.Root, around);
        // A chosen group that is only kept for repeats is drawn once, at its own 0/0.
        foreach (var element in file.Repeats)
            if (element.Id != null && picture.Chosen.Contains(element.Id)) pen.Draw(element, around);
        return (pen.bounds, pen.emptyCorners.Count == 0);
    }

    void Draw(SvgElement element, in Around around)
    {
        bool shown = around.Shown;
        var tint = around.Tint;
        // Null means that the picture says nothing about this element, so its own Hidden decides.
        bool? wish = null;
        if (picture != null && element.Id != null)
        {
            wish = picture.Shows(element.Id);
            // Ends the whole branch, so even a chosen group inside it is not reached.
            if (wish == false) return;
            if (picture.Chosen.Contains(element.Id)) (shown, wish) = (true, true);
            // Tints multiply on the way down: red 200 inside a group with red 128 gives 200 * 128
            // / 255 = 100.
            if (picture.TintOf(element.Id) is { } colour) tint = colour.Times(tint);
        }
        // While we still look for a chosen group it may also lie in a hidden one.
        if (shown && element.Hidden && wish != true) return;
        // Nothing chosen can lie inside an element without children. Groups go on unseen, so that
        // their children are searched.
        if (!shown && element.Children.Count == 0) return;
        DrawVisible(element, around with { Shown = shown, Tint = tint });
    }

    /// <summary>
    /// Canvas and Around must change together: the canvas places the paint, Around.Matrix places
    /// the measured bounds. The transform comes before the clip because the clip path is given in
    /// the element's own coordinates.
    /// </summary>
    void DrawVisible(SvgElement element, Around around)
    {
        if (element.Style != null) around = around with { Style = element.Style.Within(around.Style) };
        // Opacities multiply: 0.5 inside 0.5 leaves 0.25.
        around = around with { Opacity = around.Opacity * element.Opacity };

        // Remembered so that one call at the end undoes transform, clip and layer, however many of
        // them were saved.
        int before = canvas.SaveCount;
        if (element.Transform is { } matrix)
        {
            canvas.Save();
            canvas.Concat(matrix);
            around = around with { Matrix = around.Matrix.PreConcat(matrix) };
        }
        if (element.Clip != null)
        {
            using var clip = ClipPath(element.Clip);
            canvas.Save();
            canvas.ClipPath(clip, antialias: true);
            // For measuring, a clip counts as the box around its path, in px of the file.
            around = around with { Clip = SKRect.Intersect(around.Clip, TightBounds(clip, around.Matrix)) };
        }

        if (element.Path != null) Paint(element.Path, around);
        else if (element.Uses != null) DrawAgain(element, around);
        else
        {
            // Only where several things may overlap the group must be put together before it is faded.
            if (around.Opacity < 1 && element.Children.Count > 1) around = Layer(around);
            foreach (var child in element.Children) Draw(child, around);
        }
        canvas.RestoreToCount(before);
    }

    /// <summary>
    /// The original goes through Draw again, so its own id, hidden mark and tint count here too, on
    /// top of the transform and style of the repeat.
    /// </summary>
    void DrawAgain(SvgElement use, in Around around)
    {
        if (!file.Elements.TryGetValue(use.Uses!, out var original))
            Log.Once($"{file.Name}: there is no \"{use.Uses}\" to draw again");
        else if (used.Contains(use))
            Log.Once($"{file.Name}: \"{use.Uses}\" is drawn within itself");
        else
        {
            used.Add(use);
            Draw(original, around);
            used.Remove(use);
        }
    }

    /// <summary>
    /// Later painting goes to a layer that is faded as a whole when the canvas is restored, which
    /// is up to the caller. Opacity returns to 1, or it would be applied twice.
    /// </summary>
    Around Layer(in Around around)
    {
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(Alpha(around.Opacity)) };
        canvas.SaveLayer(paint);
        return around with { Opacity = 1 };
    }

    void Paint(SKPath path, Around around)
    {
        var style = around.Style;
        bool filled = style.Fill != SvgPaint.None;
        bool stroked = style.Stroke != SvgPaint.None && style.StrokeWidth > 0;
        // Half the stroke lies over the fill. Faded one by one, the fill would shine through that
        // half.
        bool layered = filled && stroked && around.Opacity < 1;
        if (layered) around = Layer(around);
        if (filled)
        {
            using var paint = Paint(style.Fill!, path, around, style.FillOpacity!.Value);
            canvas.DrawPath(path, paint);
            Measure(path, around);
        }
        if (stroked)
        {
            using var paint = Paint(style.Stroke!, path, around, 1);
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = style.StrokeWidth!.Value;
            paint.StrokeCap = style.Cap!.Value;
            paint.StrokeJoin = style.Join!.Value;
            using var dashes = Dashes(style);
            paint.PathEffect = dashes;
            canvas.DrawPath(path, paint);
            // The outline includes width, caps, joins and dashes, so the paint must be set up
            // completely before this.
            using var outline = paint.GetFillPath(path);
            if (outline != null) Measure(outline, around);
        }
        if (layered) canvas.Restore();
    }

    /// <summary>
    /// The caller disposes the paint. If the gradient is missing, it keeps the default colour,
    /// opaque black.
    /// </summary>
    SKPaint Paint(SvgPaint colour, SKPath path, in Around around, float opacity)
    {
        opacity *= around.Opacity;
        var paint = new SKPaint { IsAntialias = true };
        // Alpha 128 at opacity 0.5 becomes 64.
        if (colour.Gradient == null)
            paint.Color = colour.Colour.Times(around.Tint).WithAlpha(Alpha(opacity * colour.Colour.Alpha / 255));
        else if (file.Gradients.TryGetValue(colour.Gradient, out var gradient))
        {
            // With a shader only the alpha of this colour counts; the black is not seen.
            paint.Color = SKColors.Black.WithAlpha(Alpha(opacity));
            using var shader = gradient.Shader(path.TightBounds, around.Tint);
            paint.Shader = shader;
        }
        else Log.Once($"{file.Name}: there is no gradient \"{colour.Gradient}\"");
        return paint;
    }

    static SKPathEffect? Dashes(SvgStyle style)
    {
        float[] dashes = style.Dashes!;
        // No pattern, or one without length, gives a solid line.
        if (dashes.Length == 0 || dashes.Sum() <= 0) return null;
        if (dashes.Length % 2 == 1) dashes = [.. dashes, .. dashes]; // dash and gap change roles the second time
        return SKPathEffect.CreateDash(dashes, style.DashOffset!.Value);
    }

    /// <summary>
    /// Joins the shapes directly in the clip path; groups in it are passed over. An unknown name
    /// gives an empty path, which cuts everything away. The caller disposes the result.
    /// </summary>
    SKPath ClipPath(string name)
    {
        var all = new SKPath();
        if (!file.Clips.TryGetValue(name, out var clip)) Log.Once($"{file.Name}: there is no clip path \"{name}\"");
        foreach (var element in clip?.Children ?? [])
        {
            if (element.Path == null) continue;
            // A copy, since the transform would otherwise change the outline that all drawings of
            // this file share.
            using var path = new SKPath(element.Path);
            if (element.Transform is { } matrix) path.Transform(matrix);
            all.Op(path, SKPathOp.Union, all);
        }
        return all;
    }

    void Measure(SKPath path, in Around around)
    {
        var painted = SKRect.Intersect(TightBounds(path, around.Matrix), around.Clip);
        if (painted.IsEmpty) return;
        bounds = bounds.IsEmpty ? painted : SKRect.Union(bounds, painted);
        // Boxes count here, not outlines, and touching the edge is enough. Four separate shapes
        // can fill the page together.
        emptyCorners.RemoveAll(c => c.X >= painted.Left && c.X <= painted.Right && c.Y >= painted.Top && c.Y <= painted.Bottom);
    }

    static SKRect TightBounds(SKPath path, SKMatrix matrix)
    {
        // Without a turn the mapped box stays tight. A circle of radius 10 turned by 45 degrees
        // would get a box 28 wide instead of 20, so then the path itself is turned and measured.
        if (matrix is { SkewX: 0, SkewY: 0 }) return matrix.MapRect(path.TightBounds);
        using var turned = new SKPath();
        path.Transform(matrix, turned);
        return turned.TightBounds;
    }

    /// <summary>
    /// Rounds to the nearest step: 0.5 gives 128.
    /// </summary>
    static byte Alpha(float opacity) => (byte)MathF.Round(Math.Clamp(opacity, 0, 1) * 255);
}
