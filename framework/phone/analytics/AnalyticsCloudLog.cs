namespace ZUB.AnalyticsLog;

/// <summary>Hands events on to the counting service of a phone's game. Of the many screens it tells only some runs'.</summary>
public static class AnalyticsCloudLog
{
    const int longestText = 100;
    // its first letter is a Cyrillic one, and that is how the service knows it
    const string reduceFactorKey = "\u0421uttingScreenViewEvent";

    static readonly PerRun<int> reduceFactor = new(() => 10);
    static readonly PerRun<bool> collects = new(() => true);

    /// <summary>One run in so many tells of its screens, unless the remote settings name another number.</summary>
    public static int screenViewReduceFactor { get => reduceFactor.Value; set => reduceFactor.Value = value; }
    public static bool collectScreenView { get => collects.Value; set => collects.Value = value; }

    [StartUp(StartPhase.AfterFirstScene)]
    static void Subscribe()
    {
        if (World.Current.Options.Platform.CloudCounter == null) return;
        Engine.Log.Info("Initialize cloud analytics services");
        AnalyticsManager.OnLogEvent -= Log;
        AnalyticsManager.OnLogEvent += Log;
        RefreshSampling();
        RemoteSettings.Updated -= RefreshSampling;
        RemoteSettings.Updated += RefreshSampling;
    }

    static void RefreshSampling()
    {
        int oneIn = RemoteSettings.GetInt(reduceFactorKey, screenViewReduceFactor);
        collectScreenView = oneIn < 2 || Chance.OneIn(oneIn);
    }

    public static void Log(string event_name, IReadOnlyDictionary<string, object?>? fields)
    {
        if (World.Current.Options.Platform.CloudCounter is not { } service) return;
        if (event_name.Length > AnalyticsManager.event_name_limit) event_name = event_name[..AnalyticsManager.event_name_limit];
        var values = new Dictionary<string, object>();
        if (fields is { Count: > 0 } && event_name == nameof(AnalyticsEvents.LogScreen))
        {
            if (!collectScreenView) return;
            event_name = IEventCounter.ScreenView;
            values[IEventCounter.ScreenClass] = "game.scene";
            values[IEventCounter.ScreenName] = AnalyticsManager.ToText(fields.GetValueOrDefault(AnalyticsManager.default_field_name));
            fields = fields.Where(f => f.Key != AnalyticsManager.default_field_name).ToDictionary();
        }
        foreach (var (name, value) in fields ?? new Dictionary<string, object?>()) values[name] = ToParameter(value);
        try { service.Send(event_name, values); }
        catch (Exception e) { Engine.Log.Error("Cloud analytics", e); }
    }

    static object ToParameter(object? value)
    {
        if (value is null) return 0L;
        if (value is int or long) return Convert.ToInt64(value);
        if (value is float or double) return Convert.ToDouble(value);
        string text = AnalyticsManager.ToText(value).Trim();
        return text.Length > longestText ? text[..longestText] : text;
    }
}
