using SkiaSharp;
using ZUB.Utility;

namespace ZUB.SceneManagement;

/// <summary>Like the simulated change, but asks the offers; one with a scene of its own shows it on top of the old one.</summary>
public sealed class SimulationTransitionOffersHandler : TransitionHandler
{
    readonly string transition_name;
    readonly Action? screen_changed;
    Scene? offerScene, underneath;

    public SimulationTransitionOffersHandler(string transition_name, Action? screen_changed, float override_duration)
        : base(transition_name, override_duration)
    {
        (this.transition_name, this.screen_changed) = (transition_name, screen_changed);
        visible_loading_ui = false;
        fade_color = SKColors.Black;
    }

    protected override void PrepareTransition()
    {
        Cover(() =>
        {
            ScreenObscured();
            var reply = SceneLoaderBase.CheckAllOffers(transition_name, SceneLoaderBase.transition_simulation);
            if (reply == OfferReply.ShowWithAds) ADS.Core.AdsInterop.OnFullscreenAdVisibilityChanged += ContinueLoadAfterAdsOfferDone;
            else if (reply == OfferReply.ShownNoAds && World.Current.Scenes.IsBuilt(target_scene)) RoutineHandler.Start(ShowOffer());
            else ContinueLoad();
        });
    }

    IEnumerator ShowOffer()
    {
        if (visible_loading_ui) ServiceFade.ShowLoadingUI();
        ZUBDebug.SceneLoader.Log("Load Offer scene: " + target_scene);
        var scenes = World.Current.Scenes;
        underneath = scenes.Active;
        operation = scenes.Load(target_scene, besides: true);
        if (animation_duration > 0) yield return Wait.RealSeconds(animation_duration);
        yield return operation;
        if (operation.Failed)
        {
            ContinueLoad();
            yield break;
        }
        offerScene = operation.Scene!;
        scenes.SetActive(offerScene);
        ServiceFade.HideLoadingUI();
        ForgetLoadAction();
        ServiceFade.FadeScreen(0, fade_out_duration, null, fade_color);
    }

    public override void CompleteOffer(ISceneOffer sceneOffer)
    {
        ZUBDebug.SceneLoader.Log("Complete offer");
        Cover(ContinueLoad);
    }

    protected override IEnumerator LoadAction()
    {
        double start = Time.RealNow;
        if (offerScene != null)
        {
            World.Current.Scenes.SetActive(underneath!);
            World.Current.Scenes.Unload(offerScene);
            yield return Wait.While(() => offerScene.IsLoaded);
        }
        target_scene = transition_name;
        if (handle_loadables && SceneLoaderBase.IsResourcesAreWaiting()) yield return Loadables();
        yield return LeastTime(start);
        while (!allow_done_transition) yield return null;
        AnalyticsManager.Log("LogScreen", transition_name);
        Complete(screen_changed);
    }
}
