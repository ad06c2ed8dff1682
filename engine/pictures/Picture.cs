using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>
/// What is to be seen, as a value: a file (without ".svg"), the groups of it that are shown, and tints.
/// Two pictures that look the same are equal, however they were put together.
/// </summary>
public sealed record Picture(string File)
{
    /// <summary>Not to be set apart: all that is said about the picture must go into <see cref="name"/>.</summary>
    public string File { get; } = File;

    // Sorted by name, so that the order of the calls makes no difference.
    SortedSet<string>? only, without, with;
    SortedDictionary<string, SKColor>? tints;

    /// <summary>Everything above in one text: the picture's name in messages, and what makes it equal to another.</summary>
    string name = File;
    int hash = File.GetHashCode();

    /// <summary>Stands for all groups that the artists meant to be tinted.</summary>
    const string AnyTint = "tint*";

    /// <summary>Just these groups, wherever they lie. They stay where they are in the picture.</summary>
    public Picture Only(params string[] groups) => Changed(p => p.only = Sorted(null, groups));

    /// <summary>All but these groups.</summary>
    public Picture Without(params string[] groups) => Changed(p => p.without = Sorted(p.without, groups));

    /// <summary>
    /// These hidden groups, too. Of groups that take turns, such as "lamp:on" and "lamp:off", the named one takes
    /// the place of the others.
    /// </summary>
    public Picture With(params string[] groups) => Changed(p => p.with = Sorted(p.with, groups));

    /// <summary>Multiplies the parts that are drawn in white and greys for this: "tint…" and the seats' "cushion".</summary>
    public Picture Tinted(SKColor colour) => Tinted(AnyTint, colour);

    /// <summary>Multiplies one group.</summary>
    public Picture Tinted(string group, SKColor colour) =>
        Changed(p => p.tints = new(p.tints ?? [], StringComparer.Ordinal) { [group] = colour.WithAlpha(255) });

    public static implicit operator Picture(string file) => new(file);

    public bool Equals(Picture? other) =>
        ReferenceEquals(this, other) || (other is not null && hash == other.hash && name == other.name);
    public override int GetHashCode() => hash;
    public override string ToString() => name;

    /// <summary>The groups that are shown alone, or none if the whole picture is.</summary>
    internal IReadOnlyCollection<string> Chosen => only ?? (IReadOnlyCollection<string>)[];

    /// <summary>All groups this picture speaks of by name.</summary>
    internal IEnumerable<string> Named =>
        Chosen.Concat(without ?? []).Concat(with ?? []).Concat(tints?.Keys.Where(g => g != AnyTint) ?? []);

    /// <summary>Whether a group is to be shown; null leaves it to the file.</summary>
    internal bool? Shows(string group)
    {
        if (without?.Contains(group) == true) return false;
        if (with == null) return null;
        if (with.Contains(group)) return true;
        int colon = group.IndexOf(':');
        return colon > 0 && with.Any(other => other.AsSpan().StartsWith(group.AsSpan(0, colon + 1))) ? false : null;
    }

    /// <summary>The colour that a group is multiplied with.</summary>
    internal SKColor? TintOf(string group)
    {
        if (tints == null) return null;
        if (tints.TryGetValue(group, out var colour)) return colour;
        bool meant = group.StartsWith("tint", StringComparison.Ordinal) || group == "cushion";
        return meant && tints.TryGetValue(AnyTint, out colour) ? colour : null;
    }

    Picture Changed(Action<Picture> change)
    {
        var picture = this with { };
        change(picture);
        picture.name = picture.Describe();
        picture.hash = picture.name.GetHashCode();
        return picture;
    }

    string Describe()
    {
        var text = new StringBuilder(File);
        if (only != null) text.Append(" only ").AppendJoin(',', only);
        if (without != null) text.Append(" without ").AppendJoin(',', without);
        if (with != null) text.Append(" with ").AppendJoin(',', with);
        if (tints != null) text.Append(" tinted ").AppendJoin(',', tints.Select(t => $"{t.Key}={t.Value}"));
        return text.ToString();
    }

    static SortedSet<string> Sorted(SortedSet<string>? old, string[] groups)
    {
        var all = new SortedSet<string>(groups, StringComparer.Ordinal);
        if (old != null) all.UnionWith(old);
        return all;
    }
}
