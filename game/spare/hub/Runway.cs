namespace Airport;

/// <summary>A runway that only shows a plane, in a shop window.</summary>
public sealed class Runway : Component
{
    public required Node StartPoint, LandingApproachPoint, LandingPoint, StopPoint, TakeOffPoint, HidePoint;
    public required RunwayFlashlights flashlights;
    public bool IsOccupied { get; private set; }

    public void Occupy() => Light(true);
    public void Vacate() => Light(false);
    public void TurnOffFlashlight() => flashlights.TurnOffLight();

    void Light(bool occupied)
    {
        flashlights.TurnOnLight();
        IsOccupied = occupied;
    }
}
