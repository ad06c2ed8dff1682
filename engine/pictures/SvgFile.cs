using SkiaSharp;

namespace Engine;

/// <summary>A picture file, read. It never changes afterwards, so every thread may draw it.</summary>
public sealed class SvgFile
{
    internal readonly SvgElement Root = new();

    /// <summary>Everything that has an id.</summary>
    internal readonly Dictionary<string, SvgElement> Elements = [];
    /// <summary>What is only kept to be drawn again elsewhere, in the order of the file.</summary>
    internal readonly List<SvgElement> Repeats = [];
    internal readonly Dictionary<string, SvgElement> Clips = [];
    internal readonly Dictionary<string, SvgGradient> Gradients = [];

    internal SvgFile(string name) => Name = name;

    /// <summary>What messages call this file.</summary>
    public string Name { get; }

    /// <summary>The part of the plane that the artist's page shows, in px, y down.</summary>
    public SKRect Page { get; internal set; }

    /// <summary>The layers: top-level groups, back to front.</summary>
    public IReadOnlyList<SvgGroup> Groups => field ??= [.. Root.Children.Where(e => e.Id != null).Select(e => new SvgGroup(this, e))];

    /// <summary>Reads a file such as "people/loffa.svg". Throws if it is missing or broken.</summary>
    public static SvgFile Read(string path)
    {
        string full = ContentFiles.Find(path) ?? throw new FileNotFoundException($"there is no {path}{Others(path)}");
        using var stream = File.OpenRead(full);
        return SvgReader.Read(stream, path);
    }

    // mostly the folder is wrong, or a letter towards the end
    static string Others(string path)
    {
        string name = Path.GetFileNameWithoutExtension(path), folder = Path.GetDirectoryName(path)!, beginning = name[..Math.Min(name.Length, 3)];
        var near = ContentFiles.Pictures.Where(p => Path.GetFileName(p).StartsWith(beginning, StringComparison.OrdinalIgnoreCase))
            .OrderByDescending(p => Path.GetFileName(p) == name).ThenByDescending(p => Path.GetDirectoryName(p) == folder).ThenBy(p => p).Take(5).ToArray();
        return near.Length > 0 ? ". Is it one of these? " + string.Join(", ", near) : "";
    }
}
