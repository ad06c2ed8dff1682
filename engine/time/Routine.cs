namespace Engine;

/// <summary>A story told over many frames. Start one with <see cref="Component.Run"/>; another routine can wait for it.</summary>
public sealed class Routine : IWait
{
    readonly Stack<IEnumerator> calls = new();
    IWait? waitingFor;
    int since;
    List<Routine>? followers;

    internal readonly Component Owner;
    internal object? Phase;             // Wait.EndOfFrame or Wait.FixedStep while it waits for one of them

    public bool IsOver { get; private set; }
    public bool IsRunning => !IsOver;

    internal Routine(Component owner, IEnumerator story)
    {
        Owner = owner;
        calls.Push(story);
    }

    /// <summary>Ends it for good; what it was doing is left as it is.</summary>
    public void Stop()
    {
        if (IsOver) return;
        IsOver = true;
        // "finally" and "using" blocks of the story still run
        while (calls.TryPop(out var call)) (call as IDisposable)?.Dispose();
    }

    internal void Continue(int frame)
    {
        if (IsOver || Phase != null || frame <= since) return;
        if (waitingFor != null)
        {
            try { if (!waitingFor.IsOver) return; }
            catch (Exception e) { Log.Error($"a wait of {Owner} threw", e); }
            waitingFor = null;
        }
        Advance();
    }

    internal void Advance()
    {
        Phase = null;
        waitingFor = null;
        while (!IsOver)
        {
            if (!calls.TryPeek(out var story)) { End(); return; }
            bool more;
            try { more = story.MoveNext(); }
            catch (Exception e)
            {
                Log.Error($"a routine of {Owner} threw", e);
                Stop();
                Release();
                return;
            }
            if (IsOver) return;         // the story stopped itself
            if (!more) { calls.Pop(); continue; }
            since = World.Current.Clock.Frame;
            switch (story.Current)
            {
                case null: return;
                case IEnumerator nested: calls.Push(nested); continue;
                case Routine { IsOver: true }: continue;
                case Routine other: (other.followers ??= []).Add(this); waitingFor = other; return;
                case IWait wait: wait.Begin(); waitingFor = wait; return;
                case float seconds: waitingFor = Wait.Seconds(seconds); waitingFor.Begin(); return;
                case int seconds: waitingFor = Wait.Seconds(seconds); waitingFor.Begin(); return;
                case double seconds: waitingFor = Wait.Seconds((float)seconds); waitingFor.Begin(); return;
                case var phase when phase == Wait.EndOfFrame || phase == Wait.FixedStep: Phase = phase; return;
                default: Log.Error($"{Owner} waits for a {story.Current.GetType().Name}, which nobody can wait for"); return;
            }
        }
    }

    void End()
    {
        IsOver = true;
        Release();
    }

    // whoever waits for this one goes on in the same frame
    void Release()
    {
        if (followers == null) return;
        foreach (var f in followers)
            if (f.IsRunning && f.waitingFor == this) f.Advance();
        followers = null;
    }
}

/// <summary>All routines of a game, in the order in which they were started.</summary>
sealed class Routines
{
    readonly List<Routine> all = [];

    public Routine Start(Component owner, IEnumerator story)
    {
        var routine = new Routine(owner, story);
        all.Add(routine);
        routine.Advance();
        return routine;
    }

    public void Step(int frame)
    {
        for (int i = 0, n = all.Count; i < n; i++) all[i].Continue(frame);
        all.RemoveAll(static r => r.IsOver);
    }

    public void StepPhase(object phase)
    {
        for (int i = 0, n = all.Count; i < n; i++)
            if (all[i].Phase == phase && all[i].IsRunning) all[i].Advance();
    }

    public void StopAll(Component owner)
    {
        // stopping runs "finally" blocks, which may start or stop others
        for (int i = 0; i < all.Count; i++)
            if (all[i].Owner == owner) all[i].Stop();
    }
}
