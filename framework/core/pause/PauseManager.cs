using ZUB.ADS.Core;
using ZUB.Utility;

namespace ZUB;

/// <summary>The pause of the whole game: time and sounds stand still. A pause made by hand locks out the window's own.</summary>
public static class PauseManager
{
    sealed class State
    {
        public SafeEvent<Action<bool>>? pauseEvent;
        public bool pauseState, allowAppPause = true;
    }

    static readonly PerRun<State> run = new(() => new());

    public static bool pauseState => run.Value.pauseState;

    public static event Action<bool> OnPause
    {
        add => run.Value.pauseEvent += value;
        remove => run.Value.pauseEvent -= value;
    }

    public static bool IsPaused() => pauseState;
    public static void TogglePause() => SetPause(!pauseState);

    public static void SetPause(bool pause)
    {
        var s = run.Value;
        if (s.allowAppPause == pause)
        {
            s.allowAppPause = !pause;
            ZUBDebug.SceneLoader.Log("App pause " + (pause ? "locked" : "unlocked"));
        }
        ApplyPauseState(pause);
    }

    /// <summary>Time runs and sounds are heard, whoever stopped them. Only a window that is put away stays paused until it is back.</summary>
    internal static void EndAllStops()
    {
        if (pauseState) SetPause(false);
        Time.Scale = 1;
        AudioListener.Current.Paused = false;
        if (World.Current.Input.IsMinimised) ApplyPauseState(true);
    }

    static void ApplyPauseState(bool newState)
    {
        var s = run.Value;
        if (newState == s.pauseState) return;
        s.pauseState = newState;
        Time.Scale = newState ? 0 : 1;
        AudioListener.Current.Paused = newState;
        if (newState) RoutineHandler.Start(UpdateTimeScale());
        s.pauseEvent?.Invoke(newState);
    }

    // nobody else may start the time again during a pause
    static IEnumerator UpdateTimeScale()
    {
        while (pauseState)
        {
            Time.Scale = 0;
            yield return null;
        }
    }

    [StartUp(StartPhase.AfterFirstScene)]
    static void StaticAwake()
    {
        AwakeStatic.Done(typeof(PauseManager));
        ApplicationEventAgent.OnPause += appPause =>
        {
            if (!run.Value.allowAppPause || AdsInterop.isFullscreenAdVisible) return;
            ZUBDebug.SceneLoader.Log($"The application's pause changed to {appPause} by a notification");
            ApplyPauseState(appPause);
        };
    }
}
