/*
 * Lets callers name scenes by Scenes value: the value becomes its name and goes to the string
 * methods of SceneLoaderBase, which start the change. On the way back, a name outside the list
 * becomes None. Listeners of OnSceneLoaded are kept per run, and one hook on ActiveChanged serves
 * them all through Tell.
 */
using ZUB.ADS;
using ZUB.SceneManagement;

namespace ZUB;

/// <summary>Changes between the scenes of the game: <c>SceneLoader.SwitchToScene(Scenes.MapNew);</c></summary>
public abstract class SceneLoader : SceneLoaderBase
{
    public delegate void OnSceneLoadedDelegate(Scenes from, Scenes to);

    /// <summary>
    /// Null means that nobody listens and Tell is not hooked to ActiveChanged; add and remove keep
    /// the two in step.
    /// </summary>
    static readonly PerRun<OnSceneLoadedDelegate?> onSceneLoaded = new();

    public static TransitionHandler? SwitchToScene(Scenes target_scene, float fade_duration = -1) => SwitchToScene(target_scene.ToString(), fade_duration);
    public static TransitionHandler? SwitchToScene(Scenes target_scene, float fade_duration, SceneLoadMode scene_load_mode) =>
        SwitchToScene(target_scene.ToString(), fade_duration, scene_load_mode);
    /// <summary>
    /// Default takes the method from the settings, and None makes the duration 0, whatever
    /// fade_duration says.
    /// </summary>
    public static TransitionHandler? SwitchToScene(Scenes target_scene, TransitionMethod transition_type, float fade_duration = -1, SceneLoadMode scene_load_mode = SceneLoadMode.Single) =>
        SwitchToScene(target_scene.ToString(), transition_type, fade_duration, scene_load_mode);

    /// <summary>None for a scene that is not in the list.</summary>
    public static Scenes GetCurrentScene() => GetCurrentSceneName().ToEnum(Scenes.None);

    /// <summary>A new scene plays; behind the curtain still.</summary>
    public static event OnSceneLoadedDelegate OnSceneLoaded
    {
        add
        {
            // Checked before the listener is added, so only the first one hooks Tell; a hook for
            // each would tell everybody several times.
            if (onSceneLoaded.Value == null) World.Current.Scenes.ActiveChanged += Tell;
            onSceneLoaded.Value += value;
        }
        remove
        {
            onSceneLoaded.Value -= value;
            if (onSceneLoaded.Value == null) World.Current.Scenes.ActiveChanged -= Tell;
        }
    }

    static void Tell(Scene old, Scene now)
    {
        // Listeners are called one by one, so when one throws it is logged and the rest still hear
        // of the change.
        foreach (OnSceneLoadedDelegate heard in onSceneLoaded.Value?.GetInvocationList() ?? [])
            try { heard(old.Name.ToEnum(Scenes.None), now.Name.ToEnum(Scenes.None)); }
            catch (Exception e) { Utils.LogException(e, "OnSceneLoaded"); }
    }

    public static TransitionHandler? SimulateTransition(Action? on_screen_obscured, bool show_ads = true, float override_duration = -1) =>
        SimulateTransition(on_screen_obscured, show_ads ? AdsManager.ShowInterstitial : null, override_duration);

    /// <summary>Where the banner stands until the scene ends, and whether it is seen; a desktop has none.</summary>
    public static void OverrideBannerSettings(bool? visible = null, BannerPosition pos = BannerPosition.Undefined)
    {
        // With visible left null, only the position is set.
        AdsManager.SetBannerPosition(pos);
        if (visible == true) AdsManager.ShowSmallBanner();
        else if (visible == false) AdsManager.HideSmallBanner();
    }
}
