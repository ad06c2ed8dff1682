/*
 * Gives the talker the animator's numbered-movement method as it wakes; without an animator, lines
 * play unaccompanied.
 */
namespace Airport;

/// <summary>Lets a person speak.</summary>
public class PersonSkeletonTalker : PhraseTalker
{
    protected override void OnWake()
    {
        if (Get<PersonSkeletonAnimator>() is { } animator) SwitchAnimation = animator.SwitchAnimation;
    }
}
