namespace Engine;

/// <summary>
/// The shape by which a thing is touched, by a finger or by other colliders. Without any measure it is the bounds of
/// the picture on its node. Measures are the node's own units.
/// </summary>
public sealed class Collider : Component
{
    /// <summary>A small hand does not hit exactly: a finger so near to a thing means it, if it is on nothing else.</summary>
    public const float Near = 0.6f;

    /// <summary>Middle of a round or square shape.</summary>
    public Vector2 Centre;
    /// <summary>Above 0: a circle.</summary>
    public float Radius;
    /// <summary>A rectangle around <see cref="Centre"/>.</summary>
    public Vector2? Size;
    /// <summary>Any outline, in place of the other measures.</summary>
    public Vector2[]? Points;
    /// <summary>How far beyond the shape a finger still counts, in world units.</summary>
    public float Reach = Near;
    /// <summary>The reach of what leads to another place: a finger on the grass beside it wants to stay.</summary>
    public const float Rim = 0.15f;
    /// <summary>The reach of a tool that need not be hit: a finger anywhere takes it.</summary>
    public const float Anywhere = 30;

    /// <summary>The outline in the world. A circle has sixteen corners.</summary>
    public Vector2[] Outline
    {
        get
        {
            var m = Node.Matrix;
            var local = Points;
            if (local == null && Radius > 0)
            {
                local = new Vector2[16];
                for (int i = 0; i < 16; i++) local[i] = Centre + Radius * new Vector2(MathF.Cos(i * MathF.PI / 8), MathF.Sin(i * MathF.PI / 8));
            }
            if (local == null)
            {
                var a = Size is { } size ? Area.Around(Centre, size) : Node.Get<Renderer>()?.Bounds ?? default;
                local = [new(a.Left, a.Bottom), new(a.Right, a.Bottom), new(a.Right, a.Top), new(a.Left, a.Top)];
            }
            return Array.ConvertAll(local, p => Vector2.Transform(p, m));
        }
    }

    public bool Contains(Vector2 world) => Inside(Outline, world);

    /// <summary>
    /// 0 inside, else the way to the nearest point of the shape, or null when that is out of a finger's reach. What has
    /// shrunk to nothing nobody sees, so nobody means it.
    /// </summary>
    internal float? Distance(Vector2 world)
    {
        if (Node.Matrix.GetDeterminant() == 0) return null;
        var outline = Outline;
        if (Inside(outline, world)) return 0;
        float nearest = float.MaxValue;
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length], way = b - a;
            float t = way == default ? 0 : Math.Clamp(Vector2.Dot(world - a, way) / way.LengthSquared(), 0, 1);
            nearest = Math.Min(nearest, Vector2.Distance(world, a + t * way));
        }
        return nearest <= Reach ? nearest : null;
    }

    public bool Touches(Collider other) => Overlap(Outline, other.Outline);

    internal static bool Inside(Vector2[] outline, Vector2 p)
    {
        bool inside = false;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
        {
            Vector2 a = outline[i], b = outline[j];
            if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }

    internal static bool Overlap(Vector2[] a, Vector2[] b) => Around(a).Overlaps(Around(b)) && Meet(a, b);

    /// <summary>For outlines whose bounds overlap.</summary>
    internal static bool Meet(Vector2[] a, Vector2[] b)
    {
        if (Inside(a, b[0]) || Inside(b, a[0])) return true;
        for (int i = 0; i < a.Length; i++)
            for (int j = 0; j < b.Length; j++)
                if (Cross(a[i], a[(i + 1) % a.Length], b[j], b[(j + 1) % b.Length])) return true;
        return false;
    }

    internal static Area Around(Vector2[] points)
    {
        Vector2 min = points[0], max = points[0];
        foreach (var p in points) (min, max) = (Vector2.Min(min, p), Vector2.Max(max, p));
        return Area.Between(min, max);
    }

    static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        static float Side(Vector2 a, Vector2 b, Vector2 p) => (b.X - a.X) * (p.Y - a.Y) - (b.Y - a.Y) * (p.X - a.X);
        return Side(a, b, c) > 0 != Side(a, b, d) > 0 && Side(c, d, a) > 0 != Side(c, d, b) > 0;
    }

    protected internal override void OnEnable() => World.Current.Colliders.Add(this);
    protected internal override void OnDisable() => World.Current.Colliders.Remove(this);
}

/// <summary>All colliders that are switched on, and who touches whom.</summary>
public sealed class Colliders
{
    /// <summary>A collider where it is now: worked out once a check, not once for each neighbour.</summary>
    readonly record struct Shape(Collider Collider, Vector2[] Outline, Area Bounds, bool Hears)
    {
        public static Shape Of(Collider c)
        {
            var outline = c.Outline;
            return new(c, outline, Collider.Around(outline), c.Node.Get<ITrigger>() != null);
        }
    }

    readonly List<Collider> all = [];
    HashSet<(Collider Hears, Collider Other)> touching = [], before = [];

    public IReadOnlyList<Collider> All => all;
    internal void Add(Collider c) => all.Add(c);

    internal void Remove(Collider c)
    {
        all.Remove(c);
        // whoever was touched hears at once that the thing is gone
        foreach (var pair in touching.Where(p => p.Hears == c || p.Other == c).ToArray())
        {
            touching.Remove(pair);
            if (pair.Hears != c) Tell(pair.Hears, pair.Other, false);
        }
    }

    internal void Check()
    {
        (before, touching) = (touching, before);
        touching.Clear();
        if (before.Count == 0 && !all.Exists(static c => c.Node.Get<ITrigger>() != null)) return;
        var shapes = all.ConvertAll(Shape.Of);
        foreach (var a in shapes)
        {
            if (!a.Hears) continue;
            foreach (var b in shapes)
            {
                if (a.Collider == b.Collider || !a.Bounds.Overlaps(b.Bounds) || !a.Collider.IsEnabledNow || !b.Collider.IsEnabledNow || !Collider.Meet(a.Outline, b.Outline)) continue;
                var pair = (a.Collider, b.Collider);
                touching.Add(pair);
                if (!before.Remove(pair)) Tell(a.Collider, b.Collider, true);
            }
        }
        foreach (var (hears, other) in before.ToArray()) Tell(hears, other, false);
        before.Clear();
    }

    static void Tell(Collider hears, Collider other, bool enter)
    {
        foreach (var c in hears.Node.Components.ToArray())
            if (c is ITrigger t && c.IsActive)
                try { if (enter) t.OnEnter(other); else t.OnExit(other); }
                catch (Exception e) { Log.Error($"{c} threw when it met {other.Node}", e); }
    }
}
