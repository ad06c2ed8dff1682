namespace Airport.OutsideInspection;

/// <summary>The older look from outside: the parts blink, already while the view comes closer, and small planes fly by.</summary>
public sealed class PI_GV_LevelController() : OutsideInspectionGame(waitsForView: false, zoomTime: 1, watching: 1, lastEngine: 1, lastLook: 1)
{
    /// <summary>Each can fly to both sides: "side1" is to the right, "side2" to the left.</summary>
    public required Animator[] _planes;

    protected override void OnStart()
    {
        base.OnStart();
        Node.Add(new ShowsNextStep { next = hand => hand.Tap(Next()) });
        if (_planes.Length > 0) Every(0, 10, FlyBGPlane);
    }

    Node? Next() =>
        Array.Find([elevators, ailerons, rudder], s => s.IsWaiting)?.Middle ?? Array.Find(engines, e => e.IsWaiting)?.Node;

    void FlyBGPlane() => Chance.Of(_planes).Trigger(Chance.OneIn(2) ? "side1" : "side2");
}
