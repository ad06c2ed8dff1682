using Airport.Classic;

namespace Assets._Scripts.Game.G2InBag;

/// <summary>A thing of the shelf. The youngest tap it; bigger children drag it to the scanner. There is always another one left on the shelf.</summary>
public sealed class Item1 : SpriteTouchHandler
{
    public required int SpriteId;
    public required GameController1 game;

    public Item1()
    {
        turnBack = keepsGrip = true;
        takenSound = null;
        Belongs = () => game!.XRay.Wanted.Contains(SpriteId) ? game.XRay.Shadow.Node.Place : null;
    }

    protected override void OnWake()
    {
        (ReturnPosition, dragOnTouch) = (Node.Parent, !game.isTwoPlusChosen);
        base.OnWake();
    }

    public override void TouchStart(Touch gesture)
    {
        SoundManager1.Instanse?.SoundPlay("TapBag");
        if (dragOnTouch) base.TouchStart(gesture);
        else game.Tap(this);
    }

    public override void TouchUp(Touch gesture)
    {
        if (!follow) return;
        if (!gesture.Lost && game.Drop(this, gesture)) ToBag();
        base.TouchUp(gesture);
    }

    /// <summary>Back in its place at once.</summary>
    public void ToBag() => Node.LocalPosition = default;

    /// <summary>The thing that the child found flies into the bag. Its double stays on the shelf.</summary>
    public void FlyTo(System.Numerics.Vector2 bag)
    {
        var copy = new Node("packed " + Node.Name) { Place = Node.Place, Size = Node.Size };
        copy.Add(new Sprite(Get<Sprite>()!.Picture!) { Layer = _renderer!.Layer, Order = _dragSortingOrder });
        new Sequence(copy).Append(copy.MoveTo(bag, 0.3f)).Append(copy.SizeTo(0, 0.3f)).Call(copy.Destroy);
    }
}
