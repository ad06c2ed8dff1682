namespace ZUB.SceneManagement;

/// <summary>A film before the game, in the phone's own player. A desktop has none, so whoever names a film there is told.</summary>
public static class SplashMovie
{
    [StartUp(StartPhase.BeforeFirstScene)]
    public static void Play()
    {
        string film = ZUBSettings.settings.splash_video_path;
        if (film.Length > 0 && !World.Current.Options.Platform.PlayFilm(film)) Log.Once($"the film before the game cannot be played here: {film}");
    }
}
