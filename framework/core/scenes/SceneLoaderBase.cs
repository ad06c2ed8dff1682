using ZUB.Utility;

namespace ZUB.SceneManagement;

/// <summary>
/// The core of every change of scene. One change runs at a time; a second one asked for meanwhile is refused. What a
/// change does moment by moment stands in <c>docs/scene-switch.md</c>.
/// </summary>
public abstract partial class SceneLoaderBase
{
    public const string zero_scene = "InitScene", none_scene = "None", transition_simulation = "Simulation-Scene";

    sealed class State
    {
        public SafeEvent<Action>? screenObscured;
        /// <summary>An event and no plain delegate: several threads may come and go at once.</summary>
        public event Action<float>? OnLoadProgressChange;
        public void Progressed(float percent) => OnLoadProgressChange?.Invoke(percent);
        public string? suspended_scene;
        public string previous_scene = none_scene;
        public TransitionHandler? transition_handler;
        public readonly List<ILoadable> loaddable_list = [];
        public List<ISceneOffer>? offers_list;
    }

    static readonly PerRun<State> run = new(() => new());

    public static string first_scene => ZUBSettings.settings.first_scene_name;
    public static float transition_duration => ZUBSettings.settings.transition_duration;

    // ---- asking for a change

    /// <param name="fade_duration">Less than 0: as the settings say.</param>
    public static TransitionHandler? SwitchToScene(string target_scene, float fade_duration = -1) =>
        ApplyTransition(new TransitionHandlerMain(target_scene, fade_duration));

    /// <param name="scene_load_mode">Makes no difference.</param>
    public static TransitionHandler? SwitchToScene(string target_scene, float fade_duration, SceneLoadMode scene_load_mode) =>
        SwitchToScene(target_scene, fade_duration);

    /// <param name="scene_load_mode">Makes no difference.</param>
    public static TransitionHandler? SwitchToScene(string target_scene, TransitionMethod transition_type, float fade_duration = -1, SceneLoadMode scene_load_mode = SceneLoadMode.Single)
    {
        if (transition_type == TransitionMethod.Default) transition_type = ZUBSettings.settings.transition_method;
        return SwitchToScene(target_scene, transition_type == TransitionMethod.None ? 0 : fade_duration);
    }

    public static TransitionHandler? SwithToFirstScene() => SwitchToScene(first_scene);

    /// <summary>Takes the old scene away before the new one is loaded.</summary>
    public static TransitionHandler? SwitchViaEmpty(string target_scene) => ApplyTransition(new TransitionViaEmpty(target_scene, -1));

    /// <summary>Closes and opens the curtain over the same scene.</summary>
    public static TransitionHandler? SimulateTransition(Action? on_screen_obscured, Action? show_ads, float override_duration = -1) =>
        ApplyTransition(new SimulationTransitionHandler(on_screen_obscured, show_ads, override_duration));

    /// <summary>The same, and tries the offers while the curtain is closed.</summary>
    public static TransitionHandler? SimulateTransition(string name, Action? on_screen_obscured, float override_duration = -1) =>
        ApplyTransition(new SimulationTransitionOffersHandler(name, on_screen_obscured, override_duration));

    public static TransitionHandler? ApplyTransition(TransitionHandler handler)
    {
        var s = run.Value;
        if (s.transition_handler != null)
        {
            ZUBDebug.SceneLoader.Error("There is still a transition to the scene, so the next transition is impossible!");
            return s.transition_handler;
        }
        if (handler.IsValid())
        {
            s.transition_handler = handler;
            ZUBDebug.SceneLoader.Log($"Apply {handler.GetType().Name}: {handler.target_scene}");
        }
        return s.transition_handler;
    }

    public static void CompleteTransition()
    {
        if (run.Value.transition_handler is { } handler) ZUBDebug.SceneLoader.Log($"Complete {handler.GetType().Name}: {handler.target_scene}");
        run.Value.transition_handler = null;
    }

    // ---- questions

    public static bool IsLoadingLevel() => run.Value.transition_handler != null;
    public static TransitionHandler? GetTransitionHandler() => run.Value.transition_handler;

    public static void SetTargetScene(string scene)
    {
        if (run.Value.transition_handler is { } handler) handler.target_scene = scene;
        else ZUBDebug.SceneLoader.Error("You can set the target scene only when switching the scene transition.");
    }

    public static string GetTargetSceneName() => run.Value.transition_handler?.target_scene ?? GetCurrentSceneName();
    public static string GetCurrentSceneName() => World.Current.Scenes.Active.Name;
    public static string GetStringCurrentScene() => GetCurrentSceneName();
    public static string? GetSuspendedSceneName() => run.Value.suspended_scene;
    public static string GetPreviousSceneName() => run.Value.previous_scene;
    public static bool IsSceneLoaded(string scene_name) => false;

    public static bool IsSceneActive(string scene_name)
    {
        string active = GetCurrentSceneName();
        return Same(active, scene_name) || (Same(active, World.Current.Scenes.First) && Same(scene_name, none_scene));
    }

    internal static bool Same(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);

    // ---- what others hear

    /// <summary>The curtain is closed.</summary>
    public static event Action OnScreenObscured
    {
        add => run.Value.screenObscured += value;
        remove => run.Value.screenObscured -= value;
    }

    public static void ScreenObscured()
    {
        ZUBDebug.SceneLoader.Log("Call Screen Obscured event");
        run.Value.screenObscured?.Invoke();
    }

    /// <summary>How far the next scene is loaded, 0 to 1.</summary>
    public static event Action<float> OnLoadProgressChange
    {
        add => run.Value.OnLoadProgressChange += value;
        remove => run.Value.OnLoadProgressChange -= value;
    }

    public static void ChangeLoadProgress(float percent)
    {
        try { run.Value.Progressed(percent); }
        catch (Exception e) { ZUBDebug.SceneLoader.Exception("OnLoadProgressChange", e); }
    }

    /// <summary>From the start picture to the first scene, at the end of the very first frame.</summary>
    [StartUp(StartPhase.AfterFirstScene)]
    static void StaticAwake()
    {
        AwakeStatic.Done(typeof(SceneLoaderBase));
        if (GetCurrentSceneName() == zero_scene) RoutineHandler.Start(Wait.EndOfFrame, () => SwithToFirstScene(), false);
    }
}
