namespace ZUB;

/// <summary>The edges of what the camera shows, in world units.</summary>
public static class GetScreen
{
    public static Camera? FindCamera() => Camera.Main;
    static Camera Camera_ => FindCamera() ?? throw new InvalidOperationException("the scene has no camera");

    public static Vector2 ScreenToWorldPoint(Vector2 point) => Camera_.ToWorld(point);
    public static Vector2 WorldToScreenPoint(Vector2 point) => Camera_.ToScreen(point);

    public static float left => Camera_.View.Left;
    public static float right => Camera_.View.Right;
    public static float bottom => Camera_.View.Bottom;
    public static float top => Camera_.View.Top;
    public static float width => Camera_.View.Width;
    public static float height => Camera_.View.Height;

    public static Vector3 MinWorld(Camera camera) => new(camera.View.Left, camera.View.Bottom, camera.Node.Position.Z);
    public static Vector3 MaxWorld(Camera camera) => new(camera.View.Right, camera.View.Top, camera.Node.Position.Z);
}

public static class RectTransformUtils
{
    /// <summary>Moves the pivot to the middle; what is seen stays where it is.</summary>
    public static void CenterPivot(Frame rect)
    {
        var way = MultiplyV2(new Vector2(.5f) - rect.Pivot, rect.Size, rect.Node.Scale);
        rect.Pivot = new(.5f);
        rect.Position += way;
    }

    public static Vector2 MultiplyV2(params Vector2[] items) => items.Aggregate(Vector2.One, (a, b) => a * b);
}
