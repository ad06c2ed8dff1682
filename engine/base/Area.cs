namespace Engine;

/// <summary>An upright rectangle, y upwards like everything in a scene.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Left => X;
    public float Right => X + Width;
    public float Bottom => Y;
    public float Top => Y + Height;
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);
    public Vector2 Size => new(Width, Height);

    public static Area Around(Vector2 centre, Vector2 size) => new(centre.X - size.X / 2, centre.Y - size.Y / 2, size.X, size.Y);
    public static Area Between(Vector2 a, Vector2 b) => new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Abs(a.X - b.X), Math.Abs(a.Y - b.Y));

    public bool Contains(Vector2 p) => p.X >= X && p.X <= Right && p.Y >= Y && p.Y <= Top;
    public bool Overlaps(Area o) => X < o.Right && o.X < Right && Y < o.Top && o.Y < Top;
    public Area Grown(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);
    public Vector2 Nearest(Vector2 p) => new(Math.Clamp(p.X, X, Math.Max(X, Right)), Math.Clamp(p.Y, Y, Math.Max(Y, Top)));

    /// <summary>The smallest upright rectangle around this one after a transform.</summary>
    public Area Transformed(in Matrix3x2 m)
    {
        Vector2 a = Vector2.Transform(new(X, Y), m), b = Vector2.Transform(new(Right, Y), m),
            c = Vector2.Transform(new(X, Top), m), d = Vector2.Transform(new(Right, Top), m);
        Vector2 min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
