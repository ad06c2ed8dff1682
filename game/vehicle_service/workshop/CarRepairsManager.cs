namespace Airport.VehicleService.Workshop;

/// <summary>The hall: a smoking car drives in, a button leads to its engine, and when that is mended the car drives off.</summary>
public sealed class CarRepairsManager : Component
{
    /// <summary>The customers; one is served in each visit.</summary>
    public required Car[] cars;
    public required SpriteTouchHandler ButtonFixMotor;
    public required PersonBase guide;
    /// <summary>Nobody says that a customer comes.</summary>
    public bool audioPlay;

    /// <summary>The car has not driven off yet.</summary>
    bool triger = true;
    Car? car;

    public readonly Signal GameOverEvent = new(), FixMotorButtonPressedEvent = new();

    /// <summary>Jobs of this visit.</summary>
    public int Tasks { get; private set; }

    protected override void OnStart()
    {
        foreach (var customer in cars)
        {
            customer.Order.Add(this, MakeOrder);
            customer.CarLeft.Add(this, CarHasLeft);
        }
        ButtonFixMotor.ObjTouchUp += _ => FixMotorButton();
    }

    public void StartNewGame(int tasks)
    {
        Tasks = tasks;
        After(1, GetNewCar);
    }

    public void GetNewCar()
    {
        if (cars.Length == 0) return;
        car = cars[0];
        car.Node.On = true;
        if (!audioPlay) Narrator.Say("n-17", "n-18", "n-19");
        car.SetBrokenDetails([2]);
        car.GetCar();
    }

    /// <summary>The car has parked.</summary>
    public void MakeOrder()
    {
        if (!car!.BrokenMotor)
        {
            MotorFixed();
            return;
        }
        if (car.IsDented) return;       // its body is mended instead
        ButtonFixMotor.Node.On = true;
        Narrator.Ask(this, "n-42");
        TutorialManager.Instance?.SetState(gameState.carRepairBrokenMotorFixButton);
    }

    void FixMotorButton()
    {
        if (!ButtonFixMotor.Node.On) return;
        Narrator.Done();
        ButtonFixMotor.Node.On = false;
        TutorialManager.Instance?.TurnOff();
        FixMotorButtonPressedEvent.Raise();
    }

    public void MotorFixed()
    {
        car!.Mended();
        AudioControllerHelper.StopAllVoicesIfAnySpeaking();
        guide.SayMeanwhile("hp-026");
        guide.Play(guide.GetHappyAnimatorState());
        After(2, CarMoveAway);
    }

    public void CarMoveAway()
    {
        TutorialManager.Instance?.TurnOff();
        ButtonFixMotor.Node.On = false;
        car!.MoveAway();
    }

    void CarHasLeft()
    {
        if (!triger) return;
        triger = false;
        car!.Node.On = false;
        GameOverEvent.Raise();
    }
}
