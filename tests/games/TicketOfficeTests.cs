/*
 * Plays the ticket office from the choice of a place to the payment by card, and checks the price,
 * the spoken lines and the way back to the map. Pay does the whole payment and waits for the
 * terminal itself, so a test may choose a place before it or leave the choice to the game. Other
 * tests leave before or after paying, or wait for the hand and the repeated request. One comes in
 * through the title and the field instead of opening the scene directly.
 */
namespace Tests;

public class TicketOfficeTests
{
    static readonly GameCard card = GameCard.Of(Scenes.Menu)!;

    /// <summary>
    /// The long wait covers a child that chose nothing, where the terminal appears only after the
    /// game has chosen. The card goes first, then the key is tapped five times.
    /// </summary>
    static void Pay(Finger finger)
    {
        Assert.True(finger.Until(() => TerminalController.Instance is { Node.IsActive: true }, 60), "nobody asks for money");
        finger.Wait(0.5);
        finger.Drag("card", "terminal");
        for (int i = 0; i < 5; i++) finger.Tap("key-ok");
    }

    /// <summary>
    /// Null means that no place is tapped; otherwise the number is the place, from 1 to 9. Two of
    /// the rows run in Russian.
    /// </summary>
    public static TheoryData<string, int?> Visits => new()
    {
        { "en", null }, { "en", 1 }, { "en", 2 }, { "en", 3 }, { "ru", 4 }, { "en", 5 }, { "en", 6 }, { "en", 7 }, { "en", 8 }, { "ru", 9 },
    };

    /// <summary>A child that taps no place is taken along to the payment.</summary>
    [Theory, MemberData(nameof(Visits))]
    public void The_family_gets_its_tickets(string language, int? place)
    {
        var (world, finger) = GamePlay.Open(Scenes.Menu, 1, language);
        var game = GamePlay.Controller<GameMenuController>(world);
        if (place is { } number)
        {
            // All buttons must have grown to nearly full size, as two of them are tapped in quick
            // succession.
            Assert.True(finger.Until(() => game.map.Node.IsActive && game.map._buttons.All(b => b.Size > 0.99f), 60));
            finger.Tap("place " + number);
            // The remainder keeps the index within the nine places: 3 gives index 3, and 9 wraps
            // round to 0. The price below shows that this second tap changed nothing.
            finger.TapAt(finger.PointOf(game.map._buttons[number % 9]));        // the first choice holds
        }
        Pay(finger);
        // Listed by place, so place 1 costs 26 and place 9 costs 7. Without a choice any of these
        // prices will do.
        int[] costs = [26, 18, 9, 23, 38, 21, 18, 15, 7];
        if (place is { } chosen) Assert.Equal(costs[chosen - 1], game.paymentInfo.cost);
        else Assert.Contains(game.paymentInfo.cost, costs);
        GamePlay.EndsOnTheMap(world, finger, card);
    }

    [Fact]
    public void Who_taps_a_place_at_once_lets_Loffa_finish_her_sentence()
    {
        var (world, finger) = GamePlay.Open(Scenes.Menu, 1);
        var game = GamePlay.Controller<GameMenuController>(world);
        // Half the size is enough here: the tap comes while the button is still growing.
        Assert.True(finger.Until(() => game.map._buttons[0].Size > 0.5f && game.map.Node.IsActive, 60));
        finger.Tap("place 1");
        Assert.True(finger.Until(() => AudioController.IsSoundPlaying("hp-6_M1"), 5));
        // Looked at in the moment the first line is heard, so the two must not sound together.
        Assert.False(AudioController.IsSoundPlaying("hp-2_M1"));
    }

    [Fact]
    public void The_hand_shows_a_place_before_one_is_chosen_for_the_child()
    {
        var (world, finger) = GamePlay.Open(Scenes.Menu, 1);
        var info = GamePlay.Controller<GameMenuController>(world).paymentInfo;
        // A changed price is the sign that a place has been chosen, so the old one is kept for
        // comparison.
        int before = info.cost;
        Assert.True(finger.Until(() => info.cost != before || GamePlay.FollowTheHand(world, finger), 60));
        Assert.NotEqual(before, info.cost);
        Assert.False(finger.Until(() => GamePlay.FollowTheHand(world, finger), 2), "all is chosen");
    }

    [Fact]
    public void Who_does_not_pay_is_asked_again()
    {
        var (_, finger) = GamePlay.Open(Scenes.Menu, 1);
        Assert.True(finger.Until(() => AudioController.IsSoundPlaying("csh-5"), 60));
        GamePlay.IsAskedAgain(finger, "csh-5");
    }

    [Fact]
    public void Who_leaves_in_the_middle_of_the_payment_can_come_back()
    {
        var (world, finger) = GamePlay.Open(Scenes.Menu, 2);
        Assert.True(finger.Until(() => TerminalController.Instance is { Node.IsActive: true }, 90));
        finger.Drag("card", "terminal");
        GamePlay.GoTo(finger, Scenes.MapNew);
        // Putting the card to the terminal without pressing the keys earns nothing, and the second
        // visit goes through the whole payment again.
        Assert.Equal(0, CoinsController.Instance!.Coins);
        GamePlay.GoTo(finger, Scenes.Menu);
        Pay(finger);
        GamePlay.EndsOnTheMap(world, finger, card);
    }

    [Fact]
    public void Who_has_paid_and_leaves_has_earned_the_coins()
    {
        var (world, finger) = GamePlay.Open(Scenes.Menu, 2);
        Pay(finger);
        finger.Wait(3);
        finger.Tap("map");
        GamePlay.EndsOnTheMap(world, finger, card);
    }

    /// <summary>From the start of the program to the first coins.</summary>
    [Theory, InlineData("en"), InlineData("ru")]
    public void The_first_visit_to_the_airport(string language)
    {
        var world = GameRun.Start(new() { Draws = false, IsFast = true, Seed = 1, Platform = new() { Language = language } });
        var finger = new Finger(world);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.MainScene, 20), "the title is never reached");
        finger.Wait(4);
        finger.Tap("play");
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 10), "the field is never reached");
        finger.Wait(3);
        finger.Tap("sign Menu");
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.Menu, 10));
        Pay(finger);
        GamePlay.EndsOnTheMap(world, finger, card);
    }
}
