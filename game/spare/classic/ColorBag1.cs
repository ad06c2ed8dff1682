using SkiaSharp;

namespace Assets._Scripts.All;

/// <summary>Plain colours for the bags. Only red looks like its name.</summary>
public static class ColorBag1
{
    static readonly SKColor[] colors = [SKColors.Yellow, SKColors.Red, SKColors.Blue, SKColors.Magenta];

    public static SKColor GetColor(Colors color) => color == Colors.None ? Chance.Of(colors) : colors[(int)color - 1];
}
