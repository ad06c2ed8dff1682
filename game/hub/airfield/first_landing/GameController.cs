using timBOtak.Components.Cameras;

namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>
/// Decides how much of the airfield a child sees. At first clouds sleep over it. After the first finished game they drift
/// away, and a hand shows how to bring a plane down. Later the field is simply open.
/// </summary>
public sealed class GameController : Component
{
    const string firstGame = "FirstGame";
    const int known = 2;
    const float viewSeconds = 2;
    /// <summary>The hand touches the rim of a button: its picture tells what will happen.</summary>
    static readonly Vector3 besideThePicture = new(0.42f, -0.42f, 0);

    public required CameraController camera;
    public required FocusPoint runwayFocusPoint;
    public required WellDonePanel wellDone;
    /// <summary>Both sleep until the field opens.</summary>
    public required PlaneManager planeManager;
    public required StoreController storeController;
    public required SkeletonFinger finger;
    /// <summary>At its height the arriving plane is caught.</summary>
    public required Node planesEnterPoint;
    public required Node cloudsHolder, cloudFinish;
    /// <summary>Hidden until the visit after the lesson.</summary>
    public required IReadOnlyList<Node> buyElements;
    /// <summary>Hidden during the lesson.</summary>
    public required IReadOnlyList<Node> objectsToDisable;
    public float removeCloundsTime = 5;

    public readonly Signal OnTutorialBegin = new(), OnTutorialEnd = new();

    public bool IsTutorialRun { get; private set; }
    /// <summary>The lesson runs, or is about to.</summary>
    public bool IsTutorialDue => Finished == 1 && World.Current.Saved.GetInt(firstGame) != known && !planeManager.HaveSave;
    static int Finished => World.Current.Saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE);

    protected override void OnStart() => NextFrameCall.Add(() => { if (this.Alive()) CheckForTutorial(); });

    public void CheckForTutorial()
    {
        if (Finished <= 0) Show(buyElements, false);
        else if (IsTutorialDue) RunTutorial();
        else OpenAtOnce();
    }

    void OpenAtOnce()
    {
        cloudsHolder.On = false;
        storeController.Enabled = planeManager.Enabled = true;
        World.Current.Saved.Set(firstGame, known);
    }

    static void Show(IReadOnlyList<Node> things, bool visible) { foreach (var thing in things) thing.On = visible; }

    // ---- the lesson

    public void RunTutorial() => Run(Tutorial());

    IEnumerator Tutorial()
    {
        Show(buyElements, false);
        yield return Wait.While(() => wellDone.IsOpened || WellDoneController.IsSceneCompleted);
        IsTutorialRun = true;
        OnTutorialBegin.Raise();
        Show(objectsToDisable, false);
        NewCameraObserve.Instance?.SetAnActiveMove();       // it would pull the view back
        camera.FocusOn(runwayFocusPoint, viewSeconds);
        yield return viewSeconds + 1;

        AudioController.PlaySound("cloud_yawns");
        foreach (var cloud in cloudsHolder.Children) cloud.MoveXTo(cloudFinish.Place.X, removeCloundsTime).With(Eases.InSine);
        planeManager.SendsPlanes = false;       // the sky belongs to the one plane of the lesson
        planeManager.Enabled = true;
        yield return Wait.Until(() => planeManager.instantiatedPlanes.Count > 0);

        var plane = planeManager.instantiatedPlanes[0];
        planeManager.LaunchPlane(plane, true);
        StopAllPlanes(plane);
        yield return Landing(plane);
        yield return Task(plane);
        EnableAllPlanes(plane);
        Finish();
    }

    IEnumerator Landing(PlaneMap plane)
    {
        var land = plane.PlaneCanvas.GetButton(PlaneButtonType.Land)!;
        plane.PlaneCanvas.Node.On = false;      // the button comes together with the words
        yield return Wait.While(() => plane.Node.Place.Y >= planesEnterPoint.Place.Y && plane.State != PlaneState.Landing);
        plane.PlaneCanvas.Node.On = true;
        if (plane.State == PlaneState.Flying)
        {
            plane.PlaneMotor.IsHold = true;
            land.SetActive(true);
            yield return PointAt("hp-landing-1", () => land, () => plane.State == PlaneState.Landing);
            plane.PlaneMotor.IsHold = false;
        }
        yield return Wait.Until(() => plane.State == PlaneState.Repair);
    }

    /// <summary>Any button of the plane will do.</summary>
    IEnumerator Task(PlaneMap plane)
    {
        bool clicked = false;
        void Click() => clicked = true;
        var buttons = plane.PlaneCanvas.Buttons;
        foreach (var button in buttons) button.OnClick.Add(this, Click);
        yield return PointAt("hp-landing-2", () => buttons.FirstOrDefault(b => b.Node.On), () => clicked);
        foreach (var button in buttons) button.OnClick.Remove(Click);
    }

    /// <summary>Loffa says what to do, and the hand taps on a button, and goes with it, until the child has understood.</summary>
    IEnumerator PointAt(string request, Func<UIPlaneButton?> button, Func<bool> understood)
    {
        AudioController.PlayVoice(request);
        var asking = Run(AskingAgain.With(() => AudioController.PlayVoice(request)));
        while (!understood())
        {
            if (button() is { } shown) ShowFinger(shown.Node.Position + besideThePicture);
            else HideFinger();
            yield return null;
        }
        asking.Stop();
        HideFinger();
    }

    void Finish()
    {
        World.Current.Saved.Set(firstGame, known);
        AnalyticsManager.Log(nameof(GameEvents.PurchasedAircraftshop), "NumberPlane", 1);
        camera.ResetChanges(viewSeconds);
        After(viewSeconds, () => NewCameraObserve.Instance?.SetActiveMove());
        Show(objectsToDisable, true);
        storeController.Enabled = planeManager.SendsPlanes = true;
        EndTutorial();
    }

    public void EndTutorial()
    {
        IsTutorialRun = false;
        OnTutorialEnd.Raise();
    }

    public void StopAllPlanes(PlaneMap except) => Hold(except, true);
    public void EnableAllPlanes(PlaneMap except) => Hold(except, false);

    void Hold(PlaneMap except, bool hold)
    {
        foreach (var plane in planeManager.instantiatedPlanes.Where(p => p != except)) plane.PlaneMotor.IsHold = hold;
    }

    public void ShowFinger(Vector3 position)
    {
        finger.SetPosition(position);
        finger.Node.On = true;
    }

    public void HideFinger() => finger.Node.On = false;
}
