using ZUB.ADS.Core;

namespace ZUB;

public enum BannerPosition { Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight, Center, Undefined }

/// <summary>Advertising as a desktop has it: none. Whoever waits for an ad goes on in the next frame.</summary>
public static class AdsManager
{
    public static bool IsAdsEnabled => AdsInterop.enabledAds != default;

    public static void ShowInterstitial() => NextFrameCall.Add(() => AdsInterop.isFullscreenAdVisible = false);

    // there is no banner to move, show or hide
    public static void SetBannerPosition(BannerPosition position) { }
    public static void ShowSmallBanner() { }
    public static void HideSmallBanner() { }
}
