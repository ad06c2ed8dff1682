using System.Text;
using ZUB.Utility;

namespace ZUB;

/// <summary>What can be done with the reminders of a phone.</summary>
public interface INativeNotification
{
    void CancelById(int id);
    void CancelAllNotifications();
    void RestorePausedNotifications();
    /// <summary>What the reminder carried that opened the game.</summary>
    string? GetLaunchIntent();
    string? GetAllNotifications();
    void CancelObsoleteNotifications();
    void InitNotification(NativeNotifications.Builder builder);
}

/// <summary>
/// Reminders that a phone shows later, also while the game is closed. A desktop stays quiet.
/// <code>new NativeNotifications.Builder("Loffa", "Play with me").DelaySeconds(3600).Build();</code>
/// </summary>
public static partial class NativeNotifications
{
    public const string defaultBackgroundName = "zub_style_1", defaultSmallIconName = "ic_notify_small_gamepad", defaultStyleName = "zub_notification_default";

    static readonly PerRun<INativeNotification> run = new(() =>
    {
        var platform = World.Current.Options.Platform;
        if (platform.Notices is { } plugin) return new AndroidNotification(plugin);
        if (platform.System == SystemKind.Android) Log.Warning("NativeNotifications: this phone has no part that shows them");
        return new NotSupportedNotification();
    });

    public static INativeNotification instance => run.Value;

    public static void CancelById(int id) => instance.CancelById(id);
    public static void CancelAllNotifications() => instance.CancelAllNotifications();
    public static void RestorePausedNotifications() => instance.RestorePausedNotifications();
    public static string? GetLaunchIntent() => instance.GetLaunchIntent();
    public static string? GetAllNotifications() => instance.GetAllNotifications();
    public static void CancelObsoleteNotifications() => instance.CancelObsoleteNotifications();

    /// <param name="delay">Milliseconds from now.</param>
    /// <param name="vibrate">Makes no difference.</param>
    public static void Notify(string title, string message, long delay, long repeatRate = 0, string intentInfo = "", bool sound = true, bool vibrate = true, string url = "", string backgroundName = "") =>
        new Builder(title, message).DelayMillis(delay).RepeatMillis(repeatRate).OpenIntent(intentInfo).Sound(sound).OpenUrl(url).Background(backgroundName).Build();

    [HiddenMenuExtension(HiddenMenuExtension.Utility)]
    public static void AddTestButtonToHiddenMenu(Node parent) => CanvasConstructor.AddButton(parent, "Test Push", () =>
    {
        new Builder(10020, "Test Title", "Test message").DelayMillis(10000).Build();
        World.Current.Quit();
    });

    [HiddenMenuExtension(HiddenMenuExtension.BuildInfo)]
    public static void AddActiveNotificationInfoToHiddenMenu(StringBuilder text)
    {
        if (GetAllNotifications() is { } all) text.AppendLine(all);
    }
}

/// <summary>Where there are no reminders.</summary>
sealed class NotSupportedNotification : INativeNotification
{
    public void CancelById(int id) { }
    public void CancelAllNotifications() { }
    public void RestorePausedNotifications() { }
    public string? GetLaunchIntent() => null;
    public string? GetAllNotifications() => null;
    public void CancelObsoleteNotifications() { }
    public void InitNotification(NativeNotifications.Builder builder) { }
}
