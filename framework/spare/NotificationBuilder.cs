using static Languages;

namespace ZUB;

/// <summary>A reminder in one language.</summary>
public sealed record LocalizedNotify(Language lang, string title, string message);

/// <summary>Reminds of the game tomorrow, in the language of the phone.</summary>
public sealed class NotificationBuilder : Component
{
    public bool awakeBuild = true;
    /// <summary>Its time is told in minutes after midnight.</summary>
    public NativeNotifications.Builder info = new();
    public LocalizedNotify[] localizedText = [];

    protected override void OnWake()
    {
        if (awakeBuild && Utils.GetTargetPlatform() == SystemKind.Android) DelayedCallHandler.DelayedCallScaled(Build, 3);
    }

    public void Build()
    {
        if (info.repeatRate != 0)
        {
            if (info.id == -1) info.id = NativeNotifications.Builder.AnyId();
            // the phone goes on repeating it by itself
            string key = "BuildNotify_" + info.id;
            if (World.Current.Saved.Has(key)) return;
            World.Current.Saved.Set(key, "1");
        }
        LocalizedNotify? In(Language language) => localizedText.FirstOrDefault(t => t.lang == language);
        if ((In(GetOSLanguage()) ?? In(Language.English) ?? localizedText.FirstOrDefault()) is not { } text)
        {
            Log.Error("NotificationBuilder: localized text for not found.");
            return;
        }
        (info with { title = text.title, message = text.message }).TargetTime(Time.OnTheWall.Date.AddDays(1).AddMinutes(info.targetTime)).Build();
    }
}
