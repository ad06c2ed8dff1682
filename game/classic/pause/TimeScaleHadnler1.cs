namespace TimeScaleHelper;

/// <summary>Stops the time of a scene, and starts it again.</summary>
public sealed class TimeScaleHadnler1 : Component
{
    static readonly Living<TimeScaleHadnler1> instanse = new();

    public static TimeScaleHadnler1? GetInstanse() => instanse.Value;

    protected override void OnWake() => instanse.Value = this;

    public void StopGameTime() => Time.Scale = 0;
    public void StartGameTime() => Time.Scale = 1;
    public bool IsGameTimeStoped() => Time.Scale == 0;
}
