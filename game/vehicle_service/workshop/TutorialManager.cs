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
    public required HandHint hand;
    public required CarRepairsManager carRepairsManager;
    public required BrokenMotorManager brokenMotorManager;
    public required WaterOilManager waterOilManager;
    public required CogwheelManager cogwheelManager;
    public required PipingManager pipingManager;

    gameState state;

    protected override void OnWake() => instance.Value = this;

    // whoever has mended an engine knows the other service games, too
    protected override void OnStart()
    {
        for (var flag = firstGame.firstRefill; flag <= firstGame.firstBrokenMotorGame; flag++) GameSettings.FirstGameOver(flag);
    }

    public override void SetState(gameState gameState)
    {
        TurnOff();
        state = gameState;
        hand.ShowAfter(timeWait, NextStep);
        After(timeWait, Swell);
    }

    HandHint.Way? NextStep() => state switch
    {
        gameState.carRepairBrokenMotorFixButton => new(carRepairsManager.ButtonFixMotor.Node),
        gameState.brokenMotorPipingAndCogwheel => brokenMotorManager.RepairButton,
        gameState.brokenMotorBrokenDetails => brokenMotorManager.ToTheBin,
        gameState.brokenMotorNewDetails => brokenMotorManager.ToItsPlace,
        gameState.brokenMotorWaterOil => waterOilManager.ToItsCap,
        gameState.piping => pipingManager.NextPiece,
        gameState.cogwheel => cogwheelManager.NextGear,
        _ => null,
    };

    void Swell()
    {
        if (state == gameState.brokenMotorNewDetails) brokenMotorManager.ShowHelpNewDetails();
        if (state == gameState.brokenMotorWaterOil) waterOilManager.ShowHelp();
    }

    public override void TurnOff()
    {
        hand.Hide();
        Cancel(Swell);
        brokenMotorManager.HideHelpNewDetails();
        waterOilManager.HideHelp();
    }
}
