using Brask.Extenders;

namespace Brask.InputManagement;

/// <summary>
/// Looks at one kind of input for all things that respond to it. There is one of each kind in a scene, made when the
/// first responder wakes; it sleeps while nobody responds.
/// </summary>
public abstract class InputChecker<TInputChecker, PCheckerParams> : Component where TInputChecker : InputChecker<TInputChecker, PCheckerParams>, new()
{
    static readonly Living<TInputChecker> _instance = new();

    HashSet<InputResponder<TInputChecker, PCheckerParams>> _subscribers = [];

    /// <summary>Seconds from one look to the next; 0: every frame.</summary>
    public float CheckPeriod;

    public static Node ControllsContainer => SceneObjectExtender.CreateIfNotExist("InputControllers").CreateIfNotExist("Global");

    public static TInputChecker Instance => _instance.Value ??= ControllsContainer.Add<TInputChecker>();

    public virtual void AddSubscribers(params InputResponder<TInputChecker, PCheckerParams>[] subscribers) => _subscribers.UnionWith(subscribers);
    public virtual void RemoveSubscribers(params InputResponder<TInputChecker, PCheckerParams>[] subscribers) => _subscribers.ExceptWith(subscribers);
    public virtual void CleanSubscription() => _subscribers = [];

    protected override void OnEnable() => Run(CheckControll());
    protected override void OnDisable() => StopRoutines();

    public virtual IEnumerator CheckControll()
    {
        while (true)
        {
            if (_subscribers.Count == 0) Enabled = false;
            ReadControll();
            if (CheckPeriod > 0) yield return CheckPeriod;
            else yield return null;
        }
    }

    /// <summary>Looks once, and calls whoever responds.</summary>
    public abstract void ReadControll();
}

/// <summary>Responds to one kind of input.</summary>
public abstract class InputResponder<TInputChecker, PCheckerParams> : Component where TInputChecker : InputChecker<TInputChecker, PCheckerParams>, new()
{
    public TInputChecker Checker { get; private set; } = null!;

    protected override void OnWake()
    {
        Checker = InputChecker<TInputChecker, PCheckerParams>.Instance;
        Checker.AddSubscribers(this);
        Checker.Enabled = true;
    }

    protected override void OnDestroy() => Checker.RemoveSubscribers(this);

    public abstract void OnStart(PCheckerParams param);
    public abstract void OnContinue(PCheckerParams param);
    public abstract void OnFinish(PCheckerParams param);
}
