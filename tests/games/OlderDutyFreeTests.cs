using Airport;
using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.DutyFreeGoToShop;
using AirportNew.DutyFreeMiniGame;
using AirportNew.DutyFreeMiniGamesWithPayment;
using AirportNew.ParametersBetweenScenesManager;
using Engine;
using ZUB;

namespace Tests;

/// <summary>The older visit to the shop, for the youngest and for bigger children.</summary>
public class OlderDutyFreeTests
{
    static (World World, Finger Finger) Open(Scenes scene, bool twoPlus) =>
        GamePlay.Open(scene, seed: 1, remembers: saved => saved.Set("IsTwoPlusChosen", twoPlus ? 1 : 0), set: ContentSet.Cabin);

    static FamilyEnum Buyer => (ParametersBetweenScenesManager.Instance.DeSerializeFromMemory() as ParametrsBetweenDutyFreeAndDutyFreeMiniGame)?.GetTypeOfCurentCharater() ?? FamilyEnum.LOFFA;

    static ADutyFreeMiniGameClickElement Wanted(DutyFreeMiniGameItemController goods) => goods.GetInteractingElements().Single(e => e.IsThisElementNeedToBuy());

    static DutyFreeMiniGameItemController Goods(World world, Finger finger)
    {
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeMiniGame && !SceneLoader.IsLoadingLevel(), 60), "the shop never opens");
        finger.Wait(0.1);
        return GamePlay.Controller<DutyFreeMiniGameItemController>(world);
    }

    static Scenes Buy(World world, Finger finger)
    {
        var goods = Goods(world, finger);
        var wanted = Wanted(goods);
        finger.Tap(wanted.Node);          // before anybody has asked
        Assert.True(finger.Until(() => wanted.CanClick, 30), "the wish is never spoken");
        finger.Tap(goods.GetInteractingElements().First(e => e != wanted).Node);
        Assert.True(wanted.CanClick);
        finger.Tap(wanted.Node);
        Assert.False(wanted.CanClick);
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() != Scenes.DutyFreeMiniGame && !SceneLoader.IsLoadingLevel(), 20), "nobody goes to the till");
        return SceneLoader.GetCurrentScene();
    }

    /// <summary>Answers the change that was due, or 0 for a card.</summary>
    static int Pay(World world, Finger finger)
    {
        finger.Wait(0.5);
        var way = GamePlay.Controller<APaymentInstrument>(world);
        switch (way)
        {
            case CardPayment2plus:
                finger.Tap("key-ok");
                Assert.False(way.isPaid);
                finger.Drag("card", "machine");
                finger.Wait(1);
                finger.Tap("key-ok");
                break;
            case CardPayment card:
                Type(finger, card.pin == 111 ? "2222" : "1111");
                Assert.Equal(("error", true), (card.cardText.Text, card.disabled));
                finger.Wait(2.5);
                Type(finger, card.pin + "7");
                break;
            case MoneyPayment2plus cash:
                foreach (var piece in cash.pieces.Where(p => p.Node.On).ToArray()) finger.Tap(piece.Node);
                break;
            case MoneyPayment cash:
                // the largest piece is too much or not enough: it goes back
                var ten = cash.pieces[0];
                finger.Drag(ten.Node, cash.table.Node);
                Assert.Equal(10, cash.howMuchWeGiven);
                if (way.isPaid) break;
                finger.Drag(ten.Node, world.Scenes.Active.Find("till")!);
                Assert.Equal(0, cash.howMuchWeGiven);
                finger.Wait(1);
                foreach (int value in MoneyPayment2plus.PiecesOf(cash.Change))
                    finger.Drag(cash.pieces.Last(p => p.moneyValue == value && !p.isOnTable).Node, cash.table.Node);
                break;
        }
        Assert.True(way.isPaid, $"{way} is not paid");
        return (way as AMoneyPayment)?.Change ?? 0;
    }

    static void Type(Finger finger, string digits)
    {
        foreach (char digit in digits) finger.Tap("key-" + digit);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Everybody_buys_and_pays_once(bool twoPlus)
    {
        var (world, finger) = Open(Scenes.DutyFree, twoPlus);
        foreach (var buyer in new[] { FamilyEnum.LOFFA, FamilyEnum.WUMPO_MAMA, FamilyEnum.WUMPO_PAPA, FamilyEnum.KAVUK })
        {
            Goods(world, finger);
            Assert.Equal(buyer, Buyer);
            Assert.Equal(twoPlus, Buy(world, finger).ToString().EndsWith("TwoPlus"));
            Pay(world, finger);
        }
        Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeCharacterBoughtItem, 30));
        GamePlay.EndsOnTheMap(world, finger, GameCard.Of(Scenes.DutyFree)!);
        GamePlay.GoTo(finger, Scenes.DutyFreeMiniGame);     // alone, after a visit that is over
        Assert.Equal(FamilyEnum.LOFFA, Buyer);
        Buy(world, finger);
    }

    [Theory, InlineData(Scenes.DutyFreePayMoneyMiniGameTwoPlus), InlineData(Scenes.DutyFreePayMoneyMiniGameFivePlus)]
    public void Every_change_can_be_given(Scenes till)
    {
        var (world, finger) = Open(till, true);
        var given = new HashSet<int>();
        for (int i = 0; i < 80 && given.Count < 9; i++)
        {
            given.Add(Pay(world, finger));
            Assert.True(finger.Until(() => SceneLoader.GetCurrentScene() == Scenes.DutyFreeMiniGame, 5));
            GamePlay.GoTo(finger, till);
            finger.Until(() => !SceneLoader.IsLoadingLevel(), 5);
        }
        Assert.Equal([4, 5, 6, 8, 9, 10, 11, 13, 14], given.Order());
    }

    [Fact]
    public void The_youngest_can_always_reach_what_is_wished_for()
    {
        var (world, finger) = Open(Scenes.DutyFreeMiniGame, true);
        for (int i = 0; i < 25; i++)
        {
            var goods = Goods(world, finger);
            Assert.Equal(13, goods._listOfSpriteRenderers.Select(p => p.Need<ADutyFreeMiniGameClickElement>().Type).Distinct().Count());
            Assert.Contains(Wanted(goods).Node, goods._listOfSpriteRenderers[..7]);
            Assert.Equal(7, goods.GetInteractingElements().Count);
            Assert.Contains(goods.Wanted, goods._personData.Single(p => p.type == FamilyEnum.LOFFA).itemForPerson);
            GamePlay.GoTo(finger, Scenes.DutyFreeMiniGame);
        }
    }

    /// <summary>By the button, or in a way that tells nobody.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Who_leaves_at_the_till_begins_afresh(bool byButton)
    {
        var (world, finger) = Open(Scenes.DutyFree, true);
        Buy(world, finger);
        Assert.Equal(FamilyEnum.WUMPO_MAMA, Buyer);
        if (byButton)
        {
            finger.Wait(1.5);
            finger.Tap("map");
            Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 10));
        }
        GamePlay.GoTo(finger, Scenes.DutyFree);
        Goods(world, finger);
        Assert.Equal(FamilyEnum.LOFFA, Buyer);
    }
}
