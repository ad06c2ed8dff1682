using SkiaSharp;

namespace Airport;

/// <summary>One colour over the whole view, behind a card of the world.</summary>
public sealed class Veil : Renderer
{
    /// <summary>How much of its colour is there, 0 to 1.</summary>
    public float Share = 1;

    public override Area? Bounds => null;
    protected override int Look => Share.GetHashCode();
    protected override void Draw(Painter painter)
    {
        var paint = painter.Fill(SKColors.White);
        paint.Color = paint.Color.WithAlpha((byte)(paint.Color.Alpha * Math.Clamp(Share, 0, 1)));
        painter.Canvas.DrawRect(painter.Visible, paint);
    }
}
