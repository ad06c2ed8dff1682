using Airport.Classic;
using Airport.VehicleService;

namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>The hub's own life: music, Loffa's call, and the taps that open a game.</summary>
public sealed class Main : Component
{
    /// <summary>Whoever pulled the view further than this (units) has tapped nothing. Small fingers slip on a sign; that is no pull.</summary>
    const float pull = 0.3f;

    static readonly Living<Main> instance = new();
    public static Main? Instance => instance.Value;

    /// <summary>The file with the states of the signs; null when nothing is kept.</summary>
    public static string? Path => World.Current.Options.Platform.DataFolder is { } folder ? System.IO.Path.Combine(folder, "gamesProps.xml") : null;

    public required MinigamesLoader Loader;
    public required SaveHelper Saver;
    public required ParametersLoader ParametersLoader;
    public required WellDonePanel wellDonePanel;
    public required GameController _gameController;
    public string StartPhrase = "hp-6";
    /// <summary>Cards over the field: Loffa says nothing about what lies behind them.</summary>
    public required Node[] Cards;

    /// <summary>The hub is about to be left: the planes save themselves.</summary>
    public readonly Signal onLeave = new();

    bool _tellRandom, _iconClicked, flagRoutineSpeak = true;
    int ClicksCounter;

    // it keeps its wake even while it is switched off in the scene
    protected override void OnWake()
    {
        Enabled = true;
        instance.Value = this;
        ChosenCountryAndGameModeContainer1.UseSavedMode();      // the classic games ask for it
        foreach (var button in Loader.MiniGameButtons) button.Get<SaveableObject>()?.AddObject(Saver);
        Saver.Load();
    }

    protected override void OnStart()
    {
        AudioController.Release(StreamGroup.VOICE);
        AudioController.Release(StreamGroup.FX);
        StartMenu();
        Time.Scale = 1;
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        _tellRandom = true;
    }

    // ---- Loffa calls

    public void StartMenu() { if (flagRoutineSpeak) Run(CallAgainAndAgain()); }

    IEnumerator CallAgainAndAgain()
    {
        flagRoutineSpeak = false;
        yield return 0.2f;      // until the field shows what it has: no chest for a new child, and the planes of the last visit
        while (true)
        {
            // the card of a finished game, and the lesson, begin in this very frame or in the next one
            if (WellDoneController.IsSceneCompleted || _gameController.IsTutorialDue || Cards.Any(c => c.IsActive) || AudioControllerHelper.IsVoiceSpeaking()) yield return 5f;
            else
            {
                string call = Calls.Next(StartPhrase);
                Run(Speak(call));
                if (Calls.IsAboutPictures(call, StartPhrase)) Run(ShowPictures());
                yield return 15f;
            }
        }
    }

    /// <summary>"Tap a picture": they hop one after another, all round the field.</summary>
    IEnumerator ShowPictures()
    {
        foreach (var sign in Loader.MiniGameButtons)
        {
            if (_iconClicked) yield break;
            if (sign.Need<MiniGamesCrossOptions>().IsActive) sign.Need<IconAppearance>().Hop();
            yield return 0.12f;
        }
    }

    public IEnumerator Speak(string phrase)
    {
        if (_iconClicked) yield break;
        yield return AudioController.PlaySound(phrase, StreamGroup.VOICE).TimeLeft();
        _tellRandom = true;
    }

    // ---- taps on signs

    /// <summary>Every tap counts, except a second one on the same sign right after the first.</summary>
    /// <param name="viewMoved">How far the view went while the finger was down.</param>
    public void Tap(MiniGamesCrossOptions icon, float viewMoved)
    {
        if (!_tellRandom || _iconClicked || viewMoved > pull) return;
        bool again = ClicksCounter > 0;
        if (!again || !icon.OnceTapped)
        {
            ClicksCounter++;
            Launch(icon);
            Loader.ResetGamesTapProperty();
            icon.OnceTapped = true;
        }
        if (!again) return;
        ClicksCounter = 0;
        Loader.ResetGamesTapProperty();
    }

    void Launch(MiniGamesCrossOptions icon)
    {
        bool first = icon.Node.Tag == "start";
        if (!icon.IsActive || !(first || icon.Node.Tag == "game")) return;
        AudioController.PlaySound("Button - Click");
        _iconClicked = true;
        if (first) icon.Node.Children[6].On = true;
        icon.Node.PunchSize(0.2f, 0.75f, first ? 1 : 2).OnDone(() =>
        {
            if (SceneLoader.IsLoadingLevel()) return;       // meanwhile the child has tapped a plane, or the house
            WellDoneController.currentScenes = icon.Scene;
            if (!first)
            {
                MinigamesLoader.PlayIsRandomLevel = icon.isRandomLevel;
                ParametersLoader.SetParameters(icon.Scene);
            }
            Open(icon.Scene);
        });
    }

    /// <summary>Opens the game that was drawn for a child who waits. Nothing while another switch is under way.</summary>
    public void PlayNext()
    {
        if (_iconClicked || SceneLoader.IsLoadingLevel() || Loader.randomScene == Scenes.None) return;
        _iconClicked = true;
        if (wellDonePanel.IsOpened) wellDonePanel.NextGame();       // nobody tapped the tick: the coins are the child's all the same
        ParametersLoader.SetParameters(Loader.randomScene);
        Open(Loader.randomScene);
    }

    public void GoToMenuButton()
    {
        _iconClicked = true;
        Leave(Scenes.MainScene);
    }

    void Open(Scenes game)
    {
        SentPlane.Id = 0;       // a game that planes ask for, too, must know who has sent the child
        Leave(game);
    }

    void Leave(Scenes scene)
    {
        onLeave.Raise();
        SceneLoader.SwitchToScene(SceneBook.InThisRun(scene));
    }
}
