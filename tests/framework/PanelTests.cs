/*
 * Plays through the pause card, messages, settings, languages, the Escape key and the sum that
 * guards web pages, with taps in one scene that holds them all. WarningPanel and PauseManager are
 * static entrances to shared state, so a message can cover another card, which has to come back
 * afterwards. Cards grow and close over real time and ignore some taps meanwhile, so the waits
 * between the steps are part of what is checked. Where Escape should reach something else, the
 * Pause node is destroyed first.
 */
using ZUB.Localization;
using ZUB.SceneManagement;

namespace Tests;

/// <summary>Cards and panels as a finger finds them, in the room that shows them all.</summary>
public class PanelTests
{
    readonly Platform platform = new();
    readonly World world;
    readonly Finger finger;

    public PanelTests()
    {
        world = GameRun.Start(new() { Draws = false, Seed = 1, Scene = "Cards", Platform = platform });
        finger = new(world);
        finger.Find("pause");
    }

    /// <summary>
    /// The screen's node can be found while its card is closed; On of the child tells whether the
    /// card is up. First throws if the screen has no such child.
    /// </summary>
    Node Card(string screen) => finger.Find(screen).Children.First(c => c.Name == "card");
    void TapBeside() => finger.TapAt(new(300, 700));

    [Fact]
    public void The_pause_card_gives_way_to_a_message_and_comes_back()
    {
        var card = Card("Pause");
        Assert.False(card.On);
        finger.Tap("pause");
        TapBeside();                        // too early: the card is still growing
        finger.Wait(0.5);
        // The early tap changed nothing: the card is full size and time stands still. It could
        // grow because it does not follow Time.Scale.
        Assert.Equal((true, 0f, 1f), (card.On, Time.Scale, card.Size));

        WarningPanel.ShowPleaseWait(false);
        finger.Wait(0.5);
        Assert.False(card.On);
        TapBeside();
        finger.Wait(1);
        // The game stayed paused while the message lay over the card, so a card that is off does
        // not mean that the pause is over.
        Assert.Equal((true, false, true), (card.On, WarningPanel.IsShown, PauseManager.IsPaused()));

        finger.Tap("button_play");
        finger.Wait(0.5);
        Assert.Equal((false, 1f), (card.On, Time.Scale));
        finger.Press(Key.Escape);
        finger.Wait(0.5);
        Assert.True(card.On);
        TapBeside();
        finger.Wait(0.5);
        Assert.False(card.On || PauseManager.IsPaused());
    }

    [Fact]
    public void A_message_closes_by_its_buttons_or_beside_it_but_not_on_it()
    {
        var heard = new List<string>();
        WarningPanel Ask() => WarningPanel.Show("?", false).OnAccept(() => heard.Add("yes")).OnCancel(() => heard.Add("no")).OnFadeClick(() => heard.Add("beside"), true);
        foreach (string name in new[] { "button_yes", "button_no" })
        {
            Ask();
            finger.Wait(0.5);
            // A tap on the card itself must not pass through to the shade behind it and count as
            // beside.
            finger.Tap("warning_text");
            Assert.True(WarningPanel.IsShown);
            finger.Tap(name);
            Assert.False(WarningPanel.IsShown);
            finger.Wait(1);
        }
        Ask();
        finger.Wait(0.5);
        TapBeside();
        // Three questions, three answers: the listeners of an earlier card are not called again by
        // a later one.
        Assert.Equal(["yes", "no", "beside"], heard);

        finger.Find("Pause").Destroy();
        finger.Wait(0.1);
        // Closes by itself after 2 seconds. The message still stands at 1.9 and is gone at 2.1,
        // although the pause has stopped scaled time.
        Ask().HideMessage(2);
        PauseManager.SetPause(true);        // cards live on real time
        finger.Wait(1.9);
        Assert.True(WarningPanel.IsShown);
        finger.Wait(0.2);
        Assert.False(WarningPanel.IsShown);
    }

    [Fact]
    public void A_covered_card_goes_on_afterwards_unless_it_was_closed_meanwhile()
    {
        var below = WarningPanel.ShowNoConnection(false);
        // Puts a second message over the first for 0.3 seconds and then hides it, which starts the
        // first one's return.
        void Cover()
        {
            finger.Wait(0.3);
            WarningPanel.ShowPleaseWait(false);
            finger.Wait(0.3);
            WarningPanel.Hide();
        }
        Cover();
        finger.Wait(0.6);
        // Two readings of the shade, 0.3 seconds apart, show that the movement has resumed and
        // that the card did not merely reappear.
        float shade = below.image!.Alpha;
        finger.Wait(0.3);
        Assert.NotEqual(shade, below.image.Alpha);      // it blinks

        Cover();
        finger.Wait(0.3);
        // The card is closed shortly after its cover has gone; a return still under way must not
        // switch it on again.
        below.HideMessage();
        finger.Wait(0.3);
        Assert.False(below.Node.On);
    }

