/*
 * Runs the boarding as three chains of steps: _beforeChose brings a passenger in and opens the
 * seats, _afterChose leads from the right tap to the seat, and _endOfLevel closes the game.
 * Between the first two the game waits for a tap, which the tap controller reports through the
 * intermediary. StartChain, the last step of _afterChose, plays _beforeChose again while
 * passengers are left, and otherwise _endOfLevel. OnWake wires all this up before OnStart runs the
 * welcome.
 */
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;
using AirportNew.GamesInsidePlane;
using AirportNew.HelperScriptsCommonToAllGameScenes;
using static Airport.Seating.DialogsPassengerSeatingMiniGameEnum;
using static Airport.Seating.PassengersInsidePlaneActionsEnum;

namespace Airport.Seating;

/// <summary>
/// The older boarding: all seats can be tapped, and a wrong one is answered. Here stands only what follows on what; each
/// of the other controllers leads one thing.
/// </summary>
public sealed class PassengersSeatingMiniGameLevelController : ABaseLevelController
{
    public required Camera view;
    public required PassangersSeatingsMiniGameColAndRowSetterController _colorController;
    public required PassengerSeatingMiniGameChairController _chairController;
    public required PassangersSeatingsMiniGameCharacterController _characterController;
    public required PassangersSeatingsMiniGameShelvesController _shelvesController;
    public required PassengerSeatingsMiniGamePromptsController _promptsController;
    public required PassangersSeatingsMiniGameTapController _tapController;
    public required PassengersSeatingMiniGameDialogController _dialogController;
    public required ICloudController _cloudController;

    InsidePlaneChain _beforeChose = null!, _afterChose = null!, _endOfLevel = null!;
    Routine? askingAgain;
    WrongAnswer wrong = null!;

    protected override void OnWake()
    {
        base.OnWake();
        WakeControllers();
        NameActions();
        FillChains();
    }

    /// <summary>The colours are dealt first: all others show them.</summary>
    void WakeControllers()
    {
        using var order = new SubstitutionEngineAPIHandler();
        foreach (var controller in new IAwakable[] { _colorController, _chairController, _characterController, _shelvesController, _promptsController })
            order.RegistrateAwakableObject(controller);
        order.CallAwakableObjects();
        _promptsController.SetIsTwoPlusChosen(true);        // this game is the same for every age
    }

    void NameActions()
    {
        var intermediary = new PassengersSeatingMiniGameIntermediary();
        // The field is read when the tap comes, not now, because TurnOnClikElem puts a new
        // WrongAnswer there for each passenger.
        intermediary.SetAction(NOT_YOUR_PLACE_DIALOG_ACTION, () => wrong.Give());
        // _afterChose is still null at this point and is set by FillChains, so it has to be read
        // inside the lambda.
        intermediary.SetAction(CAN_TAKE_PLACE_DIALOG_ACTION, () => Run(_afterChose.Play()));
        intermediary.SetAction(STOP_PROMPTS, _promptsController.StopShowPromptsInLevel);
        _tapController.SetIntermediaryIvoker(intermediary);
    }

    void FillChains()
    {
        var people = _characterController;
        _beforeChose = new(people.MovePassangerFromSceren, PlayFirstPhrase2, StartShowPrompts, TurnOnClikElem);
        // ExchangeDataBetweenControllers must stand before MovePassengerToThrowPlace, since it
        // hands over the place on the shelf. StartChain must stay last, as it sets the next chain
        // going.
        _afterChose = new(TurnOfClikElem, PlayTakeYorPlacePhrase, people.FadeTicketFromCurrentCharacter, ExchangeDataBetweenControllers,
            people.MovePassengerToThrowPlace, people.ThrowLuggage, people.MovePassangerToHisPlace, people.MovePassangerCloseToChairBeforeJump,
            people.JumpProcess, StartChain);
        _endOfLevel = new(people.BeGlad, PlayAllPassOnTheirPlaces, LoadNextLevel);
    }

    protected override void OnStart()
    {
        AudioControllerHelper.PlayRandomMainTheme(0.5f);
        _cloudController.StartMoveClouds();
        // The hand gets a cushion to tap only while the current prompt is active and not yet used,
        // and otherwise null.
        Node.Add(new ShowsNextStep { next = hand => hand.Tap(_promptsController.GetCurrentPrompt() is { IsActive: true, IsUsed: false } cloud ? cloud._activeElement.seat.Cushion.Node : null) });
        Run(Welcome());
    }

    IEnumerator Welcome()
    {
        yield return _soundManager.PlayVoice("hp-11");
        yield return Talk(TAKE_YOUR_PLACE_IN_CABIN_FULL);
        yield return _beforeChose.Play();
    }

    /// <summary>
    /// The colour comes from the tap controller, so SetColor must run before any line that names
    /// it. During Welcome none is set yet, but the full dialog is no AColorDialog and ignores it.
    /// </summary>
    float Talk(DialogsPassengerSeatingMiniGameEnum dialog) =>
        _dialogController.StartDialog(new PassengersSeatingMiniGameDialogEnumContainer(dialog, _tapController.GetColor()));

    void TellSeat() => Talk(TAKE_YOUR_PLACE_IN_CABIN_SHORT);

    // ---- the steps of the chains: each begins something, and answers how many seconds the next one waits

    float PlayFirstPhrase2()
    {
        _tapController.SetColor(_characterController.GetCurrentPassenger().GetColorOfTicket());
        TellSeat();
        return 0;
    }

    float StartShowPrompts()
    {
        _promptsController.SetColorToShowPrompts(_tapController.GetColor());
        _promptsController.StartShowPromptsInLevel();
        return 0;
    }

    float TurnOnClikElem()
    {
        _chairController.ChangeIsCanClik(true);
        askingAgain = Run(AskingAgain.With(TellSeat));
        wrong = new() { say = () => Talk(NOT_YOUR_PLACE), wish = TellSeat };
        // For a passenger who knows the seat, the current prompt is clicked after 0.05 seconds
        // without waiting for the child, if there is one.
        if (_characterController.KnowsSeat(_characterController.GetCurrentPassenger())) After(0.05f, () => _promptsController.GetCurrentPrompt()?.ClickAutomatic());
        return 0;
    }

    float TurnOfClikElem()
    {
        _chairController.ChangeIsCanClik(false);
        // Without this, TellSeat could still be repeated while the passenger is on the way to the
        // seat.
        askingAgain?.Stop();
        return 0;
    }

    float PlayTakeYorPlacePhrase()
    {
        Talk(NOW_GO_TO_YOUR_SEAT);
        return 0;
    }

    float ExchangeDataBetweenControllers()
    {
        // Each call uses up one half of the shelves, so this step belongs once in the chain of a
        // passenger, and there must be at least as many halves as passengers.
        _characterController.SetPositionToGoToThrowBag(_shelvesController.GetPositionToThrow());
        return 0;
    }

    /// <summary>The next one comes in, or all have their seats.</summary>
    float StartChain()
    {
        Run((_characterController.GetCountOfPassengers() > 0 ? _beforeChose : _endOfLevel).Play());
        return 0;
    }

    float PlayAllPassOnTheirPlaces()
    {
        view.Node.MoveXTo(0, 1);
        // The answer of Talk is passed on as the waiting time before LoadNextLevel, while the view
        // moves at the same time.
        return Talk(ALL_PASSENGERS_ON_PLACES);
    }

    float LoadNextLevel()
    {
        _loadLevelController?.LoadNextLevel();
        return 0;
    }
}
