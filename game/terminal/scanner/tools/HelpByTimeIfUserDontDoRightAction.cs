namespace Brask;

/// <summary>
/// Gives help when a child has done nothing right for a while, until it does. The first right action starts the clock.
/// </summary>
public sealed class HelpByTimeIfUserDontDoRightAction : UserHelpJudge, IDisposable
{
    float _timeOfWaitingToGiveHelp = 10;
    Timer? GiveHelpTimer;

    public float TimeOfWaitingToGiveHelp
    {
        get => _timeOfWaitingToGiveHelp;
        set
        {
            _timeOfWaitingToGiveHelp = value;
            if (GiveHelpTimer != null) GiveHelpTimer.Interval = value;
        }
    }

    public static HelpByTimeIfUserDontDoRightAction GetNewInstance(float timeOfWaitingToGiveHelp = 10) => GetNewInstance(new(() => { }), new(() => { }), timeOfWaitingToGiveHelp);

    /// <param name="didRightAction">The game calls its value whenever the child does something right.</param>
    public static HelpByTimeIfUserDontDoRightAction GetNewInstance(TransferableProp<Action?> didRightAction, TransferableProp<Action?> didWrongAction, float timeOfWaitingToGiveHelp = 10)
    {
        var timer = Timer.GiveNewInstance(timeOfWaitingToGiveHelp, "TimerForSelectCorrectFood");
        var judge = CommonScriptsContainer.Instance.Add(new HelpByTimeIfUserDontDoRightAction
        {
            UserDidRightAction = didRightAction, UserDidWrongAction = didWrongAction,
            _timeOfWaitingToGiveHelp = timeOfWaitingToGiveHelp, GiveHelpTimer = timer,
        });
        timer.OnTick.Add(judge, judge.GiveUserHelp);
        didRightAction.Value += timer.Restart;
        return judge;
    }

    public override void GiveUserHelp()
    {
        base.GiveUserHelp();
        GiveHelpTimer?.Stop();
        UserDidRightAction.Value += TakeUserHelpBack;
    }

    public override void TakeUserHelpBack()
    {
        TakeHelpBackForGood();
        GiveHelpTimer?.StartWork();
    }

    public void StartWork() => GiveHelpTimer?.StartWork();

    public void Stop()
    {
        GiveHelpTimer?.Stop();
        TakeHelpBackForGood();
    }

    public void Restart()
    {
        Stop();
        StartWork();
    }

    /// <summary>From now on no right action starts the clock.</summary>
    public void Dispose()
    {
        if (GiveHelpTimer != null) UserDidRightAction.Value -= GiveHelpTimer.Restart;
        Stop();
    }

    void TakeHelpBackForGood()
    {
        base.TakeUserHelpBack();
        UserDidRightAction.Value -= TakeUserHelpBack;
    }
}
