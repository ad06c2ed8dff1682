namespace Scaner;

/// <summary>The stamp in an officer's hand: one call for each moment of the stamping, in this order.</summary>
public sealed class StampPlacer : Component
{
    /// <summary>The stamp rests below its parent.</summary>
    public required Node stamp, hand, parent;
    Vector3 startPosition;
    float rotation;

    protected override void OnWake() => (startPosition, rotation) = (stamp.Position, Node.LocalAngle);

    public void GiveStampInHand()
    {
        stamp.SetParent(hand);
        Hold(0.2f, -1.5f, 32);
        stamp.Need<Sprite>().Order = -1;
    }

    public void GirafeZig() => Hold(-0.04f, -1.75f, 350);
    public void GirafeHandNearHead() => Hold(-0.4f, -1.4f, 295);
    public void GirafeBeforeStandBack() => Hold(-0.23f, -1.67f, 320);

    /// <summary>Back to its place, also when a moment was left out.</summary>
    public void GirafeEnd()
    {
        stamp.SetParent(parent);
        (stamp.Position, stamp.LocalAngle, stamp.Size) = (startPosition, rotation, 1);
        stamp.Need<Sprite>().Order = 0;
    }

    void Hold(float x, float y, float angle) => (stamp.LocalPosition, stamp.LocalAngle) = (new(x, y, 0), angle);
}

/// <summary>A passport goes onto the officer's table and back into a hand. Its node is named like its owner.</summary>
public sealed class PassportPlacer : Component
{
    const float inHand = 0.1201583f;

    public required Node passport, table, hand;
    /// <summary>Where on the table.</summary>
    public Vector2 spot = new(0.2f, 1.7f);

    protected override void OnWake() => passport.On = false;

    public void ActivatePassport() => passport.On = true;

    public void GetPasspotrtAnotherPlace() => Put(table, spot, -5);

    public void GetPasspotrtBack()
    {
        Put(hand, new(0.4f, -1.2f), Node.Name == "WumpoPapa" ? 40 : 0);
        passport.Size = inHand;
    }

    void Put(Node place, Vector2 spot, int order)
    {
        passport.SetParent(place);
        Vector3 from = passport.LocalPosition, to = new(spot, 0);
        passport.LocalPosition = to;
        Tween.Share(passport, t => passport.LocalPosition = Vector3.Lerp(from, to, t), 0.15f).With(Eases.Linear);      // one sees it go there
        passport.Need<Sprite>().Order = order;
    }
}
