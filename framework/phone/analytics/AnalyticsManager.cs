using ZUB.Utility;

namespace ZUB;

public enum AnalyticsEvents
{
    StartApplication = 0, CloseApplication = 1, LogScreen = 2, Promo = 3, VersionApplication = 4, Custom = 7, LevelComplete = 10, DownloadFromServer = 11, Notification = 12,
}

/// <summary>
/// Takes note of what happens in the game, and of every scene that is shown. Phones hand it on to whoever subscribed;
/// on a desktop it goes no further than the log, which tells developers what a phone would send.
/// <c>AnalyticsManager.Log("TotalCoins", "count", 300);</c>
/// </summary>
public static partial class AnalyticsManager
{
    public const int event_name_limit = 40;
    public const string debug_mode_editor_prefs = "analyticsdebugmodeeditro";

    public delegate void EventHandler(string event_name, IReadOnlyDictionary<string, object?>? fields);
    /// <summary>May give a screen another name; with an empty one it is not counted.</summary>
    public delegate void ScreenViewHandler(ref string message, Scene scene);

    /// <summary>Its events are plain ones, since any thread may come and go.</summary>
    sealed class State
    {
        public event EventHandler? OnLogEvent;
        public event ScreenViewHandler? OnScreenViewLog;
        public int game_mode;

        public State(World world) => world.Scenes.ActiveChanged += (_, scene) => LogScreen(scene);

        public void Tell(string name, IReadOnlyDictionary<string, object?>? fields)
        {
            foreach (var sink in Delegate.EnumerateInvocationList(OnLogEvent))
                try { sink(name, fields); }
                catch (Exception e) { ZUBDebug.Analytics.Exception("Log Event", e); }
        }

        void LogScreen(Scene scene)
        {
            if (scene.Name == SceneManagement.SceneLoaderBase.none_scene) return;
            string name = game_mode > 0 ? $"{scene.Name}_{game_mode}" : scene.Name;
            try { OnScreenViewLog?.Invoke(ref name, scene); }
            catch (Exception e) { ZUBDebug.Analytics.Exception("OnScreenViewLog", e); }
            if (!string.IsNullOrEmpty(name)) Log(AnalyticsEvents.LogScreen, name);
        }
    }

    static readonly PerRun<State> run = new(() => new(World.Current));

    public static event EventHandler OnLogEvent
    {
        add => run.Value.OnLogEvent += value;
        remove => run.Value.OnLogEvent -= value;
    }
    public static event ScreenViewHandler OnScreenViewLog
    {
        add => run.Value.OnScreenViewLog += value;
        remove => run.Value.OnScreenViewLog -= value;
    }

    /// <summary>Above 0 it is added to the names of the screens.</summary>
    public static int game_mode { get => run.Value.game_mode; set => run.Value.game_mode = value; }

    [StartUp(StartPhase.BeforeFirstScene)]
    static void Listen() => _ = run.Value;

    // ---- taking note

    public static void Log(string event_name, IReadOnlyDictionary<string, object?>? fields)
    {
        if (string.IsNullOrEmpty(event_name) || event_name.Length > event_name_limit)
        {
            ZUBDebug.Analytics.Error($"Invalid parameter name: Param names can be 1..{event_name_limit} characters long!");
            return;
        }
        if (World.Current.Options.Platform.IsPhone) run.Value.Tell(event_name, fields);
        else if (validateParam(event_name) && (fields == null || fields.Keys.All(validateParam)))
            ZUBDebug.Analytics.Log($"{event_name} {ConvertFieldsToString(fields)}");
    }

    public static void Log(string event_name, string value = "") => Log(event_name, value is { Length: > 0 } ? One(default_field_name, value) : null);
    public static void Log(Enum event_name, string value = "") => Log(event_name.ToString(), value);
    public static void Log(string event_name, string field_name, object? value) => Log(event_name, One(field_name, value));
    public static void Log(Enum event_name, string field_name, object? value) => Log(event_name.ToString(), field_name, value);

    /// <summary>The fields as one text: <c>level:3;name:bob</c>.</summary>
    public static void LogEvent(string event_name, string message) => Log(event_name, string.IsNullOrEmpty(message) ? null : ConvertStringToFieldss(message));
    public static void LogEvent(Enum event_name, string message) => LogEvent(event_name.ToString(), message);

    public static void LogStartApplication() => Log(AnalyticsEvents.StartApplication);

    static Dictionary<string, object?> One(string field, object? value) => new() { [field] = value };
}
