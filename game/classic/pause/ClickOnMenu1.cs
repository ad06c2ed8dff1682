using Airport.Classic;
using TimeScaleHelper;

namespace ButtonMenu;

/// <summary>The round button that lets the pause board down and takes it up again. The game stands still once the board hangs.</summary>
public sealed class ClickOnMenu1 : Component
{
    const float seconds = 0.5f;
    static readonly Vector2 targetPosition = new(1.75f, -213.1f);

    public required Node panelWithButtons;
    /// <summary>Keeps fingers off the game while the board is out.</summary>
    public required Node veil;
    public required TimeScaleHadnler1 timeScaleHadnler;

    Vector2 startPosition;
    SoudsAndMusicHandler1 soudsAndMusicHandler = null!;
    Button selfButton = null!;
    bool isHeld;

    /// <summary>The board is out, or on its way.</summary>
    public bool isClicked { get; private set; }

    protected override void OnWake()
    {
        startPosition = panelWithButtons.NeedFrame().Position;
        selfButton = Node.Need<Button>();
        selfButton.Clicked.Add(this, ClickOnMenuButton);
        PauseManager.OnPause += HoldOn;
    }

    protected override void OnStart() => soudsAndMusicHandler = new(SoundManager1.Instanse?.Get<AudioSource>());
    protected override void OnDestroy() => PauseManager.OnPause -= HoldOn;

    public void ClickOnMenuButton()
    {
        if (!selfButton.Interactable) return;
        if (isClicked) GoOn(); else LetDown();
    }

    void LetDown()
    {
        TellScene();
        veil.On = true;
        Slide(targetPosition, isOut: true).OnDone(() =>
        {
            selfButton.Interactable = true;
            isHeld = true;
            soudsAndMusicHandler.TurnSoundsOff();
            StandStill();
        });
    }

    /// <summary>Takes the board up, wherever it is; time and sounds go on at once.</summary>
    public void GoOn()
    {
        bool wasHeld = isHeld;
        isHeld = false;
        timeScaleHadnler.StartGameTime();
        veil.On = false;
        Slide(startPosition, isOut: false).OnDone(() => selfButton.Interactable = true);
        if (wasHeld) soudsAndMusicHandler.TurnSoundsOn();
        AudioController.Pause(false);
        TellScene();
    }

    Tween Slide(Vector2 goal, bool isOut)
    {
        selfButton.Interactable = false;
        isClicked = isOut;
        return panelWithButtons.FrameTo(goal, seconds);
    }

    void StandStill()
    {
        if (SceneLoader.IsLoadingLevel()) return;       // nobody could let the next scene go on
        timeScaleHadnler.StopGameTime();
        AudioController.Pause(true);
    }

    // the window was away, or the card of Escape: when that pause ends, this one still holds
    void HoldOn(bool paused) { if (!paused && isHeld) StandStill(); }

    void TellScene()
    {
        foreach (var scene in Node.Scene.All<IPauseScene>().ToArray()) scene.OnPauseEnter();
    }
}
