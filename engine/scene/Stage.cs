namespace Engine;

/// <summary>Which scenes are there, and how one takes the place of another.</summary>
public sealed class Stage
{
    readonly World world;
    readonly List<Scene> loaded = [], unloading = [];
    readonly List<SceneLoad> loads = [];
    Scene? building;

    /// <summary>The scene that plays.</summary>
    public Scene Active { get; private set; }
    /// <summary>Holds what outlives every scene.</summary>
    public Scene Kept { get; }
    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>
    /// Another scene plays: the old one (already gone) and the new one. Raised after the new things woke and before
    /// their first frame.
    /// </summary>
    public event Action<Scene, Scene>? ActiveChanged;

    internal Stage(World world)
    {
        this.world = world;
        Kept = new("Kept") { IsLoaded = true };
        Active = new("None") { IsLoaded = true };
        loaded.Add(Active);
    }

    internal void Open()
    {
        Kept.Root.On = true;
        Active.Root.On = true;
    }

    /// <summary>Where new nodes go that name no parent.</summary>
    internal Scene Building => building ?? Active;

    public bool IsBuilt(string name) => world.Options.Scenes?.Has(name) ?? false;
    public string First => world.Options.Scenes?.First ?? "None";

    /// <summary>
    /// Begins to load a scene. It takes at least two frames, its progress passes 0.5 before the new scene wakes, and
    /// it waits at 0.9 while <see cref="SceneLoad.AllowActivation"/> is off.
    /// </summary>
    /// <param name="besides">The scenes that are there stay.</param>
    public SceneLoad Load(string name, bool besides = false)
    {
        var load = new SceneLoad(name, besides);
        loads.Add(load);
        return load;
    }

    /// <summary>An empty scene that plays beside the others until it is made <see cref="Active"/>.</summary>
    public Scene CreateEmpty(string name)
    {
        var scene = new Scene(name) { IsLoaded = true };
        loaded.Add(scene);
        scene.Root.On = true;
        return scene;
    }

    /// <summary>Removes a scene at the end of the frame; the one that plays alone stays.</summary>
    public void Unload(Scene scene) => unloading.Add(scene);

    public void SetActive(Scene scene)
    {
        if (scene == Active || !loaded.Contains(scene)) return;
        var old = Active;
        Active = scene;
        RaiseChanged(old);
    }

    /// <summary>Builds a node tree inside a scene that does not play yet.</summary>
    Scene Build(string name)
    {
        var scene = building = new Scene(name);
        try { world.Options.Scenes!.Build(name, scene); }
        finally { building = null; }
        return scene;
    }

    /// <summary>At the end of each frame.</summary>
    internal void Step()
    {
        if (unloading.Count == 0 && loads.Count == 0) return;
        foreach (var scene in unloading.Where(s => loaded.Count > 1 && loaded.Contains(s)).ToArray())
        {
            Remove(scene);
            if (scene == Active) { Active = loaded[^1]; RaiseChanged(scene); }
        }
        unloading.Clear();
        foreach (var load in loads.ToArray())
            if (load.Step(Build, world)) Enter(load);
        loads.RemoveAll(l => l.IsDone);
    }

    void Enter(SceneLoad load)
    {
        var old = Active;
        if (!load.Besides)
            foreach (var scene in loaded.ToArray()) Remove(scene);
        var next = load.Scene!;
        loaded.Add(next);
        next.IsLoaded = true;
        if (!load.Besides) Active = next;
        next.Root.On = true;
        if (!load.Besides) world.ForgetOldPictures();
        load.Finish();
        if (!load.Besides) RaiseChanged(old);
    }

    void Remove(Scene scene)
    {
        loaded.Remove(scene);
        scene.IsLoaded = false;
        world.DestroyNow(scene.Root);
    }

    void RaiseChanged(Scene old) => Events.Tell(ActiveChanged, heard => heard(old, Active), "the change of scenes");
}

/// <summary>A scene on its way. A routine can wait for it.</summary>
public sealed class SceneLoad : IWait
{
    enum State { Asked, Built, Ready, Done }

    State state;
    Task? pictures;
    bool cancelled;

    public string Name { get; }
    internal bool Besides { get; }
    /// <summary>0 to 1; 0.9 means: ready to play.</summary>
    public float Progress { get; private set; }
    public bool AllowActivation { get; set; } = true;
    public bool IsDone => state == State.Done;
    public bool IsOver => IsDone;
    /// <summary>There is no such scene, or building it failed; the old one plays on.</summary>
    public bool Failed { get; private set; }
    /// <summary>The new scene, once it plays.</summary>
    public Scene? Scene { get; private set; }

    internal SceneLoad(string name, bool besides) => (Name, Besides) = (name, besides);

    /// <summary>Forgets the load; nothing changes any more.</summary>
    public void Cancel() => cancelled = true;

    /// <summary>One frame of work; true when the scene can take the stage now.</summary>
    internal bool Step(Func<string, Scene> build, World world)
    {
        if (cancelled) { Fail(); return false; }
        switch (state)
        {
            case State.Asked:
                if (!world.Scenes.IsBuilt(Name))
                {
                    Log.Error($"there is no scene \"{Name}\"");
                    Fail();
                    return false;
                }
                try
                {
                    Scene = build(Name);
                    pictures = world.PreparePictures(Scene);
                }
                catch (Exception e)
                {
                    Log.Error($"building the scene \"{Name}\" failed", e);
                    Fail();
                    return false;
                }
                Progress = 0.6f;
                state = State.Built;
                return false;
            case State.Built:
                if (world.Options.IsFast) Task.WaitAny(pictures!);
                if (!pictures!.IsCompleted) return false;
                Progress = 0.9f;
                state = State.Ready;
                return false;
            default:
                return AllowActivation;
        }
    }

    void Fail()
    {
        Failed = !cancelled;
        Scene = null;
        Finish();
    }

    internal void Finish()
    {
        Progress = 1;
        state = State.Done;
    }
}
