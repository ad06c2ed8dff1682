using Airport.Cabin;

namespace Airport.Seating;

/// <summary>A seat that waits for its passenger: when, in which colour, and along which way.</summary>
public sealed class Place : Component
{
    public required CabinSeat seat;
    public required SeatSign ticket;
    /// <summary>From the shelf to the seat.</summary>
    public required Node[] pointPath;

    /// <summary>The turn in which its passenger comes.</summary>
    public int IndexInQueue { get; private set; }
    public SeatColor SeatColor { get; private set; }
    public SeatSign Ticket => ticket;

    public void Init(int index, SeatColor color)
    {
        (IndexInQueue, SeatColor) = (index, color);
        seat.Paint(color);
        ticket.SetBottomOfTicketColor(color);
    }
}
