namespace Engine;

/// <summary>Shows a person in a scene. Its node stands on the floor between the feet; turned by 180 it faces left.</summary>
public sealed class FigureRenderer : Renderer
{
    readonly List<BonePoint> points = [];
    Vector2 last;
    bool wasMirrored, placed;
    int look;
    ulong apart;

    public FigureRenderer(string costume, string movement = "Idle1")
    {
        Figure = new(costume);
        // a crowd must not breathe in step
        if (Figure.Track.Play(movement) is { } first && Movements.People.IsCalm(movement)) first.Time = Chance.Range(0, first.Seconds);
    }

    public Figure Figure { get; }

    protected internal override Component Twin() => new FigureRenderer(Figure.Costume, Figure.Track.Current?.Name ?? "Idle1");

    /// <summary>The eyes follow it wherever it goes, until it is gone or null is set.</summary>
    public Node? Watched
    {
        get;
        set
        {
            field = value;
            if (value == null) Figure.LooksAt = null;
        }
    }

    /// <summary>Plays a movement; see <see cref="MovementTrack.Play"/>.</summary>
    public Played? Play(string movement, bool loop = true) => Figure.Track.Play(movement, loop);

    /// <summary>A node that follows a bone, such as "hand_near": its zero point is the middle of the palm. Hang things on it.</summary>
    public Node Bone(string name)
    {
        if (Skeleton.Find(name) is not { } bone)
        {
            Log.Once($"people have no bone \"{name}\"");
            return Node;
        }
        var point = points.Find(p => p.Bone == bone);
        if (point == null)
        {
            points.Add(point = Node.AddChild(name).Add(new BonePoint(bone)));
            point.Follow(Figure.Pose);
        }
        return point.Node;
    }

    public override Area? Bounds => Figure.Bounds;
    protected internal override Area? Seen => Figure.Bounds.Grown(1.5f);

    protected internal override int Look
    {
        get
        {
            var hash = new HashCode();
            hash.Add(look);
            hash.Add(Figure.Look);
            foreach (var thing in points.SelectMany(Things)) hash.Add((thing.Node.Matrix, thing.Colour, thing.Look));
            return hash.ToHashCode();
        }
    }

    internal override Action? Preparing(float scale) => () => Figure.Prepare(scale);

    protected internal override void OnEnable()
    {
        base.OnEnable();
        placed = false;
    }

    protected internal override void OnLateUpdate()
    {
        if (!placed) (placed, last, wasMirrored) = (true, Node.Place, Node.IsMirrored);
        NoticeTurn();
        if (Watched is { IsDestroyed: true }) Watched = null;
        if (Watched != null) Figure.LooksAt = Node.ToLocal(Watched.Place);
        if (Time.Delta > 0)
        {
            var size = Node.WorldScale;
            Vector2 moved = (Node.Place - last) / Vector2.Max(size, new(.01f));
            Figure.Advance(Time.Delta, wasMirrored ? moved with { X = -moved.X } : moved);
            look++;
        }
        last = Node.Place;
        foreach (var point in points) point.Follow(Figure.Pose);
    }

    void NoticeTurn()
    {
        if (!placed || Node.IsMirrored == wasMirrored) return;
        wasMirrored = !wasMirrored;
        Figure.TurnRound();
        look++;
    }

    protected internal override void Draw(Painter painter) => Draw(painter, ~apart);

    /// <summary>A limb is drawn by somebody else, in an order of its own.</summary>
    internal void SetApart(ulong bones, bool away)
    {
        apart = away ? apart | bones : apart & ~bones;
        look++;
    }

    internal void Draw(Painter painter, ulong bones)
    {
        NoticeTurn();       // whoever turns at the very end of a frame
        int before = painter.FadeAsOne(Figure.Bounds.Grown(3));
        Figure.Draw(painter, points.Count == 0 ? null : [.. from point in points select (point.Bone, (Action)(() => DrawThings(painter, point)))], bones);
        painter.EndFade(before);
    }

    void DrawThings(Painter painter, BonePoint point)
    {
        foreach (var thing in Things(point)) painter.Draw(thing, this);
    }

    static IEnumerable<Renderer> Things(BonePoint point) => point.Node.GetAll<Renderer>().Where(r => r.IsActive && point.Draws(r)).OrderByDescending(r => r.Node.Position.Z);
}
