/*
 * Runs code when two of Loffa's animation states end. Each hook adds up frame time while its state
 * runs and sets the animator's "ToIdle" once the time is up. The real work waits for the exit: the
 * first hook raises a fixed sequence of named events for the next task, or one for the next level,
 * and the second raises one event.
 */
using AirportEventsHandler;
using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>Loffa has cheered about the bags on the belt: the next task, or the end of the level.</summary>
public sealed class LoffaJoyBehaviour1 : StateHook
{
    /// <summary>All tasks are done.</summary>
    public required Func<bool> IsLastTurn;
    /// <summary>Tells the next task.</summary>
    public required Action CallAdvertOfBagsRoutine;
    readonly BehaviourValuesContainer1 values = new();

    public override void OnStateUpdate()
    {
        values.timer += Time.Delta;
        if (values.timer >= 1) Animator.Set("ToIdle", true);
    }

    public override void OnStateExit()
    {
        // Back to zero, so that the next cheer gets its full second too.
        values.timer = 0;
        if (IsLastTurn())
        {
            Raise("LoadNextLevel");
            return;
        }
        // Read once, so that the two steps for this mode either both run or both stay out, even if
        // a handler in between changes the choice.
        bool isTwoPlus = ChosenCountryAndGameModeContainer1.IsTwoPlusChosen;
        Raise("AButtonLogicController->ChangeTapePositionToStart");
        if (isTwoPlus) Raise("TwoPlusStartLogic->ClearList");
        Raise("AButtonLogicController->ChangeGameSettings");
        if (isTwoPlus) Raise("TwoPlusStartLogic->LogicOfAddingTapableComponents");
        Raise("SetActiveTask");
        CallAdvertOfBagsRoutine();
        Raise("ShowBagToCollectHandler->SetCollorToShownBags");
        Raise("AButtonLogicController->ChangeIsTapeMoving");
        Raise("AButtonLogicController->SetCollierStateToTrue");
        Raise("DropBagSlot->ChangeisTrackMovingToFalse");
        Raise("DropBagSlot->ChangeIsCanSpeakNowWeCheckToTrue");
    }
}

/// <summary>The empty bottle flies into the bin at the customs.</summary>
public sealed class LoffaThrowBottleBehaviour1 : StateHook
{
    readonly EventsHandler1 eventsHandler = new();
    float time;

    public override void OnStateUpdate()
    {
        time += Time.Delta;
        // The limit is the length of the state that is playing, not a fixed second as above.
        if (time >= Animator.LengthOf(Animator.Current!)) Animator.Set("ToIdle", true);
    }

    public override void OnStateExit() => eventsHandler.ExecuteEvent("Urn->StartAnimationOfTrill");
}
