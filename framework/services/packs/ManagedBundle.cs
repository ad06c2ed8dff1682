/*
 * Holds one pack's settings together with its current loader and, once a load has ended well, the
 * pack itself. Callers chain settings onto the loader that PrepareLoader keeps ready and then call
 * one of the Load methods; these go through Begin, which answers at once from memory or starts the
 * loader with OnBundleLoaded as a receiver. While a loader exists, name follows its address, which
 * may belong to another language than the loaded pack. Unload drops the pack but leaves its files
 * in the cache, while AbortLoad drops only the load.
 */
using ZUB.Utility;
using static Languages;

namespace ZUB.AssetBundles;

/// <summary>
/// One pack that the settings know: where it lies, which scenes need it, and what of it is loaded.
/// <c>BundlesManager.GetBundle(0).OnNextLoad(Show).LoadAsync();</c>
/// </summary>
public sealed partial class ManagedBundle : IDisposable
{
    public const string globalVersionFolder = "gvf";
    const int threeTimes = 3, endless = int.MaxValue;

    // ---- from the settings
    public PathInfo path = new();
    /// <summary>The folder of its version; "gvf": the same as all others.</summary>
    public string versionFolder = globalVersionFolder;
    /// <summary>
    /// With 3, three errors are each followed by another try and the fourth ends the load; 0 ends
    /// it at the first. The first download that is cut off and a change of server are not counted.
    /// </summary>
    public int allowRestartAfterErrorAttemts = threeTimes;
    public string[] dependentScenesArray = [];
    public bool dependentAllScenes;
    /// <summary>There is one for each language.</summary>
    public bool localized;
    /// <summary>Fetched beforehand, while the child plays.</summary>
    public bool awakePrepare;
    public bool unloadOnOtherScenes;

    SafeEvent<Action<Bundle>>? eachLoad;

    public Bundle? loadedBundle { get; private set; }
    public LoadAssetBundle? loader { get; private set; }

    public bool isLoaded => loadedBundle != null;
    public float progress => loader?.progress ?? (isLoaded ? 1 : 0);
    public bool isAllowedRestartAfterError => allowRestartAfterErrorAttemts != 0;
    public bool isInfinityAttemptsRestartAfterError => allowRestartAfterErrorAttemts == endless;

    /// <summary>
    /// The loader decides first, since SetTargetLang may have given it another language. Otherwise
    /// a localized pack is the lower-case language plus the postfix, the form that MainManifest
    /// takes apart to find the languages.
    /// </summary>
    public string name => loader != null ? BundleCache.NameOf(loader.bundle_url)
        : localized ? GetLanguage().ToString().ToLowerInvariant() + path.postfix : BundleCache.NameOf(path.postfix);

    // ---- where it lies, and which version

    public bool IsGlobalVersionFolder() => versionFolder == globalVersionFolder;

    public string GetURL(Language language)
    {
        string system = BundlesManager.SystemFolder(path), version = IsGlobalVersionFolder() ? ZUBSettings.settings.global_assets_version_folder : versionFolder;
        return path.Path(language, system, system == "" ? "" : version, true);
    }

    public override string ToString() => GetURL(localized ? GetLanguage() : Language.None);

    /// <summary>
    /// The hash from the list wins if the settings use it and the list has the pack; otherwise the
    /// version number serves. The result picks the folder in the cache, so a new value makes
    /// IsCached look in another place.
    /// </summary>
    public UInt128 GetHash() =>
        MainManifest.VersionOf(name, IsGlobalVersionFolder() ? ZUBSettings.settings.global_assets_version : ConstSettings.GetVersionNumber(versionFolder));

    public bool IsCached() => IsCached(localized ? GetLanguage() : Language.None, GetHash());

    public bool IsCached(Language language, UInt128 hash) => Directory.Exists(BundleCache.Place(GetURL(language), hash));

    // ---- setting up the next load

    /// <param name="url">Empty: its own address.</param>
    public LoadAssetBundle PrepareLoader(string url)
    {
        // A loader that has not ended is reused, so that chained calls gather their receivers and
        // settings on one load. After its end a new one is needed.
        if (loader is not { isDone: false }) loader = new(url != "" ? url : ToString());
        else if (url != "") loader.SetURL(url);
        return loader.SetHash(GetHash()).AllowRestartAfterError(allowRestartAfterErrorAttemts);
    }

