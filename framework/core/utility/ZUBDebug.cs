namespace ZUB.Utility;

/// <summary>The channels of the framework's log.</summary>
public enum ZUBDebug { Game = 0, ADS = 1, Audio = 2, Analytics = 3, AssetBundles = 4, SceneLoader = 6, Localization = 7 }

/// <summary>Plain lines are written only on channels that are switched on; warnings and errors always.</summary>
public static class ZUBDebugExtensions
{
    const byte byDefault = 0, on = 1, off = 2;
    static readonly PerRun<byte[]> debugMode = new(() => new byte[8]);

#if DEBUG
    internal static readonly bool isDevelopmentBuild = true;
#else
    internal static readonly bool isDevelopmentBuild = false;
#endif

    public static bool IsEnabled(this ZUBDebug channel) => debugMode.Value[(int)channel] switch
    {
        byDefault => channel switch
        {
            ZUBDebug.Audio => ZUBSettings.settings.audio_controller_debug,
            ZUBDebug.SceneLoader => ZUBSettings.settings.scene_loader_debug,
            ZUBDebug.Analytics => EditorBridge.GetBoolEditorPrefs(AnalyticsManager.debug_mode_editor_prefs, false),
            _ => isDevelopmentBuild,
        },
        var mode => mode == on,
    };

    public static void SetEnabled(this ZUBDebug channel, bool enabled) => debugMode.Value[(int)channel] = enabled ? on : off;

    /// <summary>A switch for all channels on a page of the developers' menu. Switched off, each goes back to its default.</summary>
    [HiddenMenuExtension(HiddenMenuExtension.Utility, priority = 100)]
    public static void AddDebugToggleToHiddenMenu(Node parent) =>
        CanvasConstructor.AddToggle(parent, "Debug ZUB", debugMode.Value[(int)ZUBDebug.Game] == on, (_, isOn) => Array.Fill(debugMode.Value, isOn ? on : byDefault));

    public static void Log(this ZUBDebug channel, string message)
    {
        if (channel.IsEnabled()) Engine.Log.Info(channel.GetTag() + message);
    }
    public static void Log(this ZUBDebug channel, object target, string message)
    {
        if (channel.IsEnabled()) Engine.Log.Info(channel.GetTag() + target.GetType().Name + message);
    }
    public static void Warning(this ZUBDebug channel, string message) => Engine.Log.Warning(channel.GetTag() + message);
    public static void Error(this ZUBDebug channel, string message) => Engine.Log.Error(channel.GetTag() + message);
    public static void Exception(this ZUBDebug channel, string message, Exception e) => CatchedException.Log(channel.GetTag() + message, e);

    public static string GetTag(this ZUBDebug channel) => $"ZUB {channel} ► ";
    public static string GetColoredTag(string tag, string color) => $"<color=#{color}><b>{tag} ► </b></color>";
}
