using ZUB.SceneManagement;

namespace Airport.SafetyBriefing;

/// <summary>The view flies so near to the television that one hardly sees where the film begins.</summary>
public sealed class GameSecurityController() : BriefingGame(Fleximo4Parameters.IS_SECURITY_SECOND_SCENE, rest: 0.3f, breath: 0.5f)
{
    protected override void OnStart()
    {
        base.OnStart();
        if (IsSecondVisit) WatchTelevision();
    }

    protected override Tween Fly(Vector2 place, float size) => view.LookAt(place, size, 1.3f);
    protected override TransitionHandler? ShowFilm() => base.ShowFilm()?.WithoutCurtain();
}
