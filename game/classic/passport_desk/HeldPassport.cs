namespace Airport.Classic.PassportDesk;

/// <summary>Somebody's own passport: from the pocket to the hand, to the officer's desk, and back.</summary>
public sealed class HeldPassport : Component
{
    /// <summary>So much of the movement has passed when it changes hands.</summary>
    const float reach = 0.4f, flight = 0.15f, sizeInHand = 0.34f, sizeOnDesk = 0.5f;

    public required Animator owner;
    public required Node hand, desk, passport;

    protected override void OnWake() => (passport.Size, passport.On) = (sizeInHand, false);

    protected override void OnUpdate()
    {
        bool gives = owner.Current == "give passport", takes = owner.Current == "take passport";
        if (gives || takes) Lay(gives == owner.Progress < reach ? hand : desk);
        else if (passport.Parent == hand) passport.On = false;
    }

    void Lay(Node where)
    {
        passport.On = true;
        if (passport.Parent == where) return;
        passport.SetParent(where);
        passport.LocalMoveTo(Vector2.Zero, flight);
        passport.SizeTo(where == hand ? sizeInHand : sizeOnDesk, flight);
        passport.LocalAngle = 0;
    }
}
