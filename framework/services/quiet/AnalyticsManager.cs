using Engine;
using ZUB.Utility;

namespace ZUB;

/// <summary>Counts nothing and sends nothing: a desktop game for children keeps to itself. Its channel of the log tells what would be counted.</summary>
public static class AnalyticsManager
{
    static readonly PerRun<int> mode = new();
    public static int game_mode { get => mode.Value; set => mode.Value = value; }

    public static void Log(string name, string value = "") => ZUBDebug.Analytics.Log($"{name} {value}");
    public static void Log(string name, string field, int value) => ZUBDebug.Analytics.Log($"{name} {field} = {value}");
}
