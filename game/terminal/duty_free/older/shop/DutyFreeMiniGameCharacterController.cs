using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.AirportEnums.States;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using Korvo.DutyFree;
using Korvo.DutyFree.Buying;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>The buyer, the one before, and the seller.</summary>
public sealed class DutyFreeMiniGameCharacterController : ABaseController, IDutyFreeMiniGameCharacterController
{
    const string Steps = "shagi";
    const int firstVisitScene = 0, lastVisitScene = 4;
    const float outside = -12;

    /// <summary>By their numbers in <see cref="FamilyEnum"/>.</summary>
    public required Template<ACharacter>[] templatesOrFamily;
    public required PummaSeller _pummaSeller;
    public required Node counter;

    ACharacter _currentCharacter = null!, _characterFromLastVisitScene = null!;
    FamilyEnum _characterToCreateAsCurrent, _characterToCreateAsFromLastVisitScene;
    int _countOfEnterToScene;

    public PummaSeller GetPumma() => _pummaSeller;
    public ACharacter GetCurrent() => _currentCharacter;
    public void SetCountOfEnterToScene(int count) => _countOfEnterToScene = count;
    public void SetTypeOfCurrentCharacter(FamilyEnum type) => _characterToCreateAsCurrent = type;
    public void SetTypeOfCharacterFromLastScene(FamilyEnum type) => _characterToCreateAsFromLastVisitScene = type;

    public void CreateCharactersOnScene()
    {
        bool isAlone = _countOfEnterToScene is firstVisitScene or >= lastVisitScene;
        IFamilyCreate _familyCreator = isAlone
            ? new LogicOfCreationCharactersWhenOnlyFirstEnterSceneHandler(templatesOrFamily, counter.Place)
            : new LogicOfCreationCharactersWhenManyTimesEnterSceneHandler(templatesOrFamily, counter.Place, _characterToCreateAsCurrent);
        _currentCharacter = _familyCreator.CreateCharacter(_characterToCreateAsCurrent);
        _characterFromLastVisitScene = isAlone ? _currentCharacter : _familyCreator.CreateCharacter(_characterToCreateAsFromLastVisitScene);
        if (_countOfEnterToScene > firstVisitScene) ShoppingBag.Give(_characterFromLastVisitScene, DutyFreeInfo.Shared.Bought(_countOfEnterToScene - 1));
        LookAt(_currentCharacter, _pummaSeller);
        LookAt(_pummaSeller, _currentCharacter);
    }

    static void LookAt(ACharacter who, ACharacter other)
    {
        var eyes = who.Node.Add(new EyesAdjuster());
        eyes.SetTarget(other.Node);
        eyes.LookAtStart();
    }

    public float ChangeDirectionOfCharacterFromLastVisitLevelFromScene()
    {
        _characterFromLastVisitScene.Node.Turn = 180;
        return 0.1f;
    }

    public float MoveCharacterFromLastVisitLevelFromScene() => Walk(_characterFromLastVisitScene, outside, 2, who => who.Node.Destroy());
    public float MoveCurrentCharacterToTable() => Walk(_currentCharacter, counter.Place.X, 2.5f, who => who.ChangeStateBehaviour(StateEnum.IDLE_STATE));

    float Walk(ACharacter who, float x, float seconds, Action<ACharacter> there)
    {
        AudioController.PlaySound(Steps, loop: true);
        Run(who.PlayLaughRoutine(0));
        who.ChangeStateBehaviour(StateEnum.MOVE_STATE);
        who.MoveX(seconds, x, () =>
        {
            AudioController.StopSound(Steps);
            there(who);
        });
        return seconds;
    }
}
