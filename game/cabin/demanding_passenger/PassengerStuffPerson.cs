using Airport.Cabin;

namespace Airport.DemandingPassenger;

/// <summary>The pairs of seats, counted from the kitchen.</summary>
public enum PassengersRow { A, B, C }

/// <summary>A passenger who may call: with a lamp over the seat.</summary>
public sealed class PassengerStuffPerson : WishingPassenger
{
    public required Node wishAlarm;
    public required PassengersRow passengerRow;
}
