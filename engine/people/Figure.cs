namespace Engine;

/// <summary>
/// One person: what it wears, what it does, what its face shows. It knows no scene; whoever has it tells it that time
/// passes and how far it went.
/// </summary>
public sealed class Figure
{
    /// <summary>A person who turns round is seen doing so for this long.</summary>
    const float TurnSeconds = 0.2f;

    static readonly Skeleton skeleton = Movements.People.Skeleton;

    readonly ChannelValue[] now = new ChannelValue[skeleton.Names.Count], before = new ChannelValue[skeleton.Names.Count];
    readonly Pose pose = new();
    readonly Stride stride = new();
    readonly PieceMesh mesh = new(skeleton.Slots.Length);
    readonly Action<Movement, ChannelValue[]> walk;
    Costume costume;
    bool posed;
    float turned = TurnSeconds;
    double talked;
    Vector2 looked;
    float gaze;

    /// <param name="costume">A file of <c>assets/people</c>, perhaps with clothes: "loffa+plain+legs_skirt".</param>
    public Figure(string costume)
    {
        this.costume = Engine.Costume.Find(costume) ?? Engine.Costume.Find("loffa") ?? throw new FileNotFoundException("There are no people in assets/people");
        walk = (movement, values) => { if (movement.Walks) stride.Place(values, this.costume); };
    }

    public MovementTrack Track { get; } = new(Movements.People);

    /// <summary>Changes the look and nothing else. An unknown name changes nothing.</summary>
    public string Costume
    {
        get => costume.Name;
        set
        {
            costume = Engine.Costume.Find(value) ?? costume;
            posed = false;
        }
    }

    /// <summary>The mouth moves, whatever the movement says.</summary>
    public bool IsTalking;

    /// <summary>The mouth moves in words, by <see cref="IsTalking"/> or by the movement.</summary>
    public bool Speaks => IsTalking || Track.Face("mouth") == "talk";

    /// <summary>
    /// A face that the scene sets over any movement: "wide" lids, a "round" mouth, "angry" brows. null: the
    /// movement's own. Whoever talks moves the mouth all the same.
    /// </summary>
    public string? Mouth, Lids, Brows;

    /// <summary>What the eyes follow: forwards and up from the feet, in the person's own units.</summary>
    public Vector2? LooksAt;

    /// <summary>What the person covers at rest, in its own units.</summary>
    public Area Bounds => costume.Bounds;

    /// <summary>Changes with everything that can change while time stands still.</summary>
    internal int Look => HashCode.Combine(costume, IsTalking, Mouth, Lids, Brows, Track.Current);

    /// <summary>Time passes.</summary>
    /// <param name="moved">How far the person went, forwards and up, in its own units.</param>
    public void Advance(float seconds, Vector2 moved = default)
    {
        if (seconds <= 0) return;
        stride.Go(moved, seconds, costume.Speed, Track.Current is { Movement.Walks: true } walk ? walk.Age : null);
        Track.Advance(seconds, stride.Pace);
        turned = Math.Min(turned + seconds, TurnSeconds);
        talked += seconds;
        MoveEyes(seconds);
        posed = false;
    }

    /// <summary>Eyes jump fast, but they do not flicker.</summary>
    void MoveEyes(float seconds)
    {
        if (LooksAt is { } goal) looked = gaze == 0 ? goal : Vector2.Lerp(looked, goal, Math.Min(1, seconds * 20));
        gaze = Math.Clamp(gaze + (LooksAt == null ? -seconds : seconds) * 10, 0, 1);
    }

    /// <summary>The person was turned to the other side at once; the picture follows softly.</summary>
    public void TurnRound()
    {
        turned = TurnSeconds - turned;
        posed = false;
    }

    internal Pose Pose
    {
        get
        {
            if (posed) return pose;
            posed = true;
            Track.Sample(0, now, walk);
            Track.Sample(MovementTrack.Lag, before, walk);
            float share = turned / TurnSeconds;
            pose.Take(costume, now, before, 180 * (1 - share * share * (3 - 2 * share)), looked, gaze);
            return pose;
        }
    }

    /// <summary>Draws the sheet for a size before it is needed. Any thread may do so.</summary>
    internal void Prepare(float scale) => PieceSheets.Get(costume.Pieces, scale, out _, ahead: true);

    /// <summary>Draws the person with its feet at 0/0, 100 pixels a unit, y down.</summary>
    /// <param name="things">What hangs on bones, and how to draw it.</param>
    /// <param name="bones">Only what hangs on these is drawn, one bit each.</param>
    internal void Draw(Painter painter, IReadOnlyList<(Bone Bone, Action Draw)>? things = null, ulong bones = ulong.MaxValue)
    {
        var pose = Pose;
        mesh.Begin(painter, costume.Pieces);
        string? lids = Known("lids", Lids) ?? Track.Face("lids");
        bool shut = lids is "closed" or "happy";
        foreach (var slot in skeleton.OrderOf(Track.Face("far_arm") == "front", Track.Face("near_arm") == "back", pose.IsSeated))
        {
            string name = slot.Name;
            if (name == "toy") DrawThings(1ul << (int)Bone.lap);
            bool hidden = (bones >> (int)slot.Bone & 1) == 0
                || (shut && name is "eyes" or "pupils")              // closed lids stand alone
                || (pose.IsSeated && name is "shadow" or "thing_near");     // stick and briefcase are put away
            if (!hidden && costume.PieceOf(slot.Number, Variant(name, lids), pose.IsSeated) is { Bounds.IsEmpty: false } piece)
                mesh.Add(piece, slot.Bone == Bone.floor ? pose[slot.Bone] : pose[slot.Bone] * pose.Whole);
            DrawThings(slot.Things);
        }
        DrawThings(1ul << (int)Bone.above_head);
        mesh.Draw();

        void DrawThings(ulong holders)
        {
            for (int i = 0; i < things?.Count; i++)
            {
                if ((holders & bones & 1ul << (int)things[i].Bone) == 0) continue;
                mesh.Draw();
                things[i].Draw();
            }
        }
    }

    /// <summary>A face that nobody has drawn changes nothing.</summary>
    string? Known(string slot, string? face)
    {
        if (face == null || Array.Exists(costume.Pieces, p => p.Slot == slot && p.Variant == face)) return face;
        Log.Once($"{costume.Name} has no {slot} \"{face}\"");
        return null;
    }

    string? Variant(string slot, string? lids)
    {
        switch (slot)
        {
            case "lids": return lids;
            case "brows": return Known(slot, Brows) ?? Track.Face(slot);
            case "mouth":
                string? own = Track.Face(slot);
                return Speaks ? skeleton.Mouth(talked) : Known(slot, Mouth) ?? own;
            default: return Track.Face(slot);
        }
    }
}
