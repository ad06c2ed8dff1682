using System.Collections.Concurrent;

namespace Engine;

public sealed record WorldOptions
{
    /// <summary>null: nothing but empty scenes.</summary>
    public ISceneSource? Scenes { get; init; }
    /// <summary>What the game remembers. Without a file it ends with the run.</summary>
    public SavedValues Saved { get; init; } = new(null);
    public int Seed { get; init; } = 1;
    /// <summary>Names of the sorting layers, back to front.</summary>
    public IReadOnlyList<string> Layers { get; init; } = ["Default"];
    /// <summary>Size of the first picture in pixels.</summary>
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    /// <summary>Off for tests that never look: no picture is read beforehand.</summary>
    public bool Draws { get; init; } = true;
    /// <summary>Played faster than the clock: the game then stands still while pictures are read in the background.</summary>
    public bool IsFast { get; init; }
    public Platform Platform { get; init; } = new();
}

/// <summary>One running game: its clock, its scenes, its input, and the order in which everything happens.</summary>
public sealed partial class World
{
    [ThreadStatic] static World? current;
    // reaches the threads that this game starts, and leaves them with its work
    static readonly AsyncLocal<World?> handedOn = new(change => current = change.CurrentValue);
    static int slots;

    object?[] runValues = new object?[64];
    long numbers;
    readonly ConcurrentQueue<Action> nextFrame = new();
    readonly List<Component> starting = [], newcomers = [], updating = [];
    readonly List<Node> dyingNodes = [];
    readonly List<Component> dyingComponents = [];

    /// <summary>The game that runs on this thread. Without one, an empty one is made, so that small things work alone.</summary>
    public static World Current
    {
        get => current ??= new World(new() { Draws = false });
        private set => handedOn.Value = current = value;
    }

    public WorldOptions Options { get; }
    public Clock Clock { get; } = new();
    public Stage Scenes { get; }
    public Input Input { get; }
    public Colliders Colliders { get; } = new();
    public SavedValues Saved => Options.Saved;
    public Background Background { get; } = new();
    internal Routines Routines { get; } = new();
    internal DelayedCalls Calls { get; } = new();
    internal Tweens Tweens { get; } = new();

    /// <summary>Once a frame, after the updates, with the real seconds that passed: sound moves on.</summary>
    public event Action<float>? Ticked;
    /// <summary>The game ends; last chance to put something by.</summary>
    public event Action? Closing;
    /// <summary>Somebody asked the program to end.</summary>
    public bool QuitAsked { get; private set; }

    public World(WorldOptions options)
    {
        Current = this;
        Options = options;
        Input = new(this);
        Screen = new(options.Width, options.Height);
        Scenes = new(this);
        Scenes.Open();
    }

    /// <summary>Makes this the game of the calling thread (tests play several).</summary>
    public void Enter() => Current = this;

    public void Quit() => QuitAsked = true;

    /// <summary>Ends the game: everything is destroyed, saved values are written.</summary>
    public void Close()
    {
        Events.Tell(Closing, heard => heard(), "the end of the game");
        foreach (var scene in Scenes.Loaded.ToArray()) DestroyNow(scene.Root);
        DestroyNow(Scenes.Kept.Root);
        Saved.Save();
        if (current == this) handedOn.Value = current = null;
    }

    /// <summary>Runs on the game's thread at the next frame, before all updates. May be called from any thread.</summary>
    public void NextFrame(Action call) => nextFrame.Enqueue(call);

    // ---- time

    /// <summary>One frame: a sixtieth of a second of play.</summary>
    public void Frame()
    {
        Clock.NextFrame();
        StartNewcomers();
        Input.Step();
        while (Clock.TakeFixedStep())
        {
            ForAll(Moments.FixedUpdate);
            Routines.StepPhase(Wait.FixedStep);
        }
        for (int i = nextFrame.Count; i > 0 && nextFrame.TryDequeue(out var call); i--)
            Try(call, "a call for the next frame");
        StartNewcomers();
        ForAll(Moments.Update);
        Events.Tell(Ticked, static heard => heard(Time.RealDelta), "the clock");
        Routines.Step(Clock.Frame);
        Calls.Step(Clock);
        Tweens.Step(Clock);
        ForAll(Moments.LateUpdate);
        Input.AfterUpdates();
        Routines.StepPhase(Wait.EndOfFrame);
        Bury();
        Scenes.Step();
        Arrange();
        Saved.SaveSoon();
    }

    /// <summary>Rows and columns place their children last, so that no picture is drawn before they did.</summary>
    void Arrange()
    {
        // one that grows may change another above or below it
        for (int round = 0, changed = 1; round < 5 && changed > 0; round++)
        {
            changed = 0;
            for (int i = 0; i < Layouts.Count; i++)
                if (Layouts[i].ArrangeIfChanged()) changed++;
        }
    }

