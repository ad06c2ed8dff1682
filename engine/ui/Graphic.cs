using SkiaSharp;

namespace Engine;

/// <summary>Something seen on a canvas; it fills the frame of its node.</summary>
public abstract class Graphic : Renderer
{
    /// <summary>A finger on it does not reach what lies below.</summary>
    public bool TakesTouch = true;

    public override Area? Bounds => Node.NeedFrame().Area;

    /// <summary>The frame in picture space.</summary>
    protected SKRect Rect
    {
        get
        {
            var a = Node.NeedFrame().Area;
            return new(a.Left, -a.Top, a.Right, -a.Bottom);
        }
    }
}

public enum FillKind { None, FromLeft, FromBottom, Around }

/// <summary>A picture, or without one a plain colour, that fills a control.</summary>
public sealed class Image : Graphic
{
    public Picture? Picture;
    /// <summary>Keeps the picture's own shape inside the frame.</summary>
    public bool KeepShape = true;
    /// <summary>Radius of the corners of a plain colour.</summary>
    public float Round;
    /// <summary>How a part of the picture is shown.</summary>
    public FillKind FillKind;
    /// <summary>0 to 1: how much of it is shown.</summary>
    public float Fill = 1;

    public Image() { }
    public Image(Picture picture) => Picture = picture;

    /// <summary>Gives the frame the picture's own size (one pixel of a control picture is one of 1920 × 1080).</summary>
    public void UseOwnSize()
    {
        if (Picture == null) return;
        var b = Pictures.Bounds(Picture);
        Node.NeedFrame().Size = new(b.Width, b.Height);
    }

    protected internal override int Look => HashCode.Combine(Picture, Rect, Fill, FillKind);

    protected internal override void Draw(Painter painter)
    {
        var rect = Rect;
        if (rect.Width <= 0 || rect.Height <= 0) return;
        if (FillKind != FillKind.None)
        {
            if (Fill <= 0) return;
            if (Fill < 1) ClipToFill(painter.Canvas, rect);
        }
        if (Picture == null)
        {
            painter.Canvas.DrawRoundRect(rect, Round, Round, painter.Fill(SKColors.White));
            return;
        }
        painter.Draw(Picture, KeepShape ? Fitted(rect) : rect);
    }

    SKRect Fitted(SKRect rect)
    {
        var b = Pictures.Bounds(Picture!);
        if (b.Width <= 0 || b.Height <= 0) return rect;
        float k = Math.Min(rect.Width / b.Width, rect.Height / b.Height), w = b.Width * k, h = b.Height * k;
        return new(rect.MidX - w / 2, rect.MidY - h / 2, rect.MidX + w / 2, rect.MidY + h / 2);
    }

    void ClipToFill(SKCanvas canvas, SKRect rect)
    {
        if (FillKind == FillKind.FromLeft) canvas.ClipRect(new(rect.Left, rect.Top, rect.Left + rect.Width * Fill, rect.Bottom), antialias: true);
        else if (FillKind == FillKind.FromBottom) canvas.ClipRect(new(rect.Left, rect.Bottom - rect.Height * Fill, rect.Right, rect.Bottom), antialias: true);
        else
        {
            // clockwise from the top, like a clock
            float r = rect.Width + rect.Height;
            using var path = new SKPathBuilder();
            path.MoveTo(rect.MidX, rect.MidY);
            path.ArcTo(new(rect.MidX - r, rect.MidY - r, rect.MidX + r, rect.MidY + r), -90, 360 * Fill, false);
            path.Close();
            using var slice = path.Detach();
            canvas.ClipPath(slice, antialias: true);
        }
    }

    protected internal override void Prepare(float scale, List<(Picture, float)> pictures)
    {
        if (Picture == null) return;
        var b = Pictures.Bounds(Picture);
        var r = KeepShape ? Fitted(Rect) : Rect;
        if (b.Width > 0 && b.Height > 0) pictures.Add((Picture, scale * Math.Max(r.Width / b.Width, r.Height / b.Height)));
    }
}
