namespace Brask.Extenders;

/// <summary>Something that flies or falls by itself.</summary>
public interface IBody2D
{
    /// <summary>Units a second.</summary>
    Vector2 Velocity { get; }
}

/// <summary>Waits for what a falling thing does.</summary>
public static class Body2DExtender
{
    /// <summary>Two speeds this near are one.</summary>
    const float Same = 1e-5f;

    public static IEnumerator WaitUntilVelocityStartChanging(this IBody2D body)
    {
        var first = body.Velocity;
        yield return Wait.While(() => IsSame(body.Velocity, first));
    }

    /// <summary>One axis must have exactly this speed.</summary>
    public static IEnumerator WaitUntilVelocityHasValue(this IBody2D body, Axis2D axis2D, float value)
    {
        yield return Wait.Until(() => body.Velocity.GetValueOfAxis(axis2D) == value);
    }

    public static IEnumerator WaitUntilVelocityHasValue(this IBody2D body, Vector2 value)
    {
        yield return Wait.Until(() => IsSame(body.Velocity, value));
    }

    /// <summary>It falls, and then it has landed.</summary>
    public static IEnumerator WaitUntilFreeFallEnd(this IBody2D body)
    {
        yield return body.WaitUntilVelocityStartChanging();
        yield return body.WaitUntilVelocityHasValue(Axis2D.Y, 0);
    }

    static bool IsSame(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < Same;
}
