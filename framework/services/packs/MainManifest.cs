using ZUB.Utility;
using static Languages;

namespace ZUB.AssetBundles;

/// <summary>The list of a server's packs: which languages there are, and which version of each.</summary>
public static class MainManifest
{
    public enum State { Empty, Unloaded, Loaded, NotFound }

    public const string versionKey = "MainManifestCacheVersion", timeKey = "MainManifestLastTime";
    const int versions = 15;

    sealed class Values
    {
        public BundleManifest? instance;
        public State manifest_state;
        public LoadManifestBundle? loader;
    }

    static readonly PerRun<Values> run = new(() => new());

    public static BundleManifest? instance => run.Value.instance;
    public static State GetState() => run.Value.manifest_state;

    public static bool IsEnabledManifestLogic() => BundlesManager.settings is { } s && !s.manifest_state.HasState(ManifestLogic.Disabled);
    static bool Uses(ManifestLogic logic) => IsEnabledManifestLogic() && BundlesManager.settings!.manifest_state.HasState(logic);

    /// <summary>The version of a pack as the list tells it.</summary>
    /// <param name="otherwise">Holds when the list is not used for that.</param>
    public static UInt128 VersionOf(string address, uint otherwise = 0) =>
        Uses(ManifestLogic.CheckHashVersion) && instance?.Find(BundleCache.NameOf(address)) is { } entry ? entry.Hash : otherwise;

    /// <param name="result_call">Gets null when there is no list.</param>
    /// <param name="force_up_version">Fetches it anew, however young the copy is.</param>
    /// <returns>The download that is needed first, if any.</returns>
    public static LoadableObject? GetManifest(Action<BundleManifest?> result_call, bool force_up_version = false)
    {
        ArgumentNullException.ThrowIfNull(result_call);
        var s = run.Value;
        if (!force_up_version && s.manifest_state is State.Loaded or State.NotFound)
        {
            result_call(s.instance);
            return null;
        }
        if (s.loader != null) return s.loader.OnComplete(result_call);
        if (!IsEnabledManifestLogic())
        {
            s.manifest_state = State.NotFound;
            result_call(null);
            return null;
        }
        var settings = BundlesManager.settings!;
        int version = CacheVersion(force_up_version || (s.manifest_state == State.Empty && IsOld(settings.update_manifest_delay)), settings.update_manifest_delay);
        s.manifest_state = State.Empty;
        s.loader = new LoadManifestBundle(LoadManifestBundle.GetMainManifestURL()).OnComplete(BufferManifest).OnComplete(result_call);
        s.loader.SetVersion(ZUBSettings.settings.global_assets_version * (uint)(version + 1)).SetWaitNetworkReachable(settings.wait_network_for_sounds);
        return s.loader.LoadOnZeroScene();
    }

    static bool IsOld(int days) => days <= 0 || Utils.HasTimePassed(timeKey, days);

    // each version has a place of its own in the cache, so a new number means a new download
    static int CacheVersion(bool anew, int delay)
    {
        var saved = World.Current.Saved;
        int version = saved.GetInt(versionKey) % versions;
        if (!anew || World.Current.Options.Platform.Network == Network.None) return version;
        saved.Set(versionKey, ++version);
        if (delay > 0) Utils.SetCurrentTimeToPref(timeKey);
        return version;
    }

    public static void BufferManifest(BundleManifest? manifest)
    {
        var s = run.Value;
        s.loader = null;
        s.instance = manifest;
        s.manifest_state = manifest != null ? State.Loaded : State.NotFound;
        if (manifest != null) BundleCache.KeepOnly([.. manifest.GetAllAssetBundles(), BundleCache.NameOf(LoadManifestBundle.GetMainManifestURL())]);
    }

    public static void Unload()
    {
        run.Value.instance = null;
        run.Value.manifest_state = State.Unloaded;
    }

    /// <summary>The languages that came with the game and those of the list.</summary>
    /// <param name="not_localized_result">Gets the packs that belong to no language.</param>
    public static Language[]? GetAvailableInManifes(BundleManifest? manifest, List<string>? not_localized_result = null)
    {
        if (manifest == null)
        {
            ZUBDebug.AssetBundles.Log("Main Asset Bundle Manifest are not found and added available languages skipped.\n"
                + "Asset Bundle with main Manifest must be placed: " + LoadManifestBundle.GetMainManifestURL());
            return null;
        }
        string postfix = BundlesManager.settings!.localizedBundle.path.postfix;
        var found = ZUBSettings.settings.localized_local_storage.ToList();
        foreach (string name in manifest.GetAllAssetBundles())
        {
            var language = name.EndsWith(postfix, StringComparison.Ordinal) && char.IsLetter(name[0]) ? name[..^postfix.Length].ToEnum(Language.None) : Language.None;
            if (language == Language.None) not_localized_result?.Add(name);
            else if (!found.Contains(language)) found.Add(language);
        }
        return [.. found];
    }

    public static void UpdateAvailableLanguagesList(BundleManifest? manifest)
    {
        if (manifest != null && Uses(ManifestLogic.CheckLanguages) && GetAvailableInManifes(manifest) is { } languages)
            ZUBSettings.settings.available_languages = languages;
    }
}
