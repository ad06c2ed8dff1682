using System.Collections;
using Engine;

namespace Brask.Extenders;

/// <summary>Plays states of an <see cref="Animator"/> for a while, as steps of a routine. Its states change at once, without a transition.</summary>
public static class AnimatorExtender
{
    public static bool IsPlayingAnimation(this Animator? animator, string animName) => animator.Alive() && animator.Current == animName;

    /// <summary>Until it changes its state.</summary>
    public static IEnumerator WaitWhileInTransition(this Animator animator)
    {
        string? before = animator.Current;
        yield return Wait.While(() => animator.Alive() && animator.Current == before);
    }

    public static IEnumerator WaitUntilAnimationPlaying(this Animator animator, string animName)
    {
        yield return Wait.Until(() => !animator.Alive() || animator.IsPlayingAnimation(animName));
    }

    /// <summary>So that a crowd does not breathe in step.</summary>
    public static void PlayAnimationFromRandomTime(this Animator animator, string animName) => animator.Play(animName, Rand.Range(0f, 1f));

    /// <summary>The speed stays.</summary>
    public static IEnumerator PlayAnimation(this Animator animator, string animName, float speed = 1)
    {
        animator.Request(animName, speed);
        yield return Wait.EndOfFrame;
        if (animator.States.ContainsKey(animName)) yield return animator.WaitUntilAnimationPlaying(animName);
    }

    /// <summary>Until another state follows; then the speed is 1 again.</summary>
    public static IEnumerator PlayFullAnimation(this Animator animator, string animName, float speed = 1)
    {
        yield return animator.PlayAnimation(animName, speed);
        yield return Wait.While(() => animator.IsPlayingAnimation(animName));
        if (animator.Alive()) animator.Speed = 1;
    }

    // ---- for a while; then the state from before goes on where it was

    public static IEnumerator PlayAnimationForTime(this Animator animator, string animName, float seconds, float speed = 1) =>
        animator.PlayAnimationForTimeOrUntilCondition(animName, seconds, () => false, speed);

    public static IEnumerator PlayAnimationForTimeOrUntilCondition(this Animator animator, string animName, float seconds, Func<bool> condition, float speed = 1)
    {
        double end = Time.Now + seconds - 1e-6;
        return animator.PlayAnimationUntil(animName, () => Time.Now >= end || condition(), speed);
    }

    public static IEnumerator PlayAnimationUntil(this Animator animator, string animName, Func<bool> condition, float speed = 1) =>
        animator.PlayAnimationWhile(animName, () => !condition(), speed);

    public static IEnumerator PlayAnimationWhile(this Animator animator, string animName, Func<bool> condition, float speed = 1)
    {
        var (before, progress) = (animator.Current, animator.Progress);
        animator.Request(animName, speed);
        while (condition())
        {
            yield return null;
            if (!animator.Alive()) yield break;
            animator.Request(animName, speed);
        }
        if (before != null) animator.Play(before, progress);
    }

    /// <summary>What plays already goes on.</summary>
    static void Request(this Animator animator, string animName, float speed)
    {
        if (!animator.IsPlayingAnimation(animName)) animator.Play(animName);
        animator.Speed = speed;
    }
}
