using Engine;

/// <summary>Somebody's passport on its way: from the hand to the desk and back. Movements call these at their moments.</summary>
public sealed class PassportPlacer : Component
{
    const float size = 0.1201583f;

    /// <summary>The passport, the officer's desk, and a point at the palm.</summary>
    public required Node passport, table, hand;
    Sprite sprite = null!;

    protected override void OnWake() => sprite = passport.Need<Sprite>();

    public void ActivatePassport()
    {
        passport.On = true;
        Hold();
    }

    public void GetPasspotrtAnotherPlace()
    {
        passport.SetParent(table);
        passport.LocalPosition = new(1, 1.7f, 0);
        sprite.Order = -5;
    }

    public void GetPasspotrtBack()
    {
        passport.SetParent(hand);
        passport.LocalPosition = new(0.4f, -1.2f, 0);
        passport.Size = size;
        Hold();
    }

    /// <summary>Just in front of who holds it.</summary>
    void Hold() => sprite.Order = Node.Need<FigureRenderer>().Order + 1;
}
