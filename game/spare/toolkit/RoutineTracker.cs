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
