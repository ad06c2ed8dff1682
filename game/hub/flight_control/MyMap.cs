namespace FlightControl;

/// <summary>A map of the game: its landing places, who flies over it, and how long a level lasts.</summary>
public sealed class MyMap : Component
{
    public List<LendingArea> lendingSmall = [], lendingBig = [], lendingHelicopter = [], lendingWaterPlane = [], lendingAirShip = [], lendingBalloon = [];
    /// <summary>Water planes and blue planes fly here, too.</summary>
    public bool HasWaterPoint, HasBluePoint;
    public bool OnlyHellicopters, OnlyPlanes;
    public float TimeLevel = 30;
    public int TargetLandPlane = 10;
    /// <summary>Planes are dark and carry a light.</summary>
    public bool IsNight;

    public List<LendingArea> PlacesFor(PlaneController.TypeLand kind) => kind switch
    {
        PlaneController.TypeLand.Big => lendingBig,
        PlaneController.TypeLand.Small => lendingSmall,
        PlaneController.TypeLand.Helicopter => lendingHelicopter,
        PlaneController.TypeLand.WaterPlane => lendingWaterPlane,
        PlaneController.TypeLand.AirShips => lendingAirShip,
        _ => lendingBalloon,
    };
}
