namespace Airport;

/// <summary>The way out of a mini-game: everybody falls silent, then back to the map, or to where the game was begun.</summary>
public sealed class GoToMenuController : Component
{
    static readonly PerRun<Signal> onGoToMenu = new(() => new());

    /// <summary>Raised just before the switch; games reset their second-visit flags here.</summary>
    public static Signal OnGoToMenu => onGoToMenu.Value;

    static readonly Living<GoToMenuController> instance = new();

    /// <summary>A child has tapped the way out and the curtain is about to close.</summary>
    public static bool IsLeaving => instance.Value?.leaving is { IsRunning: true };

    public Scenes home = Scenes.MapNew;
    /// <summary>The game is won, and only its card is still open: every way out ends it like the card, and the coins are the child's.</summary>
    public Action? finish;
    PersonSkeletonTalker[] personTalkers = [];
    Routine? leaving;

    protected override void OnWake() => instance.Value = this;
    protected override void OnStart() => personTalkers = [.. World.Current.Scenes.Loaded.SelectMany(s => s.All<PersonSkeletonTalker>())];
    // listeners of an ended scene would be dropped anyway; nobody's may hear the next scene's exit
    protected override void OnDestroy() => OnGoToMenu.Clear();

    /// <summary>However often a child taps, it leaves once.</summary>
    public void GoToMap()
    {
        if (finish != null) finish();
        else if (leaving is not { IsRunning: true } && !SceneLoader.IsLoadingLevel()) leaving = Run(GoToMapRoutine());
    }

    /// <summary>The house on the pause card: all is silent already, and no time passes to wait in.</summary>
    public void GoToMapFromPause()
    {
        if (SceneLoader.IsLoadingLevel()) return;
        if (finish != null)
        {
            PauseManager.SetPause(false);
            finish();
            return;
        }
        leaving?.Stop();
        SilenceTalkers();
        Leave();
    }

    IEnumerator GoToMapRoutine()
    {
        SilenceTalkers();
        yield return 0.3f;
        Leave();
    }

    void SilenceTalkers()
    {
        foreach (var talker in personTalkers)
            if (talker.Alive()) talker.StopRoutines();
    }

    void Leave()
    {
        AudioControllerHelper.StopAllVoicesIfAnySpeaking();
        AudioController.Release(StreamGroup.VOICE);
        AudioController.Release(StreamGroup.FX);
        OnGoToMenu.Raise();
        SceneLoader.SwitchToScene(home);
    }
}
