namespace Airport.Cockpit;

/// <summary>The radio. A tap calls the tower, and the dispatcher appears on the screen.</summary>
public sealed class PreflightInspectionDispatcherPanel : CockpitPart
{
    public required PersonBase dispatcher;
    public required Node dispatcherBackground;

    protected override bool Use()
    {
        Show(true);
        return true;
    }

    public IEnumerator SayDispatcherPhrase(string phrase)
    {
        yield return 1;
        yield return dispatcher.Say(AnimatorState.idel_sit_talk, phrase);
        yield return 1;
    }

    public void HideDispatcher() => Show(false);

    void Show(bool on) => dispatcher.Node.On = dispatcherBackground.On = on;
}
