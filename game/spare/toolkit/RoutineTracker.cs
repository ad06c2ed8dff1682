namespace Brask.Extenders;

public enum RoutineState { NotStarted, Working, Finished }

/// <summary>Tells how far a routine has got. Run its <see cref="RoutineTarget"/>; <see cref="IEnumeratorExtender.GetTrack"/> makes it.</summary>
public class RoutineTracker
{
    public IEnumerator? RoutineTarget;
    public RoutineState State;

    public bool IsRoutineFinished => State == RoutineState.Finished;
}

/// <summary>Also keeps what the routine ended with: the last thing that it handed out.</summary>
public sealed class RoutineTracker<TResult> : RoutineTracker
{
    TResult _result = default!;

    public TResult Result
    {
        get => IsRoutineFinished ? _result : throw new InvalidOperationException("Coroutine is not finished yet.");
        set => _result = value;
    }
}

public static partial class IEnumeratorExtender
{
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
