using Airport.Cabin;
using Engine;

namespace Airport.Feeding;

/// <summary>A passenger with a folding table; whoever is not hungry has put it away.</summary>
public sealed class PassengerFeedPerson : WishingPassenger
{
    public required Node _tray;
    public required Sprite foodOnTraySpriteRenderer;

    public bool Skip { get => !_tray.On; set => _tray.On = !value; }

    public void SetFoodOnTray(TrolleyThing food)
    {
        foodOnTraySpriteRenderer.Picture = food.Picture;
        foodOnTraySpriteRenderer.Node.PunchSize(0.5f, 0.6f, swings: 1);
    }
}
