/*
 * Derives new vectors from a given one; vectors are passed by value, so the caller's own stays as
 * it was. The arithmetic methods hand a small function to Change, which applies it to the chosen
 * axis and copies the other. The random methods for one axis end in SetValueOfAxis, which replaces
 * that coordinate with a number from Rand.Range.
 */
namespace Brask.Extenders;

public enum Axis2D { X, Y }

/// <summary>Counts with one axis of a point of the plane.</summary>
public static class Vector2Extender
{
    public static Vector3 SubFromAxis(this Vector2 vector, float number, Axis2D axis) => vector.Change(axis, v => v - number);
    public static Vector3 AddToAxis(this Vector2 vector, float number, Axis2D axis) => vector.Change(axis, v => v + number);
    public static Vector3 MulByAxis(this Vector2 vector, float number, Axis2D axis) => vector.Change(axis, v => v * number);
    public static Vector3 DivIntoAxis(this Vector2 vector, float number, Axis2D axis) => vector.Change(axis, v => v / number);

    /// <summary>
    /// Z is 0 in the result: (3, 4) with 2 added on Y gives (3, 6, 0).
    /// </summary>
    static Vector3 Change(this Vector2 vector, Axis2D axis, Func<float, float> change) =>
        new(axis == Axis2D.X ? change(vector.X) : vector.X, axis == Axis2D.Y ? change(vector.Y) : vector.Y, 0);

    public static float GetValueOfAxis(this Vector2 vector, Axis2D axis) => axis == Axis2D.X ? vector.X : vector.Y;
    public static Vector2 SetValueOfAxis(this Vector2 vector, float value, Axis2D axis2D) => axis2D == Axis2D.X ? vector with { X = value } : vector with { Y = value };

    public static Vector2 GetRandomVectorBasedOThis(this Vector2 vector, float valueFrom, float valueTo, Axis2D randomisableAxis) =>
        vector.SetValueOfAxis(Rand.Range(valueFrom, valueTo), randomisableAxis);

    /// <summary>
    /// The differences count from the present value: 5 with 1 and 2 draws between 4 and 7.
    /// </summary>
    public static Vector2 GetRandomSimilarVector(this Vector2 vector, float lessDiffernce, float moreDiffernce, Axis2D randomisableAxis)
    {
        float now = vector.GetValueOfAxis(randomisableAxis);
        return vector.GetRandomVectorBasedOThis(now - lessDiffernce, now + moreDiffernce, randomisableAxis);
    }

    public static Vector2 GetRandomVector(this Vector2 vectorFrom, Vector2 vectorTo) => new(Rand.Range(vectorFrom.X, vectorTo.X), Rand.Range(vectorFrom.Y, vectorTo.Y));
    /// <summary>
    /// Z of maxXY plays no part.
    /// </summary>
    public static Vector2 ClampV2(this Vector2 vec, Vector2 minXY, Vector3 maxXY) => new(vec.X.Clamp(minXY.X, maxXY.X), vec.Y.Clamp(minXY.Y, maxXY.Y));
}
