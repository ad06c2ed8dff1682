namespace Airport.OutsideInspection;

/// <summary>The newest look from outside: a finger shows what to tap.</summary>
public sealed class GamePlanePreflightInspectionController() : OutsideInspectionGame(waitsForView: true, zoomTime: 0.7f, watching: 2, lastEngine: 0, lastLook: 3)
{
    /// <summary>After so many seconds the finger shows the next engine.</summary>
    const float patience = 5;

    public required Node finger;

    protected override void OnStart()
    {
        foreach (var surface in new[] { elevators, ailerons, rudder }) surface.onClickPlane.Add(this, StopFingerTutorial);
        base.OnStart();
    }

    protected override void PointAt(Node part)
    {
        finger.Place = PointingHand.PlaceOf(part);
        finger.On = true;
    }

    protected override void UsingEngine(PreflightInspectionEngine engine)
    {
        base.UsingEngine(engine);
        StopFingerTutorial();
        Cancel(ShowNextEngine);
        After(patience, ShowNextEngine);
    }

    void ShowNextEngine()
    {
        if (Array.Find(engines, e => e.IsWaiting) is { } next) PointAt(next.Node);
    }

    void StopFingerTutorial() => finger.On = false;
}
