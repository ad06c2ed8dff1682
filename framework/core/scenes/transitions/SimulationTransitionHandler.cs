using SkiaSharp;
using ZUB.ADS.Core;

namespace ZUB.SceneManagement;

/// <summary>Closes and opens the curtain without another scene, for a change of picture or an ad in between.</summary>
public sealed class SimulationTransitionHandler : TransitionHandler
{
    readonly Action? screen_changed, show_ads;

    public SimulationTransitionHandler(Action? screen_changed, Action? show_ads, float override_duration)
        : base(SceneLoaderBase.transition_simulation, override_duration)
    {
        (this.screen_changed, this.show_ads) = (screen_changed, show_ads);
        visible_loading_ui = false;
        fade_color = SKColors.Black;
    }

    protected override void PrepareTransition()
    {
        Cover(() =>
        {
            ScreenObscured();
            if (show_ads == null || AdsInterop.isFullscreenAdVisible)
            {
                ContinueLoad();
                return;
            }
            AdsInterop.OnFullscreenAdVisibilityChanged += ContinueLoadAfterAdsOfferDone;
            show_ads();
        });
    }

    protected override IEnumerator LoadAction()
    {
        double start = Time.RealNow;
        if (handle_loadables && SceneLoaderBase.IsResourcesAreWaiting())
        {
            if (visible_loading_ui) ServiceFade.ShowLoadingUI();
            yield return Loadables();
        }
        yield return LeastTime(start);
        while (!allow_done_transition) yield return null;
        Complete(screen_changed);
    }
}
