using System.Collections;
using Assets.Game._Airport_New.Scripts._Munto;
using Engine;
using ZUB;

namespace Airport.Cockpit;

/// <summary>The two visits to the cockpit: first four checks, then, after the look from outside, the call to the tower and full power.</summary>
public sealed class GameCockpitPreflightInspectionController : Component
{
    static readonly SecondVisit visit = new(Fleximo4Parameters.IS_PREFLIGHT_INSPECTION_SECOND_SCENE);

    const float cameraTransitionDuration = 1, cameraSmallOrthoSize = 1.6f;

    public required Camera view;
    /// <summary>The captain asks, the co-pilot reports.</summary>
    public required PersonBase pilot1, pilot2;
    public required PreflightInspectionLeverPanel leftPanel, centerPanel, rightPanel;
    public required PreflightInspectionDispatcherPanel dispatcherPanel;
    public required PreflightInspectionTractionLever tractionLever;

    protected override void OnStart()
    {
        GameProgress.Begin(CockpitScene.Card);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        Run(visit.Begins() ? TakeOffRoutine() : ChecksRoutine());
    }

    IEnumerator ChecksRoutine()
    {
        yield return 0.3f;
        yield return AudioController.PlayVoice("hp-14");
        yield return Check("p1-1", leftPanel, "p2-1");
        yield return Check("p1-2", dispatcherPanel, "p2-3", CallTower());
        yield return Check("p1-3", centerPanel, "p2-4");
        yield return Check("p1-4", rightPanel, "p2-5");
        yield return 1;
        visit.Expect();
        GameProgress.GoOn(Scenes.PreflightInspectionPlaneGeneralView);
    }

    /// <summary>The captain asks, the child does it in a close view, the co-pilot is content.</summary>
    IEnumerator Check(string question, CockpitPart part, string answer, IEnumerator? afterwards = null)
    {
        yield return Say(pilot1, question);
        var (whole, size) = (view.Node.Place, view.Size);
        yield return view.LookAt(part.Node.Place, cameraSmallOrthoSize, cameraTransitionDuration);
        part.Activate();
        yield return Wait.Until(() => part.IsUsed);
        yield return afterwards ?? Rest();
        yield return view.LookAt(whole, size, cameraTransitionDuration);
        yield return Say(pilot2, answer);
    }

    /// <summary>Time to see the last lamp turn green.</summary>
    static IEnumerator Rest() { yield return 0.4f; }

    IEnumerator CallTower()
    {
        yield return Say(pilot2, "p2-2");
        yield return dispatcherPanel.SayDispatcherPhrase("dsp-2");
        dispatcherPanel.HideDispatcher();
    }

    IEnumerator TakeOffRoutine()
    {
        foreach (var panel in new[] { leftPanel, centerPanel, rightPanel }) panel.ShowChecked();
        yield return 0.3f;
        yield return Say(pilot1, "p1-9");
        dispatcherPanel.Activate();
        yield return Wait.Until(() => dispatcherPanel.IsUsed);
        yield return Say(pilot2, "p2-13");
        yield return dispatcherPanel.SayDispatcherPhrase("dsp-3");
        yield return Say(pilot2, "p2-14");
        dispatcherPanel.HideDispatcher();
        yield return Say(pilot1, "p1-10");
        tractionLever.Activate();
        yield return Wait.Until(() => tractionLever.IsUsed);
        yield return 0.5f;
        yield return Say(pilot2, "p2-15");
        yield return 1;
        GameProgress.GoOn(Scenes.Scene6_2);
    }

    static IEnumerator Say(PersonBase pilot, string line) => pilot.Say(AnimatorState.idel_sit_talk, line);
}
