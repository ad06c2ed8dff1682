namespace Tests;

public class ExitTests
{
    [Theory, InlineData(false), InlineData(true)]
    public void Whichever_button_a_child_taps_it_leaves_once_and_the_game_hears_of_it(bool pauseCard)
    {
        var (_, finger) = GamePlay.Open(Scenes.Scene10, seed: 1);
        finger.Wait(1);
        int left = 0;
        GoToMenuController.OnGoToMenu.Add(null, () => left++);
        if (pauseCard)
        {
            finger.Press(Key.Escape);
            finger.Wait(0.5);
        }
        for (int i = 0; i < (pauseCard ? 1 : 8); i++) finger.Tap(pauseCard ? "button_home" : "map");
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 5));
        Assert.Equal(1, left);
    }

    [Fact]
    public void A_game_ends_once_and_not_for_a_child_who_is_leaving()
    {
        var (world, finger) = GamePlay.Open(Scenes.Scene10, seed: 1);
        var card = GameCard.Of(Scenes.Scene10)!;
        finger.Wait(1);
        finger.Tap("map");
        GameProgress.Finish(card);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 5));
        Assert.Equal(0, world.Saved.GetInt("scenes_after_complete"));
        GamePlay.GoTo(finger, Scenes.Scene10);
        finger.Wait(1);
        GameProgress.Finish(card);
        GameProgress.Finish(card);
        Assert.Equal(1, world.Saved.GetInt("scenes_after_complete"));
    }

    /// <summary>The last line of a game may be over in the moment in which somebody pauses.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_game_that_ends_in_a_pause_waits_for_its_end(bool goesHome)
    {
        var (world, finger) = GamePlay.Open(Scenes.Scene10, seed: 1);
        finger.Wait(1);
        finger.Press(Key.Escape);
        finger.Wait(0.5);
        GameProgress.Finish(GameCard.Of(Scenes.Scene10)!);
        finger.Wait(1);
        Assert.False(SceneLoader.IsLoadingLevel());
        if (goesHome) finger.Tap("button_home");
        else PauseManager.SetPause(false);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 5));
        finger.Wait(1);
        Assert.Equal(goesHome ? 0 : 1, world.Saved.GetInt("scenes_after_complete"));
    }

    [Fact]
    public void A_stop_that_a_game_made_itself_ends_behind_the_curtain()
    {
        var (_, finger) = GamePlay.Open(Scenes.Scene10, seed: 1);
        finger.Wait(1);
        Time.Scale = 0;
        AudioController.Pause(true);
        SceneLoader.SwitchToScene(Scenes.MapNew);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 5));
        Assert.Equal((1, false), (Time.Scale, AudioListener.Current.Paused));
    }
}
