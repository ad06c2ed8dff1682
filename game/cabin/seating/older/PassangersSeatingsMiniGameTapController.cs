/*
 * Compares the colour of a tapped chair with the colour set for the current passenger, and leaves
 * every consequence to the actions of the intermediary. SetIntermediaryIvoker and SetColor have to
 * be called before the first tap.
 */
using AirportNew.AirportEnums;
using AirportNew.CommonAbstractClasses;
using static Airport.Seating.PassengersInsidePlaneActionsEnum;

namespace Airport.Seating;

/// <summary>Judges whether the tapped seat has the colour of the ticket.</summary>
public sealed class PassangersSeatingsMiniGameTapController : ABaseController
{
    PassengersSeatingMiniGameIntermediary _intermediary = null!;
    ColorsEnum _currentColor;

    public void SetIntermediaryIvoker(PassengersSeatingMiniGameIntermediary intermediary) => _intermediary = intermediary;
    public void SetColor(ColorsEnum color) => _currentColor = color;
    public ColorsEnum GetColor() => _currentColor;

    public void ReceiveClickElementAndCheckIt(Chair chair)
    {
        if (chair.GetColor() != _currentColor)
        {
            // The colour stays set and STOP_PROMPTS is not raised, so the same ticket can be tried
            // again.
            chair.seat.Wobble();
            _intermediary.Invoke(NOT_YOUR_PLACE_DIALOG_ACTION);
            return;
        }
        _intermediary.Invoke(CAN_TAKE_PLACE_DIALOG_ACTION);
        _intermediary.Invoke(STOP_PROMPTS);
    }
}
