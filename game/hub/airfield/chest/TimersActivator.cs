using Timer = Core.Gameplay.Timer;

namespace Airport;

/// <summary>How long the chest sleeps after it was opened.</summary>
public sealed class TimersActivator : Component
{
    public const string chest = "Timer2";
    const int day = 86400;

    public int boxOpenTime = day;

    protected override void OnStart()
    {
        boxOpenTime = PlaneManager.IsOnline() ? RemoteSettings.GetInt("TimeToReward", day) : day;
        // somebody has set the clock ahead and back again
        if (Timer.TimeRemains(chest).TotalSeconds > boxOpenTime) StartBonus();
    }

    public void StartBonus()
    {
        Timer.RemoveTimer(chest);
        Timer.AddTimerFromNow(chest, boxOpenTime);
    }

    public void OnTimerFinished(string name) => Timer.RemoveTimer(name);
}
