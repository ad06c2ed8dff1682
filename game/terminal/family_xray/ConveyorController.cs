using System.Collections;
using Engine;
using SkiaSharp;
using ZUB;

namespace Airport.FamilyXray;

/// <summary>Looks through each suitcase: all is well, or the alarm rings and the child unpacks it.</summary>
public sealed class ConveyorController : Component
{
    /// <summary>The belt lies so high above its place.</summary>
    public const float Height = 0.96f;
    const float way = 13, wholeWay = 24;
    static readonly SKColor alarm = new(0xFFFF5B52);

    static readonly Living<ConveyorController> living = new();
    public static ConveyorController? instance => living.Value;

    public required Node lenta, MiniGame;
    /// <summary>How bright the screen flickers, for a chance from 0 to 1.</summary>
    public Func<float, float> Curve = chance => 0.25f + 0.75f * chance;
    public required Sprite XRayScreen1, Shadow1;
    public required Picture WrongFrame, CorrectFrame;
    public required Node _greenLamp, _redLamp;
    /// <summary>The suitcase on the table.</summary>
    public required Animator caseAnim;
    Picture quiet = null!;

    /// <summary>A suspicious suitcase lies open.</summary>
    public readonly Signal StartBaggageCheck = new();

    protected override void OnWake()
    {
        living.Value = this;
        quiet = XRayScreen1.Picture!;
    }

    protected override void OnStart() => Bagaj.instance!.EndMoveCase.Add(this, BaggageCheck);

    public void MoveLenta()
    {
        _greenLamp.Need<Animator>().Trigger("lampOff");
        lenta.LocalPosition = new(0, Height, 0);
        lenta.LocalMoveXTo(way, Bagaj.Ride);
    }

    public void MoveLentaFinish() => lenta.LocalMoveXTo(wholeWay, Bagaj.Ride);

    void BaggageCheck()
    {
        var suitcase = Bagaj.instance!.cases!;
        Run(suitcase.isDangerous ? SuspiciousBaggage(suitcase) : OnBaggage(suitcase));
    }

    public IEnumerator OnBaggage(CaseInfo suitcase)
    {
        XRayScreen1.Picture = CorrectFrame;
        _greenLamp.Need<Animator>().Trigger("lampOn");
        yield return Flicker();
        suitcase.Outline.On = true;
        AudioController.PlaySound("scaner_on");
        yield return 1f;
        PersonController.instance!.HappyReaction();
        PersonController.instance.DogYes();
        yield return 1f;
        MoveLentaFinish();
        XRayScreen1.Picture = quiet;
        suitcase.Outline.On = false;
        Bagaj.instance!.BagMoveFinish();
    }

    public IEnumerator SuspiciousBaggage(CaseInfo suitcase)
    {
        (_greenLamp.On, _redLamp.On) = (false, true);
        _redLamp.Need<Animator>().Trigger("lampOn");
        yield return Flicker();
        suitcase.Outline.On = true;
        PersonController.instance!.ReactionOnAlarm();
        AudioController.PlaySound("alarmClock");
        XRayScreen1.Picture = WrongFrame;
        yield return 0.3f;
        for (int i = 0; i < 9; i++)
        {
            XRayScreen1.Colour = i % 2 == 0 ? alarm : SKColors.White;
            yield return 0.2f;
        }
        yield return 1.7f;
        PersonController.instance.DogNo();
        yield return 3.5f;
        suitcase.Outline.On = false;
        XRayScreen1.Picture = quiet;
        XRayScreen1.Colour = SKColors.White;
        MiniGame.On = true;
        yield return 1f;
        caseAnim.Play("Open");
        yield return 1f;
        StartBaggageCheck.Raise();
    }

    /// <summary>Nothing is forbidden any more.</summary>
    public void CalmDown()
    {
        (_greenLamp.On, _redLamp.On) = (true, false);
        _greenLamp.Need<Animator>().Trigger("lampOn");
    }

    IEnumerator Flicker()
    {
        for (float time = 0; time < 1; time += Time.Delta)
        {
            Shadow1.Alpha = Curve(Chance.Value);
            yield return null;
        }
        Shadow1.Alpha = 0;
    }
}
