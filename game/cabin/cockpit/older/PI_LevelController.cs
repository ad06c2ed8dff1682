namespace Airport.Cockpit;

/// <summary>The older cockpit: what can be tapped blinks, already while the view comes closer, and people take their time.</summary>
public sealed class PI_LevelController() : CockpitGame(Fleximo4Parameters.PREFLIGHT_SCENE_ENTERED_SECOND_TIME)
{
    const float breath = 0.5f;

    protected override float ZoomTime => 1;
    protected override float FullPower => 1.5f;
    protected override float LastPause => 0;

    protected override void OnStart()
    {
        foreach (var panel in LeverPanels) panel.secondsToLight = 0.4f;
        base.OnStart();
        CockpitPart[] parts = [.. LeverPanels, dispatcherPanel, tractionLever];
        Node.Add(new ShowsNextStep { next = hand => hand.Tap(Array.Find(parts, p => p.IsWaiting)?.Next) });
    }

    // also for who leaves in the middle: the map makes the next visit a first one
    protected override void OnDestroy() => Visit.Expect();

    protected override IEnumerator Check(CockpitPart part)
    {
        var (place, size) = ViewOf(part);
        view.LookAt(place, size, ZoomTime);
        yield return WaitFor(part);
        if (part == dispatcherPanel) yield return CallTower("dsp-2");
        LookBack();
        if (part != dispatcherPanel) yield return breath;
    }

    (Vector2 Place, float Size) ViewOf(CockpitPart part) =>
        part == leftPanel ? (new(-4, 2.25f), 2.25f) :
        part == centerPanel ? (new(0.1f, 2.25f), 2.25f) :
        part == rightPanel ? (new(3.9f, 2.25f), 2.25f) : (new(-0.2f, -1), 2.1f);

    protected override IEnumerator CallTower(params string[] lines)
    {
        yield return 1;
        foreach (string line in lines)
        {
            yield return Say(line);
            yield return 1;
        }
        dispatcherPanel.HideDispatcher();
        yield return 1;
    }

    protected override IEnumerator Say(string line)
    {
        yield return base.Say(line);
        yield return breath;
    }
}
