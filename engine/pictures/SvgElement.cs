using SkiaSharp;

namespace Engine;

/// <summary>One element of a picture file: a shape, a group, or another element used once more.</summary>
sealed class SvgElement
{
    public string? Id;
    public bool Hidden;
    public float Opacity = 1;
    public SKMatrix? Transform;
    public SvgStyle? Style;

    /// <summary>The name of the clip path that cuts this element.</summary>
    public string? Clip;

    /// <summary>The outline, if it is a shape.</summary>
    public SKPath? Path;

    /// <summary>The name of the element that is drawn here once more.</summary>
    public string? Uses;

    public readonly List<SvgElement> Children = [];
}
