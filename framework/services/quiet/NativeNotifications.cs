using Engine;

namespace ZUB.NativeNotifications;

/// <summary>A reminder that a phone shows later, also when the game is closed. A desktop only takes note of it.</summary>
public sealed class Builder(string title, string message)
{
    static readonly PerRun<List<Builder>> scheduled = new(() => []);
    public static IReadOnlyList<Builder> Scheduled => scheduled.Value;

    public string Title => title;
    public string Message => message;
    public DateTime? Time { get; private set; }
    public bool HasIcon { get; private set; } = true;
    public string BackgroundName { get; private set; } = "";

    public Builder TargetTime(DateTime time) { Time = time; return this; }
    /// <param name="style">Makes no difference.</param>
    public Builder StyleType(int style) => this;
    public Builder VisibleIcon(bool visible) { HasIcon = visible; return this; }
    public Builder Background(string resName) { BackgroundName = resName; return this; }

    public void Build()
    {
        if (Time == null) Log.Error("a reminder without a time is never shown: " + title.Trim());
        else scheduled.Value.Add(this);
    }
}
