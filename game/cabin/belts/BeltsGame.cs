using System.Collections;
using Engine;
using ZUB;

namespace Airport.Belts;

/// <summary>
/// What all builds of the belts share: the stewardess asks for help, the buttons appear, and with each tap a belt clicks
/// shut.
/// </summary>
public abstract class BeltsGame(GameCard card) : Component
{
    const float pause = 0.5f;

    public required PassengerBeltsPerson[] passengerBeltsPeople;
    public required PersonBase stewardess;
    /// <summary>Hidden until they are asked for.</summary>
    public required Node beltButtonsParent;

    protected override void OnStart()
    {
        WellDoneController.currentScenes = Scenes.SecurityTwo;
        foreach (var person in passengerBeltsPeople)
            foreach (var button in person.Buttons) button.Clicked.Add(this, () => FastenBelt(person));
        LetButtonsBeTapped(false);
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
        ShowButtons();
        yield return stewardess.Say("sds-28");
        yield return pause;
        LetButtonsBeTapped(true);

        yield return Wait.Until(() => passengerBeltsPeople.All(p => p.IsFastened));
        LetButtonsBeTapped(false);
        stewardess.FallSilent();
        yield return stewardess.Say("sds-30");
        yield return pause;
        GameProgress.Finish(card);
    }

    protected virtual void ShowButtons() => beltButtonsParent.On = true;

    protected void LetButtonsBeTapped(bool clickable)
    {
        foreach (var button in passengerBeltsPeople.SelectMany(p => p.Buttons)) button.Interactable = clickable;
    }

    public void FastenBelt(PassengerBeltsPerson person)
    {
        AudioController.PlaySound("Button - Click");
        if (!person.FastenBelt()) SayFastened("sds-29");
    }

    /// <summary>Somebody was asked to fasten a belt that is closed.</summary>
    protected abstract void SayFastened(string line);
}
