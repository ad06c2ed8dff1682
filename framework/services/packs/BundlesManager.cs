/*
 * Holds the settings of the packs for one run of the game and starts their loading. StaticAwake
 * asks for the manifest, PrepareLoaders then readies each bundle and waits for the start scene to
 * be left, and from there PrepareNext loads one bundle after another, each finished load calling
 * for the next. A later update asks for the manifest again, reloads what is loaded and starts the
 * current scene anew. Without permission for packs, settings is null and nothing of this begins.
 */
using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB.AssetBundles;

/// <summary>All packs that the game knows, and their settings.</summary>
public static class BundlesManager
{
    sealed class State
    {
        public readonly BundlesSettingsData? settings = Init();
        /// <summary>
        /// The next bundle that PrepareNext looks at. It only goes up, so none is prepared twice in
        /// a run.
        /// </summary>
        public int prepareNowIndex;
    }

    static readonly PerRun<State> run = new(() => new());

    /// <summary>null while the project allows no packs.</summary>
    public static BundlesSettingsData? settings => run.Value.settings;

    /// <summary>
    /// Runs once, when the State is made. A storage path set by TakeFrom must be there before that,
    /// or it misses the clean-up done here.
    /// </summary>
    static BundlesSettingsData? Init()
    {
        if (!ZUBSettings.AllowedAssetBundles()) return null;
        // A ref, so the cleaned path is written back into the shared settings. A relative "packs"
        // becomes the full path under ContentFiles.Root and ends in one slash.
        ref string root = ref ZUBSettings.settings.global_bundle_storage_path;
        if (!Platform.IsPage(root) && root.Contains("://")) ZUBDebug.AssetBundles.Error($"packs only come over https or from a folder, not from {root}");
        root = (Platform.IsPage(root) ? root : Path.GetFullPath(root, ContentFiles.Root)).TrimEnd('/') + "/";
        var read = ContentFiles.Find("AssetBundlesSettings.json") is { } file ? ZUBSettings.Parse<BundlesSettingsData>(File.ReadAllBytes(file)) : new();
        ZUBDebug.AssetBundles.SetEnabled(read.debug_mode);
        ref string other = ref read.global_bundle_storage_alernativePath;
        // An empty path stays empty; with a slash added it would no longer count as not given.
        if (other != "") other = other.TrimEnd('/') + "/";
        // This deletes whatever is half fetched, so it has to come before the first download of
        // the run.
        BundleCache.Tidy();
        return read;
    }

    /// <summary>Takes packs from a folder or a server, whatever the settings say.</summary>
    internal static void TakeFrom(string root) =>
        (ZUBSettings.settings.asset_bundle_storage_enabled, ZUBSettings.settings.global_bundle_storage_path) = (true, root);

    [StartUp(StartPhase.AfterFirstScene)]
    internal static void StaticAwake()
    {
        AwakeStatic.Done(typeof(BundlesManager));
        if (settings == null) return;
        // PrepareLoaders does not look at the manifest, so the bundles are readied even when it
        // gets null.
        MainManifest.GetManifest(PrepareLoaders);
    }

    /// <summary>
    /// Needs settings and an index within the list. The search by postfix below gives null instead.
    /// </summary>
    public static ManagedBundle GetBundle(int index) => settings!.bundles[index];
    public static ManagedBundle? GetBundle(string postfix) => settings?.bundles.FirstOrDefault(b => b.path.postfix == postfix);
    public static int CountBundles() => settings?.bundles.Length ?? 0;

    /// <summary>
    /// The part of an address that names the system. A folder that somebody put together by hand has no such part: its
    /// packs lie right in it.
    /// </summary>
    internal static string SystemFolder(PathInfo path)
    {
        string system = PathInfo.GetPlatformFolderName(), root = path.GetRoot(Languages.Language.None, false)!;
        // The name is joined straight to the root, which must therefore end in a slash. A server
        // always gets the system's part; a folder gets it only if such a subfolder exists.
        return Platform.IsPage(root) || Directory.Exists(root + system) ? system : "";
    }

    // ---- fetched beforehand, one after the other, once the start picture is gone

    public static void PrepareLoaders(BundleManifest? manifest)
    {
        foreach (var bundle in settings!.bundles) bundle.InitDependentLogic();
        World.Current.Scenes.ActiveChanged += ZeroSceneUnload;
    }

    static void ZeroSceneUnload(Scene old, Scene now)
    {
        if (old.Name != SceneLoaderBase.zero_scene) return;
        // Taken off at once, so later scene changes do not start the chain again.
        World.Current.Scenes.ActiveChanged -= ZeroSceneUnload;
        PrepareNext(null);
    }

    /// <summary>
    /// The bundle it is handed is ignored, so a null one does not stop the chain. With two bundles
    /// of which only the second needs loading, the index goes from 0 to 2, the second is loaded,
    /// and the call after it finds nothing left.
    /// </summary>
    static void PrepareNext(Bundle? bundle)
    {
        var s = run.Value;
        while (s.prepareNowIndex < CountBundles())
            if (GetBundle(s.prepareNowIndex++) is var next && next.IsNeedPrepareLoad())
            {
                // The callback is set before the load begins, so even a load that ends at once is
                // noticed.
                next.OnNextLoad(PrepareNext).LoadAsync();
                return;
            }
    }

    // ---- by number

    public static void LoadForNextScene(int bundleIndex, Action<Bundle?> completed) => GetBundle(bundleIndex).OnNextLoad(completed).LoadForNextScene();
    public static void LoadAsync(int bundleIndex, Action<Bundle?> completed) => GetBundle(bundleIndex).OnNextLoad(completed).LoadAsync();

    // ---- everything anew

    public static void UpdateAndReloadAllBundles()
    {
        MainManifest.GetManifest(MainManifest.UpdateAvailableLanguagesList, true);
        MainManifest.GetManifest(ReloadAllBundlesAndScene);
    }

    public static void ReloadAllBundlesAndScene(BundleManifest? manifest)
    {
        // Without a manifest nothing is reloaded, and the game goes on with the packs it has.
        if (manifest != null) ReloadAllBundlesAndScene();
    }

    public static void ReloadAllBundlesAndScene()
    {
        // Voices that LocalizationBundles looks after are renewed through it, and every other
        // loaded bundle directly. Bundles that are not loaded are left alone.
        foreach (var bundle in settings!.bundles.Where(b => b.isLoaded))
            if (bundle == settings.localizedBundle && LocalizationManager.storage is LocalizationBundles voices) voices.Renew();
            else bundle.Reload();
        SceneLoaderBase.SwitchToScene(SceneLoaderBase.GetCurrentSceneName());
    }

    [HiddenMenuExtension(HiddenMenuExtension.Utility)]
    public static void AddReloadBundlesToHiddenMenu(Node parent)
    {
        // The update relies on settings being there, so the button is only offered when they are.
        if (settings != null) CanvasConstructor.AddButton(parent, "Update bundles", UpdateAndReloadAllBundles);
    }
}
