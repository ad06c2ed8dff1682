using Airport;
using AirportNew.DutyFreeGoToShop;
using Engine;
using Korvo.DutyFree.Buying;
using ZUB;
using Manager = AirportNew.ParametersBetweenScenesManager.ParametersBetweenScenesManager;

namespace AirportNew.DutyFreeMiniGamesWithPayment;

/// <summary>A way to pay at the older till. When all is paid, the family goes back into the shop.</summary>
public abstract class APaymentInstrument : Component
{
    /// <summary>Looks out of the bag on the counter.</summary>
    public required Image bought;
    /// <summary>All is paid, and no finger changes it any more.</summary>
    public bool isPaid { get; private set; }

    protected override void OnStart()
    {
        if (DutyFreeInfo.Shared.Bought(Visit.Record.GetCountOfEntrancesToMiniGameInShopScene() - 1) is { } thing) bought.Picture = thing;
        GoToMenuController.OnGoToMenu.Add(this, Manager.Instance.ClearMemory);
    }

    protected void Finish(float delay)
    {
        isPaid = true;
        After(delay, ClosePanel);
    }

    public void ClosePanel() => GameProgress.GoOn(Scenes.DutyFreeMiniGame);
}
