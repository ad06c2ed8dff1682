namespace Engine;

/// <summary>
/// Something a routine can wait for. It is asked once a frame, for the first time in the frame after the one in
/// which the wait began.
/// </summary>
public interface IWait
{
    void Begin() { }
    bool IsOver { get; }
}

/// <summary>What a routine can <c>yield return</c>, besides null (the next frame), a number (scaled seconds) and another routine.</summary>
public static class Wait
{
    /// <summary>Scaled seconds; 0 or less is the next frame.</summary>
    public static IWait Seconds(float seconds) => new TimeWait(seconds, false);
    /// <summary>Real seconds: they also pass while the game is paused.</summary>
    public static IWait RealSeconds(float seconds) => new TimeWait(seconds, true);
    public static IWait Until(Func<bool> condition) => new Condition(condition, true);
    public static IWait While(Func<bool> condition) => new Condition(condition, false);
    /// <summary>The end of this very frame.</summary>
    public static readonly object EndOfFrame = new();
    /// <summary>The next fixed step.</summary>
    public static readonly object FixedStep = new();

    sealed class TimeWait(float seconds, bool real) : IWait
    {
        double end;
        static double Now(bool real) => real ? Time.RealNow : Time.Now;
        public void Begin() => end = Now(real) + seconds - 1e-6;
        public bool IsOver => Now(real) >= end;
    }

    sealed class Condition(Func<bool> condition, bool wanted) : IWait
    {
        public bool IsOver => condition() == wanted;
    }
}
