using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.CommonAbstractClasses;
using AirportNew.TypeOfActionsEnumContainer;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>Hears which thing was tapped, and tells whether it is the right one.</summary>
public sealed class DutyFreeTapMiniGameController : ABaseController, IDutyFreeTapMiniGameController
{
    AIntermediary? _intermediary;

    public void SetIntermediaryIvoker(AIntermediary intermediary) => _intermediary = intermediary;

    public void ReceiveClickElementAndCheckIt(IClickItemInDutyFreeMiniGame element)
    {
        AudioController.PlaySound("Syvenir");
        if (!element.IsThisElementNeedToBuy())
        {
            Invoke(DutyFreeInShopMimiGameActionsEnum.NOT_YOUR_ITEM_DIALOG_ACTION);
            return;
        }
        Invoke(DutyFreeInShopMimiGameActionsEnum.CAN_PAY_DIALOG_ACTION);
        Invoke(DutyFreeInShopMimiGameActionsEnum.STOP_PROMPTS);
    }

    void Invoke(DutyFreeInShopMimiGameActionsEnum action) => _intermediary?.InvokeLoadLevelAndOtherActions(new DutyFreeMiniGameActionEnumContainer(action));
}
