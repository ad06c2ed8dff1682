using Engine;

namespace Airport.VehicleService.Workshop;

/// <summary>The little car that needs mending: it smokes and looks sad until its engine runs again.</summary>
public sealed class Car : CarBase
{
    /// <summary>The pieces of a body as the workshop counts them.</summary>
    const int pieces = 5;

    public required Particles smoke;

    public bool BrokenMotor { get; private set; }
    public int QuantityBrokenDetails { get; private set; }

    protected override void OnEnable()
    {
        InitSkinPlane(-1);
        SetColor(color);
        foreach (var shape in shapes) shape.MakeFace(BrokenMotor ? "sad" : "happy");
    }

    public override void GetCar() => GetCar("Riding", "Stopping", false);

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
        QuantityBrokenDetails = list.Count(piece => piece is >= 0 and < pieces);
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
}
