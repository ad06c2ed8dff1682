namespace Airport.Classic;

/// <summary>Puts a thing of the world to an edge of the view when it wakes, with its whole picture inside.</summary>
public sealed class GR_Alignment1 : Component
{
    public enum vAlignment { none, top, center, bottom }
    public enum hAlignment { none, left, center, right }

    public vAlignment vAlign;
    public hAlignment hAlign;
    public float xOffset, yOffset;
    /// <summary>Counts the size of the picture.</summary>
    public bool WithSprite = true;

    protected override void OnWake()
    {
        var view = Camera.Main!.View;
        var place = Node.Place;
        var half = WithSprite && Get<Sprite>() is { } sprite ? new(sprite.WorldBounds.Width / 2, sprite.WorldBounds.Height / 2) : System.Numerics.Vector2.Zero;
        place.X = hAlign switch
        {
            hAlignment.left => view.Left + half.X,
            hAlignment.center => view.Centre.X,
            hAlignment.right => view.Right - half.X,
            _ => place.X,
        };
        place.Y = vAlign switch
        {
            vAlignment.bottom => view.Bottom + half.Y,
            vAlignment.center => view.Centre.Y,
            vAlignment.top => view.Top - half.Y,
            _ => place.Y,
        };
        Node.Place = place + new System.Numerics.Vector2(xOffset, yOffset);
    }
}
