namespace FlightControl;

public enum TutorialState { BREAKFLY_STATE, PLANEHINT_STATE, TARGETHINT_STATE, TARGETFLY_STATE, COMPLETED_STATE, INBETWEEN_STATE }

/// <summary>The lesson: a plane comes and waits, the hand shows both taps, and the plane lands. Then the same with another one.</summary>
public sealed class TutorialManager : Component
{
    const float handSpeed = 5, handRests = 2, comesIn = 3, lampsShine = 2;
    const string explanation = "hp-tower-1";

    public required MyMap Map;
    public required PlaneController[] Planes;
    /// <summary>Where each plane waits, and over which landing place the hand points.</summary>
    public required Node[] Breakpoints, TargetPoints;
    public required SkeletonFinger Finger;

    int currentIndex;
    System.Numerics.Vector2 fingerHome;

    public TutorialState State { get; internal set; }
    /// <summary>The plane whose turn it is.</summary>
    public PlaneController Plane => Planes[currentIndex];
    /// <summary>The landing place that was tapped.</summary>
    internal Node? CurrentPoint;

    protected override void OnEnable() => GoToMenuController.OnGoToMenu.Add(this, Exit);
    protected override void OnDisable() => GoToMenuController.OnGoToMenu.Remove(Exit);

    /// <summary>A child that leaves in the middle of the lesson has played, too.</summary>
    public void Exit() => GameProgress.CountAvtoPlane();

    protected override void OnStart()
    {
        fingerHome = Finger.Node.Place;
        Finger.Node.On = false;
        World.Current.Saved.Set("AutoPlay", 1);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        AudioController.PlayVoice(explanation);
        Run(Lesson());
    }

    IEnumerator Lesson()
    {
        for (currentIndex = 0; currentIndex < Planes.Length; currentIndex++)
        {
            var goal = Breakpoints[currentIndex].Place;
            Plane.Node.Angle = MathCustom.Geometry.CalcAngle(Plane.Node.Position, new(goal, 0)) - 90;
            State = TutorialState.BREAKFLY_STATE;
            yield return Plane.Node.MoveTo(goal, comesIn).With(Eases.Linear);

            State = TutorialState.PLANEHINT_STATE;
            yield return Hint(Plane.Node);
            yield return Hint(TargetPoints[currentIndex]);

            bool landed = false;
            Plane.Landed.Add(this, () => landed = true);
            Plane.Lead(CurrentPoint!, Plane.CurrentState == PlaneController.TypeLand.Helicopter);
            State = TutorialState.INBETWEEN_STATE;
            yield return Wait.Until(() => landed);
            AudioController.PlayVoice("Hooray");
            State = TutorialState.COMPLETED_STATE;
        }
        FlightEnterScript.Instance?.LoadGameLevel();
    }

    /// <summary>The lamps of the place where the plane belongs.</summary>
    internal void ShowLamps()
    {
        var plane = Plane;
        plane.TutorialLendingLights(Map, true);
        After(lampsShine, () => plane.TutorialLendingLights(Map, false));
    }

    /// <summary>The hand shows a tap, again and again, until the child has done it.</summary>
    IEnumerator Hint(Node target)
    {
        var asked = State;
        var (hand, asking) = (Run(ShowTap(target)), Run(AskingAgain.With(() => AudioController.PlayVoice(explanation))));
        yield return Wait.While(() => State == asked);
        hand.Stop();
        asking.Stop();
        Tween.Kill(Finger.Node);
        Finger.Node.On = false;
    }

    IEnumerator ShowTap(Node target)
    {
        Finger.Node.On = true;
        for (int shown = 0; ; shown++)
        {
            yield return Finger.Node.MoveAtSpeed(target.Place, handSpeed);
            Finger.SetAnimation(SkeletonFingerAnimation.Tap, false);
            if (State == TutorialState.PLANEHINT_STATE) target.PunchSize(0.2f, 1, 2);
            else if (shown > 0) ShowLamps();        // the first time they shine already
            yield return 1.2f;
            yield return Finger.Node.MoveAtSpeed(fingerHome, handSpeed);
            yield return handRests;
        }
    }
}

/// <summary>The taps of the lesson: only the one that is asked for counts.</summary>
public sealed class TutorialInput : Component, ITapped
{
    public required TutorialManager lesson;

    public void Tapped(Node what)
    {
        if (lesson.State == TutorialState.COMPLETED_STATE) return;      // no plane is left
        var plane = lesson.Plane;
        if (lesson.State == TutorialState.PLANEHINT_STATE && what.GetAbove<PlaneController>() == plane)
        {
            lesson.State = TutorialState.TARGETHINT_STATE;
            plane.Choose(true);
            lesson.ShowLamps();
        }
        else if (what.GetAbove<LendingArea>() is not { } place) return;
        else if (lesson.State == TutorialState.TARGETHINT_STATE && what.Tag == plane.Colour)
        {
            lesson.CurrentPoint = what.Parent;
            lesson.State = TutorialState.TARGETFLY_STATE;
        }
        else place.ShakeHead();
    }
}
