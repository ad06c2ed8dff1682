namespace Brask;

/// <summary>Ticks after its time, once or again and again.</summary>
public sealed class Timer : Component
{
    public float Interval = 10;
    public string Name = "Timer";
    public bool Cyclical = true;
    public bool IsWorking { get; private set; }
    public readonly Signal OnTick = new();

    float _curTime;

    /// <summary>It lies with the other common helpers of the scene and waits to be started.</summary>
    public static Timer GiveNewInstance(float interval, string name, bool isCyclical = true) =>
        CommonScriptsContainer.Instance.Add(new Timer { Interval = interval, Name = name, Cyclical = isCyclical });

    /// <summary>From the beginning, also when it runs already.</summary>
    public void StartWork() => (_curTime, IsWorking) = (0, true);
    /// <inheritdoc cref="StartWork"/>
    public void Restart() => StartWork();
    public void Stop() => IsWorking = false;

    protected override void OnUpdate()
    {
        if (!IsWorking) return;
        _curTime += Time.Delta;
        if (_curTime < Interval) return;
        _curTime = 0;
        OnTick.Raise();
        if (!Cyclical) IsWorking = false;
    }
}
