using Airport;
using ZUB;

namespace Tests;

public class ExitTests
{
    [Fact]
    public void A_child_that_taps_the_way_out_many_times_leaves_once()
    {
        var (_, finger) = GamePlay.Open(Scenes.Scene10, seed: 1);
        finger.Wait(1);
        int left = 0;
        GoToMenuController.OnGoToMenu.Add(null, () => left++);
        for (int i = 0; i < 8; i++) finger.Tap("map");
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 5));
        Assert.Equal(1, left);
    }
}
