/*
 * Plays the shop where the members of a family buy one thing each and pay by card or cash. A turn
 * is Buy followed by Pay: Buy waits for the shop, picks the wished thing and returns the scene of
 * the till, and Pay settles there, after which the shop opens for the next turn. The index of the
 * person in the shared DutyFreeInfo ties the scenes together, so Buy must be given the turn that
 * this index holds. Other tests open a shop or a till directly to try the reminders.
 */
using Game.Scripts.Money;
using Korvo.DutyFree.Buying;

namespace Tests;

public class DutyFreeTests
{
    static readonly GameCard card = GameCard.Of(Scenes.DutyFree)!;
    static DutyFreeInfo Visit => DutyFreeInfo.Shared;

    static GameController Shop(World world, Finger finger, int turn)
    {
        // The scene alone is not enough: loading must be over too, or the controller might be
        // fetched too early.
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeMiniGame && !SceneLoader.IsLoadingLevel(), 60), "the shop never opens");
        Assert.Equal(turn, Visit.currentPersonIndex);
        return GamePlay.Controller<GameController>(world);
    }

    /// <summary>
    /// The wished thing can be touched only while its collider is enabled, which serves as the sign
    /// that the wish has been spoken.
    /// </summary>
    static bool CanBuy(GameController shop) => shop.currentWishThing!.Node.Need<Collider>().Enabled;

    static Scenes Buy(World world, Finger finger, int turn, bool triesWrong)
    {
        var shop = Shop(world, finger, turn);
        var wish = shop.currentWishThing!;
        finger.Tap(wish.Node);                  // before anybody has asked
        Assert.False(shop.isAppropriateItemBought);
        Assert.True(finger.Until(() => CanBuy(shop), 30), "the wish is never spoken");
        // Up to three other visible things are tried; afterwards the right one must still be for
        // sale.
        if (triesWrong)
            foreach (var wrong in shop.things.Where(t => t.Node.On && t != wish).Take(3)) finger.Tap(wrong.Node);
        Assert.True(CanBuy(shop));
        finger.Tap(wish.Node);
        finger.TapAt(finger.PointOf(wish.Node));
        // Calls the handler directly, because a late click on another thing must not replace the
        // purchase. The wished thing still has to be at the till a second later.
        shop.HandleThingClick(shop.things.First(t => t != wish));       // a second finger lets go a moment later
        finger.Wait(1);
        Assert.Equal(shop.till.Place.X, wish.Node.Place.X, 0.01f);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() != Scenes.DutyFreeMiniGame, 20), "nobody goes to the till");
        // The index moves on before anything is paid, so during Pay it already names the next
        // person.
        Assert.Equal(turn + 1, Visit.currentPersonIndex);
        return SceneLoader.GetCurrentScene();
    }

    static void Pay(World world, Finger finger)
    {
        finger.Wait(2.5);
        // The scene decides how to pay; at any other till than this card one, cash is laid out.
        if (SceneLoader.GetCurrentScene() == Scenes.DutyFreePayCardMiniGameTwoPlus)
        {
            finger.Drag("card", "terminal");
            for (int i = 0; i < 3; i++) finger.Tap("key-ok");
            return;
        }
        var cash = GamePlay.Controller<MoneyController>(world);
        // Copied to an array first, so that moving the pieces about cannot disturb the loop.
        foreach (var piece in cash.Node.GetAll<CashMoney>().ToArray())
        {
            // Asked anew for each piece, since the holders filled before are no longer free. The
            // pause after the drag lets the piece settle first.
            Assert.True(CashHolder.TryGetFree([.. cash._holders.Where(h => h.Node.IsActive)], piece, out var place));
            finger.Drag(piece.Node, place.Node);
            finger.Wait(0.6);
        }
    }

    [Theory, InlineData(3, false), InlineData(2, true)]
    public void Everybody_buys_and_pays_once(int seed, bool triesWrong)
    {
        var (world, finger) = GamePlay.Open(Scenes.DutyFree, seed);
        var tills = new HashSet<Scenes>();
        for (int turn = 0; turn < 4; turn++)
        {
            tills.Add(Buy(world, finger, turn, triesWrong));
            Pay(world, finger);
        }
        Assert.Equal(4, Visit.wumpoFamilyWishThingTypes.Distinct().Count());
        // Four turns must bring both kinds of till, whichever seed is used here.
        Assert.Equal(2, tills.Count);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeCharacterBoughtItem, 30));
        Assert.Equal(0, Visit.currentPersonIndex);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 60));
        GamePlay.EndsOnTheMap(world, finger, card);
    }

    [Fact]
    public void A_child_that_waits_hears_the_wish_again_and_is_shown_it()
    {
        var (world, finger) = GamePlay.Open(Scenes.DutyFreeMiniGame, 1);
        finger.Wait(0.1);
        var shop = GamePlay.Controller<GameController>(world);
        Assert.True(finger.Until(() => CanBuy(shop), 30));
        // The order of help is fixed here: the thing glows first, then the hand points, and then
        // the wish is spoken again.
        Assert.True(finger.Until(() => shop.currentWishThing!.Node.Find("glow")!.Size > 0.8f, 6), "the thing does not show itself");
        Assert.NotNull(GamePlay.Tutorial(world, finger, 4));
        GamePlay.IsAskedAgain(finger, "hp-40");
        Assert.True(GamePlay.FollowTheHandUntil(world, finger, () => shop.isAppropriateItemBought, 15));
    }

    [Theory]
    [InlineData(Scenes.DutyFreePayCardMiniGameTwoPlus, null, "csh-5"), InlineData(Scenes.DutyFreePayMoneyMiniGameTwoPlus, null, "csh-11")]
    [InlineData(Scenes.DutyFreePayCardMiniGameFivePlus, ContentSet.Cabin, "csh-10")]
    public void The_till_says_how_to_pay_and_says_it_again(Scenes till, ContentSet? set, string request)
    {
        var (_, finger) = GamePlay.Open(till, 1, set: set);
        GamePlay.IsSaid(finger, request, 2);
        GamePlay.IsAskedAgain(finger, request);
    }

    [Theory, InlineData(Scenes.DutyFreePayCardMiniGameTwoPlus), InlineData(Scenes.DutyFreePayMoneyMiniGameTwoPlus)]
    public void Nobody_asks_for_what_is_paid(Scenes till)
    {
        var (world, finger) = GamePlay.Open(till, 1);
        finger.Wait(0.1);
        int pieces = world.Scenes.Active.All<CashMoney>().Count();
        // Each further piece of cash makes paying about 0.94 seconds longer, so the wait shrinks
        // with it: four pieces give 8.5 - 2.82 = 5.68 seconds, a card the full 8.5.
        finger.Wait(8.5 - 0.94 * Math.Max(0, pieces - 1));
        Pay(world, finger);     // just before the next request is due
        // Listening starts only after the payment, so a request spoken from here until the shop
        // returns fails the test.
        var lines = GamePlay.Listen(finger);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeMiniGame, 3));
        Assert.Empty(lines);
    }

    /// <summary>By the button, or in a way that tells nobody.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Who_leaves_at_the_till_begins_afresh(bool byButton)
    {
        var (world, finger) = GamePlay.Open(Scenes.DutyFree, 3);
        Buy(world, finger, 0, false);
        Pay(world, finger);
        // After this second purchase the index stands at 2. The Buy at the end insists on turn 0,
        // so either way of leaving must reset the visit.
        Buy(world, finger, 1, false);
        finger.Wait(1.5);
        if (byButton) finger.Tap("map");
        else GamePlay.GoTo(finger, Scenes.MapNew);
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 10));
        GamePlay.GoTo(finger, Scenes.DutyFree);
        Buy(world, finger, 0, false);
    }
}
