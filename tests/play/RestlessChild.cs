using ZUB.SceneManagement;

namespace Tests;

/// <summary>
/// A child that cannot sit still: it taps, drags and hits Escape without any plan, and now and then something happens
/// around it. It notices when the game does not answer any more, and in the end looks for the way out as a grown-up would.
/// </summary>
sealed class RestlessChild(World world, string scene, int seed)
{
    // what leads out of a scene has one of these words in its name
    static readonly string[] waysOut = ["home", "exit", "map", "back", "yes"];

    readonly Finger finger = new(world);
    readonly Random random = new(seed);
    readonly Dictionary<string, double> since = [];

    /// <summary>What keeps the child from playing; null while all is well.</summary>
    public string? Trouble { get; private set; }

    /// <param name="leaves">Players come here, so there has to be a way out.</param>
    public void Play(double minutes, bool leaves)
    {
        double away = 0;
        while (Time.RealNow < minutes * 60 && Trouble == null)
        {
            DoSomething();
            if (random.Next(40) == 0) SomethingHappens();
            finger.Wait(random.NextDouble() * 1.5);
            Watch("a change of scene does not end", SceneLoaderBase.IsLoadingLevel(), 90);
            Watch("the game stays paused", PauseManager.IsPaused(), 120);
            Watch("nothing hears a touch", !world.Input.Enabled, 180);

            // whoever strays into another scene comes back after a while
            if (IsHere) away = Time.RealNow;
            else if (Time.RealNow - away > 5 && !SceneLoaderBase.IsLoadingLevel()) SceneLoaderBase.SwitchToScene(scene);
        }
        if (!leaves || Trouble != null) return;
        if (!ComesBack()) Trouble = "there is no way back into it";
        else if (!FindsTheWayOut()) Trouble = "there is no way out";
    }

    /// <summary>Wherever it has strayed in the end.</summary>
    bool ComesBack() => finger.Until(() =>
    {
        if (SceneLoaderBase.IsLoadingLevel()) return false;
        if (!IsHere) SceneLoaderBase.SwitchToScene(scene);
        return IsHere;
    }, 60);

    bool IsHere => SceneLoaderBase.GetCurrentSceneName() == scene;

    void Watch(string trouble, bool holds, double patience)
    {
        if (!holds) since.Remove(trouble);
        else if (!since.TryAdd(trouble, Time.RealNow) && Time.RealNow - since[trouble] > patience) Trouble = trouble;
    }

    void DoSomething()
    {
        switch (random.Next(10))
        {
            case < 3: finger.TapAt(Anywhere()); break;
            case < 6: finger.TapAt(OnSomething()); break;
            case < 9:
                finger.Press(OnSomething());
                finger.MoveTo(random.Next(2) == 0 ? OnSomething() : Anywhere(), 0.1 + random.NextDouble());
                finger.Release();
                break;
            default: finger.Press(Key.Escape); break;
        }
    }

    /// <summary>The other hand helps, a grown-up chooses another language, looks something up, turns the tablet, or calls the child away.</summary>
    void SomethingHappens()
    {
        switch (random.Next(5))
        {
            case 0:
                const long otherHand = 2;
                world.Input.PointerDown(otherHand, random.Next(world.Screen.WindowWidth), random.Next(world.Screen.WindowHeight));
                DoSomething();
                world.Input.PointerUp(otherHand, random.Next(world.Screen.WindowWidth), random.Next(world.Screen.WindowHeight));
                break;
            case 1: Languages.SetLanguage(Languages.GetNextLanguage()); break;
            case 2:
                world.Input.Minimised(true);
                finger.Wait(random.Next(5));
                world.Input.Minimised(false);
                break;
            case 3: world.Screen.Resize(random.Next(800, 1600), 720); break;
            default: SceneLoaderBase.SwitchToScene(nameof(Scenes.MapNew)); break;
        }
    }

    Vector2 Anywhere() => new(random.Next((int)world.Screen.View.Width), random.Next((int)world.Screen.View.Height));
    Vector2 OnSomething() => Things().ToArray() is { Length: > 0 } all ? finger.PointOf(all[random.Next(all.Length)]) : Anywhere();

    IEnumerable<Node> Things() =>
        from place in world.Scenes.Loaded.Append(world.Scenes.Kept)
        from node in place.Root.Tree(alsoInactive: false)
        where node.Get<Collider>() != null || node.Get<Control>() != null
        select node;

    bool FindsTheWayOut()
    {
        for (int tries = 0; tries < 120; tries++)
        {
            var ways = Things().Where(t => waysOut.Any(w => t.Name.Contains(w, StringComparison.OrdinalIgnoreCase))).ToArray();
            int way = random.Next(ways.Length + 1);
            if (way < ways.Length) finger.Tap(ways[way]);
            else finger.Press(Key.Escape);
            if (finger.Until(() => SceneLoaderBase.IsLoadingLevel() || world.QuitAsked, 1)) return true;
        }
        return false;
    }
}
