/*
 * Builds the cabin, the door, the stewardess and the tickets, and hands them to
 * GamePassengerSeatsController, which runs the boarding from its OnStart. Person i, place i and
 * seat i belong together, because the controller takes people and places by one index; shelves it
 * takes by turn instead. A tap on the card uses the ticket directly, while a tap on the seat goes
 * through the Place to the controller, which first checks that this seat is wanted.
 */
using Airport.Cabin;

namespace Airport.Seating;

/// <summary>Boarding: the stewardess names a colour, and the child shows each passenger the seat.</summary>
[SceneContent(Scenes.PassengerSeatingMiniGame, Folder = "cabin/seating")]
sealed class SeatingScene : BoardingScene
{
    public static readonly GameCard Card = new() { Scene = Scenes.PassengerSeatingMiniGame, Level = 4, Coins = 25, Sign = "things/sign_seat", Finger = FingerRule.WithTheHighest };

    protected override float CameraSize => 4.7f;

    protected override void BuildGame()
    {
        View.Node.Place = new(0.01f, -2.45f);
        var cabin = new CabinSet(new(-0.2f, -2.45f), boarding: true);
        var door = cabin.Spot("door", -5.1f, CabinSet.Aisle - 0.7f);        // low enough that the first seat shows above a tall head
        door.Add(new KeepsInSight { margin = 2.8f });       // the stewardess stands beside it
        Add("Game", new GamePassengerSeatsController
        {
            stewardess = cabin.AddStewardess(-6.8f),
            entryPoint = door,
            people = [.. Names.Select((name, i) => BuildPassenger<PersonBase>(cabin, i, name).Node.Need<SeatingGamePassenger>())],
            places = [.. cabin.Seats.Select((seat, i) => BuildPlace(seat, BuildSign(i, Over(seat)), BuildWay(cabin, i)))],
            shelves = BuildShelves(cabin),
        });
    }

    /// <summary>
    /// Only Grandma falls through to the last line.
    /// </summary>
    protected override string LaughOf(PassengerName name) => name switch
    {
        PassengerName.Wumpo => "smex Vumpi",
        PassengerName.Kavuk => "Smex v aeroporty",
        PassengerName.Mother => "Smex mamu2",
        PassengerName.Father => "Smex Papu leo",
        PassengerName.Grandpa => "Smex dedushki",
        _ => "Smex2",
    };

    static Place BuildPlace(CabinSeat seat, Ticket sign, Node[] way)
    {
        seat.BeTapped();
        return seat.Node.Add(new Place { seat = seat, ticket = sign, pointPath = way });
    }

    Ticket BuildSign(int i, Vector2 tip)
    {
        var card = Picture("ticket card " + i, Art("ticket_card"), tip.X, tip.Y, 60, CabinSet.Front);
        // Stays off until Board switches it on for the passenger at the door; being enabled is
        // what makes the ticket ring.
        card.On = false;
        card.Add(new Collider());
        return card.Add(new Ticket { bottomOfTicketSpriteRenderer = BuildTicket(card, 1.08f) });
    }
}
