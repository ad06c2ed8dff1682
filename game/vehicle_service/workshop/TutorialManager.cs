using Game.FingerTutorials;

namespace Airport.VehicleService.Workshop;

/// <summary>How far a visit has come.</summary>
public enum gameState
{
    carRepairBrokenMotorFixButton, carRepairBrokenDetails, brokenMotorPipingAndCogwheel, brokenMotorPiping, brokenMotorCogwheel,
    brokenMotorBrokenDetails, brokenMotorNewDetails, brokenMotorWaterOil, carRepairNewDetails, piping, cogwheel, carMoveAway,
}

/// <summary>Helps a child that waits: a hand shows the next step, and what is to be taken swells.</summary>
public sealed class TutorialManager : TutorialManagerBase<TutorialManager, gameState>
{
    public required CarRepairsManager carRepairsManager;
    public required BrokenMotorManager brokenMotorManager;
    public required WaterOilManager waterOilManager;
    public required CogwheelManager cogwheelManager;
    public required PipingManager pipingManager;

    ShowsNextStep hand = null!;
    gameState state;

    protected override void OnWake()
    {
        instance.Value = this;
        hand = Node.Add(new ShowsNextStep { next = NextStep, patience = timeWait, Enabled = false });
    }

    // whoever has mended an engine knows the other service games, too
    protected override void OnStart()
    {
        for (var flag = firstGame.firstRefill; flag <= firstGame.firstBrokenMotorGame; flag++) GameSettings.FirstGameOver(flag);
    }

    /// <summary>In the same stage the hand goes on: it knows by itself whether the child gets on.</summary>
    public override void SetState(gameState gameState)
    {
        if (state != gameState) TurnOff();
        state = gameState;
        hand.Enabled = true;
        SwellLater();
    }

    /// <summary>The child is at it: nothing swells under its finger.</summary>
    public void SwellLater()
    {
        StopSwelling();
        After(timeWait, Swell);
    }

    IEnumerator? NextStep(FingerSkeleton hand) => state switch
    {
        gameState.carRepairBrokenMotorFixButton => hand.Tap(carRepairsManager.ButtonFixMotor.Node),
        gameState.brokenMotorPipingAndCogwheel => hand.Tap(brokenMotorManager.RepairButton),
        gameState.brokenMotorBrokenDetails => brokenMotorManager.ToTheBin(hand),
        gameState.brokenMotorNewDetails => brokenMotorManager.ToItsPlace(hand),
        gameState.brokenMotorWaterOil => waterOilManager.ToItsCap(hand),
        gameState.piping => hand.Tap(pipingManager.NextPiece),
        gameState.cogwheel => cogwheelManager.NextGear(hand),
        _ => null,
    };

    void Swell()
    {
        if (state == gameState.brokenMotorNewDetails) brokenMotorManager.ShowHelpNewDetails();
        if (state == gameState.brokenMotorWaterOil) waterOilManager.ShowHelp();
    }

    public override void TurnOff()
    {
        hand.Enabled = false;
        StopSwelling();
    }

    void StopSwelling()
    {
        Cancel(Swell);
        brokenMotorManager.HideHelpNewDetails();
        waterOilManager.HideHelp();
    }
}
