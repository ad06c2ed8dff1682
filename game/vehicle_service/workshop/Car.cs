namespace Airport.VehicleService.Workshop;

/// <summary>The little car that needs mending: it smokes and looks sad until its engine runs again.</summary>
public sealed class Car : CarBase
{
    /// <summary>The slots of each piece: dented and whole.</summary>
    static readonly IReadOnlyDictionary<DetailType, (string Broken, string Whole)> slots = new Dictionary<DetailType, (string, string)>
    {
        [DetailType.trunk] = (brokenTrunk, trunk), [DetailType.hood] = (brokenHood, hood), [DetailType.roof] = (brokenRoof, roof),
        [DetailType.bottom] = (brokenBottom, bottom), [DetailType.door] = (brokenDoor, door),
    };

    /// <summary>The kind of car for which new pieces are made.</summary>
    public string carrId = "car1";
    public required Particles smoke;

    public bool BrokenMotor { get; private set; }
    public int QuantityBrokenDetails { get; private set; }

    /// <summary>The pieces that can be dented, of the shape that is seen.</summary>
    public IEnumerable<DetailsController> brokenDetails => carAnimation.Node.GetAll<DetailsController>(alsoInactive: true);
    public bool IsDented => brokenDetails.Any(d => d.broken);

    protected override void OnEnable()
    {
        InitSkinPlane(-1);
        SetColor(color);
        foreach (var detail in brokenDetails)
        {
            detail.HoldItem.Remove(HideBrokenDetail);
            detail.HoldItem.Add(this, HideBrokenDetail);
            detail.PutBackItem.Remove(ShowBrokenDetail);
            detail.PutBackItem.Add(this, ShowBrokenDetail);
            if (detail is { broken: true, onCar: true }) ShowBrokenDetail(detail.type);
        }
        foreach (var shape in shapes) shape.MakeFace(BrokenMotor ? "sad" : "happy");
    }

    public override void GetCar()
    {
        foreach (var somebody in Node.GetAll<Driver>()) somebody.AssignRandomDriver();
        GetCar("Riding", "Stopping", true);
    }

    // it brakes first, and then shivers with its engine
    public override void MakeOrder()
    {
        carAnimation.Completed.Add(this, Shiver);
        base.MakeOrder();
    }

    void Shiver(string movement)
    {
        if (movement != "Stopping") return;
        carAnimation.Completed.Remove(Shiver);
        World.Current.NextFrame(() =>
        {
            if (this.Alive() && carAnimation.Current == null) SetAnimation("Idle", true);
        });
    }

    /// <param name="list">Numbers of pieces; others do not count.</param>
    public void SetBrokenDetails(IEnumerable<int> list)
    {
        QuantityBrokenDetails = list.Count(piece => Enum.IsDefined((DetailType)piece));
        BrokenMotor = QuantityBrokenDetails > 0;
        carAnimation.MakeFace(BrokenMotor ? "sad" : "happy");
        if (BrokenMotor) smoke.Play();
    }

    public void Mended()
    {
        BrokenMotor = false;
        smoke.Stop();
        smoke.Clear();
        carAnimation.MakeFace("happy");
    }

    // ---- dents

    /// <summary>A dented piece in the paint of the car.</summary>
    public Picture LookOf(DetailType type) => carAnimation.body.Find(slots[type].Broken)!.Need<Sprite>().Picture!;

    void HideBrokenDetail(DetailType type) => Show(type, null);
    void ShowBrokenDetail(DetailType type) => Show(type, slots[type].Broken);
    public void ShowNewDetail(DetailType type) => Show(type, slots[type].Whole);

    void Show(DetailType type, string? slot)
    {
        SetAttachment(slots[type].Broken, slot);
        SetAttachment(slots[type].Whole, slot);
    }
}
