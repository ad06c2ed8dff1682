using ZUB.ADS;
using ZUB.ADS.Core;
using ZUB.Utility;

namespace ZUB;

// how it begins, and what the phone reports
public partial class AdsManager
{
    const string lastNetworkPrefs = "LastActiveNetwork";
    /// <summary>The game starts first.</summary>
    const float delay = 5;

    [StartUp(StartPhase.AfterFirstScene)]
    static void AwakeManager()
    {
        AwakeStatic.Done(typeof(AdsManager));
        ZUBDebug.ADS.SetEnabled(Service is { DebugMode: true });
        if (Service == null) return;
        else DelayedCallHandler.DelayedCallScaled(CreateManager, delay);
    }

    static void CreateManager()
    {
        var s = run.Value;
        var service = s.service!;
        InterstitialInterval.Restart();
        var types = AdsInterop.InitAndGetAd(service.Types, AdTypeFlags.None) & service.Types;
        if ((s.current = Open(service, 0, types)) is not { } current) return;
        AdsInterop.OnEnabledAdsChanged += CallEnabledAdsChanged;
        AdsInterop.OnMuteSoundsChanged += CallMuteSoundsChanged;
        CallMuteSoundsChanged(AdsInterop.muteSounds);
        s.bannerView = current.Banner;
        current.Reported += Hear;
        RevenueLevelAnalytics.Init();
        if (types != AdTypeFlags.None && !service.IsTest) LastPageAd.Init(current);
        s.bannerLifecycle.RestoreImpression();

        if (types != AdTypeFlags.None || service.Accounts.Count < 2) return;
        if ((s.promo = Open(service, 1, AdTypeFlags.Interstitial)) is { } promo) promo.Reported += HearPromo;
    }

    static AdMediation? Open(IAdService service, int account, AdTypeFlags types)
    {
        try { return new(service, service.Accounts[account], types, Initialized); }
        catch (NotSupportedException e) { ZUBDebug.ADS.Error(e.Message); }
        catch (Exception e) { ZUBDebug.ADS.Exception("Initialization", e); }
        return null;
    }

    static void Initialized(string? error)
    {
        var s = run.Value;
        (s.isInitialized, s.initialized) = (true, error);
        s.mediationInitialized?.InvokeAndClear(error);
    }

    // ---- what the phone reports

    static void Hear(AdReport report)
    {
        var (format, moment, error, impression) = report;
        switch (format, moment)
        {
            case (AdFormat.Banner, AdMoment.Opened): CallbackBannerImpression(impression); break;
            case (AdFormat.Banner, AdMoment.LoadFailed or AdMoment.ShowFailed): CallbackBannerFail(error); break;
            case (_, AdMoment.Opened):
                if (!AdsInterop.isFullscreenAdVisible) Cover(format);       // nobody asked: it is late, or greets a player who comes back
                CallbackSaveImpression(format, impression);
                break;
            case (AdFormat.Interstitial, AdMoment.Closed): CallbackInterstitialClosed(); break;
            case (AdFormat.Interstitial, AdMoment.ShowFailed): CallbackInterstitialFail(error); break;
            case (AdFormat.Rewarded, AdMoment.Completed): CallbackRewardCompleted(); break;
            case (AdFormat.Rewarded, AdMoment.Closed): CallbackRewardClosed(); break;
            case (AdFormat.Rewarded, AdMoment.ShowFailed): CallbackRewardFail(error); break;
        }
    }

    static void HearPromo(AdReport report)
    {
        if (report.Moment is AdMoment.Closed or AdMoment.ShowFailed) Hear(report);
    }

    static void CallbackBannerImpression(AdImpression? impression)
    {
        ZUBDebug.ADS.Log("Callback Banner Ad Shown");
        CallbackSaveImpression(AdFormat.Banner, impression);
    }

    static void CallbackBannerFail(string error) => ZUBDebug.ADS.Log("Callback Banner Ad Failed to Show with error: " + error);

    static void CallbackSaveImpression(AdFormat format, AdImpression? impression)
    {
        if (impression == null) return;
        World.Current.Saved.Set(lastNetworkPrefs + format, impression.Network + (impression.Creative == "" ? "" : $"({impression.Creative})"));
        RevenueLevelAnalytics.Collect(impression);
    }

    static void CallbackInterstitialClosed()
    {
        ZUBDebug.ADS.Log("Callback Interstitial Ad Closed");
        run.Value.interstitialClosedEvent?.Invoke();
        Uncover(AdFormat.Interstitial);
    }

    static void CallbackInterstitialFail(string error)
    {
        ZUBDebug.ADS.Warning("Interstitial Ad Failed to Show: " + error);
        Uncover(AdFormat.Interstitial);
        run.Value.interstitialClosedEvent?.Invoke();
    }

    static void CallbackRewardCompleted()
    {
        var s = run.Value;
        ZUBDebug.ADS.Log("Callback Rewarded Ad Completed");
        s.rewardedFailOnceEvent?.Clear();
        s.rewardedSuccessfulOnceEvent?.InvokeAndClear();
        s.rewardedCompletedEvent?.Invoke();
    }

    static void CallbackRewardFail(string error)
    {
        ZUBDebug.ADS.Warning("Rewarded Ad Failed to Show: " + error);
        Uncover(AdFormat.Rewarded);
        EndWithoutReward();
    }

    static void CallbackRewardClosed()
    {
        ZUBDebug.ADS.Log("Callback Rewarded Ad Closed");
        InterstitialInterval.Restart();
        EndWithoutReward();
        Uncover(AdFormat.Rewarded);
    }

    /// <summary>Whoever has the gift already is not on the list any more.</summary>
    static void EndWithoutReward()
    {
        var s = run.Value;
        s.rewardedSuccessfulOnceEvent?.Clear();
        s.rewardedFailOnceEvent?.InvokeAndClear();
        s.rewardedClosedEvent?.Invoke();
    }

    static void Cover(AdFormat format)
    {
        run.Value.shown = format;
        AdsInterop.isFullscreenAdVisible = true;
    }

    /// <summary>Tells that the screen is free, unless the other kind covers it by now.</summary>
    static void Uncover(AdFormat format)
    {
        var s = run.Value;
        if (s.shown is { } other && other != format) return;
        s.shown = null;
        AdsInterop.isFullscreenAdVisible = false;
    }

    // ---- what the game tells the phone

    static void CallEnabledAdsChanged(AdTypeFlags flags)
    {
        ZUBDebug.ADS.Log("Call Enabled Ads Changed to " + flags);
        Current!.Enable(flags);
        run.Value.bannerLifecycle.RestoreImpression();
        run.Value.adsEnabledEvent?.Invoke(AdsInterop.AllowAdditionalAd);
    }

    static void CallMuteSoundsChanged(bool mute)
    {
        ZUBDebug.ADS.Log("Call Mute Sounds Changed to " + mute);
        Service!.MutesSounds = mute;
    }
}
