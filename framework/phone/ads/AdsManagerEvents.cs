namespace ZUB;

// who wants to know of advertising
public partial class AdsManager
{
    /// <summary>The phone's advertising is ready, or has an error. Who comes late hears it, too.</summary>
    public static event Action<string?> onMediationInitialized
    {
        add
        {
            var s = run.Value;
            if (s.isInitialized) NextFrameCall.Add(() => value(s.initialized));
            else s.mediationInitialized += value;
        }
        remove => run.Value.mediationInitialized -= value;
    }

    public static event Action<ADS.AdTypeFlags> OnEnabledAdsChanged
    {
        add => ADS.Core.AdsInterop.OnEnabledAdsChanged += value;
        remove => ADS.Core.AdsInterop.OnEnabledAdsChanged -= value;
    }

    /// <summary>Whether any advertisement may be shown from now on.</summary>
    public static event Action<bool> OnAdsEnabled { add => run.Value.adsEnabledEvent += value; remove => run.Value.adsEnabledEvent -= value; }
    public static event Action OnBannerShown { add => run.Value.bannerShownEvent += value; remove => run.Value.bannerShownEvent -= value; }
    public static event Action OnBannerHidden { add => run.Value.bannerHiddenEvent += value; remove => run.Value.bannerHiddenEvent -= value; }
    public static event Action OnInterstitialShown { add => run.Value.interstitialShowEvent += value; remove => run.Value.interstitialShowEvent -= value; }
    /// <summary>Also when there was none to show.</summary>
    public static event Action OnInterstitialClosed { add => run.Value.interstitialClosedEvent += value; remove => run.Value.interstitialClosedEvent -= value; }
    public static event Action OnRewardedShown { add => run.Value.rewardedShowEvent += value; remove => run.Value.rewardedShowEvent -= value; }
    /// <summary>The gift is earned.</summary>
    public static event Action OnRewardedComplete { add => run.Value.rewardedCompletedEvent += value; remove => run.Value.rewardedCompletedEvent -= value; }
    /// <summary>Also when there was none to show.</summary>
    public static event Action OnRewardedClosed { add => run.Value.rewardedClosedEvent += value; remove => run.Value.rewardedClosedEvent -= value; }
}
