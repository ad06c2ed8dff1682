using ZUB.SceneManagement;
using ZUB.Utility;
using static Assets.Game._Airport_New.Scripts._Munto.Fleximo4Parameters;

namespace Airport;

/// <summary>How a mini-game begins and ends as the map sees it.</summary>
public static class GameProgress
{
    [HiddenMenuExtension(HiddenMenuExtension.GUILine, priority = 30)]
    static void AddToMenu(Node values) => DeveloperPage.AddNumber(values, "level of the games", World.Current.Saved.GetInt(SCENES_GAMES_COMPLETE), 1, GameCard.All[^1].Level, level =>
    {
        World.Current.Saved.Set(SCENES_GAMES_COMPLETE, level);
        World.Current.Saved.Set(LEVEL_FINGER, level);
    });

    /// <summary>First thing in a game: the map will know who reports.</summary>
    public static void Begin(GameCard card) => Begin(card.Scene);

    /// <summary>The same for a further scene of a game, which reports under a name of its own.</summary>
    public static void Begin(Scenes scene) => WellDoneController.currentScenes = scene;

    /// <summary>The same game goes on in another scene, unless the child is on the way out.</summary>
    public static TransitionHandler? GoOn(Scenes next)
    {
        if (GoToMenuController.IsLeaving || SceneLoader.IsLoadingLevel()) return null;
        if (!PauseManager.IsPaused()) return SceneLoader.SwitchToScene(next);
        RoutineHandler.StartOnScene(Later());
        return null;
        IEnumerator Later() { while (PauseManager.IsPaused()) yield return null; GoOn(next); }
    }

    /// <summary>The game is done: remembers the progress and goes back to the map, where the coins wait.</summary>
    public static void Finish(GameCard card)
    {
        // once a visit, and not for a child who is on the way out already
        if (GoToMenuController.IsLeaving || SceneLoader.IsLoadingLevel()) return;
        if (PauseManager.IsPaused())
        {
            // its last word was just over when somebody paused: nobody else would end this game
            RoutineHandler.StartOnScene(FinishAfterThePause(card));
            return;
        }
        var saved = World.Current.Saved;
        if (!MinigamesLoader.PlayIsRandomLevel)
        {
            card.AtFinish?.Invoke(saved);
            bool highest = saved.GetInt(SCENES_GAMES_COMPLETE) < card.Level;
            if (highest) saved.Set(SCENES_GAMES_COMPLETE, card.Level);
            if (card.Finger == FingerRule.OneByOne && saved.GetInt(LEVEL_FINGER) + 1 == card.Level || card.Finger == FingerRule.WithTheHighest && highest)
                saved.Set(LEVEL_FINGER, card.Level);
            if (!card.CountsOnlyWithoutAds || !AdsManager.IsAdsEnabled()) saved.Set(SCENES_AFTER_COMPLETE, saved.GetInt(SCENES_AFTER_COMPLETE) + 1);
            if (card.CountsAvtoPlane) CountAvtoPlane();
        }
        if (card.SetsHint && !(card.HintOnlyInNormalLaunch && MinigamesLoader.PlayIsRandomLevel)) saved.Set("Hint", 1);
        WellDoneController.IsSceneCompleted = true;
        SceneLoader.SwitchToScene(Scenes.MapNew);
    }

    /// <summary>"AvtoPlane" counts up to 2.</summary>
    public static void CountAvtoPlane()
    {
        var saved = World.Current.Saved;
        if (saved.GetInt("AvtoPlane") <= 1) saved.Set("AvtoPlane", saved.GetInt("AvtoPlane") + 1);
    }

    static IEnumerator FinishAfterThePause(GameCard card)
    {
        while (PauseManager.IsPaused()) yield return null;
        Finish(card);
    }
}
