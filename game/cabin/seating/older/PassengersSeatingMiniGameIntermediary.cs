using AirportNew.CommonAbstractClasses;
using AirportNew.TypeOfActionsEnumContainer;

namespace Airport.Seating;

public enum PassengersInsidePlaneActionsEnum { NOT_YOUR_PLACE_DIALOG_ACTION, CAN_TAKE_PLACE_DIALOG_ACTION, PASSENGER_GO_TO_HIS_PLACE_ACTION, STOP_PROMPTS }

public sealed record PassengersSeatingMiniGameActionsEnumContainer(PassengersInsidePlaneActionsEnum Action) : ITypeOfActionsEnumContainer;

/// <summary>What may happen after a tap. The one who judges taps need not know who does it.</summary>
public sealed class PassengersSeatingMiniGameIntermediary : AIntermediary
{
    public void SetAction(PassengersInsidePlaneActionsEnum name, Action action) => SetAction(new PassengersSeatingMiniGameActionsEnumContainer(name), action);
    public void Invoke(PassengersInsidePlaneActionsEnum name) => InvokeLoadLevelAndOtherActions(new PassengersSeatingMiniGameActionsEnumContainer(name));
}
