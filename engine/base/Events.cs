namespace Engine;

static class Events
{
    /// <summary>Tells everybody who listens to an event. One who throws is logged; the rest still hear it, and the game goes on.</summary>
    public static void Tell<T>(T? listeners, Action<T> call, string what) where T : Delegate
    {
        foreach (T listener in Delegate.EnumerateInvocationList(listeners))
            try { call(listener); }
            catch (Exception e) { Log.Error($"a listener to {what} threw", e); }
    }
}
