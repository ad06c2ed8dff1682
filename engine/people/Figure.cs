using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// One person: what it wears, what it does, what its face shows. It knows no scene; whoever has it tells it that time
/// passes and how far it went.
/// </summary>
public sealed class Figure
{
    /// <summary>A person who turns round is seen doing so for this long.</summary>
    const float TurnSeconds = 0.2f;

    readonly Skeleton skeleton = Movements.People.Skeleton;
    readonly ChannelValue[] now = new ChannelValue[Movements.People.Names.Count], before = new ChannelValue[Movements.People.Names.Count];
    readonly Pose pose = new();
    readonly Stride stride = new();
    readonly FigureMesh mesh = new(Movements.People.Skeleton.Slots.Length);
    readonly Action<Movement, ChannelValue[]> walk;
    Costume costume;
    bool posed;
    float turned = TurnSeconds;
    double talked;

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
    /// <summary>A face that the scene sets over any movement: "wide" lids, a "round" mouth, "angry" brows. null: the movement's own.</summary>
    public string? Mouth, Lids, Brows;

    /// <summary>Time passes.</summary>
    /// <param name="moved">How far the person went, forwards and up, in its own units.</param>
    public void Advance(float seconds, Vector2 moved = default)
    {
        if (seconds <= 0) return;
        stride.Go(moved, seconds, costume.Speed, Track.Current is not { } p || p.Age < MovementTrack.Mix);
        Track.Advance(seconds, stride.Pace);
        turned = Math.Min(turned + seconds, TurnSeconds);
        talked += seconds;
        posed = false;
    }

    /// <summary>The person was turned to the other side at once; the picture follows softly.</summary>
    public void TurnRound() { turned = TurnSeconds - turned; posed = false; }

    Pose Pose
    {
        get
        {
            if (posed) return pose;
            posed = true;
            Track.Sample(0, now, walk);
            Track.Sample(MovementTrack.Lag, before, walk);
            float share = turned / TurnSeconds;
            pose.Take(costume, now, before, 180 * (1 - share * share * (3 - 2 * share)));
            return pose;
        }
    }

    internal void Draw(SKCanvas canvas, CostumeSheet sheet, SKPaint paint)
    {
        var pose = Pose;
        string? lids = Lids ?? Track.Face("lids");
        bool shut = lids is "closed" or "happy";
        foreach (byte slot in skeleton.OrderOf(Track.Face("far_arm") == "front", Track.Face("near_arm") == "back", pose.IsSeated))
        {
            string name = skeleton.Slots[slot];
            if (shut && name is "eyes" or "pupils") continue;                       // closed lids stand alone
            if (pose.IsSeated && name is "shadow" or "thing_near") continue;        // stick and briefcase are put away
            string? variant = name switch
            {
                "mouth" => MouthNow(),
                "lids" => lids,
                "brows" => Brows ?? Track.Face(name),
                _ => Track.Face(name),
            };
            if (costume.PieceOf(slot, variant, pose.IsSeated) is not { } piece || piece.Bounds.IsEmpty) continue;
            var bone = skeleton.SlotBones[slot];
            mesh.Add(sheet, piece.Number, bone == Bone.floor ? pose[bone] : pose[bone] * pose.Whole);
        }
        mesh.Draw(canvas, paint);
    }

    string? MouthNow()
    {
        string? own = Track.Face("mouth");
        return IsTalking || own == "talk" ? skeleton.Mouth(talked) : Mouth ?? own;
    }
}
