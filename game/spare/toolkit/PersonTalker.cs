namespace Airport;

/// <summary>Lets a figure with a <see cref="PersonAnimator"/> speak.</summary>
public class PersonTalker : PhraseTalker
{
    protected override void OnWake()
    {
        if (Get<PersonAnimator>() is { } animator) SwitchAnimation = animator.SwitchAnimation;
    }
}
