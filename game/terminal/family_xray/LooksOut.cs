namespace Airport.FamilyXray;

/// <summary>Something in a suitcase looks out for a moment: by itself on every ride, and under a finger.</summary>
public sealed class LooksOut : Component, IPress
{
    /// <summary>It hangs on the suitcase, hidden behind it.</summary>
    public required Node thing;
    public required float height;
    Sequence? look;

    public void OnPress(Touch touch) { if (Time.Scale != 0) Look(); }

    public void Look()
    {
        if (look is { IsActive: true }) return;
        float inside = thing.LocalPosition.Y;
        look = new Sequence(thing).Append(thing.LocalMoveYTo(inside + height, 0.25f).With(Eases.OutBack)).Wait(0.5f).Append(thing.LocalMoveYTo(inside, 0.2f));
    }
}
