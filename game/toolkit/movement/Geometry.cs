namespace MathCustom;

/// <summary>Lines and circles seen from the front: depth does not count.</summary>
public static class Geometry
{
    /// <summary>Whether two segments really cross. Ends that only touch do not.</summary>
    public static bool IntersectionSegment(float ax1, float ay1, float ax2, float ay2, float bx1, float by1, float bx2, float by2) =>
        WherePoint(ax1, ay1, ax2, ay2, bx1, by1) * WherePoint(ax1, ay1, ax2, ay2, bx2, by2) < 0 &&
        WherePoint(bx1, by1, bx2, by2, ax1, ay1) * WherePoint(bx1, by1, bx2, by2, ax2, ay2) < 0;

    public static bool IntersectionSegment(Vector3 a, Vector3 a1, Vector3 b, Vector3 b1) =>
        IntersectionSegment(a.X, a.Y, a1.X, a1.Y, b.X, b.Y, b1.X, b1.Y);

    public static Vector3 CenterSegment(Vector3 p1, Vector3 p2) => new((p1.X + p2.X) / 2, (p1.Y + p2.Y) / 2, 0);

    /// <summary>The direction from one point to another, in degrees.</summary>
    public static float CalcAngle(Vector3 p1, Vector3 p2) => float.RadiansToDegrees(MathF.Atan2(p2.Y - p1.Y, p2.X - p1.X));

    /// <summary>1: left of the way from a to b; −1: right of it; 0: on the line.</summary>
    public static int WherePoint(float ax, float ay, float bx, float by, float px, float py) =>
        Math.Sign((bx - ax) * (py - ay) - (by - ay) * (px - ax));

    /// <inheritdoc cref="WherePoint(float, float, float, float, float, float)"/>
    public static int WherePoint(Vector3 a, Vector3 b, Vector3 p) => WherePoint(a.X, a.Y, b.X, b.Y, p.X, p.Y);

    /// <summary>1: inside; 0: on the circle; −1: outside.</summary>
    public static int WherePointOnCircle(Vector3 center, Vector3 point, float R)
    {
        float x = point.X - center.X, y = point.Y - center.Y;
        return Math.Sign(R * R - (x * x + y * y));
    }
}
