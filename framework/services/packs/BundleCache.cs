namespace ZUB.AssetBundles;

/// <summary>The packs that were fetched, each by its address and version. A pack is there whole or not at all.</summary>
public static class BundleCache
{
    /// <summary>Endings of what is still on its way.</summary>
    public const string arriving = ".part", unpacking = ".new";

    static string Root
    {
        get
        {
            var platform = World.Current.Options.Platform;
            return Path.GetFullPath(Path.Combine(platform.DataFolder ?? Path.Combine(Path.GetTempPath(), platform.Identifier), "packs"));
        }
    }

    public static string NameOf(string address) => address[(address.LastIndexOf('/') + 1)..];

    /// <summary>The folder of one version, whether it is there or not.</summary>
    public static string Place(string address, UInt128 hash) => Path.Combine(Root, NameOf(address), Utils.Md5Sum($"{address} {hash}"));

    /// <summary>A version from an earlier time, whichever is there.</summary>
    public static string? Last(string address)
    {
        string folder = Path.Combine(Root, NameOf(address));
        return Directory.Exists(folder) ? Directory.GetDirectories(folder).FirstOrDefault(v => !v.EndsWith(unpacking)) : null;
    }

    /// <summary>Removes the versions of a pack, all but one if it is named.</summary>
    public static void Clear(string address, string? except = null)
    {
        string folder = Path.Combine(Root, NameOf(address));
        if (!Directory.Exists(folder)) return;
        foreach (string version in Directory.GetDirectories(folder))
            if (version != except) Remove(version);
    }

    /// <summary>Removes what no server offers any more.</summary>
    public static void KeepOnly(IEnumerable<string> names)
    {
        if (!Directory.Exists(Root)) return;
        foreach (string pack in Directory.GetDirectories(Root).Where(p => !names.Contains(Path.GetFileName(p)))) Remove(pack);
    }

    /// <summary>Removes what was on its way when the game ended.</summary>
    public static void Tidy()
    {
        if (!Directory.Exists(Root)) return;
        foreach (string half in Directory.GetFileSystemEntries(Root, "*", SearchOption.AllDirectories).Where(f => f.EndsWith(arriving) || f.EndsWith(unpacking)).ToArray()) Remove(half);
    }

    public static void Remove(string path)
    {
        try
        {
            if (Directory.Exists(path)) Directory.Delete(path, true);
            else File.Delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"{path} stays for now: {e.Message}"); }
    }
}
