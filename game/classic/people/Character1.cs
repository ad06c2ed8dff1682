namespace Airport.Classic;

/// <summary>
/// Somebody of the classic scenes. Nobody calls a character: an event with its name carries the state to go to, and
/// <see cref="Hooks"/> tell what that leads to. <see cref="ClassicPeople"/> makes them, docs/classic.md has the whole play.
/// </summary>
public abstract class Character1(string stateEvent) : Component
{
    readonly Dictionary<string, StateHook> made = [];
    string? seen;
    protected bool isSubscribe;

    public Animator Animator { get; private set; } = null!;
    public bool FacingRight;
    /// <summary>Units a second.</summary>
    public float Speed;
    protected StateController1? statesController;

    /// <summary>What happens in the states of the animator, by their names. A scene may add its own.</summary>
    public Dictionary<string, Func<StateHook>> Hooks { get; } = [];

    protected override void OnWake() => Animator = Node.Need<Animator>();
    protected override void OnEnable() => LogicSubscriptionListeners();

    protected override void OnStart()
    {
        FacingRight = true;
        Speed = 2;
        statesController = new(this, "IdleState");
    }

    protected override void OnUpdate()
    {
        statesController?.Execute();
        FollowAnimator();
    }

    protected override void OnDisable()
    {
        seen = null;
        StateHook[] ending = [.. made.Values];
        made.Clear();
        foreach (var hook in ending) hook.OnDestroy();
    }

    // ---- events

    protected virtual void LogicSubscriptionListeners()
    {
        if (!isSubscribe) SubscribeChangeState();
        isSubscribe = true;
    }

    protected void SubscribeChangeState()
    {
        EventsManager1.Instance.StartListening(stateEvent, ChangeStateBehaviour);
        EventsManager1.Instance.StartListening("ClearParent", AnnulParent);
    }

    public void ChangeStateBehaviour(string state) => statesController?.ChangeState(state);

    // ---- hooks

    void FollowAnimator()
    {
        string? now = Animator.Current;
        if (now == seen)
        {
            HookOf(now)?.OnStateUpdate();
            return;
        }
        var (left, entered) = (HookOf(seen), HookOf(now));
        seen = now;
        entered?.OnStateEnter();
        left?.OnStateExit();
    }

    StateHook? HookOf(string? state)
    {
        if (state == null || !Hooks.TryGetValue(state, out var make)) return null;
        if (made.TryGetValue(state, out var hook)) return hook;
        hook = made[state] = make();
        hook.Character = this;
        return hook;
    }

    // ---- movement

    public Vector2 GetDirection() => new(FacingRight ? 1 : -1, 0);
    public void Move() => Node.Place += GetDirection() * Speed * Time.Delta;

    /// <summary>Stays where it is seen.</summary>
    public void SetParent(Node parent) => Node.SetParent(parent);
    /// <inheritdoc cref="SetParent"/>
    public void AnnulParent() => Node.SetParent(null);
}
