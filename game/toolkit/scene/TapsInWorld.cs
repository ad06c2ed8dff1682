using Engine;
using SkiaSharp;

namespace Airport;

/// <summary>A thing of the world that is tapped like a button; it gives way a little.</summary>
public sealed class TapsInWorld : Component, IClick
{
    public readonly Signal OnTap = new();

    public void OnClick(Touch touch)
    {
        if (touch.IsTap) OnTap.Raise();
    }
}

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
