namespace ZUB.SceneManagement;

/// <summary>A film before the game. Nothing on a desktop plays films, so whoever names one is told.</summary>
public static class SplashMovie
{
    [StartUp(StartPhase.BeforeFirstScene)]
    public static void Play()
    {
        string film = ZUBSettings.settings.splash_video_path;
        if (film.Length > 0) Log.Once($"the film before the game cannot be played here: {film}");
    }
}
