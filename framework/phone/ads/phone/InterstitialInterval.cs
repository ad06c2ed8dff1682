namespace ZUB.ADS;

/// <summary>The least time between two advertisements that cover the screen. A film for a gift begins it anew.</summary>
public static class InterstitialInterval
{
    sealed class State
    {
        public int seconds = ZUBSettings.settings.interstitial_interval;
        public double since = Time.RealNow;
    }

    static readonly PerRun<State> run = new(() => new());

    public static int Seconds { get => run.Value.seconds; set => run.Value.seconds = value; }
    public static bool HasPassed => Time.RealNow >= run.Value.since + Seconds;
    public static void Restart() => run.Value.since = Time.RealNow;
}
