namespace Airport.Classic.BagDrop;

/// <summary>
/// A bag of the shelf. The youngest tap it and it hops onto the belt; bigger children drag it there, and back.
/// </summary>
public sealed class BagItem1 : Component, IPress, IDrag
{
    const int resting = 4, held = 8;
    const float outOfSlot = 1;

    public required Sprite look;
    public required DropBagSlot1 belt;
    public ColorEnums1 currentCollor { get; private set; }
    public TypeOfBagsEnum1 typeOfBag { get; private set; }

    /// <summary>Its place on the shelf.</summary>
    public Vector2 Home { get; private set; }

    Node shelf = null!;
    Vector2 grip;
    bool isHeld;

    protected override void OnWake() => (shelf, Home) = (Node.Parent!, Node.Place);

    public void Dress(TypeOfBagsEnum1 size, ColorEnums1 colour) => (typeOfBag, currentCollor, look.Picture) = (size, colour, BagSprites1.GetSprite(colour, size));

    public void OnPress(Touch touch)
    {
        if (!belt.IsOpen || Tween.IsRunning(Node) && !belt.IsTwoPlus) return;
        if (belt.IsTwoPlus)
        {
            belt.OnTap(this);
            return;
        }
        (isHeld, grip, look.Order) = (true, Node.Place - touch.World, held);
        look.LiftTo(1, 0.1f);
        belt.Touched();
        SoundManager1.Instanse?.SoundPlay("TapBag");
        AudioController.PlaySound("Bagaj na eskalator");
    }

    public void OnDrag(Touch touch)
    {
        if (!isHeld) return;
        Node.Place = touch.World + grip;
        if (Node.Parent != shelf && Node.LocalPosition.Y >= outOfSlot) LogicOfBagItemGoOutFromSlot();
    }

    /// <summary>Pulled up from the belt, it belongs to the shelf again.</summary>
    void LogicOfBagItemGoOutFromSlot()
    {
        Node.SetParent(shelf);
        belt.DecrementCurrChildrenCounter(this);
    }

    public void OnDragEnd(Touch touch)
    {
        if (!isHeld) return;
        isHeld = false;
        belt.OnDrop(this, touch);
        look.LiftTo(0, 0.3f);
    }

    public void GoTo(Node slot, float seconds = 0.3f)
    {
        Tween.Kill(Node, complete: true);
        Node.SetParent(slot);
        Node.LocalMoveTo(Vector2.Zero, seconds).OnDone(() => look.Order = resting);
    }

    public void GoHome(float seconds = 0.5f)
    {
        Tween.Kill(Node, complete: true);
        Node.SetParent(shelf);
        Node.MoveTo(Home, seconds).OnDone(() => look.Order = resting);
    }

    /// <summary>"Take me!"</summary>
    public void Shake()
    {
        Node.PunchSize(0.12f, 2.5f, swings: 9, elastic: 0);
        Node.PunchPlace(new(0, 0.3f), 2.5f, swings: 9, elastic: 0);
    }
}
