namespace Airport;

/// <summary>Opens the well-done card when one comes back from a finished game.</summary>
public sealed class WellDoneController : Component
{
    static readonly PerRun<Scenes> scene = new();
    static readonly Living<WellDoneController> instance = new();

    public static WellDoneController? Instance => instance.Value;
    /// <summary>The game that plays, or played last. The map writes it when a sign is tapped, a game with <see cref="GameProgress.Begin(Scenes)"/>.</summary>
    public static Scenes currentScenes { get => scene.Value; set => scene.Value = value; }
    /// <summary>A finished game's coins are not paid yet. Kept with the saved values: who closes the program on the card finds it again.</summary>
    public static bool IsSceneCompleted
    {
        get => Unpaid.Length > 0;
        set => Unpaid = value ? [.. Unpaid, currentScenes.ToString()] : [.. Unpaid.Skip(Rounds)];
    }

    /// <summary>Names of scenes, the one that was finished first in front.</summary>
    static string[] Unpaid
    {
        get => World.Current.Saved.GetString("UnpaidGames").Split(',', StringSplitOptions.RemoveEmptyEntries);
        set => World.Current.Saved.Set("UnpaidGames", string.Join(',', value));
    }

    /// <summary>How often the first of them was played in a row: one card pays for all of that.</summary>
    static int Rounds => Unpaid.TakeWhile(game => game == Unpaid[0]).Count();

    public required WellDonePanel wellDonePanel;
    public required Node buttonOk, pause;

    protected override void OnWake() => instance.Value = this;

    protected override void OnStart() => OpenCard();

    /// <summary>Two games are owed: the second card opens when the coins of the first have rained, and lies over no other card.</summary>
    public void OpenNextCard()
    {
        Run(Later());
        IEnumerator Later()
        {
            yield return Wait.Until(() => CoinBurst.Instance!.AllCoinsHide && !Main.Instance!.Cards.Any(c => c.IsActive));
            if (!SceneLoader.IsLoadingLevel()) OpenCard();
        }
    }

    void OpenCard()
    {
        if (!IsSceneCompleted) return;
        MinigamesLoader.Instance!.DisactivateLevelButtons();
        pause.On = false;
        AudioController.PlaySound("tadam6");
        wellDonePanel.Show(GetLevelEntity());
        // only the tick ends it: a child who leaves before finds card and coins again
        After(4, () => buttonOk.On = true);
    }

    public static LevelEntity GetLevelEntity()
    {
        var game = LevelEntity.Of(Unpaid.FirstOrDefault().ToEnum(currentScenes));
        return game with { addCoins = game.addCoins * Math.Max(1, Rounds) };
    }
}
