using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.AirportEnums.States;
using AirportNew.CommonForDutyFreeAbstractClasses;
using AirportNew.CommonInterfaces;
using AirportNew.DutyFreeGoToShop;
using AirportNew.TypeOfActionsEnumContainer;
using AirportNew.TypeOfDialogEnumContainer;
using Korvo.DutyFree.Buying;
using static AirportNew.AirportEnums.DialogsDutyFreeEnum.DutyFreeInShopMimiGameActionsEnum;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>
/// In the older shop: whoever has paid walks out, the next one wishes for a thing, the child finds it, and off to the till.
/// The scene opens anew for each of the family, and once more for the last one's way out.
/// </summary>
public sealed class DutyFreeMiniGameLevelController : ADutyFreeLevelController
{
    const int lastVisit = 4;
    const float joy = 1.2f;
    /// <summary>First the ear, then the eye: by then the wish was told again.</summary>
    const float patience = 15;

    public required IDutyFreeMiniGameCharacterController _characterController;
    public required IDutyFreeMiniGameItemController _itemController;
    public required IDutyFreeTapMiniGameController _tapController;
    public required IDutyFreeMiniGamePromptsController _promptsController;
    public required DutyFreeMiniGameLoadController _load;
    /// <summary>What is bought lands there.</summary>
    public required Vector2 counter;

    ParametrsBetweenDutyFreeAndDutyFreeMiniGame _parametrs = null!;
    ISaveParamsHandler _saveParametrsBetweenSceneHadler = null!;
    Routine? wishes;
    bool hasTriedWrong;

    int Count => _parametrs.GetCountOfEntrancesToMiniGameInShopScene();
    ADutyFreeMiniGameClickElement Wanted => _itemController.GetInteractingElements().First(e => e.IsThisElementNeedToBuy());
    DutyFreeMiniGameDialogController Dialogs => (DutyFreeMiniGameDialogController)_dialogController;

    protected override void ExtractInputBetweenScenesParams() => _parametrs = _parametersBetweenScenesManager.GetVisit();

    protected override void OnWake()
    {
        base.OnWake();
        bool isTwoPlus = _parametrs.IsTwoPlusChosen();
        _saveParametrsBetweenSceneHadler = Count == 0
            ? new SaveAfterFirstExitFromSceneHadnler(_parametersBetweenScenesManager, isTwoPlus)
            : new SaveAfterManyExitsFromSceneHadnler(_parametersBetweenScenesManager, isTwoPlus, Count);
        _promptsController.SetIsTwoPlusChosen(isTwoPlus);
        _itemController.SetIsTwoPlusChosen(isTwoPlus);
        _load.SetTypeOfGame(isTwoPlus);
        var intermediary = new DutyFreeMiniGameIntermediary();
        intermediary.SetAction(new DutyFreeMiniGameActionEnumContainer(CAN_PAY_DIALOG_ACTION), PlayCanPayNowAndTurnOfCliclElement);
        intermediary.SetAction(new DutyFreeMiniGameActionEnumContainer(NOT_YOUR_ITEM_DIALOG_ACTION), PlayPhraseNotCorrectChose);
        intermediary.SetAction(new DutyFreeMiniGameActionEnumContainer(STOP_PROMPTS), _promptsController.StopShowPromptsInLevel);
        _tapController.SetIntermediaryIvoker(intermediary);
    }

    protected override void OnStart()
    {
        // whoever leaves begins afresh the next time
        GoToMenuController.OnGoToMenu.Add(this, _parametersBetweenScenesManager.ClearMemory);
        _characterController.SetCountOfEnterToScene(Count);
        _characterController.SetTypeOfCurrentCharacter(_parametrs.GetTypeOfCurentCharater());
        _characterController.SetTypeOfCharacterFromLastScene(_parametrs.GetTypeLastVisitSceneCharater());
        _characterController.CreateCharactersOnScene();
        var buyer = _characterController.GetCurrent().Node;
        buyer.Add(new Collider());
        buyer.Add(new TapsInWorld()).OnTap.Add(this, AskTheBuyer);
        PutOutGoods();
        _chainOfFunct = Count switch
        {
            0 => new DutuFreeMiniGameChain(PlayFirstPhrase, CanTapNow, StartPrompts),
            < lastVisit => new DutuFreeMiniGameChain(
                _characterController.ChangeDirectionOfCharacterFromLastVisitLevelFromScene, PassOfTieme, _characterController.MoveCharacterFromLastVisitLevelFromScene,
                _characterController.MoveCurrentCharacterToTable, PlayFirstPhrase, CanTapNow, StartPrompts),
            _ => new DutuFreeMiniGameChain(
                _characterController.ChangeDirectionOfCharacterFromLastVisitLevelFromScene, PassOfTieme, _characterController.MoveCharacterFromLastVisitLevelFromScene,
                StartLoadinNextLevelProcess),
        };
        Run(StartLevelActions());
    }

