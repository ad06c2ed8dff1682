using ZUB.Utility;

namespace ZUB.SceneManagement;

/// <summary>An offer with a scene of its own, shown at most once in a while.</summary>
public abstract class SceneOfferBase : ISceneOffer
{
    protected const float default_interval = 65;

    double last_show_time = double.MinValue;
    /// <summary>It may also come when a scene is started anew.</summary>
    protected bool allowOnSameScene;

    public abstract int priority { get; }
    public abstract string? OfferScene();
    public abstract IReadOnlyCollection<string>? ScenesList();
    public virtual bool IsValid() => true;
    public virtual bool IsEmpty() => IsInvalidScenesList(ScenesList()) || IsInvalidOfferScene(OfferScene());
    public virtual bool CanBeShown(string current_scene) =>
        World.Current.Options.Platform.Network != Network.None && (ScenesList()?.Contains(current_scene) ?? false);
    public virtual float Interval(string current_scene) => default_interval;
    public virtual OfferReply OnShow(string current_scene) => OfferReply.ShownNoAds;
    public virtual OfferReply OnClose() => OfferReply.Skipped;

    public string target_scene => SceneLoaderBase.GetTargetSceneName();
    public bool IsInvalidScenesList(IReadOnlyCollection<string>? scenes_list) => scenes_list is not { Count: > 0 };
    public bool IsInvalidOfferScene(string? scene_name) => string.IsNullOrEmpty(scene_name) || scene_name == SceneLoaderBase.none_scene || !SceneExistInBuild(scene_name);
    public bool SceneExistInBuild(string scene_name) => World.Current.Scenes.IsBuilt(scene_name);
    public bool IsDelayShowPassed(string current_scene) => Time.Now > last_show_time + Interval(current_scene);

    public OfferReply TryShow(string current_scene, string target_scene)
    {
        string own = OfferScene() ?? "";
        if (target_scene == own)
        {
            ZUBDebug.SceneLoader.Error($"You can't call transition to {own}! You must configure offer handler in CustomSettings scripts.");
            return OfferReply.Skipped;
        }
        if (current_scene == own || (!allowOnSameScene && current_scene == target_scene)) return OfferReply.Skipped;
        if (!IsDelayShowPassed(current_scene) || !CanBeShown(current_scene)) return OfferReply.Skipped;
        var reply = OnShow(current_scene);
        if (reply != OfferReply.Skipped) SceneLoaderBase.SetTargetScene(own);
        return reply;
    }

    /// <summary>The offer has finished: on to the scene that was really wanted.</summary>
    public virtual void OnComplete()
    {
        last_show_time = Time.Now;
        this.CompleteOffer();
        OnClose();
    }
}

public static class SceneOfferExtension
{
    public static void CompleteOffer(this ISceneOffer offer)
    {
        if (SceneLoaderBase.GetTransitionHandler() is { } running)
        {
            running.CompleteOffer(offer);
            return;
        }
        string? suspended = SceneLoaderBase.GetSuspendedSceneName();
        ZUBDebug.SceneLoader.Log("Complete Offer and continue load: " + suspended);
        SceneLoaderBase.SwitchToScene(suspended ?? SceneLoaderBase.first_scene);
    }
}
