namespace FlightControl;

/// <summary>Something that is shown again and again in place of being made anew.</summary>
public abstract class PoolObject : Component
{
    /// <summary>Its place in the pool.</summary>
    public int InstanceKey;

    /// <summary>It is about to be shown again.</summary>
    public virtual void OnObjectReuse() { }
    public void PutAway() => Node.On = false;
}

/// <summary>One copy in the pool.</summary>
public sealed class ObjectInstance
{
    readonly PoolObject? poolObjectScript;

    public Node InstanceObject { get; }

    public ObjectInstance(Node instance)
    {
        InstanceObject = instance;
        poolObjectScript = instance.Get<PoolObject>();
        instance.On = false;
    }

    public void Reuse(Vector2 position, float angle)
    {
        poolObjectScript?.OnObjectReuse();
        InstanceObject.On = true;
        (InstanceObject.Place, InstanceObject.Angle) = (position, angle);
    }

    public void Hide(Vector2 position, float angle)
    {
        poolObjectScript?.PutAway();
        (InstanceObject.Place, InstanceObject.Angle) = (position, angle);
    }

    public void SetParent(Node parent) => InstanceObject.SetParent(parent);
}

/// <summary>Makes all planes of a level at its start; afterwards they are only shown, moved and hidden.</summary>
public sealed class PoolManager : Component
{
    static readonly Living<PoolManager> instance = new();
    /// <summary>Every copy of a run has a key of its own, also those of later levels.</summary>
    static readonly PerRun<int> tmpKey = new();

    readonly Dictionary<int, ObjectInstance> poolDictionary = [];

    public static PoolManager? Instance => instance.Value;

    protected override void OnWake() => instance.Value = this;

    public List<ObjectInstance> CreatePool<T>(Template<T> template, Node parent, int poolSize) where T : PoolObject
    {
        var made = new List<ObjectInstance>();
        for (int i = 0; i < poolSize; i++)
        {
            var copy = template.Copy(parent, on: false);
            copy.InstanceKey = tmpKey.Value++;
            made.Add(poolDictionary[copy.InstanceKey] = new(copy.Node));
        }
        return made;
    }

    /// <summary>Shows a copy at a place. One that is not of this pool stays as it is.</summary>
    public void ReuseObject(PoolObject pooled, Vector2 position, float angle) => poolDictionary.GetValueOrDefault(pooled.InstanceKey)?.Reuse(position, angle);
    /// <inheritdoc cref="ReuseObject"/>
    public void HideToPull(PoolObject pooled, Vector2 position, float angle) => poolDictionary.GetValueOrDefault(pooled.InstanceKey)?.Hide(position, angle);
}
