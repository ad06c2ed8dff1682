using Game.Hints;
using Game.Scripts;

namespace Game.TireService;

/// <summary>Lets the thing that is needed next swell or rock, and Loffa think of it.</summary>
public sealed class HintController : Component
{
    public required CloudHint _cloudHint;
    /// <summary>Jack, wrench, compressor.</summary>
    public required IReadOnlyList<Hint> _hints;
    /// <summary>In the order of the cloud's last pictures.</summary>
    public required Hint[] _boltHints;
    public float _showDelay = 3;

    Hint? _currentBolt;
    Action? thought;

    public int CurrentBoltIndex => Array.IndexOf(_boltHints, _currentBolt);

    public Hint? FindHint(TargetObject type) => type == TargetObject.Bolt ? _currentBolt = GetRandomBoltHint(_currentBolt) : _hints[(int)type];

    /// <summary>Another one of those that still lie there, if there is one.</summary>
    public Hint? GetRandomBoltHint(Hint? justNotThis)
    {
        var there = _boltHints.Where(h => h.Node.IsActive).ToArray();
        var others = there.Where(h => h != justNotThis).ToArray();
        return others.Length > 0 ? Chance.Of(others) : there.FirstOrDefault();
    }

    /// <summary>The cloud's picture of a thing.</summary>
    int GetCloudObject(TargetObject type) => (int)type + (type == TargetObject.Bolt ? Math.Max(0, CurrentBoltIndex) : 0);

    /// <param name="delay">0: the hint's own; below: the usual one.</param>
    public void DelayedShow(TargetObject type, float delay = -1)
    {
        if (FindHint(type) is not { } hint) return;
        hint.Hide();
        hint.DelayedShowAndRepeat(delay < 0 ? _showDelay : delay);
    }

    public void Hide(TargetObject type)
    {
        if (type != TargetObject.Bolt) _hints[(int)type].Hide();
        else
            foreach (var hint in _boltHints) hint.Hide();
    }

    public void DelayedShowCloudHint(TargetObject type, float delay = -1)
    {
        Forget();
        thought = () => _cloudHint.Show(GetCloudObject(type));
        After(delay < 0 ? _showDelay : delay, thought);
    }

    public void HideCloudHint(TargetObject type)
    {
        Forget();
        if (_cloudHint.Node.Scale != default) _cloudHint.Hide(GetCloudObject(type));
    }

    void Forget()
    {
        if (thought != null) Cancel(thought);
    }
}
