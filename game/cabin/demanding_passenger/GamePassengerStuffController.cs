using Airport.Cabin;
using Airport.Feeding;

namespace Airport.DemandingPassenger;

/// <summary>A lamp rings, the stewardess comes with her trolley, and the child finds what is wanted. Then she goes back to her place.</summary>
public sealed class GamePassengerStuffController : TrolleyGame
{
    const string chime = "serena";

    public required PassengerStuffPerson[] passengerStuffPeople;
    public int numberOfPersonsToSatisfy = 3;
    /// <summary>Where she serves the rows B and C; row A is served from her place.</summary>
    public required Node row2Point, row3Point;
    /// <summary>It flies to the passenger in place of the thing on the trolley.</summary>
    public required Sprite movableStuff;

    protected override void OnStart()
    {
        base.OnStart();
        GameProgress.Begin(Scenes.HarmfulClient);
        Run(GameRoutine());
    }

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        PassengerStuffPerson[] callers = [.. passengerStuffPeople];
        Chance.Shuffle(callers);
        DealWishes(callers, things);
        foreach (var caller in callers.Take(numberOfPersonsToSatisfy)) yield return Answer(caller, explains: caller == callers[0]);
        yield return 1.5f;
        GameProgress.Finish(FeedingScene.Card);
    }

    IEnumerator Answer(PassengerStuffPerson caller, bool explains)
    {
        float home = view.Node.Place.X;
        caller.wishAlarm.On = true;
        AudioController.PlaySound(chime, loop: true);
        if (explains) stewardess.SayMeanwhile("sds-37");
        yield return 1;
        if (caller.passengerRow == PassengersRow.B) yield return PushTo(row2Point, home - 1.2f);
        if (caller.passengerRow == PassengersRow.C) yield return PushTo(row3Point, home - 5.4f);
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);     // else the cloud comes without a word
        AudioController.StopSound(chime);
        caller.wishAlarm.On = false;
        yield return Serve(caller);
        if (caller.passengerRow != PassengersRow.A) yield return PushBack(home, 1.5f);
    }

    protected override IEnumerator HandOver(WishingPassenger passenger, TrolleyThing thing)
    {
        movableStuff.Node.On = true;
        yield return thing.FlyTo(passenger, movableStuff, 1);
        movableStuff.Node.SizeTo(0, 0.2f).OnDone(() => movableStuff.Node.On = false);
    }
}
