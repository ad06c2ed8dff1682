using Airport.Cabin;

namespace Airport.SafetyBriefing;

/// <summary>The older briefing: one watches as in a cinema, over the heads of the others, and all eyes follow the television.</summary>
public sealed class SM_LevelController() : BriefingGame(Fleximo4Parameters.SM_SCENE_ENTERED_SECOND_TIME, rest: 1, breath: 1.5f)
{
    const float flight = 2;
    /// <summary>At first the view is so much lower, except where a narrow window shows more floor anyway.</summary>
    const float lower = 0.9f;

    /// <summary>What people look at when they look at the stewardess.</summary>
    public required Node Stewardess;

    protected override void OnWake()
    {
        base.OnWake();
        if (!IsSecondVisit) view.Node.Place -= new Vector2(0, Math.Max(0, lower - (view.Size - FullCabin.WholeView)));
    }

    protected override void OnStart()
    {
        base.OnStart();
        AllEyesOn(IsSecondVisit ? Stewardess : tv);
        AdsManager.HideSmallBanner();
    }

    // also for who leaves in the middle: the map makes the next visit a first one
    protected override void OnDestroy()
    {
        if (!IsSecondVisit) Visit.Expect();
    }

    protected override Tween Fly(Vector2 place, float size)
    {
        view.Node.MoveTo(place, flight).With(Eases.Linear);
        return view.SizeTo(size, flight).With(Eases.Linear);
    }

    protected override void WatchStewardess()
    {
        base.WatchStewardess();
        AllEyesOn(Stewardess);
    }

    void AllEyesOn(Node thing)
    {
        foreach (var person in people) person.Node.Need<EyesAdjuster>().SetTarget(thing);
    }
}
