namespace Airport.Classic;

/// <summary>The family of the present scene, by name.</summary>
public sealed class PersContainer1
{
    static readonly PerRun<PersContainer1?> instanse = new();
    readonly Dictionary<string, Character1> collection = [];

    public static PersContainer1 Instanse => instanse.Value ??= new();

    public IReadOnlyDictionary<string, Character1> PersCollection => collection;
    public void Add(string name, Character1 pers) => collection[name] = pers;

    /// <summary>One of the four, or null.</summary>
    public Character1? Extract(string? pers) => pers is "Loffa" or "Kavuk" or "WumpoPapa" or "WumpoMama" ? collection.GetValueOrDefault(pers) : null;

    /// <summary>The next one who asks gets an empty one.</summary>
    public void Dispose() => instanse.Value = null;
}
