namespace Scaner;

/// <summary>The parcel that cannot be looked through: the child rubs the dust away, then finds what is forbidden.</summary>
public sealed partial class ScanerController
{
    const string restrictedPanel = "RestrictedPanel";

    /// <summary>A place from which the camera looks, and how much it sees.</summary>
    public sealed class CameraProperties(Node _position, float _share)
    {
        float _size;

        public Vector2 Position => _position.Place;
        public float Size => _size;

        /// <summary>Takes its share of the whole view, which depends on the window.</summary>
        public void InitSize(float value) => _size = value * _share;
    }

    public required CameraProperties _defaultCameraProperties, _scanerCameraProperties;
    /// <summary>All that belongs to one view only.</summary>
    public required Node checkingScene, scannerScene;

    /// <summary>The child searches the light table.</summary>
    bool game2plus;
    Routine? search;

    // the camera has fitted itself to the new window just before
    protected override void OnEnable() => World.Current.Screen.Changed += FitViews;
    protected override void OnDisable() => World.Current.Screen.Changed -= FitViews;

    void FitViews()
    {
        float whole = SmartAspectRatio.WholeSize(Node.Need<Camera>());
        _defaultCameraProperties.InitSize(whole);
        _scanerCameraProperties.InitSize(whole);
        SetCameraPosition(scannerScene.On ? _scanerCameraProperties : _defaultCameraProperties);
    }

    public void SetCameraPosition(CameraProperties view)
    {
        Node.Place = view.Position;
        Node.Need<Camera>().Size = view.Size;
    }

    public IEnumerator UltraSonicScaner()
    {
        yield return officer.Walking.Walk("OfficerEnd");
        yield return officer.SoundBehavior.Talk("pm-8");
        officer.Walking.Run(officer.Walking.WalkToDestination(Node.Scene.Find("OfficerStart")!.Place));
        yield return 1f;
        if (okButtonPressed) yield break;       // it is fine already, says the child
        ChangeViewToUltrasonicScaner();
        _cleaningController.Run();
    }

    void ChangeViewToUltrasonicScaner()
    {
        ChangeView(ultrasonic: true);
        currentBox!.ShowItemsScanner(scannerPos);
        MaskCamera.OnFinishClean.Add(this, MaskCamera_OnFinishClean);
    }

    IEnumerator LeaveUltrasonicScaner()
    {
        search?.Stop();
        game2plus = false;
        MaskCamera.OnFinishClean.Remove(MaskCamera_OnFinishClean);
        _cleaningController.Stop();
        PanelAlign.HidePanel(restrictedPanel);
        ChangeView(ultrasonic: false);
        currentBox!.DestroyItems();
        yield return 1f;
    }

    void ChangeView(bool ultrasonic)
    {
        (checkingScene.On, scannerScene.On) = (!ultrasonic, ultrasonic);
        SetCameraPosition(ultrasonic ? _scanerCameraProperties : _defaultCameraProperties);
        if (!ultrasonic) foreach (var place in Node.Scene.All<KeepsInSight>()) place.FitAgain();       // the window may be another one
    }

    void MaskCamera_OnFinishClean()
    {
        MaskCamera.OnFinishClean.Remove(MaskCamera_OnFinishClean);
        search = Run(PostUltraSonicScaner());
    }

    public IEnumerator PostUltraSonicScaner()
    {
        AlignItems();
        PanelAlign.ShowPanel(restrictedPanel);
        yield return 0.5f;
        tip = Run(PlayAudioTip());
        yield return StartDragGame();
        restrictedBoxWasFound = currentBox!.hasRestricted;
    }

    /// <summary>The clean things lie on the table, and the forbidden one can be tapped.</summary>
    public void AlignItems()
    {
        foreach (var item in currentBox!.xRayItems)
        {
            item.Node.GetBelow<Sprite>()!.Order = 560;
            if (item.restricted) item.Node.Add(new Collider());
        }
    }

    public IEnumerator StartDragGame()
    {
        yield return 0.5f;
        game2plus = true;
        yield return Wait.While(() => game2plus);
    }
}
