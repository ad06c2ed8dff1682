using System.Collections;
using Assets.Game._Airport_New.Scripts.Munto;
using Engine;
using ZUB;

namespace Airport.SafetyBriefing;

/// <summary>The stewardess of the film says hello, explains one sign after another while it glows, and says goodbye.</summary>
public sealed class GameSecurityTvClipController : Component
{
    const float pause = 0.5f;
    static readonly string[] rules = ["sds-20", "sds-21", "sds-22", "sds-23"];

    public required PersonBase stewardess;
    /// <summary>One for each rule.</summary>
    public required Node[] discussedIcons;
    public required Node imageGlow;

    protected override void OnStart()
    {
        WellDoneController.currentScenes = Scenes.SecurityMeasuresTvClip;
        Run(GameRoutine());
    }

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        yield return stewardess.Say("sds-19");
        yield return pause;
        foreach (var (icon, rule) in discussedIcons.Zip(rules))
        {
            AudioController.PlaySound("Babyshka");
            imageGlow.Place = icon.Place;
            imageGlow.On = true;
            yield return stewardess.Say(rule);
            yield return pause;
        }
        imageGlow.On = false;
        yield return pause;
        yield return stewardess.Say("sds-24");
        yield return pause;
        GameProgress.GoOn(Scenes.SecurityMeasures)?.WithoutCurtain();
    }
}
