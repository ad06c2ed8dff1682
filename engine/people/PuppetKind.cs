using System.Collections.Concurrent;

namespace Engine;

/// <summary>What all lizards have in common: pieces, joints and movements. Read once; every thread may use it.</summary>
sealed class PuppetKind
{
    /// <summary>Where a piece turns, seen from the one it hangs on.</summary>
    public readonly record struct Joint(string Parent, Vector2 Place);

    const string File = "people/animals.json";

    static readonly ConcurrentDictionary<string, PuppetKind?> known = new();

    PuppetKind(string name)
    {
        using var all = Movements.Read(File);
        var json = all.RootElement.GetProperty(name);
        Pieces = [.. SvgFile.Read(json.GetProperty("picture").GetString() + ".svg").Groups.Select(g => new Piece(g))];
        for (int i = 0; i < Pieces.Length; i++) Pieces[i].Number = i;
        foreach (var joint in json.GetProperty("joints").EnumerateObject())
            Joints[joint.Name] = new(joint.Value[0].GetString()!, new(joint.Value[1].GetSingle(), joint.Value[2].GetSingle()));
        Movements = new($"{File}, {name}", json.GetProperty("movements"), default, new(["root", .. Pieces.Select(p => p.Slot)]));
        Bounds = Piece.Around(Pieces.Where(p => p.AtRest && p.Slot != "shadow"));
    }

    public Piece[] Pieces { get; }
    public Dictionary<string, Joint> Joints { get; } = [];
    public Movements Movements { get; }
    public Area Bounds { get; }

    /// <summary>null, and told once, if there is none of that name.</summary>
    public static PuppetKind? Find(string name) => known.GetOrAdd(name, static name =>
    {
        try
        {
            return new(name);
        }
        catch (Exception e)
        {
            Log.Once($"{File}: no {name}: {e.Message}");
            return null;
        }
    });
}
