namespace ZUB;

/// <summary>
/// Work for the next frame, before all updates. The only entry that other threads may use. It also saves the
/// remembered values at most once a frame.
/// </summary>
public class NextFrameCall : AgentObject<NextFrameCall>
{
    sealed class State
    {
        public readonly List<Action> queue = new(8), buffer = new(8);
        public volatile bool pending;
        public required World World;
    }

    static readonly PerRun<State> state = new(() => new() { World = World.Current });

    public static void Add(Action action)
    {
        if (ValidateCall(action)) Enqueue(state.Value, action, once: false);
    }

    /// <summary>Hands calls to this game. For services with threads of their own, which do not know whose game they belong to.</summary>
    public static Action<Action> ForThisGame()
    {
        var s = state.Value;
        return action => Enqueue(s, action, once: false);
    }

    /// <summary>Does nothing when an equal call is waiting already.</summary>
    public static void AddOneTimeCall(Action action)
    {
        if (ValidateCall(action)) Enqueue(state.Value, action, once: true);
    }

    public static bool Contains(Action action)
    {
        var s = state.Value;
        lock (s.queue) return s.queue.Contains(action);
    }

    /// <summary>However many services ask in one frame, the values are saved once.</summary>
    public static void SavePrefs() => AddOneTimeCall(World.Current.Saved.SaveSoon);

    public static bool ValidateCall(Action? action)
    {
        if (action != null) return true;
        Log.Error("NextFrameCall Please remove call to empty Action");
        return false;
    }

    static void Enqueue(State s, Action action, bool once)
    {
        lock (s.queue)
        {
            if (once && s.queue.Contains(action)) return;
            s.queue.Add(action);
            if (s.pending) return;
            s.pending = true;
        }
        s.World.NextFrame(() => RunAll(s));
    }

    static void RunAll(State s)
    {
        lock (s.queue)
        {
            s.buffer.AddRange(s.queue);
            s.queue.Clear();
            s.pending = false;
        }
        for (int i = 0; i < s.buffer.Count; i++)
            try { s.buffer[i](); }
            catch (Exception e) { Utils.LogException(e, "NextFrameCall"); }
        s.buffer.Clear();
    }
}
