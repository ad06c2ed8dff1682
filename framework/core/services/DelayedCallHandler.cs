namespace ZUB;

/// <summary>Calls after a time, once or again and again.</summary>
public static class DelayedCallHandler
{
    /// <summary>After real seconds, which also pass during a pause.</summary>
    /// <param name="undestroyable">Off: a change of scene drops the call.</param>
    public static Routine DelayedCall(Action callback, float t, bool undestroyable = true) => Begin(callback, t, false, true, undestroyable);
    public static Routine DelayedCallScaled(Action callback, float t, bool undestroyable = true) => Begin(callback, t, false, false, undestroyable);
    public static void StopDelayedCall(Routine? call) => RoutineHandler.Stop(call);

    /// <summary>A call that comes sooner than the next frame is simply made then, and cannot be stopped.</summary>
    public static Routine? Invoke(this object any, Action callback, float time, bool realtime = false, bool undestroyable = false)
    {
        ArgumentNullException.ThrowIfNull(callback);
        if (time >= Time.Delta) return Begin(callback, time, false, realtime, undestroyable);
        NextFrameCall.Add(callback);
        return null;
    }

    public static Routine InvokeRepeating(this object any, Action callback, float repeat_rate, bool realtime = false, bool undestroyable = false)
    {
        ArgumentNullException.ThrowIfNull(callback);
        if (repeat_rate <= 0) throw new ArgumentException("cannot be zero", nameof(repeat_rate));
        return Begin(callback, repeat_rate, true, realtime, undestroyable);
    }

    static Routine Begin(Action callback, float time, bool repeating, bool realtime, bool undestroyable) =>
        RoutineHandler.Start(new RoutineHandler.Wait(time, callback, repeating, realtime), !undestroyable)!;
}