    void PutOutGoods()
    {
        _itemController.InitializeItemsToBuy(_parametrs);
        foreach (var element in _itemController.GetInteractingElements())
        {
            element.SetTapMiniGameController(_tapController);
            if (element.IsThisElementNeedToBuy()) _promptsController.SetItemToPrompt(element);
        }
        Dialogs.SetPumaSeller(_characterController.GetPumma());
        Dialogs.SetPhrases(_characterController.GetCurrent(), _parametrs.GetPhrase() ?? "", _itemController.GetNameOfItemNeedToBuy());
    }

    // ---- steps of the chain

    static float PassOfTieme() => 1;

    /// <summary>Quick children need not hear the end.</summary>
    float PlayFirstPhrase() => Say(DialogsDutyFreeMiniGameEnum.INIT_PHRASE) - 1;

    float CanTapNow()
    {
        _itemController.TurnOnClickableElements();
        wishes = Run(AskingAgain.With(TellTheWish));
        Node.Add(new ShowsNextStep { next = hand => wishes == null ? null : hand.Tap(Wanted.Node.Children[0]), patience = patience });
        return 0;
    }

    float StartPrompts()
    {
        _promptsController.StartShowPromptsInLevel();
        return 0;
    }

    float StartLoadinNextLevelProcess()
    {
        if (Count >= lastVisit) _parametersBetweenScenesManager.ClearMemory();        // the next visit begins with the first one again
        _load.SetCounOfEntersOnScene(Count);
        _load.LoadNextLevel();
        return 0;
    }

    void TellTheWish() => Say(DialogsDutyFreeMiniGameEnum.INIT_PHRASE);

    /// <param name="pause">The seconds until it is heard again.</param>
    void RepeatTheWish(float pause)
    {
        wishes?.Stop();
        wishes = Run(Repeating());
        IEnumerator Repeating()
        {
            yield return pause;
            TellTheWish();
            yield return AskingAgain.With(TellTheWish);
        }
    }

    /// <summary>A finger on the buyer: what was it again?</summary>
    void AskTheBuyer()
    {
        if (wishes != null && !_soundManager.IsPlayingVoice()) RepeatTheWish(0);
    }

    float Say(DialogsDutyFreeMiniGameEnum dialog) => _dialogController.StartDialog(new DutyFreeMiniGameDialogEnumContainer(dialog));

    // ---- what a tap leads to

    /// <summary>"That is something else", and the wish again. The first wrong thing cuts the wish off; whoever goes on like that hears both to their end.</summary>
    void PlayPhraseNotCorrectChose()
    {
        if (hasTriedWrong && Dialogs.IsTalking) return;
        hasTriedWrong = true;
        _characterController.GetCurrent().ChangeStateBehaviour(StateEnum.IDLE_STATE);       // the wish is cut off
        RepeatTheWish(Say(DialogsDutyFreeMiniGameEnum.NOT_PRODUCT_YOU_WANT_BUY));
    }

    void PlayCanPayNowAndTurnOfCliclElement()
    {
        wishes?.Stop();
        wishes = null;
        _itemController.TurnOfClickableElements();
        Wanted.HopTo(counter);
        var buyer = _characterController.GetCurrent();
        buyer.Play(buyer.GetHappyAnimatorState());
        float words = Say(DialogsDutyFreeMiniGameEnum.PAY_FOR_PRODUCT) - 0.6f - SceneLoader.transition_duration;
        DutyFreeInfo.Shared.Remember(Count, _itemController.Wanted);
        After(Math.Max(joy, words), () =>        // she goes on speaking while the till comes into view
        {
            if (GoToMenuController.IsLeaving || SceneLoader.IsLoadingLevel()) return;
            _saveParametrsBetweenSceneHadler.SaveBetweenScenesParams();
            StartLoadinNextLevelProcess();
        });
    }
}
