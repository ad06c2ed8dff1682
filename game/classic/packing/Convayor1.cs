using Airport.Classic;

namespace Assets._Scripts.Game.G2InBag;

/// <summary>Carries a bag from the porter to the scanner, and out of sight when it is packed.</summary>
public sealed class Convayor1 : Component
{
    const int inHands = -10, onBelt = 1;

    /// <summary>Units a second.</summary>
    public float Speed = 6;
    public required Node Tape;
    public required Sprite bag;
    /// <summary>Where the porter's hands are.</summary>
    public required Node BagParent;
    /// <summary>Where the bag lands on the belt.</summary>
    public required Node poinOfRespount;

    /// <summary>The porter has the next one.</summary>
    public void InitBag(BagOnTrack1 next)
    {
        (bag.Picture, bag.Order) = (BagSprites1.GetSprite(next.collor, next.typeOfBag), inHands);
        var size = bag.Bounds!.Value.Size;
        var inHand = BagParent.Place + new Vector2(-size.X / 2, 0.3f - size.Y);
        bag.Node.Place = inHand - new Vector2(0, size.Y);
        bag.Node.MoveTo(inHand, 0.3f);      // he lifts it up from behind the belt
    }

    public IEnumerator BagOnConveyor()
    {
        bag.Order = onBelt;
        yield return bag.Node.MoveTo(poinOfRespount.Place, 0.15f).With(Eases.InQuad);
        SoundManager1.Instanse?.SoundPlay("Bag");
    }

    public IEnumerator BagGoToXray(Node scanner) => Ride(scanner.Place.X);

    /// <summary>Out of sight. Then the belt is as it was.</summary>
    public IEnumerator ConveyorGo()
    {
        yield return Ride(Camera.Main!.View.Right + 5);
        Tape.LocalPosition = default;
    }

    IEnumerator Ride(float x)
    {
        float way = x - bag.Node.Place.X;
        Tape.MoveXTo(Tape.Place.X + way, way / Speed).With(Eases.Linear);
        yield return bag.Node.MoveXTo(x, way / Speed).With(Eases.Linear);
    }
}
