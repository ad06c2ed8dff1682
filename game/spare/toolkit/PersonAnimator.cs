namespace Airport;

/// <summary>
/// For figures that move by an <see cref="Animator"/> in place of a skeleton: each movement is a trigger of its name.
/// The states themselves decide how long they last and what follows.
/// </summary>
public class PersonAnimator : Component
{
    public AnimatorState animatorState;
    Animator? _animator;

    protected override void OnWake() => _animator = Get<Animator>();

    /// <summary>As that of <see cref="PersonSkeletonAnimator"/>, so that one can stand for the other; only the movement counts here.</summary>
    public void SwitchAnimation(AnimatorState animState, bool loop = true, Action? OnAnimationEnd = null, List<AnimationKeySimulator>? animKeys = null)
    {
        animatorState = animState;
        _animator?.Trigger(animState.ToString());
    }

    /// <summary>Waits for a state, then for its end; somebody who stands idle may be interrupted half way.</summary>
    public IEnumerator _Waiter(string animName, Action? start, Action? end)
    {
        while (_animator?.Current != animName) yield return null;
        start?.Invoke();
        while (_animator.Current == animName && _animator.Progress < (animatorState == AnimatorState.Idle ? 0.5f : 1)) yield return null;
        end?.Invoke();
    }
}
