namespace Airport.VehicleService;

/// <summary>
/// A car's way through the door in the back wall. Left of the door it is outside: small, and behind the wall. It grows until
/// it has parked. Whoever drives it only moves it left and right.
/// </summary>
public sealed class PassesDoor : Component
{
    const float farAway = 0.5f;

    public required Node door, parking;
    /// <summary>Orders outside and inside.</summary>
    public int outside = 10, inside = 10;

    protected override void OnWake() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        Vector2 from = door.Place, to = parking.Place;
        float x = Node.Place.X, way = Math.Clamp((x - from.X) / (to.X - from.X), 0, 1);
        Node.Size = float.Lerp(farAway, 1, way);
        Node.Place = new(x, float.Lerp(from.Y, to.Y, way));
        Node.Need<SortingGroup>().Order = way > 0 ? inside : outside;
    }
}
