using Assets._Scripts.All;

namespace Assets._Scripts.Game.G1ChooseBag;

/// <summary>A bag that is dragged from the shelf to the belt, and back. Dropped anywhere else it returns to where it was taken.</summary>
public sealed class Item1 : SpriteTouchHandler
{
    public Bag Bag { get; private set; } = new(Colors.None, FormFactor.Biggest);
    /// <summary>It counts for the present quest.</summary>
    public bool IsCorrectItem { get; private set; }
    /// <summary>Its place on the shelf.</summary>
    public Vector2 PosInBug { get; private set; }

    public float Width => _renderer!.Bounds!.Value.Width;

    public Item1() => (dragOnTouch, turnBack, keepsGrip, _dragSortingOrder) = (true, true, true, 10);

    /// <summary>Another bag for another quest, at another place.</summary>
    public void Become(Bag bag, bool isCorrect, Vector2 place)
    {
        (Bag, IsCorrectItem, PosInBug) = (bag, isCorrect, place);
        Node.Need<Sprite>().Picture = Choser1.Look(bag.Color, bag.FormFactor);
        TurnOff(false);
        if (!follow) Node.Place = place;
        GoTo(place);
    }

    public void ToBag() => GoTo(PosInBug);

    /// <summary>From now on it belongs there.</summary>
    public void GoTo(Vector2 place) => SlideTo(place.X, place.Y, speed);
}
