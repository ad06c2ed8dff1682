using Engine;

namespace Tests;

public class LogTests
{
    [Fact]
    public void Missing_content_is_named_once()
    {
        var lines = new List<string>();
        void Hear(LogLevel level, string text) { if (text.Contains("golden plane")) lines.Add(text); }
        Log.Written += Hear;
        Log.Once("no picture: golden plane");
        Log.Once("no picture: golden plane");
        Log.Written -= Hear;
        Assert.Single(lines);
    }
}
