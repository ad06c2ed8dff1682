using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;
using AirportNew.DutyFreeGoToShop;
using AirportNew.SoundManager;
using Korvo.DutyFree.Buying;

// By these the controllers of the older visit know each other.

namespace AirportNew.DutyFreeGoToShop
{
    public interface ICharacterController { ACharacter GetCharacter(FamilyEnum type); }
    public interface ITransitionToMiniGameController { void TransitionToMiniGame(); }
}

namespace AirportNew.DutyFreeMiniGame
{
    public interface IDutyFreeMiniGameCharacterController
    {
        PummaSeller GetPumma();
        ACharacter GetCurrent();
        void SetCountOfEnterToScene(int count);
        void SetTypeOfCurrentCharacter(FamilyEnum type);
        void SetTypeOfCharacterFromLastScene(FamilyEnum type);
        void CreateCharactersOnScene();
        // steps of the scene's chain
        float ChangeDirectionOfCharacterFromLastVisitLevelFromScene();
        float MoveCharacterFromLastVisitLevelFromScene();
        float MoveCurrentCharacterToTable();
    }

    public interface IDutyFreeMiniGameItemController : ITypeOfGameSettable
    {
        void InitializeItemsToBuy(ParametrsBetweenDutyFreeAndDutyFreeMiniGame record);
        IReadOnlyList<ADutyFreeMiniGameClickElement> GetInteractingElements();
        ThingType Wanted { get; }
        string GetNameOfItemNeedToBuy();
        void TurnOnClickableElements();
        void TurnOfClickableElements();
    }

    public interface IClickItemInDutyFreeMiniGame
    {
        void SetIsThisItemNeedToBuy();
        bool IsThisElementNeedToBuy();
        void SetTapMiniGameController(IDutyFreeTapMiniGameController controller);
        void ChangeIsCanClik(bool state);
    }

    public interface IDutyFreeTapMiniGameController
    {
        void SetIntermediaryIvoker(AIntermediary intermediary);
        void ReceiveClickElementAndCheckIt(IClickItemInDutyFreeMiniGame element);
    }

    public interface IDutyFreeMiniGamePromptsController : IHinting, ITypeOfGameSettable { void SetItemToPrompt(AInteractingElement element); }
}

namespace AirportNew.DutyFreeMiniGamesWithPayment
{
    public interface IPaymentInstrumentMiniGamesWithPaymentController
    {
        void SetSoundManager(ISoundManager manager);
        void SetIntermediaryIvoker(AIntermediary intermediary);
    }
}

namespace AirportNew.DutyFreeCharacterBoughtItem
{
    public interface IPlaneController
    {
        /// <param name="time">The seconds of its flight.</param>
        void Init(float time = 17);
        void MakeActions();
    }
}
