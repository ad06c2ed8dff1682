namespace Airport.Cockpit;

/// <summary>
/// What both builds of the cockpit share: on the first visit four checks, and after the look from outside the call to the
/// tower and full power. The captain asks, the child does it, the co-pilot is content.
/// </summary>
/// <param name="secondVisit">The saved key that tells the visits apart.</param>
public abstract class CockpitGame(string secondVisit) : Component
{
    public required Camera view;
    /// <summary>The captain and the co-pilot.</summary>
    public required PersonBase pilot1, pilot2;
    public required PreflightInspectionLeverPanel leftPanel, centerPanel, rightPanel;
    public required PreflightInspectionDispatcherPanel dispatcherPanel;
    public required PreflightInspectionTractionLever tractionLever;

    /// <summary>From here everything is in sight.</summary>
    Vector2 whole;

    /// <summary>What the captain has asked for last.</summary>
    string request = "";

    protected readonly SecondVisit Visit = new(secondVisit);

    protected PreflightInspectionLeverPanel[] LeverPanels => [leftPanel, centerPanel, rightPanel];

    /// <summary>Seconds in which the view comes to a part, or leaves it.</summary>
    protected virtual float ZoomTime => 0.7f;
    /// <summary>The big lever is heard, before somebody speaks.</summary>
    protected virtual float FullPower => 0.5f;
    /// <summary>Between the last line and the next scene.</summary>
    protected virtual float LastPause => 1;

    protected override void OnStart()
    {
        whole = view.Node.Place;
        GameProgress.Begin(CockpitScene.Card);
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        Run(Visit.Begins() ? TakeOffRoutine() : ChecksRoutine());
    }

    IEnumerator ChecksRoutine()
    {
        yield return 0.3f;
        yield return AudioController.PlayVoice("hp-14");
        yield return Ask("p1-1", leftPanel, "p2-1");
        yield return Ask("p1-2", dispatcherPanel, "p2-3");
        yield return Ask("p1-3", centerPanel, "p2-4");
        yield return Ask("p1-4", rightPanel, "p2-5");
        yield return LastPause;
        Visit.Expect();
        GameProgress.GoOn(Scenes.PreflightInspectionPlaneGeneralView);
    }

    IEnumerator Ask(string question, CockpitPart part, string answer)
    {
        yield return Say(question);
        yield return Check(part);
        yield return Say(answer);
    }

    /// <summary>The captain asks again, until the child has done what is to be done there.</summary>
    protected IEnumerator WaitFor(CockpitPart part)
    {
        var askingAgain = Run(AskingAgain.With(() => pilot1.StartSaying(AnimatorState.idel_sit_talk, null, request)));
        yield return part.BeUsed();
        askingAgain.Stop();
        PersonStories.SilenceEverybody();
    }

    /// <summary>The child sees a part in a close view, and the captain waits for it.</summary>
    protected abstract IEnumerator Check(CockpitPart part);

    protected Tween LookBack() => view.LookAt(whole, SmartAspectRatio.WholeSize(view), ZoomTime);

    IEnumerator TakeOffRoutine()
    {
        foreach (var panel in LeverPanels) panel.ShowChecked();
        yield return 0.3f;
        yield return Say("p1-9");
        yield return WaitFor(dispatcherPanel);
        yield return CallTower("p2-13", "dsp-3", "p2-14");
        yield return Say("p1-10");
        yield return WaitFor(tractionLever);
        yield return FullPower;
        yield return Say("p2-15");
        yield return LastPause;
        GameProgress.GoOn(Scenes.Scene6_2);
    }

    /// <summary>They talk while the dispatcher is on the screen; then it goes dark.</summary>
    protected abstract IEnumerator CallTower(params string[] lines);

    /// <summary>The names of the lines tell who speaks.</summary>
    protected virtual IEnumerator Say(string line)
    {
        if (line.StartsWith("p1")) request = line;
        var speaker = line.StartsWith("p1") ? pilot1 : line.StartsWith("p2") ? pilot2 : dispatcherPanel.dispatcher;
        return speaker.Say(AnimatorState.idel_sit_talk, line);
    }
}
