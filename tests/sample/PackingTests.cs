using Tests.Packing;

namespace Tests;

public class PackingTests
{
    [Fact]
    public void The_suitcase_is_packed()
    {
        var (world, finger) = GamePlay.Open(Scenes.Tuning, seed: 1);
        foreach (string thing in new[] { "teddy_bear", "swimsuit", "ball" }) finger.Drag(thing, "suitcase_large");
        GamePlay.EndsOnTheMap(world, finger, PackingScene.Card);
    }
}
