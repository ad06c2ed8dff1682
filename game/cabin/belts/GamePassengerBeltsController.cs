using System.Collections;
using Airport.SafetyBriefing;
using Assets.Game._Airport_New.Scripts.Munto;
using Engine;
using ZUB;

namespace Airport.Belts;

/// <summary>The stewardess asks for help, the red buttons appear, and with each tap a belt clicks shut.</summary>
public sealed class GamePassengerBeltsController : Component
{
    const int mostFastened = 2;
    const float pause = 0.5f;

    public required PassengerBeltsPerson[] passengerBeltsPeople;
    public required PersonBase stewardess;
    /// <summary>Hidden until they are asked for.</summary>
    public required Node beltButtonsParent;

    protected override void OnStart()
    {
        WellDoneController.currentScenes = Scenes.SecurityTwo;
        LetButtonsBeTapped(false);
        int fastened = 0;
        foreach (var person in passengerBeltsPeople)
            if (Chance.OneIn(2) && fastened < mostFastened && person.FastenBelt()) fastened++;
        Run(GameRoutine());
    }

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        yield return AudioController.PlayVoice("hp-12");
        foreach (string line in new[] { "sds-26", "sds-27" })
        {
            yield return stewardess.Say(line);
            yield return pause;
        }
        beltButtonsParent.On = true;
        yield return stewardess.Say("sds-28");
        yield return pause;
        LetButtonsBeTapped(true);

        yield return Wait.Until(() => passengerBeltsPeople.All(p => p.IsFastened));
        stewardess.FallSilent();
        yield return stewardess.Say("sds-30");
        yield return pause;
        GameProgress.Finish(SafetyBriefingScene.Card);
    }

    void LetButtonsBeTapped(bool clickable)
    {
        foreach (var person in passengerBeltsPeople) person.ChangeStateOfBeltButtons(clickable);
    }

    public void FastenBelt(PassengerBeltsPerson person)
    {
        AudioController.PlaySound("Button - Click");
        if (!person.FastenBelt()) stewardess.SayAtOnce("sds-29");
    }
}
