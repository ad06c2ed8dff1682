using Engine;

namespace Airport.VehicleService;

/// <summary>A wheel turns as far as it rolls.</summary>
public sealed class Rolls : Component
{
    /// <summary>In the units of the vehicle.</summary>
    public required float radius;
    /// <summary>When it comes to rest, its top is up again.</summary>
    public bool endsUpright;

    float last;

    protected override void OnEnable() => last = Node.Place.X;

    protected override void OnLateUpdate()
    {
        if (Time.Delta <= 0) return;
        float way = Node.Place.X - last, size = Node.WorldScale.X;
        last += way;
        if (size > 0) Node.LocalAngle -= way / (radius * size) * 180 / MathF.PI * (Node.IsMirrored ? -1 : 1);
        bool isSlow = MathF.Abs(way) < 1.5f * Time.Delta;
        if (endsUpright && isSlow) Node.LocalAngle = MathF.IEEERemainder(Node.LocalAngle, 360) * MathF.Max(0, 1 - 6 * Time.Delta);
    }
}
