using SkiaSharp;

namespace Game.Scripts;

public static class ColorExtender
{
    /// <summary>Whether each part of two colours, 0 to 1, differs by less than a threshold.</summary>
    public static bool IsApproximatelyEquals(this SKColor current, SKColor color, float threshold)
    {
        bool Near(byte a, byte b) => Math.Abs(a - b) / 255f < threshold;
        return Near(current.Red, color.Red) && Near(current.Green, color.Green) && Near(current.Blue, color.Blue) && Near(current.Alpha, color.Alpha);
    }
}