    [Fact]
    public void Escape_leaves_a_scene_but_not_under_an_open_card()
    {
        finger.Find("Pause").Destroy();
        new Node("way back").Add(new SwitchBackToScene { sceneName = "RoomB" });
        WarningPanel.ShowPleaseWait(false);
        finger.Press(Key.Escape);
        Assert.False(SceneLoaderBase.IsLoadingLevel());
        WarningPanel.Hide();
        finger.Wait(0.5);
        finger.Press(Key.Escape);
        // Read right after the key, so it is the target of the switch that counts and not a
        // finished load.
        Assert.Equal("RoomB", SceneLoaderBase.GetTargetSceneName());
    }

    [Fact]
    public void Escape_asks_before_the_game_ends_and_takes_the_question_back()
    {
        finger.Find("Pause").Destroy();     // Escape belongs to one thing in a scene
        new Node("quit menu").Add(new QuitMenu());
        finger.Tap("settings");
        finger.Wait(0.5);
        // With the settings open, Escape closes them first and does not yet ask about the end of
        // the game.
        finger.Press(Key.Escape);
        finger.Wait(0.5);
        Assert.False(WarningPanel.IsShown || finger.Find("Settings").Need<SettingsPanel>().isVisible);
        finger.Press(Key.Escape);
        Assert.True(WarningPanel.IsShown);
        finger.Press(Key.Escape);
        Assert.False(WarningPanel.IsShown);
        finger.Wait(0.1);
        finger.Press(Key.Escape);
        WarningPanel.ShowPleaseWait(false);
        finger.Press(Key.Escape);           // the question lies below the other card and goes all the same
        TapBeside();
        finger.Wait(1);
        // Once the upper card has gone the question must not return from below it, and taking it
        // back must not count as a yes.
        Assert.False(WarningPanel.IsShown || world.QuitAsked);
        finger.Press(Key.Escape);
        finger.Wait(0.5);
        finger.Tap("button_yes");
        Assert.True(world.QuitAsked);
    }

    [Fact]
    public void A_flag_changes_the_words_at_once()
    {
        finger.Tap("settings");
        finger.Wait(0.5);
        Label caption = finger.Find("words").Need<Label>();
        Assert.Equal("Language: English", caption.Text);
        // The "..." and the missing translation at the start make sure that the Russian words can
        // come only from the key. It also covers a label added while the game runs, beside the
        // panel's own caption.
        Label own = new Node("own words", finger.Find("Settings")).Add(new Label("..."));
        own.Node.Add(new LanguageTextKey { text_key = "quit_dialogue" });

        finger.Tap("open languages");
        finger.Wait(1);
        finger.Tap("Russian");
        finger.Wait(0.1);
        Assert.Equal(("Язык: Русский", "Хочешь выйти из игры?"), (caption.Text, own.Text));
        // Choosing one flag switches the toggle of the language before it off.
        Assert.False(finger.Find("English").Need<Toggle>().IsOn);
    }

    [Fact]
    public void A_list_of_languages_is_never_stuck_half_open()
    {
        finger.Tap("settings");
        finger.Wait(0.5);
        finger.Tap("open languages");
        // After 0.1 seconds the list is still moving, and closing the card interrupts it there.
        finger.Wait(0.1);
        var list = finger.Find("list").NeedFrame();
        var card = finger.Find("Settings").Need<DialoguePanel>();
        card.ShowPannel(false);
        finger.Wait(0.5);
        card.ShowPannel(true);
        finger.Wait(1);
        // After the card reopens the list must stand at its full width, not at the point where it
        // was interrupted.
        Assert.Equal(list.FullSize.X, list.Position.X, 0.1f);
    }

    /// <summary>
    /// Only the https address gets as far as the question. Plain http, a file address and a name
    /// without a scheme show no card at all.
    /// </summary>
    [Theory]
    [InlineData("http://example.org/", false), InlineData("file:///bin/sh", false), InlineData("notes.txt", false), InlineData("https://example.org/", true)]
    public void Only_a_grown_up_opens_a_page_and_only_a_safe_one(string address, bool opens)
    {
        GrownUps.Open(address);
        Assert.Equal(opens, WarningPanel.IsShown);
        if (!opens) return;
        void Answer(int off)
        {
            finger.Wait(0.5);
            // Words that are not numbers are dropped, and the first two that remain are
            // multiplied. With 6 and 7, off: -1 taps 41 and off: 0 taps 42.
            int[] factors = [.. finger.Find("warning_text").Need<Label>().Text.Split(' ').Where(w => int.TryParse(w, out _)).Select(int.Parse)];
            finger.Tap((factors[0] * factors[1] + off).ToString());
            finger.Wait(1);
        }
        Answer(off: -1);
        Assert.Empty(platform.OpenedAddresses);
        // The wrong answer used up the first question, so the page has to be asked for again.
        GrownUps.Open(address);
        Answer(off: 0);
        Assert.Equal([address], platform.OpenedAddresses);
    }
}
