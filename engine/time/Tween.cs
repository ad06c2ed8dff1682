namespace Engine;

public enum LoopKind
{
    /// <summary>Each round starts where the first one started.</summary>
    Restart,
    /// <summary>There and back; the way back counts as a round.</summary>
    BackAndForth,
    /// <summary>Each round goes on where the last one ended.</summary>
    Adding,
}

/// <summary>
/// A change over time. It belongs to a thing and dies silently with it, takes its start value when it first runs,
/// and never ends inside the call that made it. Of two on one value the later one wins. A routine can wait for it.
/// </summary>
public abstract class Tween : IWait
{
    internal Node? Owner;
    Ease ease = Eases.OutQuad;
    LoopKind loopKind;
    int rounds = 1;
    float delay;
    double elapsed;
    bool real, started, paused;
    Action? onStart, onDone, onKilled, onStep;

    public float Seconds { get; protected set; }
    public object? Id { get; private set; }
    /// <summary>It still has something to do.</summary>
    public bool IsActive { get; private set; } = true;
    public bool IsOver => !IsActive;
    internal bool InSequence;
    internal bool HasBegun => started;

    /// <summary>The length with all rounds and the delay.</summary>
    internal float FullLength => delay + Seconds * (rounds < 0 ? 1 : rounds);

    // ---- how it runs

    public Tween With(Ease ease) { this.ease = ease; return this; }
    /// <param name="times">-1: for ever.</param>
    public Tween Loop(int times = -1, LoopKind kind = LoopKind.Restart) { rounds = times == 0 ? 1 : times; loopKind = kind; return this; }
    public Tween After(float seconds) { delay = seconds; return this; }
    /// <summary>Runs on real time, also during a pause.</summary>
    public Tween Real(bool on = true) { real = on; return this; }
    public Tween Named(object id) { Id = id; return this; }
    public Tween OnStart(Action call) { onStart += call; return this; }
    public Tween OnStep(Action call) { onStep += call; return this; }
    public Tween OnDone(Action call) { onDone += call; return this; }
    /// <summary>Called whenever it ends, also when it is killed.</summary>
    public Tween OnKilled(Action call) { onKilled += call; return this; }
    public Tween Pause(bool on = true) { paused = on; return this; }

    /// <summary>Ends it. Its goal is reached and "done" is called only if asked for.</summary>
    public void Kill(bool complete = false)
    {
        if (!IsActive) return;
        if (complete && rounds > 0) { Begin(); Show(1, rounds - 1); Finish(); }
        else End();
    }

    /// <summary>Puts the start value back and waits there.</summary>
    public void Rewind()
    {
        if (started) Show(0, 0);
        elapsed = 0;
        paused = true;
    }

    // ---- what the kinds do

    /// <summary>Takes the start value.</summary>
    protected abstract void Capture();
    /// <summary>Writes the value: 0 is the start, 1 the goal; <paramref name="added"/> whole ways lie behind it already.</summary>
    protected abstract void Apply(float share, int added);

    internal void Step(Clock clock)
    {
        if (paused || !IsActive) return;
        Seek(elapsed);
        elapsed += real ? clock.RealDelta : clock.Delta;
    }

    /// <summary>Shows the moment that lies so many seconds after the start, delay included.</summary>
    internal void Seek(double time)
    {
        time -= delay;
        if (time < 0 || !IsActive) return;
        Begin();
        if (!IsActive) return;
        int now = Seconds <= 0 ? (rounds < 0 ? 0 : rounds) : (int)((time + 1e-6) / Seconds);
        bool done = rounds > 0 && now >= rounds;
        if (done) Show(1, rounds - 1);
        else Show(Seconds <= 0 ? 1 : (float)Math.Clamp(time / Seconds - now, 0, 1), now);
        onStep?.Invoke();
        if (done) Finish();
    }

    /// <summary>A sequence plays a part again: the same start value, from the beginning.</summary>
    internal virtual void Again() { IsActive = true; elapsed = 0; }

    void Begin()
    {
        if (started) return;
        started = true;
        onStart?.Invoke();
        if (IsActive) Capture();
    }

    void Show(float t, int round)
    {
        bool back = loopKind == LoopKind.BackAndForth && round % 2 == 1;
        Apply(ease(back ? 1 - t : t), loopKind == LoopKind.Adding ? round : 0);
    }

    void Finish()
    {
        if (!IsActive) return;
        IsActive = false;
        onDone?.Invoke();
        if (!IsActive) onKilled?.Invoke();
    }

    void End()
    {
        IsActive = false;
        onKilled?.Invoke();
    }

    internal void DieSilently() => IsActive = false;

    // ---- all of a game

    /// <summary>Kills the single tweens that belong to a thing; parts of a sequence live and die with the sequence.</summary>
    public static void Kill(Node owner, bool complete = false) => World.Current.Tweens.Kill(t => t.Owner == owner && t is not Sequence, complete);
    /// <summary>Kills all that moves in a scene, and nothing of the services that outlive it.</summary>
    public static void Kill(Scene scene) => World.Current.Tweens.Kill(t => t.Owner?.Scene == scene, complete: false);
    public static void Kill(object id, bool complete = false) => World.Current.Tweens.Kill(t => id.Equals(t.Id), complete);
    public static bool IsRunning(Node owner) => World.Current.Tweens.Any(t => t.Owner == owner);

    /// <summary>A change of any value that can be read, written and mixed.</summary>
    public static Tween Of<T>(Node owner, Func<T> get, Action<T> set, T goal, float seconds, Func<T, T, float, T> mix) =>
        Start(new ValueTween<T>(get, set, goal, mix) { Seconds = seconds, Owner = owner });

    public static Tween Of(Node owner, Func<float> get, Action<float> set, float goal, float seconds) =>
        Of(owner, get, set, goal, seconds, static (a, b, t) => a + (b - a) * t);

    /// <summary>Calls back with 0 to 1.</summary>
    public static Tween Share(Node owner, Action<float> set, float seconds) => Of(owner, () => 0f, set, 1f, seconds);

    internal static Tween Start(Tween tween)
    {
        World.Current.Tweens.Add(tween);
        return tween;
    }
}

/// <summary>Goes from where the value is to a goal.</summary>
sealed class ValueTween<T>(Func<T> get, Action<T> set, T goal, Func<T, T, float, T> mix) : Tween
{
    T start = default!;

    protected override void Capture() => start = get();

    protected override void Apply(float share, int added) => set(mix(start, goal, share + added));
}

/// <summary>All tweens of a game.</summary>
sealed class Tweens
{
    readonly List<Tween> all = [];

    public void Add(Tween t) => all.Add(t);
    public bool Any(Predicate<Tween> which) => all.Exists(t => t is { IsActive: true, InSequence: false } && which(t));

    public void Kill(Predicate<Tween> which, bool complete)
    {
        for (int i = 0, n = all.Count; i < n; i++)
            if (all[i] is { IsActive: true, InSequence: false } t && which(t)) t.Kill(complete);
    }

    public void Step(Clock clock)
    {
        for (int i = 0, n = all.Count; i < n; i++)
        {
            var t = all[i];
            if (!t.IsActive || t.InSequence) continue;
            if (t.Owner is { IsDestroyed: true }) { t.DieSilently(); continue; }
            try { t.Step(clock); }
            catch (Exception e)
            {
                Log.Error($"a tween of {t.Owner} threw", e);
                t.DieSilently();
            }
        }
        all.RemoveAll(static t => !t.IsActive || t.InSequence);
    }
}
