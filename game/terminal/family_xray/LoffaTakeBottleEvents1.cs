namespace Airport.FamilyXray;

/// <summary>Loffa takes the water bottle from the table, and throws it into the bin when it is empty: her own movements tell when.</summary>
public sealed class LoffaTakeBottleEvents1 : Component
{
    /// <summary>On the table, and in her hand.</summary>
    public required Node bottle, inHand;
    /// <summary>Where it lands, and its order there: between the halves of the bin.</summary>
    public required Node bin;
    public required int orderInBin;
    /// <summary>How long it flies.</summary>
    public float seconds = 1;

    protected override void OnWake() => Node.Need<FigureRenderer>().Figure.Track.Marked += MoveBottle;

    void MoveBottle(Played movement, string mark)
    {
        if (mark == "grip" && bottle.On) Take();
        if (mark == "release" && inHand.On) Throw();
    }

    void Take()
    {
        (bottle.On, inHand.On) = (false, true);
        (inHand.Place, inHand.Angle) = (bottle.Place, bottle.Angle);
        inHand.LocalMoveTo(Vector2.Zero, 0.2f);
        inHand.AngleTo(0, 0.2f);
    }

    void Throw()
    {
        AudioController.PlaySound("Throw");
        inHand.SetParent(null);
        float high = (inHand.Place.Y + bin.Place.Y) / 2 + 4;
        var look = inHand.Need<Sprite>();
        look.Order = 95;
        inHand.AngleBy(-500, seconds).With(Eases.Linear);
        inHand.MoveXTo(bin.Place.X, seconds).With(Eases.Linear);
        new Sequence(inHand).Append(inHand.MoveYTo(high, seconds / 2).With(Eases.OutQuad))
            .Call(() => look.Order = orderInBin)        // from above into the bin
            .Append(inHand.MoveYTo(bin.Place.Y, seconds / 2).With(Eases.InQuad))
            .OnDone(() => AudioController.PlaySound("korobka"));
    }
}
