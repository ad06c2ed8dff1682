using ZUB.Utility;

namespace ZUB.AnalyticsLog;

/// <summary>Hands events on to the counting service that belongs to a phone's system.</summary>
public static class AnalyticsEngineLog
{
    [StartUp(StartPhase.BeforeFirstScene)]
    static void Subscrbe()
    {
        AwakeStatic.Done(typeof(AnalyticsEngineLog));
        if (World.Current.Options.Platform is not { SystemCounter: { } service } platform) return;
        if (platform.System == SystemKind.IPhone) service.KeepPrivate();
        AnalyticsManager.OnLogEvent -= Log;
        AnalyticsManager.OnLogEvent += Log;
    }

    public static void Log(string event_name, IReadOnlyDictionary<string, object?>? fields)
    {
        var values = new Dictionary<string, object>();
        if (fields is { Count: > 0 } && event_name == nameof(AnalyticsEvents.LogScreen))
            values["screen"] = AnalyticsManager.ToText(fields.GetValueOrDefault(AnalyticsManager.default_field_name));
        else
            foreach (var (name, value) in fields ?? new Dictionary<string, object?>()) values[name] = value is string or float or int ? value : AnalyticsManager.ToText(value);
        try { World.Current.Options.Platform.SystemCounter?.Send(event_name, values); }
        catch (Exception e) { ZUBDebug.Analytics.Exception("System analytics", e); }
    }
}
