namespace Airport.VehicleService.Workshop;

/// <summary>A gear on its pin. It turns as soon as one that turns already reaches into its teeth.</summary>
public sealed class TorqueScript : Component
{
    /// <summary>At rest the middle of a tooth points up.</summary>
    const float firstTooth = 90;

    public required GearSize size;
    /// <summary>Its teeth.</summary>
    public required int CogQuantity;

    /// <summary>Degrees a second; 0: it stands still.</summary>
    public float speed;
    public bool turnLeft;

    float Tooth => 360f / CogQuantity;

    protected override void OnUpdate() => Node.LocalAngle += (turnLeft ? speed : -speed) * Time.Delta;

    public bool Touches(TorqueScript other) => Vector2.Distance(Node.Place, other.Node.Place) < size.RadiusCogwheel + other.size.RadiusCogwheel;

    /// <summary>Turns the other way, as fast as the teeth tell. It first turns a little, so that a tooth of the driver finds a gap.</summary>
    public void FollowGear(TorqueScript driver)
    {
        float way = Direction(Node.Place - driver.Node.Place);
        float tooth = way - MathF.IEEERemainder(way - driver.Node.LocalAngle - firstTooth, driver.Tooth);
        var (sin, cos) = MathF.SinCos(tooth * MathF.PI / 180);
        float gap = Direction(driver.Node.Place + driver.size.RadiusJoin * new Vector2(cos, sin) - Node.Place);
        Node.LocalAngle += MathF.IEEERemainder(gap - Node.LocalAngle - firstTooth - Tooth / 2, Tooth);
        turnLeft = !driver.turnLeft;
        speed = driver.speed * driver.CogQuantity / CogQuantity;
    }

    static float Direction(Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
}
