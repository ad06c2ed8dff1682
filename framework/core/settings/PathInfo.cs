/*
 * Turns a prefix, a postfix and a language into the text of a path or address. Root comes first
 * and replaces "main" with the storage path from the settings. GetRoot then gives null for
 * languages listed as local, and Path takes a null or empty root as the sign to build below a
 * local folder. PathResource goes its own way, without platform and version.
 */
using ZUB.AssetBundles;
using static Languages;

namespace ZUB;

/// <summary>Where words or bundles of a language lie: beside the game, or below an address.</summary>
public sealed class PathInfo : IEquatable<PathInfo>
{
    public const string postfix_bundles = "Bundles", osx_standalone_unified = "StandaloneOSX", windows_standalone_unified = "StandaloneWindows",
        android_unified = "Android", ios_unified = "iOS", linux_unified = "Linux", separator = "/", main_project_folder = "main";
    public const uint without_version_folder = uint.MaxValue;

    /// <summary>"main" stands for the address in the settings; empty means: a place of its own.</summary>
    public string prefix = "", postfix = "";

    /// <summary>
    /// The settings reader creates the object through this constructor, then sets public fields by
    /// name.
    /// </summary>
    public PathInfo() { }
    public PathInfo(string prefix, string postfix) => (this.prefix, this.postfix) = (prefix, postfix);
    public PathInfo(string postfix, bool unique) : this(unique ? "" : main_project_folder, postfix) { }

    public bool IsUnique() => prefix != main_project_folder;
    /// <summary>
    /// Overwrites the prefix either way, so a root written there before is lost.
    /// </summary>
    public void SetUnique(bool unique) => prefix = unique ? "" : main_project_folder;

    string Root => prefix == main_project_folder ? ZUBSettings.settings.global_bundle_storage_path : prefix;
    static bool IsBesideTheGame(Language lang) => lang != Language.None && ZUBSettings.settings.localized_local_storage.Contains(lang);

    /// <summary>null for a language that comes with the game.</summary>
    public string? GetRoot(Language lang, bool allow_local_lang) => allow_local_lang && IsBesideTheGame(lang) ? null : Root;

    /// <summary>
    /// A null root gives false, and so does any beginning but this exact lowercase one.
    /// </summary>
    public bool IsHttps(Language lang, bool allow_local_lang) => GetRoot(lang, allow_local_lang)?.StartsWith("https://", StringComparison.Ordinal) ?? false;
    public bool IsLocal(Language lang, bool allow_local_lang) => !IsHttps(lang, allow_local_lang);

    public string Path(Language lang) => Path(lang, GetPlatformFolderName(), ZUBSettings.settings.global_assets_version_folder, true);
    public string Path(Language lang, string platform, string version, bool allow_editor_redirect) =>
        Path(lang, System.IO.Path.Combine(ContentFiles.Root, "assets"), platform, version, allow_editor_redirect, true);

    /// <summary>Root, platform, version and language, as far as there are any, and the postfix.</summary>
    /// <param name="allow_editor_redirect">Only an editor redirects; the game has none.</param>
    public string Path(Language lang, string local_root, string platform, string version, bool allow_editor_redirect, bool allow_local_lang)
    {
        // A remote root is used as it stands and must bring its own closing slash. Root "base/",
        // platform "AndroidBundles", version "3", English and postfix "x" give
        // "base/AndroidBundles/3/englishx"; a local path has no version folder.
        string? root = GetRoot(lang, allow_local_lang);
        bool remote = !string.IsNullOrEmpty(root);
        string path = remote ? root! : Folder(local_root);
        path += Folder(platform);
        if (remote) path += Folder(version);
        return path + NameOf(lang) + postfix;
    }

    /// <summary>The same place among the resources of the game: the last folder of a remote root.</summary>
    public string PathResource(Language lang, bool allow_local_lang, bool force_local)
    {
        string root = Root;
        if (force_local || (allow_local_lang && IsBesideTheGame(lang)))
        {
            // "a/b/c/" has its last slashes at 5 and 3, which leaves "c/"; "c/" has only one and
            // stays whole. The test for last > 0 keeps the second search from starting below zero.
            int last = root.LastIndexOf('/'), before = last > 0 ? root.LastIndexOf('/', last - 1) : -1;
            if (before >= 0) root = root[(before + 1)..];
        }
        return root + NameOf(lang) + postfix;
    }

    public override string ToString() => Path(Language.None, "", "", "", false, true);

    public static string GetPlatformFolderName() => GetPlatformFolderName(World.Current.Options.Platform.System);
    /// <summary>
    /// Only phones go by the argument; for the rest the system that runs the program decides.
    /// </summary>
    public static string GetPlatformFolderName(SystemKind platform) => platform switch
    {
        SystemKind.Android => android_unified,
        SystemKind.IPhone => ios_unified,
        _ when OperatingSystem.IsMacOS() => osx_standalone_unified,
        _ when OperatingSystem.IsWindows() => windows_standalone_unified,
        _ => linux_unified,
    } + postfix_bundles;
    public static readonly string[] AllPlatformFolders =
        [.. new[] { linux_unified, windows_standalone_unified, osx_standalone_unified, android_unified, ios_unified }.Select(system => system + postfix_bundles)];

    /// <summary>Removes all versions of a pack that were fetched, but this one.</summary>
    public static void ClearOtherCachedVersions(string bundle, UInt128 version) => BundleCache.Clear(bundle, except: BundleCache.Place(bundle, version));

    /// <summary>
    /// An empty part adds no separator, so no double slash arises.
    /// </summary>
    static string Folder(string name) => name.Length == 0 ? "" : name + separator;
    static string NameOf(Language lang) => lang == Language.None ? "" : lang.ToString().ToLowerInvariant();

    public bool Equals(PathInfo? other) => other is not null && prefix == other.prefix && postfix == other.postfix;
    public override bool Equals(object? other) => Equals(other as PathInfo);
    /// <summary>
    /// The hash follows two changeable fields: do not alter them while the object is a key.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(prefix, postfix);
    /// <summary>
    /// Tests with "is null", since == would call this operator again.
    /// </summary>
    public static bool operator ==(PathInfo? a, PathInfo? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(PathInfo? a, PathInfo? b) => !(a == b);
}
