namespace Airport.FamilyXray;

/// <summary>Looks through each suitcase: all is well, or the alarm rings and the child unpacks it.</summary>
public sealed class ConveyorController : XRayMachine
{
    /// <summary>The belt lies so high above its place.</summary>
    public const float Height = 0.96f;
    const float way = 13, wholeWay = 24;

    static readonly Living<ConveyorController> living = new();
    public static ConveyorController? instance => living.Value;

    public required Node lenta, MiniGame;
    /// <summary>The suitcase on the table.</summary>
    public required Animator caseAnim;

    /// <summary>A suspicious suitcase lies open.</summary>
    public readonly Signal StartBaggageCheck = new();

    protected override void OnWake()
    {
        base.OnWake();
        living.Value = this;
    }

    protected override void OnStart() => Bagaj.instance!.EndMoveCase.Add(this, BaggageCheck);

    public void MoveLenta()
    {
        _greenLamp.Need<Animator>().Trigger("lampOff");
        lenta.LocalPosition = new(0, Height, 0);
        lenta.LocalMoveXTo(way, Bagaj.Ride).With(Eases.Linear);
    }

    public void MoveLentaFinish() => lenta.LocalMoveXTo(wholeWay, Bagaj.Ride).With(Eases.Linear);

    void BaggageCheck()
    {
        var suitcase = Bagaj.instance!.cases!;
        Run(suitcase.isDangerous ? SuspiciousBaggage(suitcase) : OnBaggage(suitcase));
    }

    public IEnumerator OnBaggage(CaseInfo suitcase)
    {
        yield return LookThrough(isClean: true);
        suitcase.Outline.On = true;
        AudioController.PlaySound("scaner_on");
        yield return 1f;
        PersonController.instance!.HappyReaction();
        PersonController.instance.DogYes();
        yield return 1f;
        MoveLentaFinish();
        Rest();
        suitcase.Outline.On = false;
        Bagaj.instance!.BagMoveFinish();
    }

    public IEnumerator SuspiciousBaggage(CaseInfo suitcase)
    {
        yield return LookThrough(isClean: false);
        suitcase.Outline.On = true;
        PersonController.instance!.ReactionOnAlarm();
        AudioController.PlaySound("alarmClock");
        yield return Blink();
        yield return 1.7f;
        PersonController.instance.DogNo();
        PersonController.instance.ComeToTable();
        yield return 3.5f;
        suitcase.Outline.On = false;
        Rest();
        MiniGame.On = true;
        yield return 1f;
        caseAnim.Play("Open");
        yield return 1f;
        StartBaggageCheck.Raise();
    }
}
