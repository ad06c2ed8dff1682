namespace Airport.VehicleService.Painting;

/// <summary>A car of the shop: one of several models, whole or dented.</summary>
public sealed class CarInfo
{
    public required CarSkeleton car;
    /// <summary>null: nobody sits in a dented car.</summary>
    public Driver? driver;
    /// <summary>null: nothing of it is dented.</summary>
    public InitBrokenCar? dents;
    /// <summary>The share of its paint that a child must cover; the rest turns by itself.</summary>
    public float enough = 0.6f;
}

/// <summary>The customer: it drives in, is painted while the lift holds it up, and drives off.</summary>
public sealed class CarPainting : CarBase
{
    const float Patience = 1.6f;

    public required CarInfo[] differentCarType;
    public required Cloud cloud;

    CarInfo? model;
    CarColor carBeforPaintingColor;
    /// <summary>What is still to be sprayed, one after the other.</summary>
    readonly Queue<ObjectToPaint> rest = [];

    public CarColor PaintingColor { get; private set; }
    public InitBrokenCar? Dents => model?.dents;
    /// <summary>Null between two of them.</summary>
    public ObjectToPaint? CurrentObjectToPaint { get; private set; }

    public readonly Signal PaintingEndEvent = new();
    /// <summary>This is to be sprayed next.</summary>
    public readonly Signal<ObjectToPaint> CarCreateObjToPaint = new();

    public override void GetCar() => Come(isDented: false);
    public void GetBrokenCar() => Come(isDented: true);

    void Come(bool isDented)
    {
        model = Chance.Of(differentCarType.Where(m => m.dents != null == isDented).ToArray());
        foreach (var other in differentCarType) other.car.Node.On = other == model;
        (carAnimation, driver) = (model.car, model.driver);
        carBeforPaintingColor = Chance.Of(Paints.All.ToArray());
        PaintingColor = isDented ? carBeforPaintingColor : Paints.Other(carBeforPaintingColor);
        carAnimation.Paint(Paints.Of(carBeforPaintingColor));
        driver?.AssignRandomDriver();
        model.dents?.Init(Paints.Of(carBeforPaintingColor));
        base.GetCar();
    }

    public override void MakeOrder()
    {
        if (Dents == null)
        {
            SetAnimation("Stoping", true);
            ShowCloud();
        }
        base.MakeOrder();
    }

    public void ShowCloud() => cloud.ShowCloud(Paints.Of(PaintingColor));
    public void HideCloud() => cloud.HideCloud();

    // ---- paint

    /// <summary>The old paint lies over the new one, and gives way where the gun has been.</summary>
    public void PrepareCarPainting()
    {
        ResetAnimation();       // it stands still on the lift
        rest.Clear();
        if (model!.dents is { } dents)
        {
            foreach (int piece in dents.NewPieces) rest.Enqueue(ObjectToPaint.Cover(carAnimation, [piece], Paints.Of(CarColor.Grey), model.enough));
            dents.Wrapped(true);
        }
        else rest.Enqueue(ObjectToPaint.Cover(carAnimation, [0, 1, 2, 3, 4], Paints.Of(carBeforPaintingColor), model.enough));
        carAnimation.Paint(Paints.Of(PaintingColor));
        foreach (var part in rest) part.CleaningEnd.Add(this, NextPart);
        NextPart();
    }

    void NextPart()
    {
        if (rest.TryDequeue(out var next))
        {
            CurrentObjectToPaint = next;
            next.ViewContur();
            CarCreateObjToPaint.Raise(next);
            return;
        }
        CurrentObjectToPaint = null;
        Dents?.Wrapped(false);
        PaintingEndEvent.Raise();
    }

    // the driver waves first
    public override void MoveAway() => After(Patience, () =>
    {
        driver?.Node.On = true;
        MoveAway("RidingBack", null);
    });
}
