using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Shows a person in a scene. Its node stands on the floor between the feet; turned by 180 it faces left.</summary>
public sealed class FigureRenderer : Renderer
{
    readonly List<BonePoint> points = [];
    readonly SKPaint paint = new();
    Vector2 last;
    bool wasMirrored, placed;
    int look;

    public FigureRenderer(string costume, string movement = "Idle1")
    {
        Figure = new(costume);
        Figure.Track.Play(movement);
    }

    public Figure Figure { get; }

    /// <summary>Plays a movement; see <see cref="MovementTrack.Play"/>.</summary>
    public Played? Play(string movement, bool loop = true) => Figure.Track.Play(movement, loop);

    /// <summary>A node that follows a bone, such as "hand_near": its zero point is the middle of the palm. Hang things on it.</summary>
    public Node Bone(string name)
    {
        if (!Enum.TryParse(name, out Bone bone))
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
            if (points.Count == 0) return look;
            var hash = new HashCode();
            hash.Add(look);
            foreach (var thing in points.SelectMany(Things)) hash.Add((thing.Node.Matrix, thing.Colour, thing.Look));
            return hash.ToHashCode();
        }
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        placed = false;
    }

    protected internal override void OnLateUpdate()
    {
        if (!placed) (placed, last, wasMirrored) = (true, Node.Place, Node.IsMirrored);
        if (Node.IsMirrored != wasMirrored)
        {
            wasMirrored = !wasMirrored;
            Figure.TurnRound();
            look++;
        }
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

    protected internal override void Draw(Painter painter)
    {
        bool layer = painter.Colour.Alpha < 255;
        if (layer)      // faded as one: what lies behind an arm must not shine through it
        {
            var a = Figure.Bounds.Grown(3);
            const float u = World.PixelsPerUnit;
            painter.Canvas.SaveLayer(new SKRect(a.Left * u, -a.Top * u, a.Right * u, -a.Bottom * u), painter.ImagePaint(SKColors.White.WithAlpha(painter.Colour.Alpha)));
        }
        paint.ColorFilter = painter.ImagePaint(painter.Colour.WithAlpha(255)).ColorFilter;
        Figure.Draw(painter.Canvas, painter.Scale, paint, points.Count == 0 ? null : [.. from point in points select (point.Bone, (Action)(() => DrawThings(painter, point)))]);
        if (layer) painter.Canvas.Restore();
    }

    void DrawThings(Painter painter, BonePoint point)
    {
        foreach (var thing in Things(point)) painter.Draw(thing, this);
    }

    static IEnumerable<Renderer> Things(BonePoint point) => point.Node.GetAll<Renderer>().Where(r => r.IsActive && point.Draws(r)).OrderByDescending(r => r.Node.Position.Z);
}
