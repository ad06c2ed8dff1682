using Korvo.DutyFree;

namespace AirportNew.DutyFreeMiniGamesWithPayment;

/// <summary>What all older tills have around their game: the bag on the counter, and the way back into the shop.</summary>
abstract class DutyFreeMiniGamesWithPaymentInstaller : MiniGameScene
{
    /// <param name="x">The place of the bag, in points from the middle.</param>
    protected T Install<T>(T game, string request, float x, float y, int order) where T : APaymentInstrument
    {
        var counter = Place("counter");
        counter.HoldControls(order);
        Add("Game", new DutyFreeMiniGamesWithPaymentLevelController
        {
            bought = ShoppingBag.PutOnCounter(counter, x, y),
            _paymentController = Add("payment", new DutyFreeMiniGamesWithPaymentActiveElementController { _paymentInstrument = Add("money", game) }),
            _loadLevelController = Add("load", new DutyFreeMiniGamesWithPaymentLoadNextLevelController()),
        });
        game.Node.Add(new AsksToPay { line = request });
        return game;
    }
}
