using ZUB.SceneManagement;

namespace Airport.SafetyBriefing;

/// <summary>The view flies so near to the television that one hardly sees where the film begins.</summary>
public sealed class GameSecurityController() : BriefingGame(Fleximo4Parameters.IS_SECURITY_SECOND_SCENE, rest: 0.3f, breath: 0.5f)
{
    /// <summary>All that is behind the television.</summary>
    public required AlphaGroup cabin;

    protected override void OnStart()
    {
        base.OnStart();
        if (IsSecondVisit) WatchTelevision();
    }

    // Nothing is drawn behind the film, except in the first picture after it: so the cabin is ready before the view flies back.
    protected override void OnLateUpdate() => cabin.Alpha = Television.Fills(view.View, tv.Place) ? 0 : 1;

    protected override Tween Fly(Vector2 place, float size) => view.LookAt(place, size, 1.3f);
    protected override TransitionHandler? ShowFilm() => base.ShowFilm()?.WithoutCurtain();
}
