namespace Airport.Cabin;

/// <summary>The stewardess pushes her trolley to somebody who wishes for something on it. Soon the hand helps.</summary>
public abstract class TrolleyGame : ServiceGame
{
    static readonly string[] stewardessSuccessVoice = ["sds-34", "ep-mh-21-1", "ep-mh-28", "ep-mh-33"];

    public required Node[] stewardessInitialPlaceWalkPoints;

    protected override void OnStart()
    {
        base.OnStart();
        Node.Add(new ShowsNextStep { next = hand => hand.Tap(Next), patience = 4 });
    }

    protected IEnumerator Serve(WishingPassenger passenger)
    {
        yield return Find(passenger);
        PersonStories.SilenceEverybody();
        yield return HandOver(passenger, passenger.Wish!);
        passenger.SetActiveWishCloud(false);
        passenger.Do(AnimatorState.joy_sit);
        yield return stewardess.Say(Wording.Of(stewardessSuccessVoice));
    }

    /// <summary>The thing comes from the trolley to the passenger.</summary>
    protected abstract IEnumerator HandOver(WishingPassenger passenger, TrolleyThing thing);

    /// <summary>She pushes the trolley to a place, and the view goes along.</summary>
    protected IEnumerator PushTo(Node place, float viewX)
    {
        LookAlong(viewX, Math.Max(1.5f, Math.Abs(place.Place.X - stewardess.Node.Place.X) / stewardess.GetPersonMovement()._speed));
        yield return Trolley.Push(stewardess, place.Place);
    }

    protected IEnumerator PushBack(float viewX, float seconds)
    {
        LookAlong(viewX, seconds);
        yield return stewardess.GetPersonMovement().MovePath([.. stewardessInitialPlaceWalkPoints.Select(p => p.Position)], null, AnimatorState.Walk_trolley, AnimatorState.Idle1).WithSteps();
    }

    void LookAlong(float x, float seconds) => view.Node.MoveXTo(x, seconds).With(Eases.Linear);
}
