namespace Airport.VehicleService.Workshop;

/// <summary>The pieces of a body as the workshop counts them.</summary>
public enum DetailType { trunk, hood, roof, bottom, door }

/// <summary>A dented piece of a car's body. While it sits on the car the car shows it; a finger takes it away.</summary>
public sealed class DetailsController : SpriteTouchHandler
{
    const float ThrowTime = 1;

    public required DetailType type;
    /// <summary>It must be replaced; the dented piece is still on the car.</summary>
    public bool broken, onCar;

    bool readyChangePosition;

    public readonly Signal<DetailsController> TouchUpEvent = new();
    /// <summary>A finger has taken it off; it is back in its place.</summary>
    public readonly Signal<DetailType> HoldItem = new(), PutBackItem = new();

    /// <summary>What the finger carries.</summary>
    public Picture Look { set => Node.GetBelow<Sprite>(alsoInactive: true)!.Picture = value; }
    public Vector2 StartPosition => new(startPosition.X, startPosition.Y);

    public DetailsController() => (dragOnTouch, keepsGrip, speed) = (true, true, 5);

    protected override void OnWake()
    {
        base.OnWake();
        _renderer!.Enabled = false;
        Returned += _ => PutBack();
    }

    /// <summary>The car has parked: here is its place, and from now on it can be taken.</summary>
    public void MakeReady(bool value)
    {
        Node.On = true;
        startPosition = Node.Position;
        Node.Size = 1;
        readyChangePosition = value;
    }

    public override void TouchStart(Touch gesture)
    {
        if (!broken || !readyChangePosition) return;
        readyChangePosition = false;
        _renderer!.Enabled = true;
        HoldItem.Raise(type);
        base.TouchStart(gesture);
    }

    public override void TouchUp(Touch gesture)
    {
        if (!follow) return;
        base.TouchUp(gesture);
        TouchUpEvent.Raise(this);
    }

    void PutBack()
    {
        readyChangePosition = true;
        _renderer!.Enabled = false;
        PutBackItem.Raise(type);
    }

    /// <summary>Flies away and shrinks.</summary>
    public void HideObj(Vector2 place)
    {
        Node.MoveTo(place, ThrowTime);
        Node.SizeTo(0, ThrowTime);
    }
}
