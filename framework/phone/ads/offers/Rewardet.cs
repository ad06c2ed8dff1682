/// <summary>A present: where there are films, one comes first; then the shop opens.</summary>
public sealed class Rewardet : Component
{
    public void Rewarded() => ZUB.AdsManager.TryShowRewardedVideoAd(() =>
    {
        ZUB.AdsManager.ResetLastInterstitialTime();
        ZUB.SceneLoader.SwitchToScene(ZUB.Scenes.DutyFree);
    });
}
