namespace Wumpo.Aerodrama;

/// <summary>Takes a child who does nothing into a game. Whatever occupies the child stops the wait.</summary>
public sealed class AutoPlay : Component
{
    public float _maxIdleTime = 10;
    public required Main _main;
    public required WellDonePanel _wellDone;
    public required GameController _firstGameController;
    public required timBOtak.Components.Panel _planeShopPanel;
    public required AwardController _chest;
    Routine? _idling;

    protected override void OnWake() => Run();

    protected override void OnEnable()
    {
        _wellDone.OnShown.Add(this, Stop);
        _wellDone.OnClossed.Add(this, Run);
        _planeShopPanel.OnVisibilityChanged.Add(this, WaitWhileShown);
        _firstGameController.OnTutorialBegin.Add(this, Stop);
        _firstGameController.OnTutorialEnd.Add(this, Run);
        PlaneMap.onLandPlane.Add(this, Stop);
        _chest.Opened.Add(this, WaitAnew);
    }

    protected override void OnDisable()
    {
        _wellDone.OnShown.Remove(Stop);
        _wellDone.OnClossed.Remove(Run);
        _planeShopPanel.OnVisibilityChanged.Remove(WaitWhileShown);
        _firstGameController.OnTutorialBegin.Remove(Stop);
        _firstGameController.OnTutorialEnd.Remove(Run);
        PlaneMap.onLandPlane.Remove(Stop);
        _chest.Opened.Remove(WaitAnew);
    }

    void WaitWhileShown(bool shown)
    {
        if (shown) Stop(); else Run();
    }

    // a wait that was stopped stays stopped
    void WaitAnew() { if (_idling != null) Run(); }

    public void Run()
    {
        Stop();
        _idling = Run(Wait());
    }

    public void Stop()
    {
        _idling?.Stop();
        _idling = null;
    }

    IEnumerator Wait()
    {
        yield return _maxIdleTime;
        Play();
    }

    public void Play() => _main.PlayNext();
}
