using ZUB.AssetBundles;

namespace Airport.App;

/// <summary>Makes what a server needs out of a folder with languages.</summary>
static class Packs
{
    public static void Make(string? from, string to)
    {
        if (!Directory.Exists(from)) throw new WrongStart("--make-packs needs --packs with the folder in which the languages lie.");
        try { foreach (string line in BundleMaker.Make(from, to)) Console.WriteLine(line); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw new WrongStart($"The packs cannot be written: {e.Message}"); }
    }
}
