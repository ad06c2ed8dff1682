using System.Diagnostics.CodeAnalysis;
using Game.FingerTutorials;

namespace Airport;

/// <summary>What the hand can show, as steps of a story.</summary>
static class FingerStories
{
    const float Rest = 0.5f;

    /// <param name="place">Asked until the end: the hand stays on what moves.</param>
    public static IEnumerator Tap(this FingerSkeleton finger, Func<Vector2> place, float speed)
    {
        finger.Show(place());
        var tap = finger.SetTapAnimation();
        if (speed > 0) tap.TimeScale = speed;
        for (float left = tap.Seconds / tap.TimeScale; left > 0; left -= Time.Delta)
        {
            yield return null;
            finger.Node.Place = place();
        }
        finger.Hide();
    }

    /// <returns>null: there is no such thing.</returns>
    [return: NotNullIfNotNull(nameof(thing))]
    public static IEnumerator? Tap(this FingerSkeleton finger, Node? thing)
    {
        finger.Aim = thing;
        return thing == null ? null : finger.Tap(() => PointingHand.PlaceOf(thing), 1);
    }

    /// <summary>Brings the first thing that is not there yet to its goal; null: all are.</summary>
    public static IEnumerator? DragNext(this FingerSkeleton finger, params Draggable[] things) =>
        Array.Find(things, t => !t.IsThere && t.IsActive) is { } next ? finger.Drag(next.Node, next.Goals[0]) : null;

    /// <summary>Drags a thing straight to where it belongs.</summary>
    public static IEnumerator Drag(this FingerSkeleton finger, Node thing, Node goal) =>
        finger.Drag(thing, PointingHand.PlaceOf(goal));

    public static IEnumerator Drag(this FingerSkeleton finger, Node thing, Vector2 goal)
    {
        finger.Aim = thing;
        return finger.Drag(PointingHand.PlaceOf(thing), seconds => finger.Line(goal, seconds));
    }

    /// <summary>Presses, goes a way, lifts off and rests.</summary>
    /// <param name="way">Gets the seconds in which the hand stays pressed.</param>
    public static IEnumerator Drag(this FingerSkeleton finger, Vector2 start, Func<float, IEnumerator> way)
    {
        finger.Show(start);
        yield return finger.SetTapDownAnimation().Seconds;
        yield return way(finger.SetTapDownIdleAnimation().Seconds);
        yield return finger.SetTapUpAnimation().Seconds;
        finger.SetEmptyAnimation();
        finger.Hide();
        yield return Rest;
    }

    public static IEnumerator Line(this FingerSkeleton finger, Vector2 to, float duration)
    {
        yield return finger.Node.MoveTo(to, duration);
    }

    /// <summary>Around a centre, from a point on the circle on.</summary>
    /// <param name="speed">Degrees a second; below 0 clockwise.</param>
    public static IEnumerator Circle(this FingerSkeleton finger, Vector2 centre, Vector2 from, float speed, float z, float duration)
    {
        float radius = Vector2.Distance(centre, from), angle = MathF.Atan2(from.Y - centre.Y, from.X - centre.X);
        for (float time = 0; time <= duration; time += Time.FixedDelta)
        {
            yield return Wait.FixedStep;
            var (sin, cos) = MathF.SinCos(angle + time * speed * MathF.PI / 180);
            finger.Node.Position = new(centre.X + radius * cos, centre.Y + radius * sin, z);
        }
    }
}
