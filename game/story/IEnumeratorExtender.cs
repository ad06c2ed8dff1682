/*
 * Builds sequences as iterators that yield their parts in order. Whoever steps the result must
 * finish a yielded routine or wait before asking for the next, since the order rests on that
 * alone. The RunWithDelay and RunWhenCondition methods only choose a wait and pass it to After,
 * which puts it in front.
 */
namespace Brask.Extenders;

/// <summary>Makes one routine out of others, of waits and of calls. Nothing begins before somebody runs the result.</summary>
public static partial class IEnumeratorExtender
{
    /// <summary>One frame.</summary>
    public static IEnumerator GetEmpty()
    {
        yield return null;
    }

    /// <summary>
    /// A null routine is yielded as null, which costs a frame as in GetEmpty.
    /// </summary>
    public static IEnumerator Append(this IEnumerator? routine, params IEnumerator?[] routines)
    {
        yield return routine;
        foreach (var next in routines) yield return next;
    }

    public static IEnumerator Append(this IEnumerator? routine, Action action)
    {
        yield return routine;
        // Runs only when the sequence is stepped again after the routine; if it is dropped before,
        // the action never happens.
        action();
    }

    public static IEnumerator Append<T>(this IEnumerator? routine, T param, Action<T> action) => routine.Append(() => action(param));

    public static IEnumerator AppendDelay(this IEnumerator? routine, float seconds)
    {
        yield return routine;
        // This wait is created once the routine is through, whereas RunWithDelay creates its own
        // at the call.
        yield return Wait.Seconds(seconds);
    }

    public static IEnumerator RunWithDelay(float seconds, IEnumerator? routine) => After(Wait.Seconds(seconds), routine);
    public static IEnumerator RunWithDelay(float seconds, Action action) => After(Wait.Seconds(seconds), action);

    public static IEnumerator RunWhenConditionBecomeTrue(this IEnumerator? routine, Func<bool> waitCondotion) => After(Wait.Until(waitCondotion), routine);
    public static IEnumerator RunWhenConditionBecomeTrue(this Action action, Func<bool> waitCondotion) => After(Wait.Until(waitCondotion), action);
    public static IEnumerator RunWhenConditionBecomeFalse(this IEnumerator? routine, Func<bool> waitCondotion) => After(Wait.While(waitCondotion), routine);
    public static IEnumerator RunWhenConditionBecomeFalse(this Action action, Func<bool> waitCondotion) => After(Wait.While(waitCondotion), action);

    static IEnumerator After(IWait wait, IEnumerator? routine)
    {
        yield return wait;
        yield return routine;
    }

    static IEnumerator After(IWait wait, Action action)
    {
        yield return wait;
        action();
    }
}
