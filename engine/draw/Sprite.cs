namespace Engine;

/// <summary>A picture in the world, at its own size with its 0/0 at the node.</summary>
public sealed class Sprite : Renderer
{
    Picture? picture;
    Area? bounds;

    public Picture? Picture
    {
        get => picture;
        set { picture = value; bounds = null; }
    }
    /// <summary>Mirrored left to right, or upside down, without touching what hangs on the node.</summary>
    public bool FlipX, FlipY;
    /// <summary>What fingers have rubbed away of it.</summary>
    internal RubAway? RubAway;

    public Sprite() { }
    public Sprite(Picture picture) => this.picture = picture;

    public override Area? Bounds
    {
        get
        {
            if (picture == null) return default(Area);
            if (bounds is { } known) return known;
            var b = Pictures.Bounds(picture);
            const float u = World.PixelsPerUnit;
            float left = FlipX ? -b.Right : b.Left, bottom = FlipY ? b.Top : -b.Bottom;
            return bounds = new(left / u, bottom / u, b.Width / u, b.Height / u);
        }
    }

    protected internal override int Look => HashCode.Combine(picture, FlipX, FlipY, RubAway?.Changes);

    protected internal override void Draw(Painter painter)
    {
        if (picture == null) return;
        if (FlipX || FlipY) painter.Canvas.Scale(FlipX ? -1 : 1, FlipY ? -1 : 1);
        if (RubAway is { HasGaps: true }) RubAway.Draw(painter);
        else painter.Draw(picture);
    }

    protected internal override void Prepare(float scale, List<(Picture, float)> pictures)
    {
        if (picture != null) pictures.Add((picture, scale));
    }
}
