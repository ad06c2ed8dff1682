using System.Collections;
using Airport.Cabin;
using Engine;
using ZUB;

namespace Airport.Seating;

/// <summary>
/// What all builds of the boarding share. One after another comes in, something floats over the own seat, and when the
/// child has shown it the bag flies onto the shelf and its owner hops into the seat.
/// </summary>
public abstract class SeatingGame(GameCard card) : Component
{
    public required PersonBase stewardess;
    /// <summary>Each owns the place of the same number.</summary>
    public required SeatingGamePassenger[] people;
    public required Place[] places;
    /// <summary>For the bags, in the order in which people come.</summary>
    public required Node[] shelves;
    /// <summary>Everybody stops here and waits to be told the seat.</summary>
    public required Node entryPoint;

    /// <summary>Whose passenger waits at the door.</summary>
    protected Place? Wanted { get; private set; }

    protected override void OnStart()
    {
        GameProgress.Begin(card);
        InitPassengerSeatsScene();
        Run(GameRoutine());
    }

    /// <summary>Every visit has another order of coming, and other colours.</summary>
    void InitPassengerSeatsScene()
    {
        int[] turns = [.. Enumerable.Range(0, places.Length)];
        var colors = Enum.GetValues<SeatColor>();
        Chance.Shuffle(turns);
        Chance.Shuffle(colors);
        for (int i = 0; i < places.Length; i++) places[i].Init(turns[i], colors[i]);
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
            yield return Board(people[next], places[next], turn);
        }
        yield return SayGoodbye();
        GameProgress.Finish(card);
    }

    IEnumerator Board(SeatingGamePassenger passenger, Place place, int turn)
    {
        passenger.Node.On = true;
        passenger.Init(place.SeatColor);
        var person = passenger.personBase;
        string ownLayer = passenger.GetSortingLayer();
        person.SetLayer(CabinSet.Front);
        yield return passenger.WalkTo(entryPoint.Place);

        Wanted = place;
        place.Ticket.Node.On = true;
        stewardess.StartSaying("sds-2", VoiceOf(place.SeatColor));
        yield return Wait.Until(() => place.Ticket.IsUsed);
        Wanted = null;
        stewardess.FallSilent();
        yield return 0.2f;
        stewardess.StartSaying("sds-14");
        passenger.GetRidOfTicket();

        yield return StowBag(passenger, shelves[turn], turn);
        yield return person.GetPersonMovement().MovePath([.. place.pointPath.Select(p => p.Position)], null, AnimatorState.Walk3, AnimatorState.Idle1).WithSteps();

        person.SetLayer(ownLayer);
        person.Node.MoveTo(place.SeatPoint.Place, 0.5f).With(Eases.InOutCirc);
        passenger.Laugh();
        yield return person.Do(AnimatorState.hop_on_skiff);
        person.Play(AnimatorState.idel_sit);
    }

    protected virtual IEnumerator StowBag(SeatingGamePassenger passenger, Node shelf, int turn)
    {
        yield return passenger.WalkUnder(shelf);
        passenger.ThrowBag(shelf, delay: 0.28f);
        yield return passenger.personBase.Do(AnimatorState.throw_bag);
    }

    protected virtual IEnumerator SayGoodbye()
    {
        yield return stewardess.Say("sds-15");
        yield return 1.5f;
    }

    static string VoiceOf(SeatColor color) => color switch
    {
        SeatColor.Orange => "sds-4",
        SeatColor.Yellow => "sds-5",
        SeatColor.Green => "sds-6",
        SeatColor.Lightblue => "sds-7",
        SeatColor.Blue => "sds-8",
        _ => "sds-9",
    };
}
