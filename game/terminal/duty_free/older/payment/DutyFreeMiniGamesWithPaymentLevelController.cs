using AirportNew.CommonAbstractClasses;
using AirportNew.DutyFreeGoToShop;
using AirportNew.DutyFreeMiniGame;
using AirportNew.SoundManager;
using AirportNew.TypeOfActionsEnumContainer;
using Korvo.DutyFree;

namespace AirportNew.DutyFreeMiniGamesWithPayment;

/// <summary>Leads each of the older tills: when all is paid, the family goes back into the shop.</summary>
public sealed class DutyFreeMiniGamesWithPaymentLevelController : ABaseLevelController
{
    public required IPaymentInstrumentMiniGamesWithPaymentController _paymentController;
    /// <summary>Looks out of the bag on the counter.</summary>
    public required Image bought;

    ParametrsBetweenDutyFreeAndDutyFreeMiniGame _parametrs = null!;

    protected override void ExtractInputBetweenScenesParams() => _parametrs = _parametersBetweenScenesManager.GetVisit();

    protected override void OnWake()
    {
        base.OnWake();
        _paymentController.SetSoundManager(_soundManager);
        var intermediary = new DutyFreePaymentMiniGamesIntermediary();
        intermediary.SetAction(new DutyFreeMiniGameWithPaymentActionEnumContainer(), LoadLevelWhereCharacterBoughtItemAndGoFromHall);
        _paymentController.SetIntermediaryIvoker(intermediary);
    }

    protected override void OnStart()
    {
        GoToMenuController.OnGoToMenu.Add(this, _parametersBetweenScenesManager.ClearMemory);
        ShoppingBag.Show(bought, _parametrs.GetCountOfEntrancesToMiniGameInShopScene() - 1);
    }

    public void LoadLevelWhereCharacterBoughtItemAndGoFromHall() => _loadLevelController?.LoadNextLevel();
}

/// <summary>Hears from the payment game that all is paid.</summary>
public sealed class DutyFreeMiniGamesWithPaymentActiveElementController : ABaseController, IPaymentInstrumentMiniGamesWithPaymentController
{
    public required APaymentInstrument _paymentInstrument;
    readonly DutyFreeMiniGameWithPaymentActionEnumContainer _paymentActionEnumContainer = new();
    AIntermediary? _intermediary;

    public void SetSoundManager(ISoundManager manager) => _paymentInstrument.SetSoundManager(manager);
    public void SetIntermediaryIvoker(AIntermediary intermediary) => _intermediary = intermediary;

    protected override void OnStart() => _paymentInstrument.SetMethodToInvokeWhenGameEnd(TransferControlToLevelController);

    public void TransferControlToLevelController() => _intermediary?.InvokeLoadLevelAndOtherActions(_paymentActionEnumContainer);
}

/// <summary>Back into the shop.</summary>
public sealed class DutyFreeMiniGamesWithPaymentLoadNextLevelController : ABaseLoadNextLevelController
{
    protected override float LoadingNextLevelLogic()
    {
        GameProgress.GoOn(Scenes.DutyFreeMiniGame);
        return 0;
    }
}
