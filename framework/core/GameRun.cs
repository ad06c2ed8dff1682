namespace ZUB;

/// <summary>What a game is started with.</summary>
public sealed record GameOptions
{
    /// <summary>Opened at once in place of the start picture and the title.</summary>
    public string? Scene { get; init; }
    public int Seed { get; init; } = Environment.TickCount;
    public ContentSet? Set { get; init; }
    /// <summary>A folder or an https address with more languages, in place of the one in the settings.</summary>
    public string? Packs { get; init; }
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    /// <summary>Off for tests that never look.</summary>
    public bool Draws { get; init; } = true;
    /// <summary>Played faster than the clock.</summary>
    public bool IsFast { get; init; }
    public Platform Platform { get; init; } = new();
    /// <summary>What was remembered, if it was read before the start.</summary>
    public SavedValues? Saved { get; init; }
    /// <summary>The advertising of a phone; a desktop has none.</summary>
    public ADS.IAdService? Ads { get; init; }
}

/// <summary>Starts the game, in a window or in a test.</summary>
public static class GameRun
{
    /// <summary>Sorting layers of all scenes, back to front.</summary>
    static readonly string[] layers =
    [
        "Background", "Default", "Room", "dog", "Characters", "up1", "up2", "up4", "up5", "Salon/Character_BG", "Level/FG",
        "Salon/Character_MG", "Salon/Character_FG", "Level/BeforeCharacters", "Interface", "UI", "LofaFlight",
    ];

    /// <param name="folder">null: nothing is kept after the run.</param>
    public static SavedValues SavedIn(string? folder) => new(folder == null ? null : Path.Combine(folder, "saved.json"));

    public static World Start(GameOptions options)
    {
        var platform = options.Platform;
        var world = new World(new()
        {
            Scenes = new SceneBook(InitScene.Name, options.Set),
            Saved = options.Saved ?? SavedIn(platform.DataFolder),
            Seed = options.Seed, Layers = layers, Width = options.Width, Height = options.Height, Draws = options.Draws, IsFast = options.IsFast, Platform = platform,
        });
        if (options.Packs != null) AssetBundles.BundlesManager.TakeFrom(options.Packs);
        AdsManager.Service = options.Ads;
        AwakeStatic.Run(StartPhase.BeforeFirstScene);
        if (options.Scene != null)
        {
            // opened without the start picture, it finds the services as ready as after it
            AwakeStatic.Run(StartPhase.AfterFirstScene);
            for (; AssetBundles.BundlesManager.settings != null && SceneManagement.SceneLoaderBase.IsResourcesAreWaiting(); Thread.Sleep(16)) world.Frame();
            world.Scenes.Load(options.Scene);
            return world;
        }
        world.Scenes.Load(InitScene.Name);
        void Opened(Scene old, Scene now)
        {
            world.Scenes.ActiveChanged -= Opened;
            AwakeStatic.Run(StartPhase.AfterFirstScene);
        }
        world.Scenes.ActiveChanged += Opened;
        return world;
    }
}
