/*
 * Drives the hidden developers' menu as a player would: quick taps or F1 lead to the access
 * window, a typed code opens the menu, and its buttons change saved values, scenes and the
 * interval of advertisements. A new instance, and so a new game, serves each test case, and the
 * constructor returns only when the main scene has loaded. OpenMenu goes straight to the access
 * window and leaves the menu open for the tests of its buttons. Scenes change over several frames,
 * so the tests wait for IsIn before they act on the new scene.
 */
using ZUB.ADS;
using ZUB.SceneManagement;

namespace Tests;

public class HiddenMenuTests
{
    readonly World world;
    readonly Finger finger;

    public HiddenMenuTests()
    {
        world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Scene = nameof(Scenes.MainScene) });
        finger = new(world);
        Assert.True(finger.Until(() => IsIn(nameof(Scenes.MainScene)), 5));
    }

    /// <summary>
    /// Both halves are needed: the name says which scene is current, and the loading flag says
    /// whether the switch is over.
    /// </summary>
    static bool IsIn(string scene) => SceneLoaderBase.GetCurrentSceneName() == scene && !SceneLoaderBase.IsLoadingLevel();
    /// <summary>
    /// Reads the menu's state from what is on the screen: the button that closes it exists only
    /// while the menu is open.
    /// </summary>
    bool IsOpen => world.Scenes.Active.Find("close menu") != null;

    void Tap(int times, double pause = 0.1)
    {
        for (int i = 0; i < times; i++)
        {
            finger.Tap("for developers");
            finger.Wait(pause);
        }
    }

    void Enter(string code)
    {
        world.Input.Type(code);
        // Lets the typed characters arrive before Enter is pressed; the wait after Enter lets the
        // answer show before the caller looks.
        finger.Wait(0.05);
        finger.Press(Key.Enter);
        finger.Wait(0.05);
    }

    void OpenMenu()
    {
        HiddenInformation.ShowAccessWindow();
        Assert.True(finger.Until(() => IsIn(HiddenInformation.MenuScene), 10));
        finger.Wait(0.1);
        Enter("0527");
        Assert.True(IsOpen);
    }

    [Fact]
    public void Six_quick_taps_and_the_code_open_it()
    {
        // Five quick taps are one too few, and nine seconds later they no longer count. Five more
        // at 1.5 seconds apart do not open it either, while six at 0.1 seconds do.
        Tap(5);
        finger.Wait(9);
        Tap(5, 1.5);
        finger.Wait(3);
        Assert.Equal(nameof(Scenes.MainScene), SceneLoaderBase.GetCurrentSceneName());
        Tap(6);
        Assert.True(finger.Until(() => IsIn(HiddenInformation.MenuScene), 5));
        finger.Wait(0.1);
        // After five wrong codes even the right one is refused; eleven seconds later the same code
        // is taken.
        for (int i = 0; i < 5; i++) Enter("1234");
        Enter("0527");
        Assert.False(IsOpen);       // who guesses waits
        finger.Wait(11);
        Enter("0527");
        Assert.True(IsOpen);
        finger.Tap("close menu");
        Assert.True(finger.Until(() => IsIn(nameof(Scenes.MainScene)), 5));
    }

    [Fact]
    public void Who_came_by_chance_is_soon_back()
    {
        finger.Press(Key.F1);
        Assert.True(finger.Until(() => IsIn(HiddenInformation.MenuScene), 5));
        // Eight seconds without a key are not enough to be sent back. After the "q" the window
        // stays for another eight and must be gone within the five that follow.
        finger.Wait(8);
        world.Input.Type("q");
        finger.Wait(8);
        Assert.True(IsIn(HiddenInformation.MenuScene));     // somebody types
        Assert.True(finger.Until(() => IsIn(nameof(Scenes.MainScene)), 5));
    }

    [Fact]
    public void Advertisements_keep_their_interval_however_often_the_menu_was_built()
    {
        // Read before the menu opens, since the interval is 0 while it is open.
        int usual = InterstitialInterval.Seconds;
        OpenMenu();
        Assert.Equal(0, InterstitialInterval.Seconds);
        SceneLoaderBase.SwitchToScene(nameof(Scenes.MainScene));        // nobody has closed it
        Assert.True(finger.Until(() => IsIn(nameof(Scenes.MainScene)), 5));
        // The first menu was left without its close button. If the second took a 0 left behind by
        // the first for the usual interval, closing it would bring back 0. The last assertion
        // makes sure that the usual value is not 0 itself.
        OpenMenu();
        finger.Tap("close menu");
        Assert.Equal(usual, InterstitialInterval.Seconds);
        Assert.NotEqual(0, usual);
    }

    [Fact]
    public void Without_a_code_it_stays_shut()
    {
        ZUBSettings.settings.hidden_menu_code = "";
        // Seven taps are more than the six that are enough elsewhere, so their number is not what
        // keeps it shut.
        Tap(7);
        finger.Wait(2);
        Assert.True(IsIn(nameof(Scenes.MainScene)));
    }

    [Fact]
    public void Every_build_of_every_scene_can_be_opened()
    {
        // ToArray settles the list before the loop starts to change scenes.
        foreach (var (scene, set) in SceneBook.Builds.Where(b => b.Scene != world.Scenes.First).ToArray())
        {
            OpenMenu();
            world.Input.Type(scene);
            finger.Wait(0.1);
            finger.Tap($"{scene} {set}");
            Assert.True(finger.Until(() => IsIn(scene), 20), $"{scene} of {set} does not open");
            // The scene's name does not tell which set it was loaded from, so the set is compared
            // as well.
            Assert.Equal(set, SceneBook.CurrentSet);
        }
    }

    [Fact]
    public void Saved_values_are_cleared_only_at_the_second_tap()
    {
        world.Saved.Set("anything", 5);
        OpenMenu();
        finger.Tap("clear data");
        Assert.Equal(5, world.Saved.GetInt("anything"));
        finger.Tap("clear data");
        // The second tap also leads back to the main scene; the key is looked up after that has
        // loaded.
        Assert.True(finger.Until(() => IsIn(nameof(Scenes.MainScene)), 5));
        Assert.False(world.Saved.Has("anything"));
    }

    /// <summary>
    /// Each case starts with nothing chosen. Coins move by 100 and stop at 0 on the way down.
    /// Planes go round instead: two steps up give 3, one step down gives 11.
    /// </summary>
    [Theory]
    [InlineData("more coins", 2, "CAccount", "200")]
    [InlineData("less coins", 1, "CAccount", "0")]
    [InlineData("more plane to serve", 2, "PlaneId", "3")]
    [InlineData("less plane to serve", 1, "PlaneId", "11")]
    [InlineData("more broken part", 1, "BrokenEngineDetail", "battery")]
    [InlineData("more level of the games", 3, "level_finger", "3")]
    [InlineData("more flight control", 1, "levelIndex", "1")]
    public void A_value_can_be_chosen(string button, int taps, string key, string value)
    {
        OpenMenu();
        for (int i = 0; i < taps; i++) finger.Tap(button);
        // Some values are saved as text and others as numbers. The number, turned into text, is
        // the fallback, so one column of strings serves both "battery" and "3".
        Assert.Equal(value, world.Saved.GetString(key, world.Saved.GetInt(key).ToString()));
    }

    [Fact]
    public void Older_scenes_can_be_chosen_for_the_whole_run()
    {
        OpenMenu();
        finger.Tap("more older scenes");
        finger.Tap("close menu");
        Assert.True(finger.Until(() => IsIn(nameof(Scenes.MainScene)), 5));
        // An ordinary switch, made after the menu has gone, shows that the choice outlives the
        // menu.
        SceneLoaderBase.SwitchToScene(nameof(Scenes.Scene10));
        Assert.True(finger.Until(() => IsIn(nameof(Scenes.Scene10)), 10));
        Assert.Equal(ContentSet.Story, SceneBook.CurrentSet);
    }
}
