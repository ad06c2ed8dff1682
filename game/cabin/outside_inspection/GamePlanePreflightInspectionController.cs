using System.Collections;
using Assets.Game._Airport_New.Scripts.Munto;
using Engine;
using ZUB;

namespace Airport.OutsideInspection;

/// <summary>The pilots are only heard: they ask for one part of the plane after another, and the child sets it in motion.</summary>
public sealed class GamePlanePreflightInspectionController : Component
{
    const float cameraTransitionDuration = 1;
    /// <summary>After so many seconds the finger shows the next engine.</summary>
    const float patience = 5;

    public required Camera view;
    public required PreflightInspectionFlightControlSurface elevators, ailerons, rudder;
    public required PreflightInspectionEngine[] engines;
    public required Node finger;

    protected override void OnStart()
    {
        WellDoneController.currentScenes = Scenes.PreflightInspectionPlaneGeneralView;
        foreach (var surface in new[] { elevators, ailerons, rudder }) surface.onClickPlane.Add(this, StopFingerTutorial);
        foreach (var engine in engines) engine.onEngineUsed.Add(this, UsingEngine);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        Run(GameRoutine());
    }

    IEnumerator GameRoutine()
    {
        yield return 0.3f;
        yield return Inspect("p1-5", elevators, "p2-6");
        yield return Inspect("p1-6", ailerons, "p2-7");
        yield return Inspect("p1-7", rudder, "p2-8");
        yield return Ask("p1-8", ailerons, StartEngines());
        yield return 3;
        GameProgress.GoOn(Scenes.PreflightInspection);
    }

    IEnumerator Inspect(string question, PreflightInspectionFlightControlSurface surface, string answer)
    {
        yield return Ask(question, surface, Wave(surface));
        yield return AudioController.PlayVoice(answer);
    }

    /// <summary>The captain asks, and the child does it in a close view.</summary>
    IEnumerator Ask(string question, PreflightInspectionFlightControlSurface place, IEnumerator task)
    {
        yield return AudioController.PlayVoice(question);
        var (whole, size) = (view.Node.Place, view.Size);
        yield return view.LookAt(place.CameraSmallTransform.Place, place.CameraSmallOrthoSize, cameraTransitionDuration);
        yield return task;
        yield return view.LookAt(whole, size, cameraTransitionDuration);
    }

    IEnumerator Wave(PreflightInspectionFlightControlSurface surface)
    {
        surface.ActivateFlightControlSurface();
        PlayFingerTutorial(surface.Middle);
        yield return Wait.Until(() => surface.IsFlightControlSurfaceChecked);
    }

    IEnumerator StartEngines()
    {
        foreach (var engine in engines) engine.ActivateEngine();
        ShowNextEngine();
        yield return Wait.While(() => engines.Any(e => e.IsWaiting));
    }

    void UsingEngine(PreflightInspectionEngine engine)
    {
        StopFingerTutorial();
        AudioControllerHelper.StopAllVoicesIfAnySpeaking();
        AudioController.PlayVoice(engine.engineOrderNumber switch
        {
            PreflightInspectionEngineOrderNumber.First => "p2-9",
            PreflightInspectionEngineOrderNumber.Second => "p2-10",
            PreflightInspectionEngineOrderNumber.Third => "p2-11",
            _ => "p2-12",
        });
        Cancel(ShowNextEngine);
        After(patience, ShowNextEngine);
    }

    void ShowNextEngine()
    {
        if (Array.Find(engines, e => e.IsWaiting) is { } next) PlayFingerTutorial(next.Node);
    }

    void PlayFingerTutorial(Node part)
    {
        finger.Place = PointingHand.PlaceOf(part);
        finger.On = true;
    }

    void StopFingerTutorial() => finger.On = false;
}
