namespace ServiceLocator;

/// <summary>Marks what can be found through <see cref="Services1"/>.</summary>
public interface IService1;

/// <summary>The services of a scene, one for each type.</summary>
public sealed class Services1
{
    static readonly PerRun<Services1?> instance = new();
    readonly Dictionary<Type, IService1?> services = [];

    // The fifth letter is the Cyrillic one; callers write it like this.
    public static Services1 Instanсe => instance.Value ??= new();

    public void Add<T>(IService1? service)
    {
        if (service is not (null or T)) throw new ArgumentException($"Service <{service}> have not implemented interface: {typeof(T)} !");
        services.Add(typeof(T), service);
    }

    public T? Get<T>() where T : class =>
        services.TryGetValue(typeof(T), out var service) ? service as T : throw new InvalidOperationException($"Service <{typeof(T)}> is not registered !");

    public void Remove<T>() => services.Remove(typeof(T));
    public void Clear() => services.Clear();

    /// <summary>The next one who asks gets a new, empty locator.</summary>
    public void Dispose()
    {
        Clear();
        instance.Value = null;
    }
}

/// <summary>A component that is a service while it lives.</summary>
public abstract class AServices1 : Component
{
    protected abstract void InitAwake();
    protected abstract void InitStart();
    protected abstract void AssertVariables();
    protected abstract void RegisterService();
    protected abstract void DeregisterService();

    protected override void OnWake()
    {
        RegisterService();
        InitAwake();
    }

    protected override void OnStart()
    {
        AssertVariables();
        InitStart();
    }

    protected override void OnDestroy() => DeregisterService();
}
