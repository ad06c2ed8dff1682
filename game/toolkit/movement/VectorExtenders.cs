namespace Brask.Extenders;

/// <summary>Counts with one axis of a place, and tells the direction from one place to another.</summary>
public static class Vector3Extender
{
    public static Vector3 SubFromAxis(this Vector3 vector, float number, Axis3DNew axis3D) => vector.SetValueOfAxis(vector.GetValueOfAxis(axis3D) - number, axis3D);
    public static Vector3 AddToAxis(this Vector3 vector, float number, Axis3DNew axis3D) => vector.SetValueOfAxis(vector.GetValueOfAxis(axis3D) + number, axis3D);
    public static Vector3 MulByAxis(this Vector3 vector, float number, Axis3DNew axis3D) => vector.SetValueOfAxis(vector.GetValueOfAxis(axis3D) * number, axis3D);
    public static Vector3 DivIntoAxis(this Vector3 vector, float number, Axis3DNew axis3D) => vector.SetValueOfAxis(vector.GetValueOfAxis(axis3D) / number, axis3D);

    public static float GetValueOfAxis(this Vector3 vector, Axis3DNew axis3D) => axis3D switch { Axis3DNew.X => vector.X, Axis3DNew.Y => vector.Y, _ => vector.Z };

    public static Vector3 SetValueOfAxis(this Vector3 vector, float value, Axis3DNew axis3D) => axis3D switch
    {
        Axis3DNew.X => vector with { X = value },
        Axis3DNew.Y => vector with { Y = value },
        _ => vector with { Z = value },
    };

    public static Vector3 GetRandomVector(this Vector3 vectorFrom, Vector3 vectorTo) =>
        new(Rand.Range(vectorFrom.X, vectorTo.X), Rand.Range(vectorFrom.Y, vectorTo.Y), Rand.Range(vectorFrom.Z, vectorTo.Z));

    public static Vector3 GetRandomVectorBasedOThis(this Vector3 vector, float valueFrom, float valueTo, Axis3DNew randomisableAxis) =>
        vector.SetValueOfAxis(Rand.Range(valueFrom, valueTo), randomisableAxis);

    public static Vector3 GetRandomSimilarVector(this Vector3 vector, float lessDiffernce, float moreDiffernce, Axis3DNew randomisableAxis)
    {
        float now = vector.GetValueOfAxis(randomisableAxis);
        return vector.GetRandomVectorBasedOThis(now - lessDiffernce, now + moreDiffernce, randomisableAxis);
    }

    /// <summary>Of length 1, or nothing when both are in one place.</summary>
    public static Vector3 GetDirectionVectorToPoint(this Vector3 startPoint, Vector3 destinationPoint) =>
        startPoint == destinationPoint ? default : Vector3.Normalize(destinationPoint - startPoint);
    /// <inheritdoc cref="GetDirectionVectorToPoint(Vector3, Vector3)"/>
    public static Vector3 GetDirectionVectorToPoint(this Vector3 startPoint, Node obj) => startPoint.GetDirectionVectorToPoint(obj.Position);

    public static DirectionNew GetAxisDirection(this Vector3 directionVector, Axis3DNew axis) => (axis, directionVector.GetValueOfAxis(axis) < 0) switch
    {
        (Axis3DNew.X, true) => DirectionNew.Left,
        (Axis3DNew.X, false) => DirectionNew.Right,
        (Axis3DNew.Y, true) => DirectionNew.Down,
        (Axis3DNew.Y, false) => DirectionNew.Up,
        (_, true) => DirectionNew.Back,
        (_, false) => DirectionNew.Forward,
    };
    public static DirectionNew GetAxisDirection(this Vector3 startPoint, Vector3 destinationPoint, Axis3DNew axis) => startPoint.GetDirectionVectorToPoint(destinationPoint).GetAxisDirection(axis);
    public static DirectionNew GetAxisDirection(this Vector3 startPoint, Node obj, Axis3DNew axis) => startPoint.GetAxisDirection(obj.Position, axis);

    public static Vector3 GetBetweenPoint(this Vector3 position1, Vector3 position2) => (position1 + position2) / 2;
    public static Vector2 ToVector2(this Vector3 vector) => new(vector.X, vector.Y);

    public static bool NearlyEqual(this Vector3 sourseVector3, Vector3 checkedVector3, float epsilon) =>
        sourseVector3.X.NearlyEqual(checkedVector3.X, epsilon) && sourseVector3.Y.NearlyEqual(checkedVector3.Y, epsilon) && sourseVector3.Z.NearlyEqual(checkedVector3.Z, epsilon);

    public static Vector3 ClampV3(this Vector3 vec, Vector3 minXYZ, Vector3 maxXYZ) =>
        new(vec.X.Clamp(minXYZ.X, maxXYZ.X), vec.Y.Clamp(minXYZ.Y, maxXYZ.Y), vec.Z.Clamp(minXYZ.Z, maxXYZ.Z));
}
