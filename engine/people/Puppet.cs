namespace Engine;

/// <summary>
/// A small figure without a skeleton: lizard, parrot, beetle, the pointing hand. The groups of its picture turn, move
/// and grow. A scene puts it on a node and moves that along its way.
/// </summary>
public sealed class Puppet : Renderer
{
    readonly string name;
    readonly PuppetKind kind;
    readonly ChannelValue[] moment;
    readonly PieceMesh mesh;
    int look;

    /// <param name="name">An entry of <c>people/animals.json</c>.</param>
    public Puppet(string name, string movement = "Idle", bool loop = true)
    {
        this.name = name;
        kind = PuppetKind.Find(name) ?? PuppetKind.Find("beetle") ?? throw new FileNotFoundException("There are no small animals in assets/people");
        moment = new ChannelValue[kind.Movements.Names.Count];
        mesh = new(kind.Pieces.Length);
        Track = new(kind.Movements);
        Track.Play(movement, loop);
    }

    public MovementTrack Track { get; }

    protected internal override Component Twin() => Track.Current is { } now ? new Puppet(name, now.Name, now.Loop) : new Puppet(name);

    /// <summary>Plays a movement; see <see cref="MovementTrack.Play"/>.</summary>
    public Played? Play(string movement, bool loop = true) => Track.Play(movement, loop);

    public override Area? Bounds => kind.Bounds;
    protected internal override Area? Seen => kind.Bounds.Grown(1);
    protected internal override int Look => look;
    internal override Action? Preparing(float scale) => () => PieceSheets.Get(kind.Pieces, scale, out _, ahead: true);

    protected internal override void OnLateUpdate()
    {
        if (Time.Delta <= 0) return;
        Track.Advance(Time.Delta);
        look++;
    }

    protected internal override void Draw(Painter painter)
    {
        Track.Sample(0, moment);
        int before = painter.FadeAsOne(kind.Bounds.Grown(2));
        mesh.Begin(painter, kind.Pieces);
        foreach (var piece in kind.Pieces)
        {
            string? face = piece.Variant == "" ? null : Track.Face(piece.Slot);
            if (!piece.Bounds.IsEmpty && (face == null ? piece.AtRest : piece.Variant == face)) mesh.Add(piece, PlaceOf(piece.Slot));
        }
        mesh.Draw();
        painter.EndFade(before);
    }

    /// <summary>From a piece at rest to where it is now.</summary>
    Matrix3x2 PlaceOf(string slot)
    {
        if (slot == "floor") return Matrix3x2.Identity;     // shadows stay there
        var value = Value(slot);
        var joint = kind.Joints.GetValueOrDefault(slot, new("root", default));
        float size = 1 + Value(slot + ".size").Turn / 100;
        var own = Matrix3x2.CreateScale(size, joint.Place) * Matrix3x2.CreateRotation(-value.Turn * MathF.PI / 180, joint.Place) * Matrix3x2.CreateTranslation(value.X * World.PixelsPerUnit, -value.Y * World.PixelsPerUnit);
        return slot == "root" ? own : own * PlaceOf(joint.Parent);
    }

    ChannelValue Value(string channel) => kind.Movements.Names.Find(channel) is >= 0 and var number ? moment[number] : default;
}
