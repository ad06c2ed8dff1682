using Airport.Cabin;

namespace Airport.Seating;

/// <summary>
/// The newest boarding: one after another comes in, a ticket card rings over the own seat, and when the child has tapped it
/// the bag flies onto the shelf and its owner hops into the seat. Nothing can go wrong.
/// </summary>
public sealed class GamePassengerSeatsController : Component
{
    /// <summary>Seconds for 20 units along the aisle, and units a second on the last steps.</summary>
    const float speed = 4.5f;

    public required PersonBase stewardess;
    /// <summary>Each owns the place of the same number.</summary>
    public required SeatingGamePassenger[] people;
    public required Place[] places;
    /// <summary>For the bags, in the order in which people come.</summary>
    public required Node[] shelves;
    /// <summary>Everybody stops here and waits to be told the seat.</summary>
    public required Node entryPoint;

    protected override void OnStart()
    {
        GameProgress.Begin(SeatingScene.Card);
        InitPassengerSeatsScene();
        Run(GameRoutine());
    }

    /// <summary>Every visit has another order of coming, and other colours.</summary>
    void InitPassengerSeatsScene()
    {
        int[] turns = [.. Enumerable.Range(0, places.Length)];
        var colors = SeatColorHelper.Deal();
        Chance.Shuffle(turns);
        for (int i = 0; i < places.Length; i++) places[i].Init(turns[i], colors[i].Seen());
    }

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        yield return AudioController.PlayVoice("hp-11");
        yield return stewardess.Say("sds-1");
        for (int turn = 0; turn < people.Length; turn++)
        {
            int next = Array.FindIndex(places, p => p.IndexInQueue == turn);
            yield return Board(people[next], places[next], shelves[turn]);
        }
        yield return stewardess.Say("sds-15");
        yield return 1.5f;
        GameProgress.Finish(SeatingScene.Card);
    }

    IEnumerator Board(SeatingGamePassenger passenger, Place place, Node shelf)
    {
        passenger.Node.On = true;
        passenger.Init(place.SeatColor);
        var person = passenger.personBase;
        person.GetPersonMovement()._speed = speed;
        person.SetLayer(CabinSet.Front);
        yield return passenger.WalkTo(entryPoint.Place);

        place.Ticket.Node.On = true;
        void TellSeat() => stewardess.StartSaying("sds-2", place.SeatColor.Line());
        TellSeat();
        var tellingAgain = Run(AskingAgain.With(TellSeat));
        yield return Wait.Until(() => place.Ticket.IsUsed);
        tellingAgain.Stop();
        PersonStories.SilenceEverybody();
        yield return 0.2f;
        stewardess.StartSaying("sds-14");
        passenger.GetRidOfTicket();

        yield return passenger.WalkTo(passenger.Node.Place with { X = shelf.Place.X });
        passenger.ThrowBag(shelf, delay: 0.28f);
        yield return person.Do(AnimatorState.throw_bag);
        yield return person.GetPersonMovement().MovePath([.. place.pointPath.Select(p => p.Position)], null, AnimatorState.Walk3, AnimatorState.Idle1).WithSteps();
        passenger.SitDown(place.seat);
        yield return person.Do(AnimatorState.hop_on_skiff);
        person.Play(AnimatorState.idel_sit);
    }
}
