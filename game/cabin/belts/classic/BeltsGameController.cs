using Airport.SafetyBriefing;

namespace Airport.Belts;

/// <summary>Red and green buttons. Who taps a green one hears first that this belt is closed, then the game goes on.</summary>
public sealed class BeltsGameController() : BeltsGame(SafetyBriefingScene.Card with { SetsHint = false })
{
    /// <summary>So many have remembered their belts, but never all.</summary>
    public int _countAlreadyRightPessengers = 2;

    protected override void OnStart()
    {
        // who stayed at home has no buttons
        foreach (var button in passengerBeltsPeople.Where(p => !p.Node.On).SelectMany(p => p.Buttons)) button.Node.On = false;
        passengerBeltsPeople = [.. passengerBeltsPeople.Where(p => p.Node.On)];
        base.OnStart();
    }

    protected override void ShowButtons() => After(1, ShowFirstButtons);

    void ShowFirstButtons()
    {
        base.ShowButtons();
        FastenSome(_countAlreadyRightPessengers);
    }

    protected override void SayFastened() => Run(Explain());

    IEnumerator Explain()
    {
        LetButtonsBeTapped(false);
        yield return stewardess.Say("sds-29");
        LetButtonsBeTapped(true);
        AskForRedButtons();
    }
}
