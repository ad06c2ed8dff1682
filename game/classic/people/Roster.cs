using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>The heroine.</summary>
public sealed class Loffa1 : Character1
{
    static readonly PerRun<bool> mayTalk = new();
    /// <summary>The bag drop lets her tell the first task; she takes it back.</summary>
    public static bool LetLoffaTalk { get => mayTalk.Value; set => mayTalk.Value = value; }

    public Loffa1() : base("LoffaChangeState")
    {
        Hooks["talk"] = () => new LoffaTalkIdleBehaviour1();
        Hooks["spec_run"] = Hooks["walk"] = () => new LoffaWalkOutBehaviour1();
        Hooks["drink"] = () => new LoffaDrinkWater();
        Hooks["give passport"] = () => new GivePassportBehaviour1();
        Hooks["take passport"] = () => new TakePassportBehaviour1("LoffaChangeState", "JoyRunState");
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (IsIn(Scenes.Game1Remade)) Run(TalkWhenAllowed());
    }

    IEnumerator TalkWhenAllowed()
    {
        yield return Wait.Until(() => LetLoffaTalk);
        LetLoffaTalk = false;
        statesController = new(this, "IdleTalkState");
    }
}

/// <summary>Her little brother.</summary>
public sealed class Kavuk1 : Character1
{
    public Kavuk1() : base("KavukChangeState")
    {
        Hooks["spec_run"] = Hooks["walk"] = () => new KavukWalkOutBehaviour1();
        Hooks["give passport"] = () => new GivePassportBehaviour1();
        Hooks["take passport"] = () => new TakePassportBehaviour1("KavukChangeState", "JoyRunState");
    }
}

public sealed class WumpoMama1 : Character1
{
    public WumpoMama1() : base("MamaChangeState")
    {
        Hooks["walk"] = () => new WumpyMamaWalkOutBehaviour1();
        Hooks["give passport"] = () => new GivePassportBehaviour1();
        Hooks["take passport"] = () => new TakePassportBehaviour1("MamaChangeState", "MoveState");
    }
}

public sealed class WumpoPapa1 : Character1
{
    public WumpoPapa1() : base("PapaChangeState")
    {
        Hooks["walk"] = () => new WumpyPapaWalkOutBehaviour1();
        Hooks["give passport"] = () => new GivePassportBehaviour1();
        Hooks["take passport"] = () => new TakePassportBehaviour1("PapaChangeState", "MoveState", "CanvasController->FinalGoBack");
    }
}

/// <summary>Sells tickets in the hall; at the customs the same dog is the officer, with hooks of that scene.</summary>
public sealed class Dog1 : Character1
{
    public Dog1() : base("DogChangeState")
    {
        Hooks["idle"] = () => new DogIdleBehaviour1();
        Hooks["talk"] = () => new DogTalkIdleBehaviour1();
        Hooks["show ticket"] = () => new DogShowTicketBehaviour1();
    }

    // each time it reappears it listens once more: a state is then entered twice, which changes nothing
    protected override void LogicSubscriptionListeners() => SubscribeChangeState();
}

/// <summary>The officer at the passport desk.</summary>
public sealed class Giraffe1 : Character1
{
    public Giraffe1() : base("GiraffeChangeState")
    {
        Hooks["talk"] = () => new GiraffeTalkIdleBehaviour1();
        Hooks["stamp"] = () => new GirafeStampBehaviour1();
    }

    protected override void OnStart() => statesController = new(this, "IdleState");
}

/// <summary>The two pets that hide in bags.</summary>
public sealed class Lizard1() : Pet("LizardChangeState");
/// <inheritdoc cref="Lizard1"/>
public sealed class Parrot1() : Pet("ParrotChangeState");

public abstract class Pet(string stateEvent) : Character1(stateEvent)
{
    protected override void OnStart()
    {
        base.OnStart();
        if (IsIn(Scenes.XRay)) Speed = 4.5f;
    }
}
