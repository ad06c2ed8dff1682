using SkiaSharp;

namespace Engine;

/// <summary>A layer of a picture file. People are put together from these.</summary>
public sealed class SvgGroup
{
    readonly SvgFile file;
    readonly SvgElement element;

    internal SvgGroup(SvgFile file, SvgElement element) => (this.file, this.element) = (file, element);

    public string Id => element.Id!;

    /// <summary>Not seen when the whole file is shown. <see cref="Draw"/> draws it all the same.</summary>
    public bool Hidden => element.Hidden;

    /// <summary>The circles that lie straight in this group: joints of people, places of wheels.</summary>
    public IEnumerable<SvgCircle> Circles =>
        from e in element.Children
        where e is { Id: not null, Path.IsOval: true }
        select new SvgCircle(e.Id!, e.Path!.Bounds);

    /// <summary>Draws the group as shapes, 0/0 of the file at 0/0 of the canvas. Returns its tight bounds.</summary>
    public SKRect Draw(SKCanvas canvas) => SvgPen.Draw(canvas, file, element);
}

/// <summary>A named circle, in px of the file.</summary>
public sealed record SvgCircle(string Id, SKRect Bounds)
{
    public SKPoint Middle => new(Bounds.MidX, Bounds.MidY);
    public float Radius => Bounds.Width / 2;
}
