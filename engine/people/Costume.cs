using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// How one person looks: pictures in slots, and the joints of its bones. Clothes can be worn over it; each piece takes
/// the place of the same slots of the person. Read once; every thread may use it.
/// </summary>
public sealed class Costume
{
    static readonly ConcurrentDictionary<string, Costume?> known = new();

    readonly Piece[][] slots;
    readonly Vector2[] joints = new Vector2[Skeleton.Bones];

    Costume(string name, string person, string[] clothes)
    {
        Name = name;
        var skeleton = Movements.People.Skeleton;
        slots = new Piece[skeleton.Slots.Length][];
        Array.Fill(slots, []);
        PutOn(SvgFile.Read($"people/{person}.svg"), skeleton);
        foreach (string piece in clothes) PutOn(SvgFile.Read($"people/clothes/{person}/{piece}.svg"), skeleton);
        Pieces = [.. slots.SelectMany(s => s)];
        for (int i = 0; i < Pieces.Length; i++) Pieces[i].Number = i;
        Bounds = Piece.Around(Pieces.Where(p => p.AtRest && p.Slot != "shadow"));
        ShadowMiddle = Array.Find(Pieces, p => p.Slot == "shadow")?.Bounds.MidX ?? 0;
        Speed = skeleton.SpeedOf(person);
    }

    public string Name { get; }
    /// <summary>Units per second at which its walks look as they were drawn.</summary>
    public float Speed { get; }
    /// <summary>What it covers at rest, without the shadow, in units.</summary>
    public Area Bounds { get; }
    /// <summary>In pixels of the picture.</summary>
    internal float ShadowMiddle { get; }
    internal Piece[] Pieces { get; }

    /// <summary>
    /// The costume of a file in <c>assets/people</c>, perhaps with clothes over it: "loffa" or "loffa+plain+legs_skirt".
    /// null, and told once, if there is none such.
    /// </summary>
    public static Costume? Find(string name) => known.GetOrAdd(name, static name =>
    {
        try
        {
            string[] parts = name.Split('+');
            return new Costume(name, parts[0], parts[1..]);
        }
        catch (Exception e)
        {
            Log.Once($"No costume {name}: {e.Message}");
            return null;
        }
    });

    /// <summary>Where a bone turns, in pixels of the picture.</summary>
    internal Vector2 Joint(Bone bone) => joints[(int)bone];

    /// <summary>The picture for a slot. A variant that it lacks is the one worn at rest.</summary>
    /// <param name="seated">Hips and legs have a variant for chairs.</param>
    internal Piece? PieceOf(int slot, string? variant, bool seated)
    {
        Piece? resting = null;
        foreach (var piece in slots[slot])
        {
            if (seated && piece.Variant == "sit") return piece;
            if (piece.Variant == variant) return piece;
            if (piece.AtRest) resting = piece;
        }
        return resting;
    }

    void PutOn(SvgFile file, Skeleton skeleton)
    {
        foreach (var slot in file.Groups.GroupBy(g => g.Id.Split(':')[0]))
        {
            if (Array.Find(skeleton.Slots, s => s.Name == slot.Key) is { } found) slots[found.Number] = [.. slot.Select(g => new Piece(g))];
            else if (slot.Key == "joints") ReadJoints(slot.First());
            else Log.Once($"{file.Name}: people have no slot \"{slot.Key}\"");
        }
    }

    void ReadJoints(SvgGroup group)
    {
        foreach (var circle in group.Circles)
            if (Skeleton.Find(circle.Id["bone:".Length..]) is { } bone) joints[(int)bone] = new(circle.Middle.X, circle.Middle.Y);
    }
}
