namespace Engine;

/// <summary>One state of an <see cref="Animator"/>: what it shows over its length.</summary>
public sealed class AnimatedState
{
    /// <summary>Shows a moment; 0 is the start and 1 the end.</summary>
    public Action<float>? Show { get; init; }
    public float Seconds { get; init; } = 1;
    public bool Loop { get; init; }
    /// <summary>The state that follows by itself when this one has ended.</summary>
    public string? Next { get; init; }
    /// <summary>It plays on for so many seconds before another state follows.</summary>
    public float Leaving { get; init; }
    /// <summary>Called when so many seconds of the state have passed, in every round.</summary>
    public (float At, Action Call)[] Events { get; init; } = [];
    public Action? OnEnter { get; init; }

    internal float Share(float played) => Loop ? played % 1 : Math.Min(1, played);
}

/// <summary>
/// A small state machine for things that move in fixed ways: doors, cards, belts. Scenes set switches, numbers and
/// triggers by name; rules say which state follows.
/// </summary>
public sealed class Animator : Component
{
    readonly record struct Rule(string? From, string To, string? Trigger, Func<Animator, bool>? When);

    readonly Dictionary<string, float> values = [];
    readonly HashSet<string> triggers = [];
    readonly List<Rule> rules = [];
    double time, leavesAt;
    string? following;
    /// <summary>Its last pose was shown: whoever moves the thing now may do so.</summary>
    bool rests;

    public Dictionary<string, AnimatedState> States { get; init; } = [];
    /// <summary>The state it wakes in.</summary>
    public string? First { get; init; }
    public string? Current { get; private set; }
    /// <summary>How many states have begun so far, also the same one again.</summary>
    public int Begun { get; private set; }
    /// <summary>Another state will follow, see <see cref="AnimatedState.Leaving"/>.</summary>
    public bool IsInTransition => following != null;
    public float Speed = 1;
    /// <summary>Runs on real time, also during a pause.</summary>
    public bool Real;

    /// <summary>How often the state has played; grows past 1 in a loop.</summary>
    public float Progress => Current != null && States[Current].Seconds > 0 ? (float)(time / States[Current].Seconds) : 1;
    public float LengthOf(string state) => States.TryGetValue(state, out var s) ? s.Seconds : 0;

    protected internal override Component Twin()
    {
        var twin = new Animator { First = First, States = States };
        twin.rules.AddRange(rules);
        return twin;
    }

    /// <param name="from">null: from any state.</param>
    public Animator On(string trigger, string to, string? from = null) { rules.Add(new(from, to, trigger, null)); return this; }
    /// <inheritdoc cref="On"/>
    public Animator When(Func<Animator, bool> condition, string to, string? from = null) { rules.Add(new(from, to, null, condition)); return this; }

    public void Trigger(string name) { if (!IsActive) triggers.Clear(); triggers.Add(name); Decide(); }
    public void Set(string name, bool value) => Set(name, value ? 1f : 0f);
    public void Set(string name, float value) { values[name] = value; Decide(); }
    public bool GetBool(string name) => GetNumber(name) != 0;
    public float GetNumber(string name) => values.GetValueOrDefault(name);

    /// <summary>Goes to a state at once, at a share of its length. An unknown one changes nothing.</summary>
    public void Play(string state, float at = 0)
    {
        following = null;
        if (!States.TryGetValue(state, out var s)) { Log.Once($"{this} has no state \"{state}\""); return; }
        Current = state;
        Begun++;
        time = at * s.Seconds;
        rests = false;
        s.OnEnter?.Invoke();
        if (Current == state) s.Show?.Invoke(s.Share(at));
    }

    protected internal override void OnEnable()
    {
        if (Current == null && First != null) Play(First);
        Decide();
    }

    protected internal override void OnUpdate()
    {
        if (Current == null) return;
        string name = Current;
        var state = States[name];
        double before = time;
        time += (Real ? Time.RealDelta : Time.Delta) * Speed;
        if (time == before) return;
        float share = state.Seconds <= 0 ? 1 : (float)(time / state.Seconds);
        if (!rests)
        {
            rests = !state.Loop && share >= 1;
            state.Show?.Invoke(state.Share(share));
        }
        foreach (var (at, call) in state.Events)
            if (Passed(at, before, state))
            {
                call();
                if (Current != name) return;
            }
        if (following != null)
        {
            if (time >= leavesAt) Play(following);
        }
        else if (share >= 1 && state is { Loop: false, Next: not null }) Follow(state.Next);
        else Decide();
    }

    void Follow(string state)
    {
        float rest = Current == null ? 0 : States[Current].Leaving;
        if (rest <= 0) Play(state);
        else (following, leavesAt) = (state, time + rest);
    }

    bool Passed(float at, double before, AnimatedState state)
    {
        if (!state.Loop || state.Seconds <= 0) return before <= at && time > at;
        return Math.Floor((time - at) / state.Seconds) > Math.Floor((before - at) / state.Seconds) && time >= at;
    }

    void Decide()
    {
        if (!IsActive || following != null) return;      // a switched-off one holds its pose
        foreach (var (from, to, trigger, when) in rules)
        {
            if (from != null && from != Current) continue;
            // a condition that stays true does not start its state again and again; a trigger does
            if (trigger != null ? !triggers.Remove(trigger) : to == Current || !when!(this)) continue;
            Follow(to);
            return;
        }
    }
}
