using Airport.Cockpit;

namespace Airport.TakeOff;

/// <summary>Nothing to do but watch: the engines start, the plane takes off, and the flight is over for this time.</summary>
public sealed class GamePlaneDepartureController : Component
{
    public const float Flight = 5;

    public required Animator planeAnimator;
    public required Animator[] enginesAnimators;
    public required Particles[] smokeParticles;

    protected override void OnStart()
    {
        GameProgress.Begin(Scenes.Scene6_2);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        Run(GameRoutine());
    }

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        AudioController.PlaySound("Samolet yletaet - 3");
        AudioController.PlayVoice("hp-15");
        yield return 1.5f;
        planeAnimator.Trigger("Fly");
        foreach (var engine in enginesAnimators) engine.Trigger("Start");
        foreach (var smoke in smokeParticles) smoke.Play();
        yield return Flight;
        GameProgress.Finish(CockpitScene.Card);
    }
}
