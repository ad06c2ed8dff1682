using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB.ADS.Core;

/// <summary>
/// Decides when the banner is seen, and where: by the rules of each scene, or as the game forces it until the scene ends.
/// It hides behind the curtain and gives way to every card and panel.
/// </summary>
public abstract class BaseBannerLifecycle : IFadeCallbackReceiver, IOrderedView
{
    const byte byTheRules = 0, forcedShown = 1, forcedHidden = 2;

    byte visibleByAPI;
    BannerPosition positionByAPI = BannerPosition.Undefined;
    bool visibleNow, shouldVisible, screenIsFaded;

    /// <param name="previous">Gives its place and its state away.</param>
    protected BaseBannerLifecycle(BaseBannerLifecycle? previous)
    {
        if (previous != null)
        {
            ServiceFade.RemoveReceiver(previous);
            OrderedViewsManager.RemoveView(previous);
            (visibleNow, shouldVisible, visibleByAPI, positionByAPI) = (previous.visibleNow, previous.shouldVisible, previous.visibleByAPI, previous.positionByAPI);
            AdsManager.Install(this);
            if (shouldVisible) ShowInternal();
        }
        ServiceFade.AddReceiver(this);
    }

    // ---- rules that a game may change

    public virtual bool IsVisibleOnScene(string scene) => true;
    public virtual BannerPosition GetPositionOnScene(string scene) => BannerPosition.BottomCenter;
    /// <summary>Where it stays while the curtain is closed; nowhere by default.</summary>
    public virtual BannerPosition GetPositionOnScreenFade() => BannerPosition.Undefined;
    /// <summary>Below everything else.</summary>
    public virtual int GetVisibleOrder() => int.MinValue;
    public virtual void OnPositionChanged(BannerPosition position) { }

    // ---- what holds until the scene ends

    public void Show()
    {
        visibleByAPI = forcedShown;
        ZUBDebug.ADS.Log("Force show banner until end of scene");
        if (!screenIsFaded) ShowInternal();
    }

    public void Hide()
    {
        visibleByAPI = forcedHidden;
        ZUBDebug.ADS.Log("Force hide banner until end of scene");
        if (!screenIsFaded) HideInternal();
    }

    public void SetPositionInternal(BannerPosition position)
    {
        positionByAPI = position;
        ZUBDebug.ADS.Log($"Force change banner position to {position} until end of scene");
        if (!screenIsFaded) Apply(position);
    }

    public void RefreshForCurrentScene()
    {
        Forget();
        RestoreImpression();
    }

    void Forget() => (visibleByAPI, positionByAPI) = (byTheRules, BannerPosition.Undefined);

    // ---- the rules at work

    public bool IsVisible() => visibleNow;

    public bool IsVisible(string scene)
    {
        if (visibleByAPI == forcedShown) return true;
        if (visibleByAPI == byTheRules && scene != SceneLoaderBase.zero_scene && IsVisibleOnScene(scene)) return true;
        ZUBDebug.ADS.Log(visibleByAPI == forcedHidden ? "Banner not visible: lifecycle is overridden until end of scene."
            : $"Banner not visible: Scene {scene} in lifecycle black list");
        return false;
    }

    public BannerPosition GetPosition(string? scene) =>
        positionByAPI != BannerPosition.Undefined ? positionByAPI : scene == null ? AdsManager.GetAdPos() : GetPositionOnScene(scene);

    /// <summary>Whether there is a banner at all.</summary>
    public bool IsAllowedToShow()
    {
        if (AdsManager.smallBannerLifecycle != this) return false;
        string? reason = !World.Current.Options.Platform.IsPhone ? "current runtime platform not supported!"
            : AdsManager.BannerView == null ? "it is not created yet"
            : !AdsManager.IsAdsEnabled(AdTypeFlags.Small) ? "banners are switched off" : null;
        if (reason != null) ZUBDebug.ADS.Log("Banner not visible: " + reason);
        return reason == null;
    }

    /// <summary>Follows the rules of the scene that plays.</summary>
    public void RestoreImpression()
    {
        if (screenIsFaded) return;
        string scene = SceneLoaderBase.GetCurrentSceneName();
        if (!IsVisible(scene) || visibleNow && !IsAllowedToShow())
        {
            HideInternal();
            return;
        }
        var position = GetPosition(scene);
        ZUBDebug.ADS.Log("Banner can be visible with position " + position);
        Apply(position);
        ShowInternal();
    }

    void ShowInternal()
    {
        shouldVisible = true;
        if (IsAllowedToShow()) OrderedViewsManager.AddView(this, GetVisibleOrder());
    }

    void HideInternal()
    {
        visibleNow = shouldVisible = false;
        OrderedViewsManager.RemoveView(this);
        AdsManager.SetBannerActiveInternal(false);
    }

    void Apply(BannerPosition position)
    {
        try
        {
            if (AdsManager.BannerView is { } view && position != BannerPosition.Undefined) view.Position = position;
            OnPositionChanged(position);
        }
        catch (Exception e) { ZUBDebug.ADS.Exception("On position changed", e); }
    }

    // ---- the curtain, and what lies over the scene

    public void OnScreenBeganToGetDark()
    {
        Forget();
        screenIsFaded = true;
        var position = GetPositionOnScreenFade();
        if (position == BannerPosition.Undefined) HideInternal();
        else if (IsAllowedToShow())
        {
            Apply(position);
            AdsManager.SetBannerActiveInternal(true);
        }
    }

    public void OnScreenBecameFullyVisible()
    {
        screenIsFaded = false;
        RestoreImpression();
    }

    public void OnVisibilityChanged(bool visible)
    {
        if (!shouldVisible || visible == visibleNow) return;
        visibleNow = visible;
        ZUBDebug.ADS.Log(visible ? "Banner is shown" : "Banner not visible: found view with higher order");
        AdsManager.SetBannerActiveInternal(visible);
    }
}

/// <summary>A banner below the middle of every scene.</summary>
public class SmallBannerAdLifecycle : BaseBannerLifecycle
{
    public SmallBannerAdLifecycle() : this(AdsManager.smallBannerLifecycle) { }
    public SmallBannerAdLifecycle(BaseBannerLifecycle? previous) : base(previous) { }
}
