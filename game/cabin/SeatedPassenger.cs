namespace Airport.Cabin;

/// <summary>
/// Somebody who sits in the cabin all the time: is glad or sad for a moment, and then sits quietly again. Whoever sits
/// quietly laughs when a finger touches them.
/// </summary>
public class SeatedPassenger : Component
{
    /// <summary>Swings the legs. Nobody yawns who was glad a moment ago.</summary>
    const AnimatorState content = AnimatorState.idel_sit_3;

    public required PersonBase personBase;
    Routine? moment;

    bool IsQuiet => personBase.GetPersonAnimator().GetState() is >= AnimatorState.idel_sit and <= AnimatorState.idel_sit_5;

    protected override void OnStart() => Node.Add(new FreeTouch { touched = () => { if (IsQuiet) Laugh(); } });

    public void Laugh()
    {
        Do(AnimatorState.joy_sit);
        FreeTouch.Laugh(personBase);
    }

    /// <summary>Does something once; whatever it did before ends.</summary>
    public void Do(AnimatorState movement)
    {
        moment?.Stop();
        moment = Run(personBase.Do(movement, content));
    }
}
