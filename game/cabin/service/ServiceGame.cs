using System.Collections;
using Engine;
using ZUB;

namespace Airport.Cabin;

/// <summary>
/// What all rounds with the trolley share: the stewardess pushes it to somebody, a cloud shows a wish, and the child
/// looks for it on the trolley. A wrong thing gets a friendly answer, and soon a finger helps.
/// </summary>
public abstract class ServiceGame : Component
{
    const float patience = 4;
    static readonly string[] stewardessSuccessVoice = ["sds-34", "ep-mh-21-1", "ep-mh-28", "ep-mh-33"];

    public required Camera view;
    public required PersonBase stewardess;
    public required SkeletonFinger skeletonFinger;
    public required TrolleyThing[] things;
    public required Node[] stewardessInitialPlaceWalkPoints;

    /// <summary>Who is being served.</summary>
    public WishingPassenger? Current { get; private set; }
    bool isCurrentPassengerSatisfied;

    protected override void OnStart()
    {
        foreach (var thing in things) thing.OnTap.Add(this, CheckWish);
    }

    protected IEnumerator Serve(WishingPassenger passenger)
    {
        Current = passenger;
        isCurrentPassengerSatisfied = false;
        passenger.SetActiveWishCloud(true);
        LetThingsBeTapped(true);
        After(patience, ShowWish);
        yield return Wait.Until(() => isCurrentPassengerSatisfied);
        yield return HandOver(passenger, passenger.Wish!);
        passenger.SetActiveWishCloud(false);
        passenger.Do(AnimatorState.joy_sit);
        yield return stewardess.Say(Chance.Of(stewardessSuccessVoice));
        Current = null;
    }

    /// <summary>The thing comes from the trolley to the passenger.</summary>
    protected abstract IEnumerator HandOver(WishingPassenger passenger, TrolleyThing thing);

    void CheckWish(TrolleyThing thing)
    {
        if (Current == null || isCurrentPassengerSatisfied) return;
        AudioController.PlaySound("knopka 1");
        if (thing != Current.Wish)
        {
            stewardess.SayAtOnce("sds-35");
            Current.Do(AnimatorState.sadness);
            return;
        }
        isCurrentPassengerSatisfied = true;
        LetThingsBeTapped(false);
        Cancel(ShowWish);
        skeletonFinger.Node.On = false;
        stewardess.FallSilent();
    }

    void ShowWish()
    {
        skeletonFinger.Node.Place = PointingHand.PlaceOf(Current!.Wish!.Node);
        skeletonFinger.Node.On = true;
    }

    void LetThingsBeTapped(bool on)
    {
        foreach (var thing in things) thing.Node.Need<Collider>().Enabled = on;
    }

    /// <summary>She pushes the trolley to a place, and the view goes along.</summary>
    protected IEnumerator PushTo(Node place, float viewX)
    {
        LookAlong(viewX, 1.5f);
        yield return stewardess.GetPersonMovement().MoveTo(place.Position, null, AnimatorState.Walk_trolley, AnimatorState.Idle1).WithSteps();
    }

    protected IEnumerator PushBack(float viewX, float seconds)
    {
        LookAlong(viewX, seconds);
        yield return stewardess.GetPersonMovement().MovePath([.. stewardessInitialPlaceWalkPoints.Select(p => p.Position)], null, AnimatorState.Walk_trolley, AnimatorState.Idle1).WithSteps();
    }

    void LookAlong(float x, float seconds) => view.Node.MoveXTo(x, seconds).With(Eases.Linear);
}
