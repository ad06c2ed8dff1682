using static ZUB.ADS.BannerPosition;
using static ZUB.Scenes;

namespace ZUB.ADS;

/// <summary>The banner of this game: none where small hands are busy at the edges, and elsewhere out of their way.</summary>
public sealed class SmallBannerLifecycle : Core.SmallBannerAdLifecycle
{
    static readonly IReadOnlyCollection<string> not_allowed_scenes = [.. new[]
    {
        ZUB_Splash, HomeADSBox, DutyFreePayCardMiniGameTwoPlus, DutyFreePayMoneyMiniGameTwoPlus, FlightControl, Purchase, DutyFree, WashCar,
    }.Select(s => s.ToString())];

    static readonly IReadOnlyDictionary<string, BannerPosition> position_override_scenes = new Dictionary<string, BannerPosition>
    {
        [nameof(PreflightInspection)] = TopRight,
        [nameof(Scene5)] = TopRight, [nameof(Scaner)] = TopRight,       // the parcel scanner, by both its names
        [nameof(CleanService)] = TopRight,
        [nameof(MapNew)] = BottomLeft,
        [nameof(PreflightInspectionPlaneGeneralView)] = BottomRight,
    };

    public override bool IsVisibleOnScene(string scene) => !not_allowed_scenes.Contains(scene) && base.IsVisibleOnScene(scene);
    public override BannerPosition GetPositionOnScene(string scene) => position_override_scenes.GetValueOrDefault(scene, base.GetPositionOnScene(scene));

    [StartUp(StartPhase.AfterFirstScene)]
    static void StaticAwake()
    {
        AwakeStatic.Done(typeof(SmallBannerLifecycle));
        _ = new SmallBannerLifecycle();
    }
}
