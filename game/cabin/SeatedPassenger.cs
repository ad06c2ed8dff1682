using System.Collections;
using Engine;
using ZUB;

namespace Airport.Cabin;

/// <summary>
/// Somebody who sits in the cabin all the time: is glad or sad for a moment, and then sits quietly again. Whoever sits
/// quietly laughs when a finger touches them.
/// </summary>
public class SeatedPassenger : Component
{
    public required PersonBase personBase;
    Collider shape = null!;
    Routine? moment;

    bool IsQuiet => personBase.GetPersonAnimator().GetState() is >= AnimatorState.idel_sit and <= AnimatorState.idel_sit_5;

    protected override void OnStart() => shape = Node.Add(new Collider());

    /// <summary>Only a touch that means nothing else: buttons, lamps and seats come first. While somebody speaks the laugh is only seen.</summary>
    protected override void OnUpdate()
    {
        var input = World.Current.Input;
        if (!input.WasPressed || input.Touch is not { Pressed: null } touch || !IsQuiet || !shape.Contains(touch.World)) return;
        Do(AnimatorState.joy_sit);
        if (!AudioControllerHelper.IsVoiceSpeaking()) AudioController.PlaySound(Laughs.Of(Node.Need<FigureRenderer>().Figure.Costume));
    }

    /// <summary>Does something once; whatever it did before ends.</summary>
    public void Do(AnimatorState movement)
    {
        moment?.Stop();
        moment = Run(DoOnce(movement));
    }

    IEnumerator DoOnce(AnimatorState movement)
    {
        yield return personBase.Do(movement);
        if (personBase.GetPersonAnimator().GetState() == movement) personBase.Play(AnimatorState.idel_sit);     // else the story has gone on
    }
}
