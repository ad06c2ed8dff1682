using Airport.SafetyBriefing;

namespace Airport.Belts;

/// <summary>Red buttons only: up to two passengers have remembered their belts, and have none.</summary>
public sealed class GamePassengerBeltsController() : BeltsGame(SafetyBriefingScene.Card)
{
    const int mostFastened = 2;
    Routine? askingAgain;

    protected override void OnStart()
    {
        base.OnStart();
        int fastened = 0;
        foreach (var person in passengerBeltsPeople)
            if (Chance.OneIn(2) && fastened < mostFastened && person.FastenBelt()) fastened++;
    }

    protected override IEnumerator AskForHelp()
    {
        yield return base.AskForHelp();
        askingAgain = Run(AskingAgain.With(() => stewardess.StartSaying("sds-28")));
    }

    protected override void HideButtons()
    {
        askingAgain?.Stop();
        base.HideButtons();
    }

    protected override void SayFastened(string line) => stewardess.SayAtOnce(line);
}
