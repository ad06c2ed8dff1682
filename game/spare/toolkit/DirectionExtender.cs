/*
 * Translates a direction into a unit vector or into the axis it lies on. Opposite directions
 * differ in sign but share the axis: Left is (-1, 0, 0), Right is (1, 0, 0), and both give X.
 */
namespace Brask.Extenders;

public static class DirectionExtender
{
    public static readonly IReadOnlyDictionary<DirectionNew, Vector3> Vector3Associations = new Dictionary<DirectionNew, Vector3>
    {
        [DirectionNew.Left] = -Vector3.UnitX, [DirectionNew.Right] = Vector3.UnitX,
        [DirectionNew.Up] = Vector3.UnitY, [DirectionNew.Down] = -Vector3.UnitY,
        [DirectionNew.Back] = -Vector3.UnitZ, [DirectionNew.Forward] = Vector3.UnitZ,
    };

    /// <summary>
    /// Throws KeyNotFoundException for a value outside the table, whereas ToAxis3D answers Z for
    /// it.
    /// </summary>
    public static Vector3 ToVector3(this DirectionNew direction) => Vector3Associations[direction];

    public static Axis3DNew ToAxis3D(this DirectionNew direction) => direction switch
    {
        DirectionNew.Right or DirectionNew.Left => Axis3DNew.X,
        DirectionNew.Up or DirectionNew.Down => Axis3DNew.Y,
        _ => Axis3DNew.Z,
    };
}
