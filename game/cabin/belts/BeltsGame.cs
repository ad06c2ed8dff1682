namespace Airport.Belts;

/// <summary>
/// What all builds of the belts share: the stewardess asks for help, the buttons appear, and with each tap a belt clicks
/// shut.
/// </summary>
public abstract class BeltsGame(GameCard card) : Component
{
    /// <summary>From the tap until the belt is closed and its passenger laughs.</summary>
    const float closing = 1.5f;
    const float pause = 0.5f;

    public required PassengerBeltsPerson[] passengerBeltsPeople;
    public required PersonBase stewardess;
    /// <summary>Hidden until they are asked for.</summary>
    public required Node beltButtonsParent;

    protected override void OnStart()
    {
        GameProgress.Begin(Scenes.SecurityTwo);
        foreach (var person in passengerBeltsPeople)
            foreach (var button in person.Buttons) button.Clicked.Add(this, () => FastenBelt(person));
        Run(GameRoutine());
    }

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        yield return AskForHelp();
        ShowButtons();
        AskForRedButtons();
        var askingAgain = Run(AskAgain());
        yield return Wait.Until(() => passengerBeltsPeople.All(p => p.IsFastened));
        askingAgain.Stop();
        HideButtons();
        After(closing, Cheer);
        PersonStories.SilenceEverybody();
        yield return SayInTurn(pause, "sds-30");
        GameProgress.Finish(card);
    }

    void Cheer()
    {
        foreach (var person in passengerBeltsPeople) person.Do(AnimatorState.joy_sit);
    }

    protected virtual IEnumerator AskForHelp()
    {
        yield return AudioController.PlayVoice("hp-12");
        yield return SayInTurn(pause, "sds-26", "sds-27");
    }

    protected void AskForRedButtons() => stewardess.StartSaying("sds-28");

    /// <summary>For a child that waits.</summary>
    protected virtual IEnumerator AskAgain() => AskingAgain.With(AskForRedButtons);

    protected IEnumerator SayInTurn(float pause, params string[] lines)
    {
        foreach (string line in lines)
        {
            yield return stewardess.Say(line);
            yield return pause;
        }
    }

    protected virtual void ShowButtons() => beltButtonsParent.On = true;
    protected virtual void HideButtons() => LetButtonsBeTapped(false);

    protected void LetButtonsBeTapped(bool clickable)
    {
        foreach (var button in passengerBeltsPeople.SelectMany(p => p.Buttons)) button.Interactable = clickable;
    }

    public void FastenBelt(PassengerBeltsPerson person)
    {
        AudioController.PlaySound("Button - Click");
        if (person.FastenBelt()) After(closing, person.Laugh);
        else if (!AudioControllerHelper.IsVoiceSpeaking()) SayFastened();
    }

    /// <summary>So many have remembered their belts, but never all.</summary>
    protected void FastenSome(int count)
    {
        PassengerBeltsPerson[] people = [.. passengerBeltsPeople];
        Chance.Shuffle(people);
        foreach (var person in people.Take(Math.Min(count, people.Length - 1))) person.FastenBelt();
    }

    /// <summary>Somebody was asked to fasten a belt that is closed: she says so, and what is wanted.</summary>
    protected virtual void SayFastened() => stewardess.StartSaying("sds-29", "sds-28");
}
