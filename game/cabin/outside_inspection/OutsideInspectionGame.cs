namespace Airport.OutsideInspection;

/// <summary>
/// What both builds of the look from outside share. The pilots are only heard: they ask for one part of the plane after
/// another, and the child sets it in motion.
/// </summary>
/// <param name="waitsForView">Whether parts can be tapped only when the view has arrived there.</param>
/// <param name="zoomTime">Seconds in which the view comes to a part, or leaves it.</param>
/// <param name="watching">So many seconds one watches a part that waves.</param>
/// <param name="lastEngine">So many the last engine that starts.</param>
/// <param name="lastLook">And so many the whole plane, when all engines run.</param>
public abstract class OutsideInspectionGame(bool waitsForView, float zoomTime, float watching, float lastEngine, float lastLook) : Component
{
    public required Camera view;
    public required PreflightInspectionFlightControlSurface elevators, ailerons, rudder;
    public required PreflightInspectionEngine[] engines;
    /// <summary>Here all engines are in sight.</summary>
    public required (Vector2 Place, float Size) viewOfEngines;

    protected override void OnStart()
    {
        GameProgress.Begin(Scenes.PreflightInspectionPlaneGeneralView);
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
        yield return Ask("p1-8", viewOfEngines, StartEngines, () => !engines.Any(e => e.IsWaiting), lastEngine);
        yield return lastLook;
        GameProgress.GoOn(Scenes.PreflightInspection);
    }

    IEnumerator Inspect(string question, PreflightInspectionFlightControlSurface surface, string answer)
    {
        void Begin()
        {
            surface.ActivateFlightControlSurface();
            PointAt(surface.Middle);
        }
        yield return Ask(question, (surface.CameraSmallTransform.Place, surface.CameraSmallOrthoSize), Begin, () => surface.IsFlightControlSurfaceChecked, watching);
        yield return AudioController.PlayVoice(answer);
    }

    void StartEngines()
    {
        foreach (var engine in engines) engine.ActivateEngine();
        PointAt(engines[0].Node);
    }

    /// <summary>The captain asks, and asks again, until the child has done it in a close view.</summary>
    /// <param name="begin">Lets it be done.</param>
    /// <param name="watching">So many seconds one sees what has come of it.</param>
    IEnumerator Ask(string question, (Vector2 Place, float Size) closely, Action begin, Func<bool> isDone, float watching)
    {
        yield return AudioController.PlayVoice(question);
        var whole = view.Node.Place;
        var closer = view.LookAt(closely.Place, closely.Size, zoomTime);
        if (waitsForView) yield return closer;
        begin();
        var askingAgain = Run(AskingAgain.With(() => AudioController.PlayVoice(question)));
        yield return Wait.Until(isDone);
        askingAgain.Stop();
        yield return watching;
        yield return view.LookAt(whole, SmartAspectRatio.WholeSize(view), zoomTime);
    }

    /// <summary>This can be tapped now, and glows. A build may show it in another way, too.</summary>
    protected virtual void PointAt(Node part) { }

    protected virtual void UsingEngine(PreflightInspectionEngine engine)
    {
        AudioControllerHelper.StopAllVoicesIfAnySpeaking();
        string? started = engine.engineOrderNumber switch
        {
            PreflightInspectionEngineOrderNumber.First => "p2-9",
            PreflightInspectionEngineOrderNumber.Second => "p2-10",
            PreflightInspectionEngineOrderNumber.Third => "p2-11",
            PreflightInspectionEngineOrderNumber.Fourth => "p2-12",
            _ => null,
        };
        if (started != null) AudioController.PlayVoice(started);
    }
}
