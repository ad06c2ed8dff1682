namespace Airport.BaggageClaim;

/// <summary>Things that wait, switched off, until somebody needs one. Whoever waits longest comes first.</summary>
public abstract class GenericObjectPool<T> : Component where T : Component
{
    static readonly Living<GenericObjectPool<T>> instance = new();
    public static GenericObjectPool<T> Instance => instance.Value!;

    /// <summary>Makes more when all are out; without it they are all there are.</summary>
    public Template<T>? template;
    readonly Queue<T> objects = new();

    protected override void OnWake() => instance.Value = this;

    /// <summary>null: all are out, and there is no template.</summary>
    public T? Get()
    {
        if (objects.Count == 0) AddObjects(1);
        return objects.TryDequeue(out var next) ? next : null;
    }

    public void ReturnToPool(T obj)
    {
        obj.Node.On = false;
        objects.Enqueue(obj);
    }

    public void AddExistingObjects(IEnumerable<T> objects)
    {
        foreach (var obj in objects) ReturnToPool(obj);
    }

    public void AddObjects(int count)
    {
        for (int i = 0; i < count && template != null; i++) AddObject(template);
    }

    public void AddObject(Template<T> obj) => objects.Enqueue(obj.Copy(on: false));
}
