using System.Collections;
using Airport;
using Assets.Game._Airport_New.Scripts.Munto;
using Engine;

namespace Wumpo.Aerodrama;

/// <summary>Takes a child who does nothing into a game. Whatever occupies the child stops the wait.</summary>
public sealed class AutoPlay : Component
{
    public float _maxIdleTime = 10;
    public required Main _main;
    public required WellDonePanel _wellDone;
    Routine? _idling;

    protected override void OnWake() => Run();

    protected override void OnEnable()
    {
        _wellDone.OnShown.Add(this, Stop);
        _wellDone.OnClossed.Add(this, Run);
    }

    protected override void OnDisable()
    {
        _wellDone.OnShown.Remove(Stop);
        _wellDone.OnClossed.Remove(Run);
    }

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