    public LoadableObject GetLoader() => PrepareLoader("");

    ManagedBundle With(Action<LoadAssetBundle> change)
    {
        change(PrepareLoader(""));
        return this;
    }

    public ManagedBundle OnNextLoad(Action<Bundle?> callback) => With(l => l.OnComplete(callback));
    public ManagedBundle OnComplete(Action<Bundle?> callback) => OnNextLoad(callback);
    public ManagedBundle UnsubscribeNextLoad(Action<Bundle?> callback) => With(l => l.Unsubscribe(callback));
    public ManagedBundle WaitNetworkReachable(bool wait) => With(l => l.SetWaitNetworkReachable(wait));
    public ManagedBundle AllowRestartAfterError(bool allow) => With(l => l.AllowRestartAfterError(allow));
    public ManagedBundle AllowRestartAfterError(int attempts) => With(l => l.AllowRestartAfterError(attempts));
    public ManagedBundle AllowUpdateApp(bool allow) => With(l => l.AllowUpdateApp(allow));
    public ManagedBundle SetHash(UInt128 hash) => With(l => l.SetHash(hash));

    public ManagedBundle SetTargetLang(Language language)
    {
        PrepareLoader(GetURL(language));
        return this;
    }

    public ManagedBundle OnEachLoad(Action<Bundle> callback) { eachLoad += callback; return this; }
    public ManagedBundle Unsubscripted(Action<Bundle> callback) { eachLoad -= callback; return this; }

    // ---- loading

    public void LoadForNextScene() => Begin("next scene", l => l.LoadForNextScene());
    public void LoadAsync() => Begin("Async", l => l.LoadAsync());
    /// <summary>With the first change of scene, or at once when that has passed.</summary>
    public void LoadOnZeroScene() => Begin("Zero scene", l => l.LoadOnZeroScene());

    void Begin(string when, Action<LoadAssetBundle> start)
    {
        // Comparing names, not just isLoaded, lets a load for another language through. When the
        // pack is already here no load starts, but receivers added by OnNextLoad still have to
        // hear of it.
        if (isLoaded && loadedBundle!.ToString() == name)
        {
            loader?.CallLoadDoneEvent(loadedBundle);
            ZUBDebug.AssetBundles.Log("Already loaded bundle: " + name);
            return;
        }
        ZUBDebug.AssetBundles.Log($"Init load for {when} bundle: {name}");
        start(PrepareLoader("").OnComplete(OnBundleLoaded));
    }

    void OnBundleLoaded(Bundle? bundle)
    {
        // After a failure the pack already in memory stays in use.
        if (bundle == null) return;
        loadedBundle = bundle;
        eachLoad?.Invoke(bundle);
        // A receiver of eachLoad may have prepared a new load by now, so only a loader that has
        // ended is let go.
        if (loader is { isDone: true }) loader = null;
        ZUBDebug.AssetBundles.Log("Loaded in memory " + bundle);
    }

    public void AbortLoad()
    {
        // Abort clears the receivers first, so whoever used OnNextLoad hears nothing, not even
        // null.
        loader?.Abort();
        loader = null;
    }

    public void Dispose()
    {
        AbortLoad();
        loadedBundle = null;
    }

    public void Unload()
    {
        if (!isLoaded) return;
        ZUBDebug.AssetBundles.Log("Unload from memory " + loadedBundle);
        if (dependentAllScenes) ZUBDebug.AssetBundles.Error($"{loadedBundle} is dependent all scenes but you call unload Bundle. You must Load again for use Assets from Bundle");
        loadedBundle = null;
    }

    /// <summary>Once more, with the next change of scene.</summary>
    internal void Reload()
    {
        // Begin would otherwise find the old pack loaded and start nothing.
        loadedBundle = null;
        LoadForNextScene();
    }

    public bool TryLoadAsset<T>(string asset, out T? found) where T : class => (found = loadedBundle?.Find<T>(asset)) != null;

    /// <summary>
    /// Two packs are equal if their paths are, whatever their versions or scenes, so path must not
    /// change while one is a key in a hashed collection.
    /// </summary>
    public override bool Equals(object? other) => other is ManagedBundle bundle && bundle.path == path;
    public override int GetHashCode() => path.GetHashCode();
}
