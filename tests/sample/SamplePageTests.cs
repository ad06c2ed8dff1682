using Engine;

namespace Tests;

public class SamplePageTests
{
    [Theory]
    [InlineData("PackingScene.cs"), InlineData("PackingGame.cs"), InlineData("PackingTests.cs")]
    public void The_page_about_new_games_shows_the_sample_as_it_is(string file) =>
        Assert.Contains(File.ReadAllText(Path.Combine(ContentFiles.Root, "tests", "sample", file)).Trim(), File.ReadAllText(Path.Combine(ContentFiles.Root, "docs", "a-new-mini-game.md")));
}
