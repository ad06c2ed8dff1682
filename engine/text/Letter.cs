using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>
/// One letter, or one word of a script whose letters hang together. Its grid: a capital is 100 high, y points down,
/// 0 is the base line.
/// </summary>
sealed class Letter(SKPath? shape, float advance, bool isStroke)
{
    /// <summary>How wide the strokes of the game's alphabet are drawn.</summary>
    public const int Stroke = 20;

    readonly ConcurrentDictionary<int, SKPath> shapes = new();

    public float Advance => advance;

    /// <summary>The filled shape, drawn <paramref name="extra"/> wider than the plain letter. Null for a space.</summary>
    public SKPath? Shape(int extra) => shape == null ? null : shapes.GetOrAdd(extra, Draw);

    SKPath Draw(int extra)
    {
        if (!isStroke && extra <= 0) return shape!;
        using var pen = new SKPaint
        {
            Style = isStroke ? SKPaintStyle.Stroke : SKPaintStyle.StrokeAndFill,
            StrokeWidth = isStroke ? Stroke + extra : extra,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        // Drawn as if four times as big, so that the curves stay round in a title that fills the screen.
        return pen.GetFillPath(shape!, 4) ?? shape!;
    }
}
