namespace Airport;

/// <summary>
/// Follows somebody's palm and stays upright, whichever way the hand turns: a stamp comes down straight. What shall
/// turn with the hand hangs on the bone itself.
/// </summary>
public sealed class PalmPoint : Component
{
    public required Node hand;
    /// <summary>From the palm, in units of the world.</summary>
    public Vector2 offset;

    protected override void OnWake() => OnLateUpdate();
    protected override void OnLateUpdate() => (Node.Place, Node.Angle) = (hand.Place + offset, 0);
}
