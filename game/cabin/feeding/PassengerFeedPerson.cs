using Airport.Cabin;

namespace Airport.Feeding;

/// <summary>A passenger with a folding table; whoever is not hungry has put it away.</summary>
public sealed class PassengerFeedPerson : WishingPassenger
{
    public required Node _tray;
    public required Sprite foodOnTraySpriteRenderer;

    /// <param name="wish">What the cloud over the seat shows.</param>
    public static PassengerFeedPerson Add(PersonBase person, CabinSeat seat, Sprite wish)
    {
        var look = new Picture("game/cabin/feeding/art/tray_table");
        var tray = seat.Part("tray_table", look, CabinSeat.Passenger + 6);
        var food = seat.Part("food on tray", look, CabinSeat.Passenger + 7, tray.Node);
        food.Picture = null;
        (food.Node.LocalPosition, food.Node.Size) = (new(0.5f, 1.5f, 0), 0.6f);
        return person.Node.Add(new PassengerFeedPerson { personBase = person, wishSpriteRenderer = wish, _tray = tray.Node, foodOnTraySpriteRenderer = food });
    }

    public bool Skip { get => !_tray.On; set => _tray.On = !value; }

    public void SetFoodOnTray(TrolleyThing food)
    {
        foodOnTraySpriteRenderer.Picture = food.Picture;
        foodOnTraySpriteRenderer.Node.PunchSize(0.5f, 0.6f, swings: 1);
    }
}
