using Airport.Cabin;

namespace Airport.Belts;

/// <summary>A passenger with a belt, and with a button as long as it is open.</summary>
public class PassengerBeltsPerson : SeatedPassenger
{
    /// <summary>The belt of the seat.</summary>
    public required Animator passengerChairAnimator;
    public required Button beltButton;

    public bool IsFastened { get; private set; }
    public virtual Button[] Buttons => [beltButton];

    /// <summary>False when it was fastened before.</summary>
    public virtual bool FastenBelt()
    {
        if (IsFastened) return false;
        IsFastened = true;
        beltButton.Node.On = false;
        Do(AnimatorState.fasten_belt);
        passengerChairAnimator.Trigger("Belt");
        return true;
    }
}
