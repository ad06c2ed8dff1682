namespace Airport.Cabin;

/// <summary>The classic rounds: the stewardess walks from row to row with a covered dish, and the view goes along.</summary>
public abstract class ClassicServiceGame : ServiceGame
{
    internal const string Stands = "hold_bag";
    const string walks = "WheelReplacement/Walk_wheel_2";

    float home;

    protected float HomeView { get; private set; }
    /// <summary>Where she waits at first, also in a narrow window in full sight.</summary>
    protected float Home => Math.Min(home, HomeView + view.Extent.X - 0.9f);

    protected override void OnStart()
    {
        base.OnStart();
        (home, HomeView) = (stewardess.Node.Place.X, view.Node.Place.X);
        stewardess.Node.Place = stewardess.Node.Place with { X = Home };
        foreach (var thing in things) thing.OnTap.Add(this, t => t.Node.PunchSize(-0.1f, 0.3f));
        Node.Add(new ShowsNextStep { next = hand => hand.Tap(Next) });
    }

    protected IEnumerator Serve(WishingPassenger passenger)
    {
        yield return Find(passenger);
        yield return HandOver(passenger, passenger.Wish!);
        passenger.SetActiveWishCloud(false);
    }

    /// <summary>The thing comes from the tray to the passenger, who is glad.</summary>
    protected abstract IEnumerator HandOver(WishingPassenger passenger, TrolleyThing thing);

    protected void Cheer(WishingPassenger passenger)
    {
        passenger.Do(AnimatorState.joy_sit);
        const string praise = "sds-34";
        if (!AudioControllerHelper.IsSpecificAudioVoicePlaying(praise)) PersonStories.SilenceEverybody();       // it ends a wrong answer
        Say(praise);
    }

    /// <summary>She keeps the dish in her hand.</summary>
    protected override void Say(string line) => stewardess.SayMeanwhile(line);

    /// <param name="later">So long the view waits before it follows her; both arrive together.</param>
    protected IEnumerator WalkTo(float x, float viewX, float seconds, float later = 0)
    {
        const float shortest = 0.6f;        // the view never jumps
        var look = view.Node.MoveXTo(viewX, Math.Max(shortest, seconds - later)).With(Eases.Linear).After(later);
        var she = stewardess.GetPersonAnimator();
        stewardess.Node.Turn = x > stewardess.Node.Place.X + 1 ? 0 : 180;      // a small step back needs no turn
        she.SwitchAnimation(walks);
        yield return stewardess.Node.MoveXTo(x, seconds).With(Eases.Linear).WithSteps();
        she.SwitchAnimation(Stands);
        stewardess.Node.Turn = 180;         // the passengers are at her left
        yield return look;
    }
}
