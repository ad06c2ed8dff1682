namespace ZUB.AssetBundles;

/// <summary>
/// Turns a folder that was filled by hand into what a server needs. How such a folder looks stands in
/// <c>docs/more-languages.md</c>.
/// </summary>
public static class BundleMaker
{
    /// <param name="from">Holds a folder for each pack, such as "german.locale".</param>
    /// <param name="to">Gets a folder for each system that can play the game.</param>
    /// <returns>What was made, one line a pack.</returns>
    public static List<string> Make(string from, string to)
    {
        string[] packs = [.. Directory.GetDirectories(from).Order(StringComparer.Ordinal)], systems = PathInfo.AllPlatformFolders;
        string Folder(string system) => Path.Combine(to, system, ZUBSettings.settings.global_assets_version_folder);
        foreach (string system in systems)
        {
            // a pack that is no longer among them must not stay
            if (Directory.Exists(Folder(system))) Directory.Delete(Folder(system), true);
            Directory.CreateDirectory(Folder(system));
        }
        var made = new List<string>();
        foreach (string pack in packs)
        {
            string name = Path.GetFileName(pack), first = Path.Combine(Folder(systems[0]), name);
            BundleFiles.Pack(pack, first);
            foreach (string system in systems.Skip(1)) File.Copy(first, Path.Combine(Folder(system), name));
            made.Add(Describe(name, ClipIndex.Measure(pack)));
        }
        foreach (string system in systems) BundleManifest.Write(Folder(system), Path.Combine(Folder(system), system));
        return made;
    }

    static string Describe(string name, ClipIndex sounds)
    {
        const string english = "en/";
        string[] missing = [.. ClipIndex.Game.Folder(english).Select(c => c.Key[english.Length..]).Where(key => sounds.Find(key) == null).Order()];
        string rest = missing.Length == 0 ? "all lines are there" : $"{missing.Length} of the English lines missing, such as {missing[0]}";
        return $"{name}: {sounds.All.Count} sounds, {rest}";
    }
}
