using Korvo.DutyFree.Buying;

namespace Korvo.DutyFree;

/// <summary>The till, for the card.</summary>
[SceneContent(Scenes.DutyFreePayCardMiniGameTwoPlus, Folder = "terminal/payment")]
sealed class DutyFreeCardPaymentScene : MiniGameScene
{
    protected override void BuildGame()
    {
        Picture("card_desk").Size = 1.05f;      // narrow windows look past the payment's own desk
        var info = new PaymentInfo();
        var terminal = PaymentOverlays.Card(info).Copy(on: false);
        var bought = ShoppingBag.PutOnCounter(terminal.Node, -100, 130);
        Add("Game", new CardPayment.GameController { dutyFreeInfo = DutyFreeInfo.Shared, paymentInfo = info, bought = bought, terminal = terminal });
    }
}

/// <summary>The till, for notes and coins.</summary>
[SceneContent(Scenes.DutyFreePayMoneyMiniGameTwoPlus, Folder = "terminal/payment")]
sealed class DutyFreeCashPaymentScene : MiniGameScene
{
    protected override void BuildGame()
    {
        Picture("cash_desk").Size = 1.05f;
        var info = new PaymentInfo();
        var cash = PaymentOverlays.Cash(info).Copy(on: false);
        var bought = ShoppingBag.PutOnCounter(cash.Node, -655, 150);
        Add("Game", new CashPayment.GameController { dutyFreeInfo = DutyFreeInfo.Shared, paymentInfo = info, bought = bought, cash = cash });
    }
}
