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
        SKColor[] colours = [.. Colours.Select(c => c.Times(tint))];
        float[] offsets = [.. Offsets];
        var place = InPixels ? SKMatrix.Identity : new SKMatrix(shape.Width, 0, shape.Left, 0, shape.Height, shape.Top, 0, 0, 1);
        if (Radius is { } radius)
            return SKShader.CreateRadialGradient(From, radius, colours, offsets, SKShaderTileMode.Clamp, place);
        if (From.X == To.X && From.Y < To.Y) return Upright(colours, offsets, place);
        return SKShader.CreateLinearGradient(From, To, colours, offsets, SKShaderTileMode.Clamp, place);
    }

    /// <summary>
    /// Nearly every sky, wall and meadow is painted from top to bottom. Skia fills them from a strip of ready
    /// colours twenty times faster than it calculates a gradient for each pixel.
    /// </summary>
    SKShader Upright(SKColor[] colours, float[] offsets, SKMatrix place)
    {
        const int length = 1024;
        using var surface = SKSurface.Create(new SKImageInfo(1, length));
        using var gradient = SKShader.CreateLinearGradient(new(0, 0), new(0, length), colours, offsets, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = gradient };
        surface.Canvas.DrawPaint(paint);
        using var strip = surface.Snapshot();
        var stretch = new SKMatrix(1, 0, 0, 0, (To.Y - From.Y) / length, From.Y, 0, 0, 1);
        return strip.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), place.PreConcat(stretch));
    }
}

static class Tints
{
    /// <summary>White becomes the tint, greys become its shades.</summary>
    public static SKColor Times(this SKColor colour, SKColor? tint) => tint is not { } t ? colour
        : new SKColor((byte)(colour.Red * t.Red / 255), (byte)(colour.Green * t.Green / 255), (byte)(colour.Blue * t.Blue / 255), colour.Alpha);
}
