using Airport.SafetyBriefing;

namespace Airport.Belts;

/// <summary>The older belts: red and green buttons for eight, and the stewardess reminds a child that waits.</summary>
public sealed class SM_FB_LevelController() : BeltsGame(SafetyBriefingScene.Card)
{
    const int fastened = 3;
    const float reminder = 10;

    protected override void OnStart()
    {
        base.OnStart();
        FastenSome(fastened);
    }

    protected override IEnumerator AskForHelp()
    {
        yield return 1.7f;
        yield return SayInTurn(1.5f, "sds-26", "sds-27");
    }

    /// <summary>She never tires of it.</summary>
    protected override IEnumerator AskAgain()
    {
        yield return 2;
        while (true)
        {
            yield return reminder;
            if (!AudioControllerHelper.IsVoiceSpeaking()) AskForRedButtons();
        }
    }

    protected override void HideButtons()
    {
        base.HideButtons();
        foreach (var button in passengerBeltsPeople.SelectMany(p => p.Buttons)) button.Node.SizeTo(0, 0.5f).After(0.2f);
    }
}
