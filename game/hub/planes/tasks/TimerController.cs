namespace Airport;

/// <summary>Counts the seconds that a plane's task still takes.</summary>
public sealed class TimerController : Component
{
    const string pump = "plane_refueling_loop";

    public readonly Signal OnBeginTimer = new();
    public readonly Signal<float> OnEndTimer = new();
    public required Label minutes, seconds;
    public float CurrentTime { get; set; }

    PlaneState stateTimer;
    Routine? running;

    public bool IsRunning => running is { IsRunning: true };

    public void StartTimer(float duration, PlaneState state)
    {
        if (!AudioController.IsSoundPlaying(pump, StreamGroup.FX)) AudioController.PlaySound(pump, volume_override: 0.15f, loop: true);
        running?.Stop();
        CurrentTime = duration;
        stateTimer = state;
        running = Run(Count());
        OnBeginTimer.Raise();
    }

    public void StopTimer()
    {
        running?.Stop();
        OnEndTimer.Raise(CurrentTime);
    }

    public void Hide() => Node.On = false;

    IEnumerator Count()
    {
        while (CurrentTime > 0)
        {
            GetTimerText();
            yield return null;
            CurrentTime -= Time.Delta;
            TellServant();
        }
        running = null;
        OnEndTimer.Raise(CurrentTime);
    }

    /// <summary>The fuel car, or the bus, leaves when this plane's time is nearly over; another plane's time does not concern it.</summary>
    void TellServant()
    {
        if (Node.GetAbove<PlaneMap>()?.CurrentTrack is not { } track) return;
        if (stateTimer == PlaneState.LoadingPass)
        {
            if (Map.LoadingPassengersController.Instance is { } boarding && boarding.track == track) boarding.SetTimer(CurrentTime);
        }
        else if (RefuelingController.Instance is { } car && car.Track == track) car.SetTimer(CurrentTime);
    }

    /// <summary>Writes the time on the pill: whole minutes and seconds.</summary>
    public string GetTimerText()
    {
        int left = (int)Math.Max(0, CurrentTime);
        minutes.Text = $"{left / 60:00}";
        seconds.Text = $"{left % 60:00}";
        return $"{left / 60}:{seconds.Text}";
    }
}
