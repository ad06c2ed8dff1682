using Airport.Cabin;

namespace Airport.Seating;

/// <summary>Shows the ticket of a seat, until the child has shown the seat.</summary>
public abstract class SeatSign : FloatingSign, IPress
{
    public required Sprite bottomOfTicketSpriteRenderer;

    public void SetBottomOfTicketColor(SeatColor color) => bottomOfTicketSpriteRenderer.Picture = SeatColorHelper.Ticket(color);

    public virtual void OnPress(Touch touch) => Use();
}
