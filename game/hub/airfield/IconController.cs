namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>A small figure behind a sign: jumps up, shows its trick, and sways.</summary>
public sealed class IconController : Component
{
    public required PersonBase _icon;

    protected override void OnStart()
    {
        var animator = _icon.GetPersonAnimator();
        animator.SwitchAnimation(AnimatorState.start, false, () =>
            animator.SwitchAnimation(AnimatorState.animation, false, () =>
                animator.DelayedAction(0.5f, () => animator.SwitchAnimation(AnimatorState.idel))));
    }
}
