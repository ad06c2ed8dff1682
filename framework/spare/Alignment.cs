namespace ZUB;

/// <summary>Keeps a thing of the world at an edge of what the camera shows.</summary>
public class Alignment : EdgeAlignment
{
    public enum vAlignment { none, top, center, bottom, centerRelative }
    public enum hAlignment { none, left, center, right, centerRelative }

    /// <summary>The offsets are shares of half the view, from its middle.</summary>
    public bool relative;

    public override void SetAlignment()
    {
        if (GetScreen.FindCamera() is not { } camera) return;
        Node.Position = CalculatePosition(Node.Position, camera, relative ? hAlignment.centerRelative : hAlign, relative ? vAlignment.centerRelative : vAlign, xOffset, yOffset);
    }

    public static Vector3 CalculatePosition(Vector3 current, Camera mainCamera, hAlignment horizontal, vAlignment vertical, float xOffset, float yOffset)
    {
        var view = mainCamera.View;
        return new(horizontal switch
        {
            hAlignment.left => view.Left + xOffset,
            hAlignment.center => view.Centre.X + xOffset,
            hAlignment.right => view.Right + xOffset,
            hAlignment.centerRelative => view.Centre.X + view.Width / 2 * xOffset,
            _ => current.X,
        }, vertical switch
        {
            vAlignment.top => view.Top + yOffset,
            vAlignment.center => view.Centre.Y + yOffset,
            vAlignment.bottom => view.Bottom + yOffset,
            vAlignment.centerRelative => view.Centre.Y + view.Height / 2 * yOffset,
            _ => current.Y,
        }, current.Z);
    }

    /// <summary>The offsets with which a place would be reached.</summary>
    public static Vector2 CalculateOffsetForPosition(Vector3 position, Camera mainCamera, hAlignment horizontal, vAlignment vertical)
    {
        var view = mainCamera.View;
        var origin = CalculatePosition(default, mainCamera, horizontal, vertical, 0, 0);
        float x = horizontal == hAlignment.none ? 0 : position.X - origin.X, y = vertical == vAlignment.none ? 0 : position.Y - origin.Y;
        if (horizontal == hAlignment.centerRelative) x = view.Width == 0 ? 0 : x / (view.Width / 2);
        if (vertical == vAlignment.centerRelative) y = view.Height == 0 ? 0 : y / (view.Height / 2);
        return new(x, y);
    }

    /// <summary>From now on it keeps its present place as a share of the view.</summary>
    public void GetRelativePosition()
    {
        (hAlign, vAlign) = (hAlignment.centerRelative, vAlignment.centerRelative);
        var offset = CalculateOffsetForPosition(Node.Position, GetScreen.FindCamera()!, hAlign, vAlign);
        (xOffset, yOffset) = (offset.X, offset.Y);
    }
}
