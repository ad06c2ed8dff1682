namespace Airport.Cockpit;

/// <summary>The newest cockpit: everybody waits for the view, and a hand shows where to tap.</summary>
public sealed class GameCockpitPreflightInspectionController() : CockpitGame(Fleximo4Parameters.IS_PREFLIGHT_INSPECTION_SECOND_SCENE)
{
    const float cameraSmallOrthoSize = 1.6f;

    protected override IEnumerator Check(CockpitPart part)
    {
        yield return view.LookAt(part.Node.Place, cameraSmallOrthoSize, ZoomTime);
        yield return WaitFor(part);
        if (part == dispatcherPanel) yield return CallTower("p2-2", "dsp-2");
        else yield return 0.4f;     // to see the last lamp turn green
        yield return LookBack();
    }

    protected override IEnumerator CallTower(params string[] lines)
    {
        foreach (string line in lines) yield return line.StartsWith("dsp") ? dispatcherPanel.SayDispatcherPhrase(line) : Say(line);
        dispatcherPanel.HideDispatcher();
    }
}
