using SkiaSharp;

namespace Engine;

/// <summary>Colours that flow into each other, along a line or out from a middle.</summary>
sealed class SvgGradient
{
    /// <summary>The line's two ends; of a round gradient the middle and, in <see cref="Radius"/>, its reach.</summary>
    public SKPoint From, To;
    public float? Radius;

    /// <summary>The numbers above are px of the file, not parts of the painted shape.</summary>
    public bool InPixels;

    public readonly List<float> Offsets = [];
    public readonly List<SKColor> Colours = [];

    /// <summary>The gradient for a shape with these bounds, with every colour multiplied by a tint.</summary>
    public SKShader Shader(SKRect shape, SKColor? tint)
    {
        var colours = Colours.Select(c => c.Times(tint)).ToArray();
        var place = InPixels ? SKMatrix.Identity : new SKMatrix(shape.Width, 0, shape.Left, 0, shape.Height, shape.Top, 0, 0, 1);
        return Radius is { } radius
            ? SKShader.CreateRadialGradient(From, radius, colours, [.. Offsets], SKShaderTileMode.Clamp, place)
            : SKShader.CreateLinearGradient(From, To, colours, [.. Offsets], SKShaderTileMode.Clamp, place);
    }
}

static class Tints
{
    /// <summary>White becomes the tint, greys become its shades.</summary>
    public static SKColor Times(this SKColor colour, SKColor? tint) => tint is not { } t ? colour
        : new SKColor((byte)(colour.Red * t.Red / 255), (byte)(colour.Green * t.Green / 255), (byte)(colour.Blue * t.Blue / 255), colour.Alpha);
}
