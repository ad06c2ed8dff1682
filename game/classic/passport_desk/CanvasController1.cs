using static Airport.Classic.Cues;

namespace Airport.Classic.PassportDesk;

/// <summary>The task above the heads of the queue: either everybody's passport, or an open one and four stamps.</summary>
public sealed class CanvasController1 : Component
{
    /// <summary>Where the tray of the passports comes down to.</summary>
    static readonly Vector2 endPostion = new(0, -243.6f);
    /// <summary>After so many seconds a child is shown what is wanted: for the youngest it shakes, bigger children see the hand drag it.</summary>
    const float patience = 6;

    static readonly Living<CanvasController1> instance = new();
    public static CanvasController1? Instance => instance.Value;

    public required Node commonPasport, stampPasport;
    /// <summary>On the officer's desk: here a passport is handed over.</summary>
    public required Node tableCanvas;
    public required SlotToPutStamps1 openPassport;
    public required Node goToMenu;

    Node panel = null!;
    Vector2 startPosition;
    Character1? owner;
    float timer;
    bool isGiven;
    Routine? asking;
    WrongAnswer wrong = null!;
    /// <summary>For bigger children.</summary>
    ShowsNextStep? hand;

    /// <summary>The child may choose.</summary>
    public bool IsOpen { get; private set; }
    public bool IsStamp { get; private set; }
    public IEnumerable<AUIInteactiveObj1> Things => panel.GetAll<AUIInteactiveObj1>();

    protected override void OnWake()
    {
        instance.Value = this;
        IsStamp = Chance.Below(2) == 1;
        panel = IsStamp ? stampPasport : commonPasport;
        startPosition = panel.NeedFrame().Position;
        if (IsStamp) tableCanvas.On = false;
        EventsManager1.Instance.StartListening("SwitchOfGameType", SwitchOfGameType, this);
        Listen("CanvasController->FinalGoBack", FinalGoBack, this);
        if (!ChosenCountryAndGameModeContainer1.IsTwoPlusChosen)
            hand = Node.Add(new ShowsNextStep { next = hand => IsOpen ? hand.Drag(Wanted.Node, Wanted.slot.Mark) : null, patience = patience });
    }

    /// <summary>This member stands before the officer.</summary>
    public void SetCurrentPassport(Character1 member)
    {
        (owner, isGiven) = (member, false);
        wrong = new() { say = () => LetOfficerSpeak("NotYourPassport"), wish = AskAndShow };
        asking?.Stop();
        asking = Run(AskingAgain.With(AskForPassport));
        openPassport.Open(member.Node.Name);
    }

    static void AskForPassport() => LetOfficerSpeak("PresentYourPassport");

    void AskAndShow()
    {
        AskForPassport();
        hand?.ShowNow();
    }

    /// <summary>The officer has asked: now the child may choose. When it has, it waits for the next time.</summary>
    public void SwitchOfGameType(bool on)
    {
        if (on && isGiven) return;      // she asked once more, and has it already
        (IsOpen, timer) = (on, 0);
        if (!on || panel.On) return;
        panel.On = true;
        if (!IsStamp) panel.FrameTo(endPostion, 1);
    }

    AUIInteactiveObj1 Wanted => Things.First(IsWanted);
    bool IsWanted(AUIInteactiveObj1 thing) => thing.Owner == owner?.Node.Name;

    /// <summary>The officer looks whose it is.</summary>
    /// <returns>True: it is the right one. The child waits until she asks again.</returns>
    public bool Check(AUIInteactiveObj1 thing)
    {
        if (!IsOpen) return false;
        if (!IsWanted(thing))
        {
            wrong.Give();
            return false;
        }
        isGiven = true;
        asking?.Stop();
        SwitchOfGameType(false);
        SoundManager1.Instanse?.SoundPlay(Chance.OneIn(2) ? "Win" : "Win-2");
        return true;
    }

    /// <summary>A bigger child has let a thing go. Who only taps need not drag it, and who has missed with the right one sees how.</summary>
    public void LetGo(AUIInteactiveObj1 thing, Touch touch)
    {
        if (OnlyTaps.CountDrag(touch)) thing.slot.Put(thing);
        else if (IsOpen && IsWanted(thing)) hand!.ShowNow();
    }

    public void Pass() => owner?.ChangeStateBehaviour("GivePassportState");

    protected override void OnUpdate()
    {
        if (!IsOpen || !ChosenCountryAndGameModeContainer1.IsTwoPlusChosen) return;
        timer += Time.Delta;
        if (timer < patience) return;
        timer = 0;
        Wanted.Shake();
    }

    void FinalGoBack()
    {
        if (IsStamp) panel.Need<FadesIn>().Leave(); else panel.FrameTo(startPosition, 1);
    }

    /// <summary>Everybody has passed.</summary>
    public void LoadPointOfDest()
    {
        goToMenu.On = false;
        SoundManager1.Instanse?.FallSilent();
        After(1, GoToTicketHall);
    }
}
