/*
 * Counts down from the moment the map's places are all shown and, unless the map raises OnHide
 * first, makes a random choice through the same ChooseCountry that a tap uses.
 */
namespace Wumpo.Aerodrama.MenuScene;

/// <summary>Chooses a place for a child that waits.</summary>
public sealed class MapAutoSelect : Component
{
    public required GameMenuController _controller;
    public required MapController _map;
    public float _maxIdleTime = 10;
    public int _maxLevelIndex = TicketPlaces.All.Count;
    Routine? _idling;

    protected override void OnEnable()
    {
        _map.OnButtonsShown.Add(this, Run);
        _map.OnHide.Add(this, Stop);
    }

    protected override void OnDisable()
    {
        _map.OnButtonsShown.Remove(Run);
        _map.OnHide.Remove(Stop);
    }

    public void Run() => _idling = Run(Choose());
    public void Stop() => _idling?.Stop();

    IEnumerator Choose()
    {
        yield return _maxIdleTime;
        // The upper bound is left out, so nine places give 1 to 9.
        _controller.ChooseCountry(Chance.Range(1, _maxLevelIndex + 1));
    }
}
