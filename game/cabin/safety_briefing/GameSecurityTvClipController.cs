using ZUB.SceneManagement;

namespace Airport.SafetyBriefing;

/// <summary>It goes on by itself, whatever the child touches.</summary>
public sealed class GameSecurityTvClipController : SafetyFilmGame
{
    const float pause = 0.5f;

    protected override void OnStart()
    {
        GameProgress.Begin(Scenes.SecurityMeasuresTvClip);
        Run(GameRoutine());
    }

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        for (int phrase = 0; phrase <= Goodbye; phrase++)
        {
            if (phrase == Goodbye)
            {
                imageGlow.On = false;
                yield return pause;
            }
            yield return SayPhrase(phrase);
            yield return pause;
        }
        LeaveFilm();
    }

    protected override TransitionHandler? LeaveFilm() => base.LeaveFilm()?.WithoutCurtain();
}
