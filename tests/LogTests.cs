namespace Tests;

public class LogTests
{
    [Fact]
    public void Missing_content_is_named_once()
    {
        using var log = new HeardLog();
        Log.Once("no picture: golden plane");
        Log.Once("no picture: golden plane");
        Assert.Single(log.Lines);
    }
}
