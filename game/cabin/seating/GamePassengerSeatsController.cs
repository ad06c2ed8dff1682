using Airport.Cabin;

namespace Airport.Seating;

/// <summary>
/// The newest boarding: one after another comes in, a ticket card rings over the own seat, and when the child has tapped the
/// card or the seat the bag flies onto the shelf and its owner hops into the seat. A wrong seat wobbles, and the
/// stewardess names the colour again.
/// </summary>
public sealed class GamePassengerSeatsController : Component
{
    /// <summary>Seconds for 20 units along the aisle, and units a second on the last steps.</summary>
    const float speed = 4.5f;
    /// <summary>Seconds until the hand shows the seat; it leaves the card in view.</summary>
    const float patience = 2;

    public required PersonBase stewardess;
    /// <summary>Each owns the place of the same number.</summary>
    public required SeatingGamePassenger[] people;
    public required Place[] places;
    /// <summary>For the bags, in the order in which people come.</summary>
    public required Node[] shelves;
    /// <summary>Everybody stops here and waits to be told the seat.</summary>
    public required Node entryPoint;

    WrongAnswer wrong = null!;
    /// <summary>The seat of whoever waits at the door.</summary>
    Place? wanted;

    protected override void OnStart()
    {
        GameProgress.Begin(SeatingScene.Card);
        InitPassengerSeatsScene();
        foreach (var place in places) place.OnTap.Add(this, Choose);
        Node.Add(new ShowsNextStep { next = hand => hand.Tap(wanted?.seat.Cushion.Node), patience = patience });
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
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);
        foreach (var passenger in people) passenger.personBase.Node.Need<SeatedPassenger>().Do(AnimatorState.joy_sit);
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

        wanted = place;
        wrong = new() { say = () => stewardess.StartSaying(["sds-13", .. Seat]), wish = () => stewardess.StartSaying(Seat) };
        place.Ticket.Node.On = true;
        var telling = Run(TellSeat(place));
        yield return Wait.Until(() => place.Ticket.IsUsed);
        wanted = null;
        telling.Stop();
        Run(CallIn(place.SeatColor.Line()));
        yield return 0.2f;
        passenger.GetRidOfTicket();

        yield return passenger.WalkTo(passenger.Node.Place with { X = shelf.Place.X });
        passenger.ThrowBag(shelf, delay: 0.28f);
        yield return person.Do(AnimatorState.throw_bag);
        yield return person.GetPersonMovement().MovePath([.. place.pointPath.Select(p => p.Position)], null, AnimatorState.Walk3, AnimatorState.Idle1).WithSteps();
        passenger.SitDown(place.seat);
        yield return person.Do(AnimatorState.hop_on_skiff);
        person.Play(AnimatorState.idel_sit);
        place.BeTaken(person);
    }

    /// <summary>As soon as she has sent the one before to the seat.</summary>
    IEnumerator TellSeat(Place place)
    {
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);
        stewardess.StartSaying(Seat);
        yield return AskingAgain.With(() =>
        {
            stewardess.StartSaying(Seat);
            place.Ticket.Ring();
        });
    }

    /// <summary>A quick child has not heard the colour yet. A word that is just being said is not begun again.</summary>
    IEnumerator CallIn(string color)
    {
        bool saysIt = AudioController.IsSoundPlaying(color);
        yield return Wait.While(() => AudioController.IsSoundPlaying(color));
        stewardess.SayAtOnce(saysIt ? ["sds-14"] : [color, "sds-14"]);
    }

    string[] Seat => wanted == null ? [] : ["sds-2", wanted.SeatColor.Line()];

    void Choose(Place place)
    {
        if (place == wanted)
        {
            place.Ticket.Use();
            return;
        }
        place.seat.Wobble();
        if (wanted != null) wrong.Give();
    }
}
