namespace Engine;

/// <summary>
/// A thing in a scene: a place, and components that give it looks and life. Nodes form a tree; whoever moves a node
/// moves all that hangs below it.
/// </summary>
public sealed partial class Node
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool on = true;

    public string Name;
    public string Tag = "";
    public Scene Scene { get; private set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;
    public bool IsDestroyed { get; private set; }

    /// <summary>It and all above it are switched on.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The switch of the node itself.</summary>
    public bool On
    {
        get => on;
        set
        {
            if (on == value) return;
            on = value;
            World.Current.ActivityChanged(this);
        }
    }

    internal Node(Scene scene, string name)
    {
        Scene = scene;
        Name = name;
        on = false;     // the root of a scene is switched on when the scene takes the stage
    }

    public Node(string name, Node? parent = null, bool on = true)
    {
        Name = name;
        this.on = on;
        Parent = parent ?? World.Current.Scenes.Building.Root;
        Scene = Parent.Scene;
        Parent.children.Add(this);
        IsActive = on && Parent.IsActive;
    }

    public Node AddChild(string name, bool on = true) => new(name, this, on);

    // ---- components

    /// <summary>Adds a component. Fill its members in the same expression: on an active node it wakes at once.</summary>
    /// <param name="fill">Called before it wakes, for what needs the node.</param>
    public T Add<T>(T component, Action<T>? fill = null) where T : Component
    {
        if (component.Node != null) throw new InvalidOperationException($"{component} already sits on a node");
        component.Node = this;
        try { fill?.Invoke(component); }
        catch
        {
            component.IsDestroyed = true;
            throw;
        }
        components.Add(component);
        if (IsActive) World.Current.Wake([component]);
        return component;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>The first component of a kind (a class or an interface) on this node.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var c in components)
            if (c is T found && !c.IsDestroyed) return found;
        return null;
    }

    public T Need<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"\"{Name}\" has no {typeof(T).Name}");

    /// <summary>On this node or the nearest one above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var n = this; n != null; n = n.Parent)
            if (n.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>On this node and all below it, from top to bottom; those that are switched off only if asked for.</summary>
    public IEnumerable<T> GetAll<T>(bool alsoInactive = false) where T : class
    {
        foreach (var n in Tree(alsoInactive))
            for (int i = 0; i < n.components.Count; i++)
                if (n.components[i] is T found && !n.components[i].IsDestroyed) yield return found;
    }

    public T? GetBelow<T>(bool alsoInactive = false) where T : class => GetAll<T>(alsoInactive).FirstOrDefault();

    // ---- the tree

    /// <summary>This node and all below it, depth first.</summary>
    public IEnumerable<Node> Tree(bool alsoInactive = true)
    {
        if (!alsoInactive && !IsActive) yield break;
        yield return this;
        for (int i = 0; i < children.Count; i++)
            foreach (var n in children[i].Tree(alsoInactive)) yield return n;
    }

    /// <summary>The first node of that name in this one or below it, also if it is switched off.</summary>
    public Node? Find(string name) => Tree().FirstOrDefault(n => n.Name == name);

    /// <summary>It is that node or hangs somewhere below it.</summary>
    internal bool IsWithin(Node? above)
    {
        for (Node? n = this; n != null; n = n.Parent)
            if (n == above) return true;
        return false;
    }

    /// <summary>Place among the brothers and sisters: later ones are drawn in front (controls only).</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null) return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    /// <summary>Hangs the node somewhere else. It stays where it is seen unless told otherwise.</summary>
    public void SetParent(Node? parent, bool stay = true)
    {
        parent ??= Scene.Root;
        if (parent == Parent) return;
        if (parent.IsWithin(this)) { Log.Error($"\"{Name}\" cannot hang on itself"); return; }
        var (place, angle, mirrored, size) = (Position, Angle, IsMirrored, WorldScale);
        Parent?.children.Remove(this);
        Parent = parent;
        parent.children.Add(this);
        if (parent.Scene != Scene)
            foreach (var n in Tree()) n.Scene = parent.Scene;
        Moved();
        if (stay)
        {
            Position = place;
            if (mirrored != IsMirrored) Turn += 180;
            Angle = angle;
            var now = WorldScale;
            Scale = new(now.X == 0 ? Scale.X : Scale.X * size.X / now.X, now.Y == 0 ? Scale.Y : Scale.Y * size.Y / now.Y);
        }
        World.Current.ActivityChanged(this);
    }

    /// <summary>Takes the node out of its scene, so that it lives on when the scene ends.</summary>
    public void Keep() => SetParent(World.Current.Scenes.Kept.Root);

    /// <summary>The node and all below it are gone at the end of this frame.</summary>
    public void Destroy() => World.Current.Destroy(this);

    public override string ToString() => Name;

    // ---- for the world

    /// <summary>Works out anew who is active, from here down. Collects whoever has to wake or to stop.</summary>
    internal void Spread(List<Component> starting, List<Component> stopping)
    {
        bool now = on && !IsDestroyed && (Parent?.IsActive ?? true);
        if (now == IsActive) return;
        IsActive = now;
        (now ? starting : stopping).AddRange(components);
        for (int i = 0; i < children.Count; i++) children[i].Spread(starting, stopping);
    }

    internal void Forget(Component c) => components.Remove(c);

    internal void Leave()
    {
        Parent?.children.Remove(this);
        foreach (var n in Tree()) n.IsDestroyed = true;
    }
}
