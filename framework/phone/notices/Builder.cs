using System.Text.Json;

namespace ZUB;

public static partial class NativeNotifications
{
    /// <summary>One reminder. The phone's side reads it as JSON, by the names of these fields.</summary>
    public sealed record Builder
    {
        static readonly JsonSerializerOptions fields = new() { IncludeFields = true };

        public int id = -1;
        public string? title, message;
        /// <summary>Milliseconds since 1970 in UTC.</summary>
        public long targetTime;
        /// <summary>Milliseconds; 0: once.</summary>
        public long repeatRate;
        public string intentInfo = "";
        public int sound = 1, visibleIcon = 1;
        public string url = "";
        public string backgroundName = defaultBackgroundName, smallIconName = defaultSmallIconName, styleName = defaultStyleName;
        public bool isCustomNotification;

        public Builder() { }
        public Builder(string title, string message) : this(AnyId(), title, message) { }
        public Builder(int id, string title, string message, bool custom = false) =>
            (this.id, this.title, this.message, isCustomNotification) = (id, title, message, custom);

        // the game's own chance is for the game
        internal static int AnyId() => Random.Shared.Next(50, 1500);

        public Builder DelayMillis(long delay) { targetTime = new DateTimeOffset(Time.OnTheWall).ToUnixTimeMilliseconds() + delay; return this; }
        public Builder DelaySeconds(long delay) => DelayMillis(delay * 1000);
        public Builder TargetTime(DateTime time) { targetTime = new DateTimeOffset(time).ToUnixTimeMilliseconds(); return this; }

        /// <summary>The next such day, which may be today even when the hour has passed, one minute after the time.</summary>
        public Builder TargetTime(DayOfWeek day, int hours, int minutes)
        {
            var today = Time.OnTheWall.Date;
            return TargetTime(today.AddDays((day - today.DayOfWeek + 7) % 7).AddHours(hours).AddMinutes(minutes + 1));
        }

        public Builder RepeatMillis(long time) { repeatRate = time; return this; }
        public Builder RepeatSeconds(long seconds) => RepeatMillis(seconds * 1000);
        public Builder RepeatDays(int days) => RepeatMillis(days * 86_400_000L);
        public Builder OpenIntent(string content) { intentInfo = content; return this; }
        public Builder Sound(bool on) { sound = on ? 1 : 0; return this; }
        public Builder VisibleIcon(bool visible) { visibleIcon = visible ? 1 : 0; return this; }
        /// <summary>Opens a page in place of the game.</summary>
        public Builder OpenUrl(string address) { url = address; return this; }
        public Builder Background(string resName) { backgroundName = resName; return this; }
        public Builder SmallIcon(string resName) { smallIconName = resName; return this; }
        public Builder StyleType(string name) { styleName = name; return this; }
        /// <param name="style">Makes no difference.</param>
        public Builder StyleType(int style) => this;

        public void Build()
        {
            if (targetTime == 0)
            {
                Log.Error("NativeNotifications: Unable to build a notification without target time.");
                return;
            }
            if (id == -1) id = AnyId();
            instance.InitNotification(this);
        }

        public string ToJson() => JsonSerializer.Serialize(this, fields);
    }
}
