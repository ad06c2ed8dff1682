using System.Collections.Concurrent;

namespace Tests;

/// <summary>
/// What this test writes to the log, with all threads that work for it. Other tests write there at the same time.
/// <code>using var log = new HeardLog();
/// …
/// Assert.Empty(log.Errors);</code>
/// </summary>
sealed class HeardLog : IDisposable
{
    static readonly AsyncLocal<HeardLog?> own = new();      // goes along to the threads that a test starts

    readonly ConcurrentQueue<(LogLevel Level, string Text)> lines = new();
    readonly string? about;

    /// <param name="about">Some threads work for all tests, such as the one that reads sounds. With this, lines of every thread count that have it in them.</param>
    public HeardLog(string? about = null)
    {
        this.about = about;
        if (about == null) own.Value = this;
        Log.Written += Hear;
    }

    public IReadOnlyList<string> Lines => [.. lines.Select(l => l.Text)];
    public IReadOnlyList<string> Errors => [.. lines.Where(l => l.Level == LogLevel.Error).Select(l => l.Text)];

    void Hear(LogLevel level, string text)
    {
        if (about == null ? own.Value == this : text.Contains(about)) lines.Enqueue((level, text));
    }

    public void Dispose() => Log.Written -= Hear;
}
