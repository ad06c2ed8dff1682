namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>The ring of signs: opens them when the hub starts, lets them grow in, and draws the game that starts by itself.</summary>
public sealed class MinigamesLoader : Component
{
    /// <summary>How many games can be drawn: the signs after these never start by themselves.</summary>
    public const int CurrentGamesAmount = 11;

    static readonly Living<MinigamesLoader> instance = new();
    static readonly PerRun<bool> playIsRandomLevel = new();

    public static MinigamesLoader? Instance => instance.Value;
    /// <summary>The running game was launched as a random level: it leaves the progress alone.</summary>
    public static bool PlayIsRandomLevel { get => playIsRandomLevel.Value; set => playIsRandomLevel.Value = value; }

    public required Node[] MiniGameButtons;
    public required Node LevelBlock;
    public required SaveHelper Saver;
    public float _buttonScale = 1.2f, _levelBlockScale = 0.66f;

    /// <summary>None while no game is built.</summary>
    public Scenes randomScene { get; private set; }

    Collider[] _buttonColliders = [];
    bool[] _levelEnabledPrev = [];
    bool _isDeactivated;

    protected override void OnWake()
    {
        instance.Value = this;
        _buttonColliders = [.. MiniGameButtons.Append(LevelBlock).Select(b => b.Get<Collider>()).OfType<Collider>()];
        _levelEnabledPrev = Array.ConvertAll(_buttonColliders, c => c.Enabled);
    }

    protected override void OnStart()
    {
        var saved = World.Current.Saved;
        saved.Set("AllGamesComplite", 1);
        var hub = Node.Need<Main>();
        DelayedCallHandler.DelayedCall(() => { if (hub.Alive()) hub.Enabled = true; }, 2);
        foreach (string key in new[] { Fleximo4Parameters.SCENES_GAMES_COMPLETE, Fleximo4Parameters.SCENES_AFTER_COMPLETE })
            if (!saved.Has(key)) saved.Set(key, 0);
        foreach (var button in MiniGameButtons) Open(button);
        Saver.Save();

        Scenes[] built = [.. MiniGameButtons.Take(CurrentGamesAmount).Select(b => b.Need<MiniGamesCrossOptions>()).Where(o => o.IsActive).Select(o => o.Scene)];
        // the story begins at the ticket office: who has finished nothing yet is not thrown into the middle of it
        bool isNew = saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE) == 0;
        randomScene = built.Length == 0 ? Scenes.None : isNew ? built[0] : Chance.Of(built);
        foreach (var button in MiniGameButtons) button.Need<IconAppearance>().GetReady(_buttonScale);
        LevelBlock.Need<IconAppearance>().GetReady(_levelBlockScale);
    }

    /// <summary>Every game is open. One that is not built yet keeps its grey look and hears no tap.</summary>
    static void Open(Node button)
    {
        var options = button.Need<MiniGamesCrossOptions>();
        button.On = true;
        options.IsActive = SceneBook.IsBuilt(options.Scene);
        button.Children[0].On = !options.IsActive;
        foreach (var child in button.Children.Skip(1).Take(5)) child.On = options.IsActive;
        button.Need<Collider>().Enabled = options.IsActive;
    }

    /// <summary>The signs hear taps again, as before <see cref="DisactivateLevelButtons"/>.</summary>
    public void ActivateLevelButtons()
    {
        if (!_isDeactivated) return;
        for (int i = 0; i < _buttonColliders.Length; i++) _buttonColliders[i].Enabled = _levelEnabledPrev[i];
        _isDeactivated = false;
    }

    /// <summary>A card lies over the field: the signs hear nothing.</summary>
    public void DisactivateLevelButtons()
    {
        if (_isDeactivated) return;
        _isDeactivated = true;
        for (int i = 0; i < _buttonColliders.Length; i++)
        {
            _levelEnabledPrev[i] = _buttonColliders[i].Enabled;
            _buttonColliders[i].Enabled = false;
        }
    }

    public void ResetGamesTapProperty()
    {
        foreach (var button in MiniGameButtons) button.Need<MiniGamesCrossOptions>().OnceTapped = false;
    }

    public void SetGamesColliderActivity(bool active)
    {
        foreach (var button in MiniGameButtons) button.Need<Collider>().Enabled = active;
    }

    public void ResetUnlockIcon()
    {
        foreach (var button in MiniGameButtons) button.Find("unlock")!.On = false;
    }
}
