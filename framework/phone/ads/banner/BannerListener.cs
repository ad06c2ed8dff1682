namespace ZUB.ADS.Core;

/// <summary>Hears how much of the window the banner takes, and where.</summary>
public abstract class BannerListener : Component
{
    /// <param name="size">In pixels; nothing while there is no banner.</param>
    /// <param name="anchor">The corner or edge of the window where it sits: 0/0 is the lower left one, 1/1 the upper right one.</param>
    protected abstract void BannerUpdated(Vector2 size, Vector2 anchor);

    protected override void OnEnable()
    {
        AdsManager.OnAdsEnabled += Update;
        AdsManager.OnBannerHidden += Update;
        AdsManager.OnBannerShown += Update;
        Update();
    }

    protected override void OnDisable()
    {
        AdsManager.OnAdsEnabled -= Update;
        AdsManager.OnBannerHidden -= Update;
        AdsManager.OnBannerShown -= Update;
    }

    void Update(bool enabled) => Update();

    void Update()
    {
        if (AdsManager.GetBannerVisible()) BannerUpdated(AdsManager.GetBannerSizeInPX(), AnchorOf(AdsManager.GetAdPos()));
        else BannerUpdated(Vector2.Zero, new(0.5f, 0));
    }

    public static Vector2 AnchorOf(BannerPosition position) => position switch
    {
        BannerPosition.TopCenter => new(0.5f, 1),
        BannerPosition.TopLeft => new(0, 1),
        BannerPosition.TopRight => new(1, 1),
        BannerPosition.BottomCenter => new(0.5f, 0),
        BannerPosition.BottomRight => new(1, 0),
        _ => Vector2.Zero,
    };
}
