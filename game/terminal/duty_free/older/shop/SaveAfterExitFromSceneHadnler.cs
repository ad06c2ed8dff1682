using AirportNew.CommonAbstractClasses;
using AirportNew.DutyFreeGoToShop;
using AirportNew.ParametersBetweenScenesManager;

namespace AirportNew.DutyFreeMiniGame;

/// <summary>Somebody has chosen: the till and the next visit learn who comes in after.</summary>
/// <param name="count">How many had chosen before.</param>
public class SaveAfterManyExitsFromSceneHadnler(IParametersBetweenScenesManager saveManager, bool isTwoPlusChosen, int count) : ASaveParamsHandler(saveManager, isTwoPlusChosen)
{
    public override void SaveBetweenScenesParams() => _saveManager.SerializeInMemory(ParametrsBetweenDutyFreeAndDutyFreeMiniGame.After(count + 1, _isTwoPlusChosen));
}

/// <summary>The first one has.</summary>
public sealed class SaveAfterFirstExitFromSceneHadnler(IParametersBetweenScenesManager saveManager, bool isTwoPlusChosen) : SaveAfterManyExitsFromSceneHadnler(saveManager, isTwoPlusChosen, 0);
