using ZUB.Services;

namespace ZUB.ADS;

/// <summary>
/// Tells once when a phone has seen, or earned, as many advertisements as the remote values name. The names of the
/// events come from there, too: <c>{ "ten_seen": 10 }</c>.
/// </summary>
public static class RevenueLevelAnalytics
{
    const string sent = "zubAdsAnalytic";

    /// <summary>Levels that are still to come, the highest first; null until the remote values are there.</summary>
    static readonly PerRun<List<(string Name, double Threshold)>?> config = new();

    public static void Init() => RemoteConfig.Update(OnRemoteConfigUpdated);

    static bool CountsMoney => Utils.GetTargetPlatform() == SystemKind.IPhone;
    public static string GetRevenueLevelKey() => CountsMoney ? "Revenue" : "Depth";

    static void OnRemoteConfigUpdated()
    {
        if (RemoteConfig.GetDictionary($"ZUBAds{GetRevenueLevelKey()}Level") is not { } levels) return;
        config.Value = [.. levels.Where(l => l.Value is long or double).Select(l => (l.Key, Convert.ToDouble(l.Value))).OrderByDescending(l => l.Item2)];
    }

    /// <summary>One level for each advertisement, the highest that is reached.</summary>
    public static void Collect(AdImpression impression)
    {
        double measure = CountsMoney ? impression.LifetimeRevenue : impression.Depth;
        if (config.Value is not { } levels || levels.FindIndex(l => l.Threshold <= measure) is not (>= 0 and var reached)) return;
        string name = levels[reached].Name;
        levels.RemoveAt(reached);
        var saved = World.Current.Saved;
        if (saved.GetInt(sent + name) != 0) return;
        saved.Set(sent + name, 1);
        AnalyticsManager.Log(name, new Dictionary<string, object?> { ["value"] = impression.LifetimeRevenue, ["currency"] = "USD" });
    }
}
