using SkiaSharp;

namespace Engine;

/// <summary>
/// Shows a person once more, as an oval mirror does: only inside the glass. The node lies in the middle of the glass,
/// and another one says where the image stands.
/// </summary>
public sealed class MirrorImage(FigureRenderer person, Node image) : Renderer
{
    /// <summary>Half the width and half the height of the glass.</summary>
    public required Vector2 Glass;

    public override Area? Bounds => Area.Around(default, 2 * Glass);
    protected internal override int Look => HashCode.Combine(person.Look, image.Matrix);

    protected internal override void Draw(Painter painter)
    {
        if (!person.IsActive) return;
        const float u = World.PixelsPerUnit;
        using var outline = new SKPathBuilder();
        outline.AddOval(new(-Glass.X * u, -Glass.Y * u, Glass.X * u, Glass.Y * u));
        using var glass = outline.Detach();
        painter.Soft.Flush();
        painter.Canvas.Save();
        painter.Canvas.ClipPath(glass, antialias: true);
        painter.Move(Node, image);
        person.Draw(painter, ulong.MaxValue);
        painter.Soft.Flush();
        painter.Canvas.Restore();
    }
}
