using Airport.Cabin;

namespace Airport.Seating;

/// <summary>A seat that waits for its passenger: when, in which colour, and along which way. As long as it is free it can be tapped.</summary>
public sealed class Place : Component, IPress
{
    public required CabinSeat seat;
    public required Ticket ticket;
    /// <summary>From the shelf to the seat.</summary>
    public required Node[] pointPath;

    /// <summary>The turn in which its passenger comes.</summary>
    public int IndexInQueue { get; private set; }
    public SeatColor SeatColor { get; private set; }
    public Ticket Ticket => ticket;
    public readonly Signal<Place> OnTap = new();

    public void Init(int index, SeatColor color)
    {
        (IndexInQueue, SeatColor) = (index, color);
        seat.Paint(color);
        ticket.SetBottomOfTicketColor(color);
    }

    public void OnPress(Touch touch) => OnTap.Raise(this);

    /// <summary>A finger reaches whoever sits here.</summary>
    public void BeTaken(PersonBase person)
    {
        Node.Need<Collider>().Enabled = false;
        person.Node.Add(new SeatedPassenger { personBase = person });
    }
}
