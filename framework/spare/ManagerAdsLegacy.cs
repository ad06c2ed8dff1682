/*
 * Keeps older ad calls working by passing them on to the methods in use now. Flags such as
 * ignore_delay and successOnDisabled are accepted and dropped, and the questions about the
 * interval get fixed answers. ManagerAdsLegacy inherits the static methods and adds overloads with
 * still more arguments, which end in the shorter ones.
 */
using ZUB.ADS;

namespace ZUB;

// names that older scenes use
public partial class AdsManager
{
    public static bool Show(AdFormat format)
    {
        // Only a banner takes the other path, and it reports true without asking whether one
        // appeared. For other formats the result is that of ShowInternal.
        if (format != AdFormat.Banner) return ShowInternal(format, Current);
        ShowSmallBanner();
        return true;
    }

    public static bool IsInterstitialReady() => IsAdReady(AdFormat.Interstitial);
    public static bool IsRewardedReady() => IsAdReady(AdFormat.Rewarded);
    public static void RefreshSmallBanner(BannerPosition position, BannerSize size) => SetBannerPosition(position);

    // the interval between two pictures is kept elsewhere
    public static bool IsInterDelayPassed() => true;
    public static int GetInterDelayLeft() => 0;
    public static void SetInterDelayDone() { }

    public static bool ShowInterstitial(bool ignore_delay)
    {
        bool shown = ShowInternal(AdFormat.Interstitial, Current);
        // When nothing was shown, the closed callback still comes, one frame later, so a caller
        // that waits for it goes on. Such a caller gets false first and the callback afterwards.
        if (!shown) NextFrameCall.Add(CallbackInterstitialClosed);
        return shown;
    }

    public static bool ShowRewardedVideoAd(bool ignore_delay) => ShowRewardedVideoAd();
    public static bool TryShowRewardedVideoAd(Action? successful, Action? fail, bool successOnDisabled, bool not_used) => TryShowRewardedVideoAd(successful, fail);
    public static bool ShowRewardedAd(Action? success, Action? fail) => TryShowRewardedVideoAd(success, fail);
    public static bool ShowRewardedElseInterAd(Action? successful, Action? fail, bool successOnDisabled) => TryShowRewardedVideoAd(successful, fail);
}

/// <summary>The oldest names. The flags make no difference.</summary>
public sealed class ManagerAdsLegacy : AdsManager
{
    public static bool Show(AdFormat format, string network) => Show(format);
    public static bool IsAdmobEnabled() => IsAdsEnabled();
    public static void HideSmallBanner(bool not_used_arg) => HideSmallBanner();
    public static void ShowSmallBanner(bool not_used_arg, BannerPosition ad_pos) => ShowSmallBanner(ad_pos);
    /// <summary>
    /// The false only selects the overload with one argument, which ignores its value.
    /// </summary>
    public static bool ShowInterstitial(bool not_used_arg, bool ignore_delay) => ShowInterstitial(false);
    public static void ShowFullscreenBanner(bool not_used_arg, bool ignore_delay) => ShowInterstitial();
    public static bool ShowRewardedVideoAd(bool not_used_arg, bool ignore_delay) => ShowRewardedVideoAd(false);
}
