using ZUB.ADS;
using static ZUB.Scenes;

namespace ZUB.SceneManagement;

/// <summary>Shows an advertisement behind the closed curtain, when no other offer wants the moment.</summary>
public abstract class InterstitialAdsBaseOffer : ISceneOffer
{
    public virtual bool IsEmpty() => false;
    public virtual bool IsValid() => true;
    public virtual int priority => -300;
    public string? OfferScene() => null;
    /// <summary>Scenes after which there is none.</summary>
    public abstract IReadOnlyCollection<string>? ScenesList();
    protected virtual AdMediation? Manager => AdsManager.Current;

    public virtual bool CanBeShown(string current_scene) =>
        current_scene != SceneLoaderBase.zero_scene && ScenesList()?.Contains(current_scene) != true;

    public OfferReply TryShow(string current_scene, string target_scene) =>
        CanBeShown(current_scene) && AdsManager.ShowInternal(AdFormat.Interstitial, Manager) ? OfferReply.ShowWithAds : OfferReply.Skipped;
}

/// <summary>The way from the title, the ticket office and the shop is never held up.</summary>
[InitializeSceneOffer]
public sealed class InterstitialAdsOffer : InterstitialAdsBaseOffer
{
    static readonly IReadOnlyCollection<string> not_allowed_interstitial =
        [.. new[] { ZUB_Splash, RateMeScene, Menu, DutyFreeMiniGame, MainScene, Purchase }.Select(s => s.ToString())];

    public override IReadOnlyCollection<string> ScenesList() => not_allowed_interstitial;
}

/// <summary>Only while all other advertising is switched off, and only after the scenes of its list.</summary>
public abstract class PromoInterAdBaseOffer : InterstitialAdsBaseOffer
{
    public override bool IsEmpty() => ScenesList() is not { Count: > 0 };
    public override int priority => -290;
    protected override AdMediation? Manager => AdsManager.Promo;

    public override bool CanBeShown(string current_scene) =>
        current_scene != SceneLoaderBase.zero_scene && !ADS.Core.AdsInterop.AllowAdditionalAd && ScenesList()?.Contains(current_scene) == true;
}

/// <summary>This game has no such scenes.</summary>
[InitializeSceneOffer]
public sealed class PromoInterAdOffer : PromoInterAdBaseOffer
{
    public override IReadOnlyCollection<string> ScenesList() => [];
}
