using Korvo.DutyFree.Buying;

namespace Korvo.DutyFree
{
    /// <summary>At the till: an amount, a way to pay it, and back into the shop.</summary>
    public abstract class ShopPayment : Component
    {
        public required DutyFreeInfo dutyFreeInfo;
        public required PaymentInfo paymentInfo;
        /// <summary>Looks out of the bag on the counter.</summary>
        public required Image bought;

        protected void Begin(Scenes scene, int least, int most, Node payment, Signal paid, string request)
        {
            GameProgress.Begin(scene);
            paymentInfo.cost = Chance.Range(least, most + 1);
            ShoppingBag.Show(bought, dutyFreeInfo.currentPersonIndex - 1);
            GoToMenuController.OnGoToMenu.Add(this, dutyFreeInfo.StartAfresh);
            paid.Add(this, () => GameProgress.GoOn(Scenes.DutyFreeMiniGame));
            payment.Add(new AsksToPay { line = request });
            payment.On = true;
        }
    }
}

namespace Korvo.DutyFree.CardPayment
{
    public sealed class GameController : ShopPayment
    {
        public required TerminalController terminal;
        protected override void OnStart() => Begin(Scenes.DutyFreePayCardMiniGameTwoPlus, 10, 35, terminal.Node, terminal.onSuccesivePayment, AsksToPay.Card);
    }
}

namespace Korvo.DutyFree.CashPayment
{
    public sealed class GameController : ShopPayment
    {
        public required MoneyController cash;
        protected override void OnStart() => Begin(Scenes.DutyFreePayMoneyMiniGameTwoPlus, 5, 35, cash.Node, cash.onSuccesivePayment, AsksToPay.Outlines);
    }
}
