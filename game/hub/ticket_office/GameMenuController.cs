/*
 * Plays the ticket office as one timeline of routines. OnStart prepares the desk and runs
 * CutscenePart1, whose last walk starts AskWhereTo, which shows the map. From there the story
 * waits for ChooseCountry, called by a tap or by MapAutoSelect, and CutscenePart2 carries on
 * through the payment, HandOverTickets and NextLevel. The two halves can overlap, because a place
 * can be chosen while the question is still being spoken: hasChosen lets one choice through, and
 * hasAnswered holds the second half back until the first has finished.
 */
using Wumpo.Aerodrama.MenuScene;

namespace Airport;

/// <summary>
/// The story of the ticket office: through the airport's door to the desk, a place on the map, the payment, the tickets,
/// and everybody cheers.
/// </summary>
public sealed class GameMenuController : Component
{
    public required Node wumpoFamily, environment, aeroport, plane, pointForPlane, goToMenuButton, bilet1, bilet2;
    public required PersonBase wumpo, kavuk, wumpoMama, wumpoPapa, cashier;
    public required Node pointForWumpo, pointForKavuk, pointForWumpoMama, pointForWumpoPapa;
    public required MapController map;
    public required Template<TerminalController> terminalTemplate;
    public required PaymentInfo paymentInfo;
    public float scalingDuration = 4;

    Node paymentMiniGame = null!;
    Animator cashierLook = null!;
    bool hasChosen, hasAnswered;

    protected override void OnStart()
    {
        GameProgress.Begin(TicketOfficeScene.Card);
        InitMenuScene();
        Run(CutscenePart1());
        var saved = World.Current.Saved;
        // The card's AtFinish turns 0 into 1 when the level is finished, so 2 means that the
        // office was opened again after that.
        if (saved.GetInt("FirstGame") == 1) saved.Set("FirstGame", 2);
    }

    void InitMenuScene()
    {
        cashierLook = cashier.Node.Need<Animator>();
        aeroport.Size = 14;
        paymentInfo.paymentType = PaymentType.Card;
        paymentMiniGame = terminalTemplate.Copy(on: false).Node;
    }

    IEnumerator CutscenePart1()
    {
        yield return 0.3f;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        AudioController.PlaySound("camera_zoom");
        environment.ScaleTo(new(1.138425f, 1.035f), scalingDuration).OnDone(() => goToMenuButton.On = true);
        // With the scene's 2.2 seconds the family sets off after 1.76, while the view is still
        // growing; the exit appears at the full 2.2.
        yield return scalingDuration * 0.8f;

        plane.On = true;
        plane.LocalMoveTo(pointForPlane.LocalPosition, 8).With(Eases.Linear);
        const float usual = -9.7f;
        // A left edge at -12 gives -12 + 9.7 = -2.3, so the family starts that much further out;
        // an edge at -8 would give 1.7 and is held at 0.
        wumpoFamily.Place = new(Math.Min(0, Camera.Main!.View.Left - usual), 0);        // a wide window sees further
        wumpoFamily.On = true;
        wumpo.SayMeanwhile("hp-7");
        aeroport.On = false;
        AudioController.PlaySound("hall_loop", StreamGroup.FX, 0.7f, true);
        AudioController.PlaySound("shagi", loop: true);
        Walk(wumpo, pointForWumpo, AnimatorState.Walk4, AnimatorState.Idle_Wumpo);
        yield return 0.1f;
        Walk(kavuk, pointForKavuk, AnimatorState.Walk4, AnimatorState.Idle_Kavuk);
        Walk(wumpoMama, pointForWumpoMama, AnimatorState.Walk, AnimatorState.Idle_Mama_Wumpo);
        Walk(wumpoPapa, pointForWumpoPapa, AnimatorState.Walk, AnimatorState.Idle_Papa_Wumpo, () => Run(AskWhereTo()));
    }

    static void Walk(PersonBase who, Node to, AnimatorState how, AnimatorState then, Action? arrived = null) =>
        who.GetPersonMovement().MoveTo(to.Position, arrived, how, then);

