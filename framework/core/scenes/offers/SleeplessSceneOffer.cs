using static ZUB.Scenes;

namespace ZUB.SceneManagement;

/// <summary>Keeps the screen awake in busy scenes. It never shows anything.</summary>
public abstract class SleeplessSceneBaseOffer : ISceneOffer
{
    public virtual bool IsEmpty()
    {
        if (!IsNeverSleepScreen()) return ScenesList() is not { Count: > 0 };
        SetNeverSleep(true);
        return true;
    }

    public virtual bool IsValid()
    {
        if (ScenesList() is { Count: > 0 }) return true;
        SetNeverSleep(false);
        return false;
    }

    public virtual int priority => 80;

    public virtual OfferReply TryShow(string current_scene, string target_scene)
    {
        if (current_scene != target_scene) SetNeverSleep(IsNotSleep(target_scene));
        return OfferReply.Skipped;
    }

    public abstract IReadOnlyCollection<string>? ScenesList();
    public virtual string? OfferScene() => null;
    public virtual bool IsNeverSleepScreen() => false;
    public virtual bool IsNotSleep(string target_scene) => ScenesList()!.Contains(target_scene);

    /// <summary>Off: the screen may go dark after a minute, or when the machine wants to.</summary>
    public static void SetNeverSleep(bool neverSleep) => World.Current.Options.Platform.KeepAwake = neverSleep;
    public static void SetSleepTimeout(bool neverSleep) => SetNeverSleep(neverSleep);
}

[InitializeSceneOffer]
public sealed class SleeplessSceneOffer : SleeplessSceneBaseOffer
{
    // the parcel scanner plays in "Scaner" and reports as "Scene5"
    static readonly IReadOnlyCollection<string> slepless_scenes = [.. new[]
    {
        MainScene, MapNew, Menu, XRayTwo, Game1Remade, PassengerSeatingMiniGame, SecurityMeasures, SecurityMeasuresTvClip, SecurityTwo,
        PreflightInspection, PreflightInspectionPlaneGeneralView, Scene6_2, FeedPassengers, HarmfulClient, Scene10, Scene8, FlightControl,
        DutyFree, DutyFreeMiniGame, DutyFreePayCardMiniGameTwoPlus, DutyFreePayMoneyMiniGameTwoPlus, DutyFreeCharacterBoughtItem,
        Scene5, CleanService, Scaner,
    }.Select(s => s.ToString())];

    public override IReadOnlyCollection<string> ScenesList() => slepless_scenes;
}
