using System.Text;
using ZUB.SceneManagement;
using ZUB.Utility;

namespace RateMePlugin;

/// <summary>Shows the question for a rating between two scenes, on phones only.</summary>
public abstract class RataMeBaseOffer : SceneOfferBase
{
    protected RataMeBaseOffer() => allowOnSameScene = true;

    public override int priority => 50;
    public override bool IsEmpty() => !World.Current.Options.Platform.IsPhone || base.IsEmpty();

    protected virtual bool ExtraConditions(string current_scene, string target_scene) => true;
    protected virtual bool IsCanBeShown(string current_scene) => true;
    protected virtual void OnShowDialog(string current_scene, string target_scene) { }

    public override bool CanBeShown(string current_scene)
    {
        if (RateMeModule.IsValidEvaluation()) return base.CanBeShown(current_scene) && ExtraConditions(current_scene, target_scene) && IsCanBeShown(current_scene);
        Log.Warning("Rate me dialogue display limits exceeded. Clear Player prefs to reset limits.");
        return false;
    }

    public override OfferReply OnShow(string current_scene)
    {
        if (!RateMeModule.SetDialogueState(DialogState.ShowWithScene)) return OfferReply.Skipped;
        RateMeModule.OnCloseDialogue.Remove(OnCloseDialog);     // the last card may have been left another way
        RateMeModule.OnCloseDialogue.Add(null, OnCloseDialog);
        OnShowDialog(current_scene, target_scene);
        return base.OnShow(current_scene);
    }

    void OnCloseDialog(bool positive)
    {
        RateMeModule.OnCloseDialogue.Remove(OnCloseDialog);
        OnComplete();
    }
}

/// <summary>This game asks after three of its scenes.</summary>
[InitializeSceneOffer]
public sealed class RateMeOffer : RataMeBaseOffer
{
    static readonly IReadOnlyCollection<string> rate_me_after_end = [nameof(Scenes.Scene8), nameof(Scenes.PreflightInspection), nameof(Scenes.XRayTwo)];

    public override string OfferScene() => nameof(Scenes.RateMeScene);
    public override IReadOnlyCollection<string> ScenesList() => rate_me_after_end;

    [HiddenMenuExtension(HiddenMenuExtension.BuildInfo)]
    static void AddRateMeInfoToHiddenMenu(StringBuilder text)
    {
        var offer = new RateMeOffer();
        float interval = offer.Interval("");
        text.Append("Rate Me ").Append(offer.IsEmpty() ? "is <b>disabled!</b>"
            : $"after: <b>{string.Concat(rate_me_after_end.Select(s => s + " "))}</b>scenes. "
                + (interval == float.MaxValue ? "<b>Once per session</b>" : $"With interval: <b>{interval}</b> sec")).Append('\n');
    }
}
