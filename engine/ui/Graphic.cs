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
