using ZUB.ADS;

namespace Airport.App;

/// <summary>One run of the program, from the first picture to the last saved value.</summary>
sealed class Session(Options options)
{
    /// <summary>Ends the run, however deep in a script it is.</summary>
    sealed class PlayerLeaves : Exception;

    static readonly Picture startPicture = new("framework/start");

    int errors;

    SystemKind System => options.Phone ? SystemKind.Android : SystemKind.Desktop;

    /// <returns>The exit code: 1 if the game had to report an error.</returns>
    public int Run()
    {
        Log.Written += (level, _) => { if (level == LogLevel.Error) Interlocked.Increment(ref errors); };
        if (!ContentFiles.AreThere) throw new WrongStart(Complaint.Incomplete);
        var script = options.Play == null ? null : Script.Read(options.Play);
        if (options.Scene is { } scene && !new SceneBook(scene).Has(scene))
            throw new WrongStart($"There is no scene {scene}. There are: {string.Join(", ", SceneBook.Playable.Order())}; for developers: {string.Join(", ", SceneBook.ForDevelopers.Order())}.");
        if (options.Packs is { } packs && !Platform.IsPage(packs) && !Directory.Exists(packs)) throw new WrongStart($"--packs needs a folder or an https address; there is no folder {packs}.");

        string? data = options.Data ?? (options.IsFast ? null : DesktopPlatform.SystemDataFolder());
        using var folder = data == null ? null : DataFolder.Hold(data);
        if (data != null && folder == null)
        {
            if (options.IsFast) throw new WrongStart($"The game is open, and keeps its values in {data}, too.");
            Log.Info("The game is open already: its window comes to the front.");
            return 0;
        }
        var saved = GameRun.SavedIn(data);
        if (saved.IsLocked) throw new WrongStart($"{Complaint.Words("unreadable", "What was played before cannot be read.")} {data}");
        // whoever names a language at the start means it, whatever was chosen in an earlier run
        if (options.Language != null) saved.Delete(Languages.settings_lang_pref);

        // The start picture is read while the system opens the window, and is seen before the rest of the game is read.
        if (!options.IsFast) _ = Task.Run(() => Pictures.Bounds(startPicture));
        using var window = options.IsFast ? null : new Window(options.Size, saved.GetInt(Window.FullScreen) == 1, options.OpenGl || GlCanvas.HasCard);
        window?.Greet(startPicture);
        _ = Task.Run(() => Movements.People);       // the first scene has people in it
        if (options.Figures) Figures.Reached("first picture");
        var world = Start(window, saved, data);

        using var speaker = window == null ? null : new Speaker();
        if (window != null)
        {
            ShowName(window);
            world.Ticked += _ =>
            {
                speaker!.Tend();
                if (folder is { WasCalled: true }) window.ComeToFront();
            };
            world.Scenes.ActiveChanged += (_, _) => LargeMemory.GiveBack();
        }
        try { Play(world, window, script); }
        catch (PlayerLeaves) { }
        finally
        {
            window?.Hide();
            saved.Save();       // no fault costs a coin
        }
        world.Close();
        bool isKept = saved.Save() && (data != null || options.IsFast);
        if (!isKept) throw new WrongStart($"{Complaint.Words("unsaved", "What was played could not be saved.")} {data}");
        return errors > 0 ? 1 : 0;
    }

    World Start(Window? window, SavedValues saved, string? data)
    {
        var (width, height) = window?.Pixels ?? options.Size ?? (1280, 720);
        string[] languages = options.Language != null ? [options.Language] : window != null ? DesktopPlatform.SystemLanguages() : [];
        var world = GameRun.Start(new()
        {
            Scene = options.Scene, Set = options.Set, Packs = options.Packs, Width = width, Height = height, IsFast = options.IsFast,
            Saved = saved, Seed = options.Seed ?? Environment.TickCount,
            Ads = options.Phone ? new PaperAds() : null,
            Platform = window == null
                ? new Platform { System = System, Language = languages.FirstOrDefault("en"), DataFolder = data }
                : new DesktopPlatform(window)
                {
                    System = System,
                    Language = languages.FirstOrDefault("en"), OtherLanguages = [.. languages.Skip(1)],
                    DataFolder = data,
                },
        });
        // which languages lie in packs is only known later
        if (options.Language != null && !Languages.IsAvailable(Languages.GetOSLanguage()) && !ZUBSettings.AllowedAssetBundles())
            throw new WrongStart($"The game does not speak \"{options.Language}\", only {string.Join(", ", Languages.available_languages)}: give the two letters of one.");
        return world;
    }

    /// <summary>The window is called as the game is in the language that it speaks.</summary>
    static void ShowName(Window window)
    {
        void Show() => window.Name = LocalizationManager.GetString("game_name", AirportGame.Title);
        LocalizationManager.OnTextLoaded += _ => Show();
        if (LocalizationManager.localization_text != null) Show();
    }

    void Play(World world, Window? window, Script? script)
    {
        Film? film = null;
        var figures = options.Figures ? new Figures(world) : null;
        void AfterFrame()
        {
            figures?.Played();
            film?.Roll();
            if (window != null)
            {
                if (window.Show(world)) figures?.Drawn();
                window.Wait(world);
            }
            else world.Background.KeepPace();
            figures?.Waited();
            if (world.QuitAsked || window is { IsClosed: true }) throw new PlayerLeaves();
        }
        void Shoot(string file)
        {
            using var image = Film.Take(world);
            Film.Save(image, file);
            window?.Refresh();
        }

        var finger = new Finger(world);
        try
        {
            // Until the first scene is there, nothing is to be seen and nobody waits for the clock. All times count from it.
            finger.OnFrame = () =>
            {
                Thread.Sleep(1);
                world.Background.KeepPace();
            };
            finger.Until(() => world.Scenes.Active.Name != "None");
            finger.OnFrame = AfterFrame;
            if (options.Figures) Figures.Reached("first scene");
            if (options.Film != null) film = new(world, options.Film, options.Every);
            script?.Play(world, finger, Shoot);
            if (options.After is { } seconds) finger.Wait(seconds);
            else if (window != null && script == null) while (true) finger.Wait(Clock.FrameLength);
        }
        finally
        {
            if (options.Shot != null) Shoot(options.Shot);
            film?.Finish();
            figures?.Tell();
        }
    }
}
