namespace ZUB;

/// <summary>
/// A service that lives once: the first of its kind to wake is the agent, a later one takes itself away. It is made
/// on first need.
/// </summary>
public abstract class AgentObject<T> : Component where T : AgentObject<T>
{
    // one for each kind of service
    static readonly PerRun<T?> living = new();

    protected static T? agent { get => living.Value; set => living.Value = value; }

    public static T? Instance => agent.Alive() ? agent : null;

    protected override void OnWake() => BecomeAgent();

    /// <summary>False when there is an agent already; this one then goes.</summary>
    protected bool BecomeAgent()
    {
        if (Instance != null && Instance != this)
        {
            base.Destroy();
            return false;
        }
        agent = (T)this;
        return true;
    }

    protected override void OnDestroy()
    {
        if (agent == this) agent = null;
    }

    /// <summary>Makes sure there is an agent. Its kind is made with <c>new</c> and put on the container.</summary>
    public static void CheckAgent()
    {
        if (Instance == null) ServiceContainer.containerObject.Add(Activator.CreateInstance<T>());
    }

    /// <summary>Makes sure there is an agent, from a template. Answers false when there is no such template.</summary>
    public static bool CheckAgent(string template_path) => Instance != null || Made(ServiceContainer.Instantiate(template_path), template_path);
    public static bool CheckUIAgent(string template_path, bool add_beginning = false) =>
        Instance != null || Made(ServiceContainer.InstantiateUI(template_path, add_beginning), template_path);

    static bool Made(Node? copy, string path)
    {
        if (copy == null) Log.Warning($"{typeof(T).FullName}: no template was found at {path}");
        return copy != null;
    }

    public static void Destroy(Node obj, float delay = 0)
    {
        if (obj == ServiceContainer.containerObject)
        {
            Log.Error("It is impossible to destroy a service container!");
            return;
        }
        if (delay <= 0) obj.Destroy();
        else DelayedCallHandler.DelayedCallScaled(obj.Destroy, delay);
    }

    public static implicit operator bool(AgentObject<T>? a) => a.Alive();
}
