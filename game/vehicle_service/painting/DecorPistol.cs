namespace Airport.VehicleService.Painting;

/// <summary>A toy among the tins: it puffs when it is tapped.</summary>
public sealed class DecorPistol : Component, IClick
{
    public required Particles _spray;

    void IClick.OnClick(Touch touch)
    {
        _spray.Play();
        Node.PunchAngle(10, 0.4f, swings: 4);
    }
}
