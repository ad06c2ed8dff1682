using Airport.Cabin;
using ZUB.SceneManagement;

namespace Airport.SafetyBriefing;

/// <summary>
/// What both builds of the briefing share: two visits to the cabin. Before the film the view flies into the television,
/// after it back out.
/// </summary>
/// <param name="secondVisit">The saved key that tells the visits apart.</param>
/// <param name="rest">Seconds before anything moves.</param>
/// <param name="breath">Seconds after the last words.</param>
public abstract class BriefingGame(string secondVisit, float rest, float breath) : Component
{
    const float rolling = 2;

    public required Camera view;
    public required Node tv, tvTopPoint, tvBottomPoint;
    public required PersonBase[] people;
    public required PersonBase stewardess;
    /// <summary>What the camera sees when it looks at the screen, as a share of the whole view.</summary>
    public required float smallSizeOfCamera;
    public required float smallYPositionOfCamera;

    Vector2 wholeView;

    protected readonly SecondVisit Visit = new(secondVisit);
    protected bool IsSecondVisit { get; private set; }

    // before the first picture: the second visit begins with the last picture of the film
    protected override void OnWake()
    {
        wholeView = view.Node.Place;
        IsSecondVisit = Visit.Begins();
        if (!IsSecondVisit) return;
        tv.Place = tvBottomPoint.Place;
        view.Node.Place = CloseView;
        view.Size *= smallSizeOfCamera;
    }

    float WholeSize => SmartAspectRatio.WholeSize(view);
    Vector2 CloseView => wholeView with { Y = smallYPositionOfCamera };

    protected override void OnStart()
    {
        GameProgress.Begin(SafetyBriefingScene.Card);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        foreach (var person in people) person.Node.Add(new SeatedPassenger { personBase = person });
        Run(IsSecondVisit ? GameRoutinePart2() : GameRoutinePart1());
    }

    IEnumerator GameRoutinePart1()
    {
        yield return rest;
        WatchTelevision();
        yield return tv.MoveTo(tvBottomPoint.Place, rolling);
        yield return Fly(CloseView, WholeSize * smallSizeOfCamera);
        Visit.Expect();
        ShowFilm();
    }

    IEnumerator GameRoutinePart2()
    {
        yield return rest;
        yield return Fly(wholeView, WholeSize);
        view.Size = WholeSize;
        WatchStewardess();
        yield return tv.MoveTo(tvTopPoint.Place, rolling);
        yield return stewardess.Say("sds-25");
        yield return breath;
        GameProgress.GoOn(Scenes.SecurityTwo);
    }

    protected abstract Tween Fly(Vector2 place, float size);
    protected virtual TransitionHandler? ShowFilm() => GameProgress.GoOn(Scenes.SecurityMeasuresTvClip);

    protected virtual void WatchTelevision() => All(AnimatorState.look_up_idel);
    protected virtual void WatchStewardess() => All(AnimatorState.idel_sit);

    void All(AnimatorState movement)
    {
        foreach (var person in people) person.Play(movement);
    }
}
