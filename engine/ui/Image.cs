using SkiaSharp;

namespace Engine;

public enum FillKind { None, FromLeft, FromBottom, Around }

/// <summary>A picture, or without one a plain colour, that fills a control.</summary>
public sealed class Image : Graphic
{
    /// <summary>How far a button of the artists goes down, in its own pixels.</summary>
    const float PressDepth = 7;
    static readonly string[] standing = ["shadow", "base"];

    float sunk;
    bool isPressed;

    public Picture? Picture;
    /// <summary>Keeps the picture's own shape inside the frame.</summary>
    public bool KeepShape = true;
    /// <summary>Only what is seen of the picture fills the frame; else the artist's whole page does, so that parts of one file lie right on each other.</summary>
    public bool Trimmed;
    /// <summary>Drawn in its own size with its 0/0 in the middle of the frame, for cards with things that look over their edge.</summary>
    public bool OwnSize;
    /// <summary>Radius of the corners of a plain colour.</summary>
    public float Round;
    /// <summary>How a part of the picture is shown.</summary>
    public FillKind FillKind;
    /// <summary>0 to 1: how much of it is shown.</summary>
    public float Fill = 1;

    public Image() { }
    public Image(Picture picture) => Picture = picture;

    /// <summary>
    /// Down under a finger: a drawn button sinks into its base, together with the controls on it; anything else becomes
    /// a little smaller.
    /// </summary>
    public bool IsPressed
    {
        get => isPressed;
        set
        {
            if (isPressed == value) return;
            isPressed = value;
            float depth = value && HasBase ? PressDepth * Fitted(Rect).Width / Part.Width : 0;
            foreach (Node child in Node.Children) child.LocalPosition += new Vector3(0, sunk - depth, 0);
            sunk = depth;
        }
    }

    /// <summary>Gives the frame the picture's own size (one pixel of a control picture is one of 1920 × 1080).</summary>
    public void UseOwnSize()
    {
        if (Picture != null) Node.NeedFrame().Size = new(Part.Width, Part.Height);
    }

    protected internal override int Look => HashCode.Combine(Picture, Rect, Fill, FillKind, Round, isPressed);

    bool HasBase => Picture != null && Pictures.Groups(Picture.File).Contains("base");
    SKRect Part => Trimmed ? Pictures.Bounds(Picture!) : Pictures.Page(Picture!);

    protected internal override void Draw(Painter painter)
    {
        var rect = Rect;
        if (rect.Width <= 0 || rect.Height <= 0) return;
        if (FillKind != FillKind.None)
        {
            if (Fill <= 0) return;
            if (Fill < 1) ClipToFill(painter.Canvas, rect);
        }
        if (isPressed && sunk == 0) rect.Inflate(-0.03f * rect.Width, -0.03f * rect.Height);
        if (Picture == null)
        {
            painter.Canvas.DrawRoundRect(rect, Round, Round, painter.Fill(SKColors.White));
            return;
        }
        rect = Fitted(rect);
        if (sunk == 0)
        {
            painter.Draw(Picture, rect, Part);
            return;
        }
        painter.Draw(Picture.Only(standing), rect, Part);
        rect.Offset(0, sunk);
        painter.Draw(Picture.Without(standing), rect, Part);
    }

    SKRect Fitted(SKRect rect)
    {
        var part = Part;
        if (OwnSize)
        {
            part.Offset(rect.MidX, rect.MidY);
            return part;
        }
        if (!KeepShape || part.Width <= 0 || part.Height <= 0) return rect;
        float k = Math.Min(rect.Width / part.Width, rect.Height / part.Height), w = part.Width * k, h = part.Height * k;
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
        SKRect part = Part, place = Fitted(Rect);
        if (part.Width > 0 && part.Height > 0) pictures.Add((Picture, scale * Math.Max(place.Width / part.Width, place.Height / part.Height)));
    }
}
