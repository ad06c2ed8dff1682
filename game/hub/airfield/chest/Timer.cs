using System.Globalization;

namespace Core.Gameplay;

/// <summary>Named waits that go on while the game is closed.</summary>
public static class Timer
{
    const string firstStart = "DateInitialized", format = "O";

    static SavedValues Saved => World.Current.Saved;
    static string Key(string name) => "Timer_" + name;
    static string Text(DateTime date) => date.ToString(format, CultureInfo.InvariantCulture);

    /// <summary>A wait that runs already keeps its end.</summary>
    public static void AddTimerFromNow(string name, double seconds)
    {
        if (!IsTimerCreated(name)) Saved.Set(Key(name), Text(Time.OnTheWall.AddSeconds(seconds)));
    }

    public static void RemoveTimer(string name) => Saved.Delete(Key(name));
    public static bool IsTimerCreated(string name) => Saved.Has(Key(name));
    /// <summary>Zero or less: it is over.</summary>
    public static TimeSpan TimeRemains(string name) => GetTimer(Key(name)) - Time.OnTheWall;

    /// <summary>What is missing or cannot be read counts as now.</summary>
    public static DateTime GetTimer(string key) =>
        DateTime.TryParseExact(Saved.GetString(key), format, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date) ? date.ToLocalTime() : Time.OnTheWall;

    /// <summary>Remembers the very first start, and no later one.</summary>
    public static void SetStartDate() { if (!Saved.Has(firstStart)) Saved.Set(firstStart, Text(Time.OnTheWall)); }

    /// <summary>Days since the first start, with their fraction.</summary>
    public static double GetDaysPassed()
    {
        SetStartDate();
        return (Time.OnTheWall - GetTimer(firstStart)).TotalDays;
    }
}
