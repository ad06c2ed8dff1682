using AirportNew.CommonForDutyFreeAbstractClasses;
using AirportNew.CommonInterfaces;
using AirportNew.DutyFreeMiniGame;
using AirportNew.TypeOfDialogEnumContainer;

namespace AirportNew.DutyFreeCharacterBoughtItem;

/// <summary>The film after the older visit: the plane flies past while it is announced, and everybody goes off to it.</summary>
public sealed class DutyFreeCharacterBoughtItemLevelController : ADutyFreeLevelController
{
    public required DutyFreeCharacterBoughtItemCharactersController _characterController;
    public required ICloudController _cloudController;
    public required IPlaneController _planeController;

    protected override void OnStart()
    {
        _chainOfFunct = new DutuFreeMiniGameChain(
            StartFinalDialog, _characterController.MoveLoffaToTheEndOnHall, _characterController.MoveKavukToTheEndOnHall,
            _characterController.MoveMamaToTheEndOnHall, _characterController.MovePapaToTheEndOnHall, LoadNexLevel);
        Run(_characterController.AsyncCharactersAnimationSetter());
        _cloudController.StartMoveClouds();
        Run(StartLevelActions());
    }

    /// <summary>The plane needs as long as they talk.</summary>
    float StartFinalDialog()
    {
        float seconds = _dialogController.StartDialog(new DutyFreeCharacterBoughtItemEnumContainer());
        _planeController.Init(seconds);
        _planeController.MakeActions();
        _characterController.WatchPlane();
        return seconds + 0.3f;
    }

    float LoadNexLevel()
    {
        _characterController.StopSteps();
        _loadLevelController?.LoadNextLevel();
        return 0;
    }
}
