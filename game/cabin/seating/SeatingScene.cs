using System.Numerics;
using Airport.Cabin;
using Engine;
using SkiaSharp;
using ZUB;

namespace Airport.Seating;

/// <summary>Boarding: the stewardess names a colour, and the child shows each passenger the seat.</summary>
[SceneContent(Scenes.PassengerSeatingMiniGame, Folder = "cabin/seating")]
sealed class SeatingScene : MiniGameScene
{
    public static readonly GameCard Card = new() { Scene = Scenes.PassengerSeatingMiniGame, Level = 4, Coins = 25, Sign = "things/sign_seat", Finger = FingerRule.WithTheHighest };

    static readonly SKColor[] suitcases = [new(0xFFFF6B5E), new(0xFFFFC93C), new(0xFF1FA7A0), new(0xFF3E9BEA), new(0xFFA9714B), new(0xFFFF9EBB)];
    static readonly PassengerName[] names =
        [PassengerName.Father, PassengerName.Wumpo, PassengerName.Mother, PassengerName.Kavuk, PassengerName.Grandpa, PassengerName.Grandma];

    /// <summary>Out of sight, also in the widest window.</summary>
    const float outside = -11.3f;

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
            people = [.. names.Select((name, i) => BuildPassenger(cabin, i, name))],
            places = [.. cabin.Seats.Select(BuildPlace)],
            shelves = [.. Enumerable.Range(0, names.Length).Select(turn => cabin.Shelf(turn / 2, right: turn % 2 == 1))],
        });
    }

    /// <summary>Waits outside with a suitcase in one hand and the ticket in the other.</summary>
    static SeatingGamePassenger BuildPassenger(CabinSet cabin, int i, PassengerName name)
    {
        var (costume, type) = CabinSet.Travellers[i];
        var person = PersonBase.Add(cabin.Spot(costume, outside), costume, type, CabinSeat.Passenger, cabin.Seats[i].Layer, CabinSet.PeopleSize);
        person.Node.On = false;
        person.Node.Need<PersonMovement>()._speed = 4.5f;

        // it hangs below the hand, and flies in front of everybody
        var figure = person.Node.Need<FigureRenderer>();
        var bag = figure.Bone("hand_near").AddChild("suitcase");
        bag.Size = name == PassengerName.Kavuk ? 0.55f : 0.92f;
        bag.LocalPosition = new(0, -1.13f * bag.Size, 0);
        bag.Add(new Sprite(new Picture("things/suitcase_small").Without("shadow").Tinted(suitcases[i])) { Layer = CabinSet.Front });

        var ticket = figure.Bone("hand_far").AddChild("ticket");
        ticket.Size = 0.75f;
        return person.Node.Add(new SeatingGamePassenger
        {
            personBase = person, passengerName = name, baggage = bag,
            ticketSpriteRenderer = ticket.Add(new Sprite { Order = 1 }),
        });
    }

    Place BuildPlace(CabinSeat seat, int i)
    {
        Vector2 at = seat.Node.Place;
        float aisle = View.Node.Place.Y + CabinSet.Aisle;
        return seat.Node.Add(new Place
        {
            seat = seat,
            ticket = BuildTicketCard(i, at + new Vector2(-0.3f, 2.45f)),
            // the last step leads a little to the right: so everybody sits down looking ahead
            pointPath = Places("way " + i, new(at.X - 0.2f, aisle), new(at.X, at.Y - 0.35f)),
        });
    }

    Ticket BuildTicketCard(int i, Vector2 tip)
    {
        var card = Picture("ticket card " + i, Art("ticket_card"), tip.X, tip.Y, 60, CabinSet.Front);
        card.On = false;
        card.Add(new Collider());
        var ticket = Place("ticket", 0, 1.08f, card).Add(new Sprite { Order = 61, Layer = CabinSet.Front });
        var finger = Place("finger", 0.62f, 0.72f, card);
        finger.Add(new SkeletonFinger { FingerAnimation = SkeletonFingerAnimation.Tap });
        finger.On = false;
        return card.Add(new Ticket { bottomOfTicketSpriteRenderer = ticket, finger = finger });
    }
}
