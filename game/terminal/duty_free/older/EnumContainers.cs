using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.CommonAbstractClasses;
using AirportNew.TypeOfDialogEnumContainer;

namespace AirportNew.AirportEnums.DialogsDutyFreeEnum
{
    // what is said
    public enum DialogsDutyFreeEnum { START_DIALOG_ABOUT_SOUVENIRS }
    public enum DialogsDutyFreeMiniGameEnum { INIT_PHRASE, GOOD_CHOICE, NOT_PRODUCT_YOU_WANT_BUY, PAY_FOR_PRODUCT }
    public enum DutyFreeCharacterBoughtItemEnum { DIALOG_ABOUT_FLY_AT_PLANE }

    // what one controller lets another do
    public enum DutyFreeInShopMimiGameActionsEnum { NOT_YOUR_ITEM_DIALOG_ACTION, CAN_PAY_DIALOG_ACTION, STOP_PROMPTS }
    public enum DutyFreeMiniGameWithPaymentActionsEnum { LOAD_NEXT_LEVEL_WHERE_CHARACTER_WITH_BOUGHT_ITEM }
}

namespace AirportNew.CommonAbstractClasses
{
    /// <summary>Tells another controller which one is meant.</summary>
    public abstract record AEnumContainer<T>(T Value) where T : struct, Enum;

    /// <summary>Has a dialog for each name.</summary>
    public abstract class ADialogController<T> : ADialogController where T : struct, Enum
    {
        protected readonly Dictionary<T, ADialog> _dialogContainer = [];

        protected override ADialog GetDialog(ITypeOfDialogEnumContainer dialog) => _dialogContainer[((AEnumContainer<T>)dialog).Value];
    }
}

namespace AirportNew.TypeOfDialogEnumContainer
{
    public sealed record DutyFreeDialogEnumContainer(DialogsDutyFreeEnum Value = default) : AEnumContainer<DialogsDutyFreeEnum>(Value), ITypeOfDialogEnumContainer;
    public sealed record DutyFreeMiniGameDialogEnumContainer(DialogsDutyFreeMiniGameEnum Value = default) : AEnumContainer<DialogsDutyFreeMiniGameEnum>(Value), ITypeOfDialogEnumContainer;
    public sealed record DutyFreeCharacterBoughtItemEnumContainer(DutyFreeCharacterBoughtItemEnum Value = default) : AEnumContainer<DutyFreeCharacterBoughtItemEnum>(Value), ITypeOfDialogEnumContainer;
}

namespace AirportNew.TypeOfActionsEnumContainer
{
    public sealed record DutyFreeMiniGameActionEnumContainer(DutyFreeInShopMimiGameActionsEnum Value = DutyFreeInShopMimiGameActionsEnum.CAN_PAY_DIALOG_ACTION) : AEnumContainer<DutyFreeInShopMimiGameActionsEnum>(Value), ITypeOfActionsEnumContainer;
    public sealed record DutyFreeMiniGameWithPaymentActionEnumContainer(DutyFreeMiniGameWithPaymentActionsEnum Value = default)
        : AEnumContainer<DutyFreeMiniGameWithPaymentActionsEnum>(Value), ITypeOfActionsEnumContainer;
}

namespace AirportNew.DutyFreeMiniGame
{
    /// <summary>Between the shop's controllers.</summary>
    public sealed class DutyFreeMiniGameIntermediary : AIntermediary;
    /// <summary>Between the till's controllers.</summary>
    public sealed class DutyFreePaymentMiniGamesIntermediary : AIntermediary;

    /// <summary>The steps of a scene in or after the shop.</summary>
    public sealed class DutuFreeMiniGameChain(params Func<float>[] functs) : AChainOfFunctions(functs);
}

namespace AirportNew.DutyFreeGoToShop
{
    /// <summary>The steps of the way to the shop.</summary>
    public sealed class MovingChain(params Func<float>[] functs) : AChainOfFunctions(functs);
}
