namespace Engine;

/// <summary>Places its children by itself, at the end of every frame in which something about them changed.</summary>
public abstract class Layout : Component
{
    int arranged;

    /// <summary>Room between two children, and at the edges.</summary>
    public float Spacing, Padding;

    /// <summary>Where the children stand when there is room left: 0/1 is the upper left.</summary>
    public Vector2 Align = new(0, 1);

    /// <summary>Takes the size that the children need. A list in a scroll view does.</summary>
    public bool FitsChildren;

    protected internal override void OnEnable() => World.Current.Layouts.Add(this);
    protected internal override void OnDisable() => World.Current.Layouts.Remove(this);

    /// <summary>Places the children now, for who needs their places at once.</summary>
    public void Arrange()
    {
        List<Frame> children = [.. Node.Children.Where(c => c is { On: true, IsDestroyed: false, Frame: not null }).Select(c => c.Frame!)];
        Frame own = Node.NeedFrame();
        Vector2 room = own.FullSize - new Vector2(2 * Padding);
        Vector2 needed = Place(children, room) + new Vector2(2 * Padding);
        if (FitsChildren) own.Size += Growing(needed - own.FullSize);
        arranged = State();
    }

    internal bool ArrangeIfChanged()
    {
        if (arranged == State()) return false;
        Arrange();
        return true;
    }

    /// <summary>Gives every child its place inside the padding; returns the room that they need.</summary>
    protected abstract Vector2 Place(List<Frame> children, Vector2 room);

    /// <summary>In which directions the layout may grow.</summary>
    protected abstract Vector2 Growing(Vector2 missing);

    /// <param name="corner">The child's lower left corner, seen from the lower left of the room.</param>
    protected void Put(Frame child, Vector2 corner, Vector2 size)
    {
        child.Anchor = Vector2.Zero;
        child.Size = size;
        child.Position = corner + new Vector2(Padding) + size * child.Pivot;
    }

    int State()
    {
        var state = new HashCode();
        state.Add((Spacing, Padding, Align, FitsChildren, Node.NeedFrame().FullSize));
        foreach (Node child in Node.Children)
            if (child is { On: true, Frame: not null }) state.Add((child.GetHashCode(), child.Frame.FullSize));
        return state.ToHashCode();
    }
}

/// <summary>Children beside each other, from the left.</summary>
public sealed class Row : Line
{
    public Row() : base(upright: false) { }
}

/// <summary>Children below each other, from the top.</summary>
public sealed class Column : Line
{
    public Column() : base(upright: true) { }
}

public abstract class Line : Layout
{
    readonly bool upright;

    private protected Line(bool upright) => this.upright = upright;

    /// <summary>The children share the whole room evenly; off: they keep their sizes.</summary>
    public bool Stretch = true;

    protected override Vector2 Place(List<Frame> children, Vector2 room)
    {
        // Worked out as for a row: a column is a row on its side.
        Vector2 whole = Turn(room);
        float gaps = Spacing * Math.Max(0, children.Count - 1);
        float share = Math.Max(0, (whole.X - gaps) / Math.Max(1, children.Count));
        List<Vector2> sizes = [.. children.Select(c => SizeOf(Turn(c.Size), share, whole.Y))];
        float length = sizes.Sum(s => s.X) + gaps;
        if (FitsChildren) whole.X = length;

        float x = (whole.X - length) * (upright ? 1 - Align.Y : Align.X);
        for (int i = 0; i < sizes.Count; i++)
        {
            float y = (whole.Y - sizes[i].Y) * (upright ? Align.X : Align.Y);
            Put(children[i], upright ? new(y, whole.X - x - sizes[i].X) : new(x, y), Turn(sizes[i]));
            x += sizes[i].X + Spacing;
        }
        return Turn(new(length, whole.Y));
    }

    Vector2 SizeOf(Vector2 own, float share, float thick) => !Stretch ? own : new(FitsChildren ? own.X : share, thick);

    protected override Vector2 Growing(Vector2 missing) => upright ? missing with { X = 0 } : missing with { Y = 0 };

    Vector2 Turn(Vector2 v) => upright ? new(v.Y, v.X) : v;
}

/// <summary>Children of one size in rows from the upper left, as many beside each other as there is room for.</summary>
public sealed class Grid : Layout
{
    public Vector2 Cell = new(100);

    protected override Vector2 Place(List<Frame> children, Vector2 room)
    {
        int columns = Math.Max(1, (int)((room.X + Spacing + 0.01f) / (Cell.X + Spacing)));
        int rows = (children.Count + columns - 1) / columns;
        columns = Math.Min(columns, Math.Max(1, children.Count));
        Vector2 step = Cell + new Vector2(Spacing), needed = step * new Vector2(columns, rows) - new Vector2(Spacing);
        float height = FitsChildren ? needed.Y : room.Y;
        Vector2 corner = new((room.X - needed.X) * Align.X, height - (height - needed.Y) * (1 - Align.Y));
        for (int i = 0; i < children.Count; i++)
            Put(children[i], corner + new Vector2(i % columns * step.X, -(i / columns) * step.Y - Cell.Y), Cell);
        return needed;
    }

    protected override Vector2 Growing(Vector2 missing) => missing with { X = 0 };
}
