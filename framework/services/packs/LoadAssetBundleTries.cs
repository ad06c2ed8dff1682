using System.Net;
using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB.AssetBundles;

/// <summary>The way to a pack: what is tried, how often, and when it is given up.</summary>
public partial class LoadAssetBundle
{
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
        while (!isDone && !IsCached())
        {
            yield return WaitForNetwork();
            if (!isDone) yield return Fetch();
        }
        if (isDone) yield break;
        ZUBDebug.AssetBundles.Log($"Complete: {identifier} Cached: {cached_version}");
        if (!cached_version)
        {
            Tell("Done");
            BundleCache.Clear(identifier, except: Place);
        }
        BreakLoad(new(Name, Place));
    }

    /// <summary>Without a network it waits behind a card that the player can close, or gives up at once.</summary>
    IEnumerator WaitForNetwork()
    {
        if (!IsValidURL()) yield break;
        var wait = new WaitAllowInternet(() => allow_wait_connection && !isDone, () => SceneLoaderBase.IsAwaited(this));
        yield return wait;
        if (!isDone && !wait.IsAllowed) Skip();
    }

    void Skip()
    {
        ZUBDebug.AssetBundles.Log($"Skip Load: {identifier} Not Reachable network");
        BreakLoad(null);
    }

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
        if (load_operation == null) Tell("Started");
        using var download = load_operation = new(address, Place, expected.MostBytes, expected.Unpack);
        using var network = new WaitAllowInternet(isDisplayDialog: () => SceneLoaderBase.IsAwaited(this));
        bool timeout = false;
        var (before, moved) = (0f, Time.RealNow);
        while (!download.IsOver && !isDone && !timeout)
        {
            if (IsValidURL() && !network.MoveNext() && !network.IsAllowed) Skip();
            if (download.Progress != before || WarningPanel.IsShown) (before, moved) = (download.Progress, Time.RealNow);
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
        else if (download.IsUnexpected && !askedForList) yield return AskForNewList();
        else if (alternative != "" && !isUsingAlternativeServer)
        {
            usesAlternative.Value = true;
            ZUBDebug.AssetBundles.Error($"Change server from: {root} to: {alternative}");
            Tell("Change server");
        }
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
