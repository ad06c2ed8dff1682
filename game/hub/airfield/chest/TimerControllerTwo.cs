using Timer = Core.Gameplay.Timer;

namespace Airport;

public interface ITimerListener
{
    void OnTimerFinished();
}

/// <summary>Shows how long a wait still takes, and is gone when it is over.</summary>
public sealed class TimerControllerTwo : Component
{
    /// <summary>On the field, and on the album.</summary>
    public required Label timerText, timerTextTwo;
    Routine? counting;

    public void Activate(string timerName, ITimerListener listener)
    {
        Node.On = timerTextTwo.Node.Parent!.On = true;
        counting?.Stop();
        counting = Run(Count(timerName, listener));
    }

    IEnumerator Count(string timerName, ITimerListener listener)
    {
        for (TimeSpan left; (left = Timer.TimeRemains(timerName)) > TimeSpan.Zero;)
        {
            timerText.Text = timerTextTwo.Text = Text(left);
            yield return null;
        }
        listener.OnTimerFinished();
        Node.On = timerTextTwo.Node.Parent!.On = false;
    }

    /// <summary>Days are not shown, and a second that has begun counts.</summary>
    public static string Text(TimeSpan left) => $"{left.Hours:D2}:{left.Minutes:D2}:{Math.Min(left.Seconds + 1, 59):D2}";
}
