using ZUB.Utility;

namespace ZUB.AssetBundles;

/// <summary>
/// Brings one pack: from the last time, if that is the version that is wanted, else from the server or from a folder.
/// What cannot be had ends with null, and the game goes on with what it has.
/// </summary>
public partial class LoadAssetBundle(string url) : LoadableObject(url)
{
    public const string analyticsTable = "asset_bundle";
    const float nextTry = 3, more = 5;

    static readonly PerRun<bool> usesAlternative = new();
    /// <summary>The first server has failed: for the rest of the run the other one is asked.</summary>
    public static bool isUsingAlternativeServer => usesAlternative.Value;

    UInt128 bundle_hash;
    SafeEvent<Action<Bundle?>>? OnLoadDone;
    bool allow_wait_connection = true, allow_update_app_dialogue = true, cached_version, wasCutOff, hasEnded;
    /// <summary>The list of packs is asked for anew only once, and never by the list itself.</summary>
    private protected bool askedForList;
    int allowed_attempts = 3, attempts_left = 3;
    string last_error = "";
    Download? load_operation;

    public string bundle_url => identifier;
    public Bundle? loaddedBundle { get; private set; }
    public override float progress => isDone ? 1 : load_operation?.Progress ?? 0;

    // ---- setting it up

    public LoadAssetBundle SetGlobalVersion() => SetVersion(ZUBSettings.settings.global_assets_version);
    public LoadAssetBundle SetVersion(uint version) => SetHash(version);
    public LoadAssetBundle SetHash(UInt128 hash) { bundle_hash = hash; return this; }
    public LoadAssetBundle SetWaitNetworkReachable(bool wait) { allow_wait_connection = wait; return this; }
    public LoadAssetBundle AllowUpdateApp(bool allow) { allow_update_app_dialogue = allow; return this; }
    public LoadAssetBundle AllowRestartAfterError(bool allow) => AllowRestartAfterError(allow ? 3 : 0);
    public LoadAssetBundle AllowRestartAfterError(int attempts) { allowed_attempts = attempts; return this; }
    public LoadAssetBundle OnComplete(Action<Bundle?> callback) { OnLoadDone += callback; return this; }
    public LoadAssetBundle SetURL(string address) { identifier = address; Reset(); hasEnded = false; return this; }
    public void Unsubscribe(Action<Bundle?> callback) => OnLoadDone -= callback;

    public bool IsCached() => Directory.Exists(Place);
    public void ClearAllCachedVersions() => BundleCache.Clear(identifier);

    string Place => BundleCache.Place(identifier, bundle_hash);
    string Name => BundleCache.NameOf(identifier);

    /// <summary>How long the file may be, and what checks and unpacks it; null when nobody says what it must be.</summary>
    private protected virtual (long MostBytes, Action<string, string> Unpack)? Expected =>
        MainManifest.instance?.Find(Name) is not { } entry ? null : (entry.length, (file, folder) =>
        {
            entry.Check(file);
            BundleFiles.Unpack(file, folder);
        });

    // ---- the end of it

    /// <summary>Given up, such as by a curtain that was closed for too long: who waits for the pack must go on.</summary>
    public override void Dispose()
    {
        load_operation?.Dispose();
        if (!hasEnded) BreakLoad(null);
        base.Dispose();
    }

    /// <summary>Nobody wants it any longer.</summary>
    public void Abort()
    {
        OnLoadDone = null;
        hasEnded = true;
        Dispose();
    }

    public void CallLoadDoneEvent(Bundle? bundle) => OnLoadDone?.InvokeAndClear([bundle]);

    void BreakLoad(Bundle? result)
    {
        ServiceMessage.Hide();
        // the version from the last time is better than none
        if (result == null && BundleCache.Last(identifier) is { } old) result = new(Name, old);
        if (result != null && !OnLoadDone) ZUBDebug.AssetBundles.Error($"Load '{result}' bundle has no receiver for OnComplete callback.");
        loaddedBundle = result;
        isDone = hasEnded = true;
        CallLoadDoneEvent(result);
    }
}
