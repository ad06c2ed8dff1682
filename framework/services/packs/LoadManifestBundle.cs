/*
 * Fetches the list of packs along the same path as a pack: the base class downloads, stores and
 * reports a folder, and the callback set in the constructor reads the manifest from it and hands
 * it, or null, to the receivers.
 */
using ZUB.Utility;

namespace ZUB.AssetBundles;

/// <summary>Fetches the list of a server's packs. Without one the game goes on with what it has.</summary>
public sealed class LoadManifestBundle : LoadAssetBundle
{
    const long longestList = 1 << 20;

    SafeEvent<Action<BundleManifest?>>? receivers;

    public LoadManifestBundle(string url) : base(url)
    {
        // An unexpected file would otherwise make Fetch ask MainManifest for a new list, and that
        // could mean waiting for this very loader.
        askedForList = true;
        AllowUpdateApp(false).AllowRestartAfterError(false);
        OnComplete((Bundle? bundle) =>
        {
            var manifest = Read(bundle);
            receivers?.InvokeAndClear([manifest]);
        });
    }

    public LoadManifestBundle OnComplete(Action<BundleManifest?> callback)
    {
        receivers += callback;
        return this;
    }

    public static string GetMainManifestURL()
    {
        var path = new PathInfo(BundlesManager.settings!.localizedBundle.path.prefix, "");
        string system = BundlesManager.SystemFolder(path), version = ZUBSettings.settings.global_assets_version_folder;
        return path.Path(Languages.Language.None, system, system == "" ? "" : version, true) + system;
    }

    static BundleManifest? Read(Bundle? bundle)
    {
        try { return bundle == null ? null : BundleManifest.Of(bundle.Folder); }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            ZUBDebug.AssetBundles.Warning(e.Message);
            return null;
        }
    }

    /// <summary>
    /// The length cannot come from a list that is yet to be fetched, so a fixed limit of 1 &lt;&lt;
    /// 20 = 1,048,576 bytes holds. Reading the file is the check: if that throws, nothing is moved
    /// into the folder.
    /// </summary>
    private protected override (long, Action<string, string>)? Expected => (longestList, (file, folder) =>
    {
        BundleManifest.Read(file);
        File.Move(file, Path.Combine(folder, BundleManifest.asset));
    });
}
