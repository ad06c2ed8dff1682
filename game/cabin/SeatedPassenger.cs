using System.Collections;
using Engine;

namespace Airport.Cabin;

/// <summary>Somebody who sits in the cabin all the time: is glad or sad for a moment, and then sits quietly again.</summary>
public class SeatedPassenger : Component
{
    public required PersonBase personBase;
    Routine? moment;

    /// <summary>Does something once; whatever it did before ends.</summary>
    public void Do(AnimatorState movement)
    {
        moment?.Stop();
        moment = Run(DoOnce(movement));
    }

    IEnumerator DoOnce(AnimatorState movement)
    {
        yield return personBase.Do(movement);
        personBase.Play(AnimatorState.idel_sit);
    }
}
