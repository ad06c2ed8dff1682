using Game.FingerTutorials;

namespace Airport.VehicleService.Workshop;

/// <summary>The puzzle of the motor: every pin gets the gear of its colour, and when all of them turn, the motor runs.</summary>
public sealed class CogwheelManager : Component
{
    const float Reach = 1, Joy = 2;
    /// <summary>A driving gear with so many teeth turns with <see cref="Speed"/>.</summary>
    const int usualTeeth = 18;

    public required CogwheelController[] cogwheelsControllers;
    public required Template<LevelInfoCogwheel>[] levels;
    public required Particles stars;
    public int Speed = 10;

    public readonly Signal GameOverEvent = new();

    LevelInfoCogwheel? currentLevel;
    bool isWon;

    AxisController[] axises => currentLevel!.axis;

    protected override void OnWake()
    {
        foreach (var gear in cogwheelsControllers)
        {
            gear.SetAxis.Add(this, SetCogwheel);
            gear.Belongs = () => FreePin(gear)?.Node.Place;
        }
    }

    public LevelInfoCogwheel SetLevel(bool random, int level)
    {
        if (currentLevel.Alive()) currentLevel.Node.Destroy();
        isWon = false;
        return currentLevel = levels[random ? Chance.Below(levels.Length) : level].Copy(Node);
    }

    /// <summary>A gear was dropped.</summary>
    public void SetCogwheel(CogwheelController cogwheel)
    {
        var pin = axises.Where(a => Vector2.Distance(a.Node.Place, cogwheel.Node.Place) < Reach).MinBy(a => Vector2.Distance(a.Node.Place, cogwheel.Node.Place));
        if (pin is not { ActiveCogwheel: null })
        {
            cogwheel.TurnBackCogwheel();
            return;
        }
        if (pin.colour != cogwheel.colour)
        {
            AudioController.PlaySound("wrong_2");
            if (!AudioControllerHelper.IsVoiceSpeaking()) Narrator.SayNotThis();
            cogwheel.TurnBackCogwheel();
            return;
        }
        AudioController.PlaySound("cogwheel");
        Narrator.GotOn();
        pin.Mount();
        cogwheel.Reset(on: !DoesNotExistAnymore(cogwheel));
        if (pin.mainAxis) pin.gear.speed = usualTeeth / pin.gear.CogQuantity * Speed;
        SpreadMotion();
        CheckGameOver();
    }

    AxisController? FreePin(CogwheelController cogwheel) => Array.Find(axises, a => a.ActiveCogwheel == null && a.colour == cogwheel.colour);

    /// <summary>No free pin has its colour.</summary>
    public bool DoesNotExistAnymore(CogwheelController cogwheel) => FreePin(cogwheel) == null;

    void SpreadMotion()
    {
        var gears = axises.Select(a => a.ActiveCogwheel).OfType<TorqueScript>().ToList();
        var drivers = new Queue<TorqueScript>(gears.Where(g => g.speed > 0));
        while (drivers.TryDequeue(out var driver))
            foreach (var gear in gears.Where(g => g.speed == 0 && g.Touches(driver)))
            {
                gear.FollowGear(driver);
                drivers.Enqueue(gear);
            }
    }

    void CheckGameOver()
    {
        if (isWon || !axises.All(a => a.ActiveCogwheel is { speed: > 0 })) return;
        isWon = true;
        AudioController.PlaySound("StarsSound");
        Narrator.Done();
        TutorialManager.Instance?.TurnOff();
        stars.Play();
        After(Joy, GameOverEvent.Raise);
    }

    /// <summary>The gear of the first free pin, and that pin.</summary>
    internal IEnumerator? NextGear(FingerSkeleton hand) =>
        Array.Find(axises, a => a.ActiveCogwheel == null) is { } pin && Array.Find(cogwheelsControllers, g => g.colour == pin.colour) is { } gear ? hand.Drag(gear.Node, pin.Node) : null;
}
