namespace Tests;

public class SamplePageTests
{
    [Theory]
    [InlineData("a-new-mini-game.md", "PackingScene.cs", "PackingGame.cs", "PackingTests.cs")]
    [InlineData("engine.md", "Bag.cs", "BagTests.cs")]
    [InlineData("framework.md", "GreetingScene.cs")]
    public void The_pages_show_the_samples_as_they_are(string page, params string[] samples)
    {
        string text = File.ReadAllText(Path.Combine(ContentFiles.Root, "docs", page));
        Assert.All(samples, sample => Assert.Contains(File.ReadAllText(Path.Combine(ContentFiles.Root, "tests", "sample", sample)).Trim(), text));
    }
}
