using ZUB.SceneManagement;

namespace Tests;

/// <summary>For tests that listen to the log of the whole program: nobody else writes while they run.</summary>
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public class Alone;

[Collection(nameof(Alone))]
public class TestHelperTests
{
    [Fact]
    public void The_test_helper_stays_and_lists_errors_to_read_and_to_copy()
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = nameof(Scenes.MainScene) });
        var finger = new Finger(world);
        bool IsOnMap() => SceneLoaderBase.GetCurrentSceneName() == nameof(Scenes.MapNew) && !SceneLoaderBase.IsLoadingLevel();
        finger.Wait(0.2);
        TestHelper.Show(true);
        finger.Wait(1.1);
        Assert.Throws<InvalidOperationException>(() => finger.FindTouchable("copy"));
        Log.Warning("no error");
        Log.Error("an error of a test\n at one\n at two\n at three\n at four");
        SceneLoaderBase.SwitchToScene(nameof(Scenes.MapNew));
        Assert.True(finger.Until(IsOnMap, 10));
        finger.Wait(1.1);
        Assert.Equal(1, TestHelper.Instance!.ErrorsCount);
        finger.Tap("copy");
        Assert.Equal("-- an error of a test\n > at one\n > at two\n > at three\n\n", world.Options.Platform.Clipboard);

        finger.Tap("errors");
        var log = finger.Find("log of errors");
        Assert.True(log.On);
        finger.TapAt(new(900, 300));        // the game hears nothing of it
        finger.Wait(1);
        Assert.Equal((false, true), (log.On, IsOnMap()));

        var speed = finger.Find("speed").Need<Slider>();
        speed.Value = 3.2f;
        Assert.Equal(1.5f, Time.Scale);
        PauseManager.SetPause(true);
        finger.Wait(0.1);
        Assert.Equal(0, speed.Value);
        PauseManager.SetPause(false);
        finger.Wait(0.1);
        Assert.Equal(2, speed.Value);
        for (int i = 0; i < 2; i++)
        {
            Thread.Sleep(500);          // a slow machine
            finger.Tap("TestHelper");
            finger.Wait(0.1);
        }
        Assert.Contains("<color=", TestHelper.Instance!.Node.Find("info")!.Need<Label>().Text);
        TestHelper.Show(false);
        finger.Wait(0.1);
        Assert.True(TestHelper.Instance == null && log.IsDestroyed);
    }
}
