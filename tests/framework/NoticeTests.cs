/*
 * Checks which reminders reach the phone and what becomes of calls that fail. Phone takes the
 * plugin's place and keeps each call as one line: the method, then its arguments, with spaces
 * between. Start puts it into a new World whose clock shows GamePlay.Noon, so the expected times
 * can be worked out from Today. A reminder travels as JSON behind the word initNotification;
 * Notice cuts that word off, and TimeOf turns the target time into local time.
 */
using System.Text.Json;
using static Languages;

namespace Tests;

public class NoticeTests
{
    /// <summary>Writes down what it is asked to do.</summary>
    sealed class Phone : INoticePlugin
    {
        public readonly List<string> Calls = [];
        public bool IsBroken;

        public string? Call(string method, params object[] arguments)
        {
            // Written down before the exception, so a call that fails still leaves its line.
            Calls.Add(string.Join(' ', [method, .. arguments]));
            return IsBroken ? throw new InvalidOperationException("no such class") : "told";
        }
    }

    static Phone Start(string language = "en")
    {
        var phone = new Phone();
        _ = new World(new() { Draws = false, Platform = new() { System = SystemKind.Android, Notices = phone, Language = language, Clock = () => GamePlay.Noon } });
        return phone;
    }

    static DateTime Today => GamePlay.Noon.Date;
    /// <summary>
    /// The call must begin with "initNotification "; the cut goes by length and does not look at
    /// the word.
    /// </summary>
    static JsonElement Notice(string call) => JsonDocument.Parse(call["initNotification ".Length..]).RootElement;
    static DateTime TimeOf(JsonElement notice) => DateTimeOffset.FromUnixTimeMilliseconds(notice.GetProperty("targetTime").GetInt64()).LocalDateTime;

    [Fact]
    public void A_phone_gets_each_reminder_as_it_reads_them()
    {
        var phone = Start();
        // Without a target time Build sends nothing, not even the call that cancels obsolete
        // reminders.
        new NativeNotifications.Builder("Loffa", "Play").Build();       // nobody said when
        Assert.Empty(phone.Calls);
        new NativeNotifications.Builder("Loffa", "Play").TargetTime(Today.DayOfWeek, 9, 0).RepeatDays(1).Sound(false).Build();
        NativeNotifications.Notify("Loffa", "Again", 5000);
        Assert.Equal("cancelObsoleteNotifications", phone.Calls[0]);
        // Two reminders make three calls, so the obsolete ones are cancelled once and not before
        // each reminder.
        Assert.Equal(3, phone.Calls.Count);
        var notice = Notice(phone.Calls[1]);
        // Names and their order are both compared, so a renamed, missing or moved property fails
        // here.
        Assert.Equal(["id", "title", "message", "targetTime", "repeatRate", "intentInfo", "sound", "visibleIcon", "url", "backgroundName", "smallIconName", "styleName", "isCustomNotification"],
            notice.EnumerateObject().Select(p => p.Name));
        // Nine o'clock is expected as 9:01, and one day as 24 * 60 * 60 * 1000 = 86,400,000
        // milliseconds.
        Assert.Equal((Today.AddMinutes(9 * 60 + 1), 86_400_000, 0), (TimeOf(notice), notice.GetProperty("repeatRate").GetInt64(), notice.GetProperty("sound").GetInt32()));
        Assert.InRange(notice.GetProperty("id").GetInt32(), 50, 1499);
        Assert.Equal("", Notice(phone.Calls[2]).GetProperty("backgroundName").GetString());
    }

    [Fact]
    public void A_phone_that_fails_is_left_alone_and_without_reminders_it_is_quiet()
    {
        var phone = Start();
        Assert.Equal("told", NativeNotifications.GetLaunchIntent());
        phone.IsBroken = true;
        // This call fails and is the last to reach the plugin. GetAllNotifications then returns
        // null without trying, which is why the list ends with the cancellation.
        NativeNotifications.CancelById(7);
        Assert.Null(NativeNotifications.GetAllNotifications());
        Assert.Equal(["getLastIntentContent", "cancelNotificationById 7"], phone.Calls);
        using var log = new HeardLog();
        // None of these platforms is given a plugin, Android included; reminders must then do
        // nothing and log no error.
        foreach (var system in Enum.GetValues<SystemKind>())
        {
            _ = new World(new() { Draws = false, Platform = new() { System = system } });
            NativeNotifications.Notify("Loffa", "Play", 0);
            Assert.Null(NativeNotifications.GetLaunchIntent());
        }
        Assert.Empty(log.Errors);
    }

    [Theory]
    [InlineData("ru", "Поиграй"), InlineData("de", "Play")]
    public void Tomorrow_it_reminds_once_in_the_language_of_the_phone(string language, string message)
    {
        var phone = Start(language);
        // The target of 600 minutes is ten hours, so the reminder is due at 10:00 tomorrow. There
        // is no German text, and a German phone gets the English one.
        NotificationBuilder Reminder() => new Node("reminder").Add(new NotificationBuilder
        {
            info = new() { id = 60, targetTime = 600, repeatRate = 1000 },
            localizedText = [new(Language.Russian, "Лоффа", "Поиграй"), new(Language.English, "Loffa", "Play")],
        });
        Reminder();
        // The second reminder has the same id, 60, and must not lead to a second call.
        Reminder();
        for (int i = 0; i < 200; i++) World.Current.Frame();
        var notice = Notice(Assert.Single(phone.Calls, c => c.StartsWith("init")));
        Assert.Equal((message, Today.AddDays(1).AddHours(10)), (notice.GetProperty("message").GetString(), TimeOf(notice)));
    }
}
