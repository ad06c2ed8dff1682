using ZUB.ADS;
using ZUB.ADS.Core;
using ZUB.Utility;

namespace ZUB;

/// <summary>
/// Advertising as the game sees it: a banner, pictures between two scenes, films that earn a gift. A desktop has none of
/// it, and who asks for a gift simply gets it. How it hangs together stands in <c>docs/framework.md</c>.
/// </summary>
public partial class AdsManager
{
    sealed class State
    {
        public IAdService? service;
        public AdMediation? current, promo;
        public IBannerView? bannerView;
        public BaseBannerLifecycle bannerLifecycle = new SmallBannerAdLifecycle(null);
        /// <summary>What covers the screen.</summary>
        public AdFormat? shown;
        public string? initialized;
        public bool isInitialized;
        public SafeEvent<Action<string?>>? mediationInitialized;
        public SafeEvent<Action<bool>>? adsEnabledEvent;
        public SafeEvent<Action>? bannerShownEvent, bannerHiddenEvent, interstitialShowEvent, interstitialClosedEvent,
            rewardedShowEvent, rewardedCompletedEvent, rewardedClosedEvent, rewardedSuccessfulOnceEvent, rewardedFailOnceEvent;
    }

    static readonly PerRun<State> run = new(() => new());

    protected AdsManager() { }

    /// <summary>The phone's advertising; null on a desktop.</summary>
    internal static IAdService? Service { get => run.Value.service; set => run.Value.service = value; }
    internal static AdMediation? Current => run.Value.current;
    internal static AdMediation? Promo => run.Value.promo;
    internal static IBannerView? BannerView => run.Value.bannerView;

    // ---- what is there

    public static bool IsAdsEnabled() => AdsInterop.AllowAdditionalAd;
    public static bool IsAdsEnabled(AdTypeFlags types) => (AdsInterop.enabledAds & types) == types;
    public static bool IsAdsProcessing(AdFormat format) => Current?.IsEnabled(format) ?? false;

    public static bool IsAdReady(AdFormat format) => format switch
    {
        AdFormat.Rewarded when !IsAdsEnabled(AdTypeFlags.Rewarded) => true,
        AdFormat.Banner => BannerView is { IsReady: true },
        _ => Current?.IsReady(format) ?? false,
    };

    public static bool IsDisplayedInterstitial() => AdsInterop.isFullscreenAdVisible;
    public static bool IsDisplayedRewardedVideo() => AdsInterop.isFullscreenAdVisible;

    /// <summary>Who showed the last one.</summary>
    public static string GetInfoLastActiveAd(AdFormat format) => World.Current.Saved.GetString(lastNetworkPrefs + format);

    // ---- over the whole screen

    public static void ShowInterstitial()
    {
        if (!ShowInternal(AdFormat.Interstitial, Current)) NextFrameCall.Add(CallbackInterstitialClosed);
    }

    /// <summary>A film; its end is told by the events.</summary>
    public static bool ShowRewardedVideoAd()
    {
        bool shown = ShowInternal(AdFormat.Rewarded, Current);
        if (!shown) NextFrameCall.Add(CallbackRewardClosed);
        return shown;
    }

    /// <summary>A film for a gift: exactly one of the two is called. Without films the gift is given in the next frame.</summary>
    public static bool TryShowRewardedVideoAd(Action? successful, Action? fail = null)
    {
        var s = run.Value;
        bool joins = AdsInterop.isFullscreenAdVisible && s.shown == AdFormat.Rewarded;
        if (joins) ZUBDebug.ADS.Warning("Rewarded video ad already displayed, subscribed to current shown.");
        bool shown = joins || ShowRewardedVideoAd();
        if (shown) s.rewardedSuccessfulOnceEvent += successful;
        s.rewardedFailOnceEvent += fail;
        return shown;
    }

    public static void ResetLastInterstitialTime() => InterstitialInterval.Restart();

    /// <returns>An advertisement covers the screen, or the gift needs none.</returns>
    public static bool ShowInternal(AdFormat format, AdMediation? manager)
    {
        var s = run.Value;
        if (format == AdFormat.Banner) return false;
        if (AdsInterop.isFullscreenAdVisible)
        {
            ZUBDebug.ADS.Warning($"Show {format} failed: Fullscreen Ad already visible");
            return format == AdFormat.Interstitial || s.shown == format;       // a picture earns no gift
        }
        if (format == AdFormat.Rewarded && !IsAdsEnabled(AdTypeFlags.Rewarded))
        {
            ZUBDebug.ADS.Log("The reward is given without an ad");
            NextFrameCall.Add(CallbackRewardCompleted);
            NextFrameCall.Add(CallbackRewardClosed);
            return true;
        }
        if (manager == null)
        {
            string failed = $"Show {format} failed: Ads Manager bridge not created";
            if (s.service == null) ZUBDebug.ADS.Log(failed); else ZUBDebug.ADS.Error(failed);
            return false;
        }
        if (!manager.IsReady(format))
        {
            ZUBDebug.ADS.Log($"Show {format} failed. Ad not ready.");
            return false;
        }
        Cover(format);
        (format == AdFormat.Rewarded ? s.rewardedShowEvent : s.interstitialShowEvent)?.Invoke();
        ZUBDebug.ADS.Log("Call Show " + format);
        manager.Show(format);
        return true;
    }

    // ---- the banner: what is forced here holds until the scene ends

    public static BaseBannerLifecycle smallBannerLifecycle => run.Value.bannerLifecycle;
    internal static void Install(BaseBannerLifecycle lifecycle) => run.Value.bannerLifecycle = lifecycle;

    public static void ShowSmallBanner() => smallBannerLifecycle.Show();
    public static void HideSmallBanner() => smallBannerLifecycle.Hide();
    public static void SetBannerPosition(BannerPosition position) => smallBannerLifecycle.SetPositionInternal(position);
    public static void ShowSmallBanner(BannerPosition position)
    {
        SetBannerPosition(position);
        ShowSmallBanner();
    }
    public static void RefreshSmallBannerForCurrentScene() => smallBannerLifecycle.RefreshForCurrentScene();

    public static bool GetBannerVisible() => smallBannerLifecycle.IsVisible();
    public static BannerSize GetAdSize() => BannerView?.Size ?? BannerSize.Banner;
    public static BannerPosition GetAdPos() => BannerView?.Position ?? BannerPosition.BottomCenter;
    public static Vector2 GetBannerSizeInPX() => BannerView?.Pixels ?? default;

    internal static void SetBannerActiveInternal(bool active)
    {
        var s = run.Value;
        active &= s.bannerView != null;
        (active ? s.bannerShownEvent : s.bannerHiddenEvent)?.Invoke();
        if (s.bannerView != null) s.bannerView.IsOn = active;
    }
}
