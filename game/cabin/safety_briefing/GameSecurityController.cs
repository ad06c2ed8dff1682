using System.Collections;
using System.Numerics;
using Assets.Game._Airport_New.Scripts._Munto;
using Engine;
using ZUB;

namespace Airport.SafetyBriefing;

/// <summary>The two visits to the cabin: before the film the view flies into the television, after it back out.</summary>
public sealed class GameSecurityController : Component
{
    static readonly SecondVisit visit = new(Fleximo4Parameters.IS_SECURITY_SECOND_SCENE);

    const float flight = 1.3f, rolling = 2;

    public required Camera view;
    public required Node tv, tvTopPoint, tvBottomPoint;
    public required PersonBase[] people;
    public required PersonBase stewardess;
    /// <summary>What the camera sees when it looks at the screen, as a share of the whole view.</summary>
    public required float smallSizeOfCamera;
    public required float smallYPositionOfCamera;

    bool isSecuritySecondScene;
    Vector2 wholeView;
    float wholeSize;

    // before the first picture: the second visit begins with the last picture of the film
    protected override void OnWake()
    {
        (wholeView, wholeSize) = (view.Node.Place, view.Size);
        isSecuritySecondScene = visit.Begins();
        if (!isSecuritySecondScene) return;
        tv.Place = tvBottomPoint.Place;
        view.Node.Place = CloseView;
        view.Size *= smallSizeOfCamera;
    }

    Vector2 CloseView => wholeView with { Y = smallYPositionOfCamera };

    protected override void OnStart()
    {
        GameProgress.Begin(SafetyBriefingScene.Card);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        Run(isSecuritySecondScene ? GameRoutinePart2() : GameRoutinePart1());
    }

    IEnumerator GameRoutinePart1()
    {
        yield return 0.3f;
        All(AnimatorState.look_up_idel);
        yield return tv.MoveTo(tvBottomPoint.Place, rolling);
        yield return view.LookAt(CloseView, wholeSize * smallSizeOfCamera, flight);
        visit.Expect();
        GameProgress.GoOn(Scenes.SecurityMeasuresTvClip)?.WithoutCurtain();
    }

    IEnumerator GameRoutinePart2()
    {
        All(AnimatorState.look_up_idel);
        yield return 0.3f;
        yield return view.LookAt(wholeView, wholeSize, flight);
        All(AnimatorState.idel_sit);
        yield return tv.MoveTo(tvTopPoint.Place, rolling);
        yield return stewardess.Say("sds-25");
        yield return 0.5f;
        GameProgress.GoOn(Scenes.SecurityTwo);
    }

    void All(AnimatorState movement)
    {
        foreach (var person in people) person.Play(movement);
    }
}
