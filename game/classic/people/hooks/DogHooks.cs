using Brask.Extenders;
using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>
/// The dog stands at the counter and asks again while nobody looks at the small map. At the customs this hook sits on his
/// talking, and ends it with the line.
/// </summary>
public sealed class DogIdleBehaviour1 : StateHook
{
    const float patience = 8;
    const string nameOfEvent = "NowDogCanProposeTicket";

    readonly BehaviourValuesContainer1 values = new();
    bool isKnown, isCanPrepareToChooseCountry;

    void ChangeFlag() => isCanPrepareToChooseCountry = !isCanPrepareToChooseCountry;

    public override void OnStateEnter()
    {
        if (isKnown) return;
        isKnown = true;
        Listen(nameOfEvent, ChangeFlag, Character);
    }

    public override void OnStateUpdate()
    {
        if (IsIn(Scenes.XRay) && IsSaid) Animator.Set("IsTalking", false);
        if (!isCanPrepareToChooseCountry || OnLittleMapClick1.Instanse is not { IsClicked: false }) return;
        values.timer += Time.Delta;
        if (values.timer < patience) return;
        values.timer = 0;
        Animator.Set("IsTalking", true);
    }

    public override void OnDestroy() => StopListening(nameOfEvent, ChangeFlag);
}

/// <summary>
/// The dog sells tickets. He speaks four times: he offers them, praises the choice, asks for the money or the card, and
/// when he reappears after the payment, he hands the tickets over.
/// </summary>
public sealed class DogTalkIdleBehaviour1 : StateHook
{
    const string nameOfEvent = "NowDogCan'tProposeTicket";

    static readonly PerRun<bool> run = new();
    static readonly PerRun<int> runIndex = new();

    /// <summary>The family has said how it pays: he offers nothing any more.</summary>
    public static bool crutch { get => run.Value; set => run.Value = value; }
    /// <summary>How often he was hidden since the hall has opened.</summary>
    public static int crutchIndex { get => runIndex.Value; set => runIndex.Value = value; }

    readonly BehaviourValuesContainer1 values = new();
    int i;
    bool isKnown, isCanPrepareToChooseCountry, isDogTalkAboutCounry;

    void ChangeFlag() => isCanPrepareToChooseCountry = !isCanPrepareToChooseCountry;

    public override void OnStateEnter()
    {
        if (!isKnown)
        {
            isKnown = isCanPrepareToChooseCountry = true;
            Listen(nameOfEvent, ChangeFlag, Character);
        }
        if (!IsIn(Scenes.Menu)) return;
        if (isCanPrepareToChooseCountry)
        {
            if (!crutch) Speak(Chance.OneIn(2) ? "BuyTicketToSecond" : "BuyTicketTo");
        }
        else if (i == 1)
        {
            Listen("PayTheFare", AskForPayment, Character);
            isDogTalkAboutCounry = true;
            i = 2;
        }
    }

    public override void OnStateUpdate() { if (IsIn(Scenes.Menu) && IsSaid) Animator.Set("IsTalking", false); }

    public override void OnStateExit()
    {
        if (i == 0)
        {
            SceneObjectExtender.FindActive("map")?.AddComponentIfNotExist<OnLittleMapClick1>();
            Invoker1.Instance?.InVoke("OnLittleMapClick->OnMouseUpAsButton", 0.5f);
            i = 1;
        }
        if (!IsIn(Scenes.Menu)) return;
        if (crutch && crutchIndex == 1) Raise("DogChangeState", "DogTicketMoveState");
        if (isDogTalkAboutCounry) LetLoffaTellHowToPay();
        if (values.isTiming) MakeRoomForPayment();
    }

    void LetLoffaTellHowToPay()
    {
        isDogTalkAboutCounry = false;
        float seconds = LetLoffaSpeak(TypeOfPaimentContainer1.IsMoneyChosen() ? "WePayCash" : "WePayCreditCard");
        var dog = Character.Node.Need<DogTalkController1>();
        dog.After(seconds + 0.65f, dog.TriggerAction);
        i++;
        crutch = true;
    }

    void AskForPayment()
    {
        Character.Node.Need<DogTalkController1>().StartPlaying(TypeOfPaimentContainer1.IsMoneyChosen() ? "PayAllCash" : "EnterPinCode");
        values.TimingChange();
    }

    void MakeRoomForPayment()
    {
        foreach (var member in PersContainer1.Instanse.PersCollection.Values) member.Node.On = false;
        Character.Node.On = false;
        Raise("TerminalChangeStatus", true);
    }

    public override void OnDestroy()
    {
        if (++crutchIndex > 1) (crutch, crutchIndex) = (false, 0);
        StopListening(nameOfEvent, ChangeFlag);
        StopListening("PayTheFare", AskForPayment);
    }
}

/// <summary>The tickets are waved: a second later the level is over.</summary>
public sealed class DogShowTicketBehaviour1 : StateHook
{
    /// <summary>In his hand.</summary>
    public Node? tickets;

    public override void OnStateEnter()
    {
        if (tickets.Alive()) tickets.On = true;
        if (IsIn(Scenes.Menu)) DelayedCallHandler.DelayedCallScaled(EndLevel, 1, undestroyable: false);
    }

    static void EndLevel()
    {
        foreach (string name in new[] { "WumpoMama", "WumpoPapa", "Kavuk", "Loffa" }) CharacterManager1.RemoveFromPool(name);
        Raise("LoadNextLevel");
    }
}

/// <summary>The dog's voice at the counter.</summary>
public sealed class DogTalkController1 : Component
{
    public void StartPlaying(string nameOfTalk) => Speak(nameOfTalk);

    /// <summary>He asks for the money or the card.</summary>
    public void TriggerAction()
    {
        Node.Need<Animator>().Set("IsTalking", true);
        Raise("PayTheFare");
    }
}
