namespace Airport;

/// <summary>The sunny card after a finished game: its picture, its coins, and a big tick.</summary>
public sealed class WellDonePanel : Component
{
    public readonly Signal OnShown = new(), OnClossed = new();

    public required Image iconLevel;
    public required Label coins;
    public required Button ok;
    /// <summary>Given back when the card closes.</summary>
    public required Node pause, coinPanel;
    /// <summary>Seconds that belong to the music.</summary>
    const float fanfare = 2;
    LevelEntity? levelEntity;

    public bool IsOpened { get; private set; }

    protected override void OnEnable()
    {
        ok.Clicked.Add(this, NextGame);
        ok.Node.On = true;
        IsOpened = true;
    }

    protected override void OnDisable()
    {
        ok.Clicked.Remove(NextGame);
        IsOpened = false;
    }

    public void Show(LevelEntity entity)
    {
        levelEntity = entity;
        iconLevel.Picture = entity.Icon;
        coins.Text = entity.addCoins.ToString();
        Show();
    }

    public void Show()
    {
        Node.On = true;
        OnShown.Raise();
        Run(Cheer());
    }

    IEnumerator Cheer()
    {
        yield return fanfare;
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);      // about the card before, if two games are owed
        yield return AudioController.PlayVoice(Wording.Of("hp-coins-1", "hp-coins-2"));
        yield return AskingAgain.With(() => AudioController.PlayVoice("hp-coins-3"));
    }

    public void Hide()
    {
        Node.On = false;
        OnClossed.Raise();
    }

    /// <summary>The tick: pays the coins, once, and gives the field back.</summary>
    public void NextGame()
    {
        if (levelEntity is not { } reward) return;
        levelEntity = null;
        WellDoneController.IsSceneCompleted = false;
        OnClossed.Raise();
        CoinsController.Instance!.AddCoins(reward.addCoins);
        CoinsController.onAddCoins.Raise();
        Node.On = false;
        if (WellDoneController.IsSceneCompleted)
        {
            WellDoneController.Instance!.OpenNextCard();
            return;
        }
        pause.On = true;
        coinPanel.On = true;
        MinigamesLoader.Instance!.ActivateLevelButtons();
    }
}

/// <summary>What a finished game is worth.</summary>
public readonly record struct LevelEntity(Scenes scene, int addCoins, Picture Icon)
{
    /// <summary>A game nobody knows still gets a star and some coins.</summary>
    public static LevelEntity Of(Scenes scene) => GameCard.Of(scene) is { } card ? new(scene, card.Coins, card.Sign) : new(scene, 20, "controls/star_lit");
}