    // the father arrives last; then the cashier has everybody's attention
    IEnumerator AskWhereTo()
    {
        // One loop of steps serves all four walkers, so it may end only when the last of them
        // stands.
        AudioController.StopSound("shagi");
        yield return CashierSays(Wording.Of("csh-1", "csh-2"));
        map.Show();
        yield return wumpo.Say("hp-2_M1");
        yield return 0.5f;
        if (!hasChosen) wumpo.Play(AnimatorState.Idle_Wumpo);
        // CutscenePart2 waits for this flag, so it must be set whether or not a place has been
        // chosen; otherwise the story would stop there.
        hasAnswered = true;
    }

    /// <summary>A place was tapped, or chosen for a child that waits. The first choice holds.</summary>
    public void ChooseCountry(int id)
    {
        // Ids count from 1: with nine places, 0 and 10 are ignored. The flag also keeps a second
        // CutscenePart2 from starting beside the first.
        if (hasChosen || id < 1 || id > TicketPlaces.All.Count) return;
        hasChosen = true;
        var place = TicketPlaces.All[id - 1];
        // The payment template was built with this same PaymentInfo, so the cost is filled in
        // before the terminal is switched on.
        paymentInfo.cost = place.Cost;
        Run(CutscenePart2(map._buttons[id - 1], place.Voice));
    }

    IEnumerator CutscenePart2(Node place, string voice)
    {
        // Answer raises OnHide and Hide raises it again, so whatever listens must bear being
        // stopped twice.
        yield return map.Answer(place);
        map.Hide();
        // a quick child taps while she still says "Today we are flying to..."
        yield return Wait.Until(() => hasAnswered);
        yield return wumpo.Say(voice);
        yield return 0.5f;
        yield return CashierSays("csh-3");
        yield return wumpo.Say("hp-14_M1");
        yield return 0.5f;
        paymentMiniGame.On = true;          // there while she tells what to do with it
        yield return CashierSays("csh-5");
        var asking = Run(AskingAgain.With(() => Run(CashierSays("csh-5"))));
        // The terminal going off is the sign that the payment is over; nothing in this class
        // switches it off.
        yield return Wait.While(() => paymentMiniGame.On);      // a quick child has paid by now
        goToMenuButton.Need<GoToMenuController>().finish = NextLevel;
        asking.Stop();
        // A repeated request runs in a routine of its own and may still be speaking after asking
        // has stopped.
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);

        bilet2.On = true;
        Run(HandOverTickets());
        yield return 5.5f;
        NextLevel();
    }

    IEnumerator HandOverTickets()
    {
        yield return CashierSays("csh-6");
        wumpoMama.Play(wumpoMama.GetHappyAnimatorState());
        kavuk.Play(kavuk.GetHappyAnimatorState());
        wumpo.GetPersonAnimator().SwitchAnimation(AnimatorState.Wumpo_bilet, false);
        yield return 0.4f;
        bilet1.On = true;
        bilet2.On = false;
        cashierLook.Trigger("Test");
        yield return 0.08f;
        wumpoPapa.Play(wumpoPapa.GetHappyAnimatorState());
        // The waits of 0.4 and 0.08 seconds have already used 0.48 of this animation, so the joy
        // begins just as it ends.
        yield return wumpo.GetPersonAnimator().GetCurrentAnimationDuration() - 0.48f;
        wumpo.Play(AnimatorState.joy_1);
    }

    /// <summary>Her look is driven by her own animator, so the line itself moves nobody.</summary>
    IEnumerator CashierSays(string phrase)
    {
        bool said = false;
        cashierLook.Set("IsTalking", true);
        cashier.GetPersonTalker().TalkPhrases(new([new(phrase, 0)], AnimatorState.Idle1, AnimatorState.idle_talk), () => said = true, animation: false);
        yield return Wait.Until(() => said);
        cashierLook.Set("IsTalking", false);
    }

    public void NextLevel() => GameProgress.Finish(TicketOfficeScene.Card);
}
