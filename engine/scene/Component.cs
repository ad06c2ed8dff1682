namespace Engine;

/// <summary>
/// What a node can do. A component lives through these moments, each of them optional:
/// wake (once, when its node is first active), enabled, first frame, updates, late updates, disabled, destroyed.
/// </summary>
public abstract class Component
{
    bool enabled = true;
    internal bool IsAwake, HasStarted, IsEnabledNow;
    internal readonly Moments Moments;
    internal readonly long Number;      // order of building

    protected Component()
    {
        Moments = MomentsOf.Type(GetType());
        Number = World.Current.NextNumber();
    }

    /// <summary>The node it sits on. A component made with <c>new</c> works without one until it needs the scene.</summary>
    public Node Node { get; internal set; } = null!;
    public bool IsDestroyed { get; internal set; }

    /// <summary>Switched on or off by itself; the node can be off nevertheless.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Node != null) World.Current.Refresh(this);
        }
    }

    /// <summary>It is switched on, and so is its node.</summary>
    public bool IsActive => enabled && !IsDestroyed && Node is { IsActive: true };

    /// <summary>Smaller numbers wake first; with the same number the order of building holds.</summary>
    protected internal virtual int WakeOrder => 0;

    /// <summary>Once, when the node is active for the first time, even if the component is switched off.</summary>
    protected internal virtual void OnWake() { }
    protected internal virtual void OnEnable() { }
    /// <summary>Before its first update. All components of a scene have woken by then.</summary>
    protected internal virtual void OnStart() { }
    protected internal virtual void OnFixedUpdate() { }
    protected internal virtual void OnUpdate() { }
    /// <summary>After all updates, routines and tweens of the frame.</summary>
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDisable() { }
    /// <summary>Only called if it ever woke.</summary>
    protected internal virtual void OnDestroy() { }

    // ---- routines and delayed calls

    /// <summary>
    /// Starts a routine. Its first stretch runs inside this call. It ends for good when the node is switched off or
    /// destroyed; switching off only the component does not touch it.
    /// </summary>
    public Routine Run(IEnumerator story)
    {
        if (Node is { IsActive: true } && !IsDestroyed) return World.Current.Routines.Start(this, story);
        Log.Warning($"{this} is switched off and starts no routine");
        var dead = new Routine(this, story);
        dead.Stop();
        return dead;
    }

    public void StopRoutines() => World.Current.Routines.StopAll(this);

    /// <summary>Calls back once, in scaled seconds (or real ones). Cancelled by <see cref="Cancel"/> or the component's end.</summary>
    public void After(float seconds, Action call, bool real = false) => World.Current.Calls.Add(this, call, seconds, 0, real);
    public void Every(float first, float seconds, Action call, bool real = false)
    {
        if (seconds <= 0) throw new ArgumentOutOfRangeException(nameof(seconds));
        World.Current.Calls.Add(this, call, first, seconds, real);
    }
    public void Cancel(Action call) => World.Current.Calls.Cancel(this, call);

    /// <summary>A new one of its kind, made as it was made. What can be set from outside is copied by <see cref="Copying"/>.</summary>
    protected internal virtual Component Twin() => (Component)Activator.CreateInstance(GetType())!;

    // ---- neighbours

    public T? Get<T>() where T : class => Node.Get<T>();

    /// <summary>Takes the component off its node at the end of the frame.</summary>
    public void Destroy() => World.Current.Destroy(this);

    public override string ToString() => Node == null ? GetType().Name : $"{GetType().Name} of \"{Node.Name}\"";
}

[Flags]
enum Moments { None = 0, FixedUpdate = 1, Update = 2, LateUpdate = 4 }

/// <summary>Which of the frequent moments a type listens to, so that nobody else is called every frame.</summary>
static class MomentsOf
{
    static readonly System.Collections.Concurrent.ConcurrentDictionary<Type, Moments> known = new();

    public static Moments Type(Type type) => known.GetOrAdd(type, static t =>
        (Has(t, nameof(Component.OnFixedUpdate)) ? Moments.FixedUpdate : 0) |
        (Has(t, nameof(Component.OnUpdate)) ? Moments.Update : 0) |
        (Has(t, nameof(Component.OnLateUpdate)) ? Moments.LateUpdate : 0));

    static bool Has(Type type, string method)
    {
        const System.Reflection.BindingFlags any = System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.Public | System.Reflection.BindingFlags.NonPublic;
        return type.GetMethod(method, any, [])?.DeclaringType != typeof(Component);
    }
}

public static class Aliveness
{
    /// <summary>
    /// Whether a thing is there and not destroyed. <c>is null</c> and <c>?.</c> cannot see that a thing was destroyed.
    /// </summary>
    public static bool Alive([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this Component? c) => c is { IsDestroyed: false };
    /// <inheritdoc cref="Alive(Component?)"/>
    public static bool Alive([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this Node? n) => n is { IsDestroyed: false };
}
