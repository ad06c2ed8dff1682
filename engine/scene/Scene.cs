namespace Engine;

/// <summary>A set of nodes that come and go together.</summary>
public sealed class Scene
{
    public string Name { get; }
    /// <summary>The node above all others; it is switched on while the scene plays.</summary>
    public Node Root { get; }
    public bool IsLoaded { get; internal set; }

    internal Scene(string name)
    {
        Name = name;
        Root = new(this, name);
    }

    /// <summary>The first active node of that name; with <paramref name="alsoInactive"/> also one that is switched off.</summary>
    public Node? Find(string name, bool alsoInactive = false) => Root.Tree(alsoInactive).FirstOrDefault(n => n.Name == name);

    public IEnumerable<T> All<T>(bool alsoInactive = false) where T : class => Root.GetAll<T>(alsoInactive);

    public override string ToString() => Name;
}

/// <summary>Knows the scenes of a game and builds them by name.</summary>
public interface ISceneSource
{
    /// <summary>The scene a game starts in.</summary>
    string First { get; }
    bool Has(string name);
    /// <summary>Places the things of a scene. Asks no saved value and no other scene: that belongs into waking.</summary>
    void Build(string name, Scene scene);
}
