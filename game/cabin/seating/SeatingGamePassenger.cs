using Airport.Cabin;

namespace Airport.Seating;

public enum PassengerName { Wumpo, Kavuk, Mother, Father, Grandpa, Grandma }

/// <summary>What somebody who comes aboard brings along: a ticket, a bag, and a laugh.</summary>
public sealed class SeatingGamePassenger : Component
{
    const float flight = 0.75f;

    public required PersonBase personBase;
    public required PassengerName passengerName;
    public required string laugh;
    public required Node baggage;
    /// <summary>The ticket in the hand.</summary>
    public required Sprite ticketSpriteRenderer;

    public void Init(SeatColor color) => ticketSpriteRenderer.Picture = SeatColorHelper.Ticket(color);

    public IEnumerator WalkTo(Vector2 place) =>
        personBase.GetPersonMovement().MoveToWithConstantSpeed(new(place, 0), null, AnimatorState.Walk3, AnimatorState.Idle1).WithSteps();

    public void GetRidOfTicket() => ticketSpriteRenderer.FadeTo(0, 0.5f).OnDone(() => ticketSpriteRenderer.Node.On = false);

    /// <param name="delay">So long the arms swing before they let go.</param>
    public void ThrowBag(Node targetShelf, float delay)
    {
        AudioController.PlaySound("Zvyk zaleta");
        After(delay, () =>
        {
            baggage.SetParent(targetShelf);
            baggage.AngleTo(0, flight);
            baggage.LocalMoveTo(Vector3.Zero, flight).OnDone(() => AudioController.PlaySound("Bagaj"));
        });
    }

    /// <summary>Gets into the seat and laughs, while the figure hops.</summary>
    public void SitDown(CabinSeat seat)
    {
        personBase.SetLayer(seat.Layer);
        Node.MoveTo(seat.SitPoint.Place, 0.5f).With(Eases.InOutCirc);
        AudioController.PlaySound(laugh);
    }
}
