using Airport.Cabin;
using SkiaSharp;

namespace Airport.Seating;

/// <summary>What all builds of the boarding place: travellers who wait outside, shelves, and a way to each seat.</summary>
abstract class BoardingScene : MiniGameScene
{
    static readonly SKColor[] suitcases = [new(0xFFFF6B5E), new(0xFFFFC93C), new(0xFF1FA7A0), new(0xFF3E9BEA), new(0xFFA9714B), new(0xFFFF9EBB)];
    /// <summary>As in <see cref="CabinSet.Travellers"/>.</summary>
    protected static readonly PassengerName[] Names =
        [PassengerName.Father, PassengerName.Wumpo, PassengerName.Mother, PassengerName.Kavuk, PassengerName.Grandpa, PassengerName.Grandma];

    /// <summary>Out of sight, also in the widest window.</summary>
    protected virtual float Outside => -11.3f;

    protected abstract string LaughOf(PassengerName name);

    /// <summary>Waits outside with a suitcase in one hand and the ticket in the other: a <see cref="SeatingGamePassenger"/>.</summary>
    /// <param name="i">The own seat.</param>
    protected T BuildPassenger<T>(CabinSet cabin, int i, PassengerName name) where T : PersonBase, new()
    {
        var (costume, type) = CabinSet.Travellers[Array.IndexOf(Names, name)];
        var person = PersonBase.Add<T>(cabin.Spot(costume, Outside), costume, type, CabinSeat.Passenger, cabin.Seats[i].Layer, CabinSet.PeopleSize);
        person.Node.On = false;

        // it hangs below the hand, and flies in front of everybody
        var figure = person.Node.Need<FigureRenderer>();
        var bag = figure.Bone("hand_near").AddChild("suitcase");
        bag.Size = name == PassengerName.Kavuk ? 0.55f : 0.92f;
        bag.LocalPosition = new(0, -1.13f * bag.Size, 0);
        bag.Add(new Sprite(new Picture("things/suitcase_small").Without("shadow").Tinted(suitcases[i])) { Layer = CabinSet.Front });

        var ticket = figure.Bone("hand_far").AddChild("ticket");
        ticket.Size = 0.75f;
        person.Node.Add(new SeatingGamePassenger
        {
            personBase = person, passengerName = name, laugh = LaughOf(name), baggage = bag,
            ticketSpriteRenderer = ticket.Add(new Sprite { Order = 1 }),
        });
        return person;
    }

    /// <summary>From the shelf to the seat. The last step leads a little to the right: so everybody sits down looking ahead.</summary>
    protected Node[] BuildWay(CabinSet cabin, int i)
    {
        Vector2 at = cabin.Seats[i].Node.Place;
        return Places("way " + i, new(at.X - 0.2f, cabin.Root.Place.Y + CabinSet.Aisle), new(at.X, at.Y - 0.35f));
    }

    /// <summary>What floats over a seat points here.</summary>
    protected static Vector2 Over(CabinSeat seat) => seat.Node.Place + new Vector2(-0.3f, 2.45f);

    /// <summary>In the order in which bags come: from left to right.</summary>
    protected static Node[] BuildShelves(CabinSet cabin) => [.. cabin.Seats.Select((_, turn) => cabin.Shelf(turn / 2, right: turn % 2 == 1))];

    protected Sprite BuildTicket(Node sign, float y) => Place("ticket", 0, y, sign).Add(new Sprite { Order = 61, Layer = CabinSet.Front });
}
