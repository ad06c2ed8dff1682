namespace ZUB.Utility;

/// <summary>What an editor would answer; the running game says no.</summary>
public static class EditorBridge
{
    public static bool isEditor => false;
    public static bool isPlaying => true;
    public static bool GetBoolEditorPrefs(string key, bool defValue) => defValue;
    public static bool DelayCallIfNotPlaying(Action action) => false;
    public static bool StartRoutineIfNotPlaying(IEnumerator routine) => false;
    public static bool DisplayDialog(string title, string message, string ok, string cancel) => false;
    public static void SaveAsset(object asset, string path) { }
    public static T? LoadAssetAtPathOrFindType<T>(string path) where T : class => null;
    public static T? TryReplaceScriptLinkInAsset<T>(string path, string scriptInfo) where T : class => null;
    public static SystemKind GetTargetPlatform() => Utils.GetTargetPlatform();
    public static string GetApplicationBundle(SystemKind platform) => Utils.GetApplicationBundle(platform);
}

/// <summary>Types by the name of the code module they belong to.</summary>
public static class UsedAssemblies
{
    public const string game = "Game", gameEditor = "Game-Editor", adsEditor = "ZUB.ADS-Editor", assetBundles = "ZUB.AssetBundles",
        assetBundlesEditor = "ZUB.AssetBundles-Editor", videoModule = "ZUB.VideoModule";

    /// <summary>An empty list when there is no such module.</summary>
    public static IReadOnlyList<Type> TryGetTypes(string assembly_name) => [.. OwnTypes.All.Where(t => t.Assembly.GetName().Name == assembly_name)];
    public static Type? TryGetType(string assembly_name, string type_name) => TryGetTypes(assembly_name).FirstOrDefault(t => t.FullName == type_name);
}