    void ForAll(Moments moment)
    {
        for (int i = 0; i < updating.Count; i++)
        {
            var c = updating[i];
            if ((c.Moments & moment) == 0 || !c.HasStarted || !c.IsEnabledNow) continue;
            try
            {
                if (moment == Moments.Update) c.OnUpdate();
                else if (moment == Moments.LateUpdate) c.OnLateUpdate();
                else c.OnFixedUpdate();
            }
            catch (Exception e) { Complain(c, moment.ToString(), e); }
        }
    }

    // a fault that comes back every frame is told once
    readonly HashSet<(Component, string)> complained = [];
    void Complain(Component c, string moment, Exception e)
    {
        if (complained.Add((c, moment + e.GetType().Name))) Log.Error($"{c} threw in {moment}", e);
    }

    static void Try(Action call, string what)
    {
        try { call(); }
        catch (Exception e) { Log.Error($"{what} threw", e); }
    }

    // ---- life of components

    internal void Wake(List<Component> components)
    {
        foreach (var c in components)
        {
            if (c.IsAwake || !c.Node.IsActive || c.IsDestroyed) continue;
            c.IsAwake = true;
            try { c.OnWake(); }
            catch (Exception e) { Complain(c, "waking", e); }
        }
        foreach (var c in components) Refresh(c);
    }

    /// <summary>Switches a component on or off as its own and its node's switches say.</summary>
    internal void Refresh(Component c)
    {
        bool now = c.IsAwake && c.IsActive;
        if (now == c.IsEnabledNow) return;
        c.IsEnabledNow = now;
        try { if (now) c.OnEnable(); else c.OnDisable(); }
        catch (Exception e) { Complain(c, now ? "enabling" : "disabling", e); }
        if (now && !c.HasStarted && !starting.Contains(c)) starting.Add(c);
    }

    void StartNewcomers()
    {
        for (int i = 0; i < starting.Count; i++)        // starting one may wake others
        {
            var c = starting[i];
            if (!c.IsEnabledNow || c.HasStarted) continue;
            c.HasStarted = true;
            if (c.Moments != Moments.None) newcomers.Add(c);
            try { c.OnStart(); }
            catch (Exception e) { Complain(c, "its first frame", e); }
        }
        starting.Clear();
        if (newcomers.Count == 0) return;
        updating.AddRange(newcomers);
        newcomers.Clear();
        updating.Sort(static (a, b) => a.Number.CompareTo(b.Number));
    }

    internal void ActivityChanged(Node node)
    {
        List<Component> on = [], off = [];
        node.Spread(on, off);
        foreach (var c in off)
        {
            Refresh(c);
            Routines.StopAll(c);
        }
        if (on.Count == 0) return;
        on.Sort(static (a, b) => a.WakeOrder != b.WakeOrder ? a.WakeOrder.CompareTo(b.WakeOrder) : a.Number.CompareTo(b.Number));
        Wake(on);
    }

    internal void Destroy(Node node) { if (!node.IsDestroyed) dyingNodes.Add(node); }
    internal void Destroy(Component c) { if (!c.IsDestroyed) dyingComponents.Add(c); }

    /// <summary>What was destroyed during the frame goes now.</summary>
    void Bury()
    {
        for (int i = 0; i < dyingNodes.Count; i++) DestroyNow(dyingNodes[i]);
        dyingNodes.Clear();
        for (int i = 0; i < dyingComponents.Count; i++)
        {
            var c = dyingComponents[i];
            if (c.IsDestroyed) continue;
            c.Enabled = false;
            End(c);
            c.Node?.Forget(c);
        }
        dyingComponents.Clear();
    }

    internal void DestroyNow(Node node)
    {
        if (node.IsDestroyed) return;
        node.On = false;        // disables and stops all below
        foreach (var n in node.Tree().ToArray())
            foreach (var c in n.Components.ToArray()) End(c);
        node.Leave();
    }

    void End(Component c)
    {
        if (c.IsDestroyed) return;
        Routines.StopAll(c);
        Calls.Cancel(c);
        if (c.IsAwake)
        {
            try { c.OnDestroy(); }
            catch (Exception e) { Complain(c, "its end", e); }
        }
        c.IsDestroyed = true;
        if (c.Moments != Moments.None) updating.Remove(c);
    }

    // ---- values of this run

    internal long NextNumber() => ++numbers;
    internal static int NextSlot() => Interlocked.Increment(ref slots) - 1;

    internal ref object? Slot(int slot)
    {
        if (slot >= runValues.Length) Array.Resize(ref runValues, Math.Max(slot + 1, runValues.Length * 2));
        return ref runValues[slot];
    }
}
