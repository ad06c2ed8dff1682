namespace Airport.VehicleService;

/// <summary>Turns a wheel by the way that it goes.</summary>
public sealed class Rolls : Component
{
    /// <summary>Slower than this, in units a second, it comes to rest.</summary>
    const float Slow = 1.5f;

    /// <summary>In the units of the vehicle.</summary>
    public required float radius;
    /// <summary>At rest its top is up again.</summary>
    public bool endsUpright;

    float before;

    protected override void OnEnable() => before = Node.Place.X;

    protected override void OnLateUpdate()
    {
        float way = Node.Place.X - before, around = MathF.Tau * radius * Node.WorldScale.X;
        before += way;
        if (Time.Delta <= 0 || around <= 0) return;
        Node.LocalAngle += way / around * (Node.IsMirrored ? 360 : -360);
        if (endsUpright && MathF.Abs(way) < Slow * Time.Delta)
            Node.LocalAngle = float.Lerp(MathF.IEEERemainder(Node.LocalAngle, 360), 0, Math.Min(1, 6 * Time.Delta));
    }
}
