namespace Brask.Extenders;

/// <summary>Makes one routine out of others, of waits and of calls. Nothing begins before somebody runs the result.</summary>
public static class IEnumeratorExtender
{
    /// <summary>One frame.</summary>
    public static IEnumerator GetEmpty()
    {
        yield return null;
    }

    public static IEnumerator Append(this IEnumerator? routine, params IEnumerator?[] routines)
    {
        yield return routine;
        foreach (var next in routines) yield return next;
    }

    public static IEnumerator Append(this IEnumerator? routine, Action action)
    {
        yield return routine;
        action();
    }

    public static IEnumerator Append<T>(this IEnumerator? routine, T param, Action<T> action) => routine.Append(() => action(param));

    public static IEnumerator AppendDelay(this IEnumerator? routine, float seconds)
    {
        yield return routine;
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

    public static IEnumerator Track(this IEnumerator? routine, RoutineTracker tracker)
    {
        tracker.State = RoutineState.Working;
        yield return routine;
        tracker.State = RoutineState.Finished;
    }

    /// <summary>The last thing that the routine hands out is its result. Numbers are waits as everywhere, also that one.</summary>
    public static IEnumerator Track<TResult>(this IEnumerator? routine, RoutineTracker<TResult> tracker)
    {
        tracker.State = RoutineState.Working;
        object? last = null;
        while (routine?.MoveNext() == true)
        {
            last = routine.Current;
            yield return last is null or IEnumerator or IWait or Routine or float or int or double ? last : null;
        }
        if (last is not TResult result) throw new InvalidCastException($"Return value is not type of {typeof(TResult).Name}");
        tracker.Result = result;
        tracker.State = RoutineState.Finished;
    }

    public static RoutineTracker GetTrack(this IEnumerator? routine)
    {
        var tracker = new RoutineTracker();
        tracker.RoutineTarget = routine.Track(tracker);
        return tracker;
    }

    public static RoutineTracker<TResult> GetTrack<TResult>(this IEnumerator? routine)
    {
        var tracker = new RoutineTracker<TResult>();
        tracker.RoutineTarget = routine.Track<TResult>(tracker);
        return tracker;
    }
}
