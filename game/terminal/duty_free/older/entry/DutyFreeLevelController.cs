using AirportNew.AirportEnums.DialogsDutyFreeEnum;
using AirportNew.AirportEnums.States;
using AirportNew.CommonForDutyFreeAbstractClasses;
using AirportNew.CommonInterfaces;
using AirportNew.TypeOfDialogEnumContainer;
using Korvo.DutyFree;

namespace AirportNew.DutyFreeGoToShop;

/// <summary>The film before the older visit: in comes the family, a fox passes, and Loffa tells the child about the shop.</summary>
public sealed class DutyFreeLevelController : ADutyFreeLevelController
{
    public required AudioStepsCrutch Steps;
    public required string[] LaughClips;
    public required CharactersController _characterController;
    public required ITransitionToMiniGameController _transitionToMiniGameController;
    public required ICloudController _cloudController;

    /// <summary>The shop learns from the scene before who comes in first. What a visit without an end has left is forgotten.</summary>
    protected override void ExtractInputBetweenScenesParams()
    {
        if (_parametersBetweenScenesManager.GetVisit().GetCountOfEntrancesToMiniGameInShopScene() > 0) _parametersBetweenScenesManager.ClearMemory();
    }

    protected override void OnStart()
    {
        HallFilm.BeginFilm(Scenes.DutyFree);
        _characterController.EnableIdleSittingAnimationsToExpectants();
        _chainOfFunct = new MovingChain(
            _characterController.MoveLoffaToTheDutyFree, _characterController.MoveKavukToTheDutyFree,
            _characterController.MoveWumpoMamaToTheDutyFree, _characterController.MoveWumpoPapaToTheDutyFree,
            _characterController.MoveFoxAcrossTheHallToLeft, LofaTalkHerMainDiaglog, LoadMiniGame);
        Steps.Play(7);
        Run(StartFamilyMovining());
        Run(PlayLaughSounds());
        _cloudController.StartMoveClouds();
    }

    IEnumerator StartFamilyMovining()
    {
        yield return 0.3f;
        yield return StartLevelActions();
    }

    /// <summary>Her brother can hardly wait.</summary>
    float LofaTalkHerMainDiaglog()
    {
        _characterController.GetCharacter(FamilyEnum.KAVUK).ChangeStateBehaviour(StateEnum.JOY_STATE);
        return _dialogController.StartDialog(new DutyFreeDialogEnumContainer()) + 0.03f;
    }

    float LoadMiniGame()
    {
        _transitionToMiniGameController.TransitionToMiniGame();
        return 0;
    }

    /// <summary>Each laugh is heard once. A new one breaks off the one before.</summary>
    IEnumerator PlayLaughSounds()
    {
        string[] laughs = [.. LaughClips];
        Chance.Shuffle(laughs);
        foreach (string clip in laughs)
        {
            var laugh = AudioController.PlaySound(clip);
            yield return Chance.Range(0.5f, 2.5f);
            laugh.Stop();
        }
    }
}
