using System.Collections;
using System.Net;
using Engine;
using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB.AssetBundles;

/// <summary>
/// Brings one pack: from the last time, if that is the version that is wanted, else from the server or from a folder.
/// What cannot be had ends with null, and the game goes on with what it has.
/// </summary>
public class LoadAssetBundle(string url) : LoadableObject(url)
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

    // ---- the way there

    protected override IEnumerator GetInstruction()
    {
        if (bundle_hash == 0) SetGlobalVersion();
        if (Directory.Exists(identifier))
        {
            ZUBDebug.AssetBundles.Log("Start Local load: " + identifier);
            BreakLoad(new(Name, identifier));
            yield break;
        }
        attempts_left = allowed_attempts;
        cached_version = IsCached();
        ZUBDebug.AssetBundles.Log($"Start Load: {identifier} Cached: {cached_version}");
        if (!cached_version)
        {
            if (IsValidURL())
            {
                while (allow_wait_connection && !isDone && IsOffline) yield return null;
                if (IsOffline)
                {
                    ZUBDebug.AssetBundles.Log($"Skip Load: {identifier} Not Reachable network");
                    BreakLoad(null);
                    yield break;
                }
            }
            Tell("Started");
        }
        while (!isDone && !IsCached()) yield return Fetch();
        if (isDone) yield break;
        ZUBDebug.AssetBundles.Log($"Complete: {identifier} Cached: {cached_version}");
        if (!cached_version)
        {
            Tell("Done");
            BundleCache.Clear(identifier, except: Place);
        }
        BreakLoad(new(Name, Place));
    }

    static bool IsOffline => World.Current.Options.Platform.Network == Network.None;

    /// <summary>One try. It ends with the pack in its place, with a pause before the next try, or with the end of it all.</summary>
    IEnumerator Fetch()
    {
        if (Expected is not { } expected)
        {
            ZUBDebug.AssetBundles.Warning($"{identifier} is in no manifest, so nobody could check it");
            BreakLoad(null);
            yield break;
        }
        string alternative = BundlesManager.settings?.global_bundle_storage_alernativePath ?? "", root = ZUBSettings.settings.global_bundle_storage_path;
        string address = isUsingAlternativeServer ? identifier.Replace(root, alternative) : identifier;
        using var download = load_operation = new(address, Place, expected.MostBytes, expected.Unpack);
        bool timeout = false;
        var (before, moved) = (0f, Time.RealNow);
        while (!download.IsOver && !isDone && !timeout)
        {
            if (download.Progress != before) (before, moved) = (download.Progress, Time.RealNow);
            timeout = Time.RealNow - moved > ZUBSettings.settings.asset_bundle_request_timeout + more;
            content_length = download.Length;
            yield return null;
        }
        if (isDone || download.Succeeded) yield break;

        if (download.Answer == HttpStatusCode.NotFound)
        {
            if (allow_update_app_dialogue && World.Current.Options.Platform.IsPhone)
            {
                Tell("Not found " + identifier);
                yield return AskForUpdate();
            }
            if (!isDone) BreakLoad(null);
        }
        else if (download.WasCutOff && !wasCutOff)
        {
            // a server that always stops half-way must not be asked for ever
            wasCutOff = true;
            Tell("Not fully downloaded");
            ZUBDebug.AssetBundles.Log($"Bundle was loaded not fully: {identifier}:{download.Received}/{download.Length}");
        }
        else if (alternative != "" && !isUsingAlternativeServer)
        {
            usesAlternative.Value = true;
            ZUBDebug.AssetBundles.Error($"Change server from: {root} to: {alternative}");
            Tell("Change server");
        }
        else if (download.IsUnexpected && !askedForList) yield return AskForNewList();
        else yield return AfterError(timeout ? "Timeout" : download.Error);
    }

    /// <summary>A pack that is not what the list promises may be newer than the list.</summary>
    IEnumerator AskForNewList()
    {
        askedForList = true;
        bool isListed = MainManifest.instance?.Find(Name)?.Hash == bundle_hash, answered = false;
        MainManifest.GetManifest(_ => answered = true, true)?.LoadAsync();
        while (!answered && !isDone) yield return null;
        if (isListed && MainManifest.instance?.Find(Name) is { } entry) SetHash(entry.Hash);
    }

    IEnumerator AfterError(string text)
    {
        // a phone may be on its way through a tunnel, so it tries more often
        bool patient = allow_wait_connection && World.Current.Options.Platform.IsPhone;
        if (IsBreakOnError(text) || (!patient && IsBreakOnError(text))) BreakLoad(null);
        else yield return nextTry;
    }

    bool IsBreakOnError(string text)
    {
        if (text == "") text = "Skip on lost connection";
        ZUBDebug.AssetBundles.Error($"Load error: {text}. URL: {identifier}");
        if (text != last_error) Tell(text);
        if (attempts_left <= 0) return true;
        ZUBDebug.AssetBundles.Log("Attempts left:" + --attempts_left);
        last_error = text;
        return false;
    }

    /// <summary>The server no longer knows a pack for this version of the game.</summary>
    IEnumerator AskForUpdate()
    {
        ServiceMessage.Hide();
        var card = WarningPanel.ShowUpdateApplication().OnCancel(null);
        while (card.IsOpen && !isDone) yield return null;
    }

    static void Tell(string value) => AnalyticsManager.Log(AnalyticsEvents.DownloadFromServer, analyticsTable, value);
}
