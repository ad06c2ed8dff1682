namespace ZUB.AssetBundles;

/// <summary>What the list of a server's packs is used for.</summary>
[Flags]
public enum ManifestLogic { Disabled = 1, CheckLanguages = 2, CheckHashVersion = 4, CheckAll = CheckLanguages | CheckHashVersion }

public static class BundleManifestStateExtension
{
    public static bool HasState(this ManifestLogic current, ManifestLogic valid) => (current & valid) == valid;
}

/// <summary>How packs are fetched. The game's own values stand in <c>assets/AssetBundlesSettings.json</c>.</summary>
public sealed class BundlesSettingsData
{
    public ManifestLogic manifest_state = ManifestLogic.Disabled;
    /// <summary>Days until the list is fetched anew; 0: at every start.</summary>
    public int update_manifest_delay = 7;
    public bool debug_mode;
    /// <summary>Off: without a network the game starts with what it has.</summary>
    public bool wait_network_for_sounds;
    /// <summary>Another server with the same packs, for when the first one fails.</summary>
    public string global_bundle_storage_alernativePath = "";
    public ManagedBundle[] bundles =
    [
        new() { path = new(PathInfo.main_project_folder, ".locale"), localized = true },
        new() { path = new(PathInfo.main_project_folder, "nonlanguage.locale") },
    ];

    public ManagedBundle localizedBundle => bundles[0];
    public ManagedBundle nonLocalizedBundle => bundles[1];
}
