namespace Airport.VehicleService.Workshop;

/// <summary>
/// Leads through a visit: the car drives in, its engine is opened, perhaps a puzzle comes first, and the car drives off.
/// Each of these has a view of its own; one of them is switched on, and a pale sheet lies between them.
/// </summary>
public sealed class GameManager : Component
{
    /// <summary>Of the sheet: so long it comes, and so long it goes.</summary>
    const float FadeTime = 0.2f;

    /// <summary>What is still broken when the puzzle of the motor or the battery is solved.</summary>
    static readonly IReadOnlyList<string> smallParts = ["filter1", "filter2", "water1", "water2"];

    public required CarRepairsManager carRepairsManager;
    public required BrokenMotorManager brokenMotorManager;
    public required CogwheelManager cogwheelManager;
    public required PipingManager pipingManager;
    public required Veil blackScreen;

    /// <summary>The engine is still to be mended.</summary>
    bool trigerNext = true;

    protected override void OnStart()
    {
        carRepairsManager.FixMotorButtonPressedEvent.Add(this, () => BrokenMotor(newCar: true));
        carRepairsManager.GameOverEvent.Add(this, GameOverCarRepair);
        brokenMotorManager.CogwheelGame.Add(this, Cogwheel);
        brokenMotorManager.PipingGame.Add(this, Piping);
        brokenMotorManager.GameOverEvent.Add(this, GameOverBrokenMotor);
        cogwheelManager.GameOverEvent.Add(this, () => BrokenMotor(newCar: false));
        pipingManager.GameOverEvent.Add(this, () => BrokenMotor(newCar: false));
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        Fade(0).OnDone(() => carRepairsManager.StartNewGame(1));
    }

    Tween Fade(float share) => Tween.Of(blackScreen.Node, () => blackScreen.Share, value => blackScreen.Share = value, share, FadeTime);

    void SwitchTo(Component view, Action then) => Fade(1).OnDone(() =>
    {
        foreach (var other in new Component[] { carRepairsManager, brokenMotorManager, cogwheelManager, pipingManager }) other.Node.On = other == view;
        then();
        Fade(0);
    });

    public void BrokenMotor(bool newCar)
    {
        brokenMotorManager.SetColorHood(SentPlane.Look.Paint);
        SwitchTo(brokenMotorManager, () =>
        {
            if (newCar) brokenMotorManager.StartGame();
            else brokenMotorManager.Reset(Chance.Of(smallParts));
        });
    }

    public void Cogwheel() => SwitchTo(cogwheelManager, () =>
    {
        TutorialManager.Instance?.SetState(gameState.cogwheel);
        Narrator.Ask(this, "n-43");
    });

    public void Piping() => SwitchTo(pipingManager, () =>
    {
        TutorialManager.Instance?.SetState(gameState.piping);
        Narrator.Ask(this, "n-44");
    });

    public void GameOverBrokenMotor()
    {
        if (!trigerNext) return;
        trigerNext = false;
        SwitchTo(carRepairsManager, carRepairsManager.MotorFixed);
    }

    public void GameOverCarRepair()
    {
        NewSaveStatus.Instance?.PlaneNewStatus();
        NewSaveStatus.CountJob();
    }
}
