using Game.Hints;

namespace FlightControl;

/// <summary>One level: planes come, land and fill the bar with stars, until all have landed or the time is over. Nobody loses.</summary>
public sealed class GameManager : Component
{
    static readonly string[] exclamations = ["Ahoy", "Hooray", "Excellent"];
    /// <summary>From so many landings on Loffa is glad of "so many planes".</summary>
    const int many = 3;
    const string soMany = "ep-hp-23";

    static readonly Living<GameManager> instance = new();
    static readonly PerRun<bool> isOver = new();

    public required MyMap[] Maps;
    public required Label LevelTime;
    public required Image TimeBar;
    public required Slider ProgressBar;
    /// <summary>The star at the end of the bar, and its place in the world.</summary>
    public required Node ScoreStar, starGoal;
    /// <summary>Flies from a landed plane to the bar.</summary>
    public required Template<Node> PlaneStar;
    public required Node[] Stars;
    public required Node GameOver, PanelWin, Loffa, bar;
    public required PersonBase loffa;
    /// <summary>Over the trophy.</summary>
    public required Particles streamers;
    public required Node pause;
    public required GoToMenuController wayOut;

    int currentMap, currentScore, starsCount;
    float fTime;

    public static GameManager? Instance => instance.Value;
    /// <summary>The level has ended: no plane moves, and nothing counts any more.</summary>
    public static bool IsOver { get => isOver.Value; private set => isOver.Value = value; }
    public readonly Signal<int> OnLevelLoaded = new();
    public MyMap MapScript => Maps[currentMap];
    public int Score => currentScore;

    protected override int WakeOrder => -1;     // planes and their places ask for the map

    protected override void OnWake()
    {
        instance.Value = this;
        IsOver = false;
        var saved = World.Current.Saved;
        currentMap = saved.GetInt(FlightControlScene.LevelIndex);
        if (currentMap < 0 || currentMap >= Maps.Length) saved.Set(FlightControlScene.LevelIndex, currentMap = 0);
        MapScript.Node.On = true;
    }

    protected override void OnStart()
    {
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        fTime = MapScript.TimeLevel;
        ShowTime();
        OnLevelLoaded.Raise(currentMap);
        After(1, () => AudioController.PlayVoice("hp-tower-1"));
    }

    protected override void OnUpdate()
    {
        if (IsOver) return;
        if (fTime > 0)
        {
            fTime -= Time.Delta;
            ShowTime();
            return;
        }
        Run(TimeIsOver());
    }

    void ShowTime()
    {
        TimeBar.Fill = Math.Max(0, fTime / MapScript.TimeLevel);
        LevelTime.Text = $"{MathF.Round(Math.Max(0, fTime))}";
    }

    // ---- landings

    /// <summary>A plane stands on the ground: its star flies up to the bar.</summary>
    public void Landed(PlaneController plane)
    {
        if (IsOver) return;
        var star = PlaneStar.Copy();
        star.Place = plane.Node.Place;
        AddScore(star);
    }

    public void AddScore(Node star) => Run(Score_(star));

    IEnumerator Score_(Node star)
    {
        AudioController.PlaySound("zvezda");
        yield return star.MoveTo(starGoal.Place, 0.5f);
        ScoreStar.On = true;
        yield return ScoreStar.SizeTo(1.2f, 0.5f);
        star.Destroy();
        if (IsOver) yield break;
        ScoreStar.SizeTo(1, 0.5f).OnDone(() => ScoreStar.On = false);
        currentScore++;
        ProgressBar.Set((float)currentScore / MapScript.TargetLandPlane);
        if (currentScore < MapScript.TargetLandPlane) PlayHappySound(5);
        else Win();
    }

    /// <summary>The higher the threshold, the less often somebody cheers. Nobody does while Loffa explains.</summary>
    public static void PlayHappySound(int threshold)
    {
        if (Chance.Range(0, 11) >= threshold && !AudioControllerHelper.IsVoiceSpeaking()) AudioController.PlayVoice(Wording.Of(exclamations));
    }

    /// <summary>The level counts from now on: the corner leads out like the card's green tick.</summary>
    void End(Node card, params string[] cheers)
    {
        IsOver = true;
        wayOut.finish = Exit;
        pause.On = false;
        PlaneManager.Instance?.TurnOffPlaneSounds();
        card.On = true;
        AudioController.PlaySound("Ramka i karta");
        Run(Cheer(cheers));
    }

    void Win()
    {
        End(PanelWin, "Well done", soMany);
        bar.On = false;
        Run(ThrowStreamers());
        var saved = World.Current.Saved;
        saved.Set("LevelNumb", saved.GetInt("LevelNumb") + 1);
    }

    IEnumerator ThrowStreamers()
    {
        for (int i = 0; i < 3; i++)
        {
            yield return 0.6f;
            streamers.Play();
        }
    }

    /// <summary>She jumps on her cloud as long as she is glad. Then she tells how to get the coins.</summary>
    IEnumerator Cheer(params string[] words)
    {
        Loffa.On = true;
        loffa.Play(AnimatorState.joy);
        if (words.Length == 1) yield return 1.2f;
        yield return Wait.While(AudioControllerHelper.IsVoiceSpeaking);
        foreach (string word in words) yield return AudioController.PlayVoice(word);
        loffa.Play(AnimatorState.Idle1);
        (PanelWin.On ? PanelWin : GameOver).GetBelow<Hint>()!.DelayedShowAndRepeat(3);
        yield return AskingAgain.With(() => AudioController.PlayVoice("hp-coins-3"));
    }

    // ---- the time is over

    IEnumerator TimeIsOver()
    {
        AdsManager.HideSmallBanner();
        End(GameOver, currentScore >= many ? [soMany, "Well done"] : ["Well done"]);
        int percent = currentScore * 100 / MapScript.TargetLandPlane;
        starsCount = percent < 30 ? 1 : percent < 60 ? 2 : 3;
        yield return 0.5f;
        foreach (var star in Stars.Take(starsCount))
        {
            star.On = true;
            star.Size = 0;
            AudioController.PlaySound("Syvenir");
            yield return star.SizeTo(1, 1).With(Eases.OutBack);
            yield return 0.3f;
        }
    }

    // ---- what the cards offer

    /// <summary>The green tick: the game counts, and the next visit brings the next map.</summary>
    public void Exit() => GameProgress.Finish(FlightControlScene.Card);

    /// <summary>The same map once more.</summary>
    public void NextLevel() => RestartGame(true);

    /// <summary>The child plays on. The coins of this level wait for it on the airfield.</summary>
    /// <param name="reload">Off: the next map.</param>
    public void RestartGame(bool reload)
    {
        if (SceneLoader.IsLoadingLevel() || PauseManager.IsPaused()) return;
        if (!reload) FlightControlScene.CountLevel(World.Current.Saved);
        WellDoneController.IsSceneCompleted = true;
        SceneLoader.SwitchToScene(Scenes.FlightControl);
    }
}
