namespace Engine;

/// <summary>
/// Where the game's files lie. A published game has them beside the program; a developer's build finds them in
/// the source folders, so that a changed picture shows without a build.
/// </summary>
public static class ContentFiles
{
    /// <summary>The folder that holds <c>assets/</c> and <c>game/</c>.</summary>
    public static string Root { get; } = FindRoot();

    /// <summary>False for a program that was copied without its folder, or opened while it is still packed.</summary>
    public static bool AreThere => Directory.Exists(Path.Combine(Root, "assets"));

    /// <summary>
    /// The full path of a file such as "assets/people/loffa.svg" or "game/hub/title/art/logo_en.svg".
    /// A name below <c>assets/</c> may leave that word out.
    /// </summary>
    public static string? Find(string name)
    {
        string asset = Path.Combine(Root, "assets", name);
        if (File.Exists(asset)) return asset;
        string other = Path.Combine(Root, name);
        return File.Exists(other) ? other : null;
    }

    /// <summary>The names of all pictures in a folder such as "game/hub/title/art".</summary>
    public static IEnumerable<string> PicturesIn(string folder) =>
        Directory.Exists(Path.Combine(Root, folder))
            ? Directory.EnumerateFiles(Path.Combine(Root, folder), "*.svg").Select(f => $"{folder}/{Path.GetFileNameWithoutExtension(f)}") : [];

    /// <summary>Every picture there is, named as a scene asks for it.</summary>
    public static IEnumerable<string> Pictures =>
        from top in new[] { "assets", "game" }
        let folder = Path.Combine(Root, top)
        where Directory.Exists(folder)
        from file in Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories)
        select Path.ChangeExtension(Path.GetRelativePath(top == "assets" ? folder : Root, file), null).Replace('\\', '/');

    static string FindRoot()
    {
        for (string? folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, "assets")) && Directory.Exists(Path.Combine(folder, "game"))) return folder;
        return AppContext.BaseDirectory;
    }
}
