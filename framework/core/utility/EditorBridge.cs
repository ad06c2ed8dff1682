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
