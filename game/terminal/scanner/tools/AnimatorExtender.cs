namespace Brask.Extenders;

/// <summary>
/// Plays states of an <see cref="Animator"/> for a while, as steps of a routine. Its layers are the animators of one
/// node, in the order in which they were added; each has states of its own.
/// </summary>
public static class AnimatorExtender
{
    static Animator Layer(this Animator animator, int layer) => layer == 0 ? animator : animator.Node.Components.OfType<Animator>().ElementAt(layer);

    public static bool IsPlayingAnimation(this Animator? animator, string animName) => animator.Alive() && animator.Current == animName;

    /// <summary>Until another state has followed, or the same one anew.</summary>
    public static IEnumerator WaitWhileInTransition(this Animator animator, int layer = 0)
    {
        animator = animator.Layer(layer);
        int before = animator.Begun;
        yield return Wait.While(() => animator.Alive() && (animator.IsInTransition || animator.Begun == before));
    }

    public static IEnumerator WaitUntilAnimationPlaying(this Animator animator, string animName)
    {
        yield return Wait.Until(() => !animator.Alive() || animator.IsPlayingAnimation(animName));
    }

    /// <summary>So that a crowd does not breathe in step.</summary>
    public static void PlayAnimationFromRandomTime(this Animator animator, string animName, int layer = 0) => animator.Layer(layer).Play(animName, Rand.Range(0f, 1f));

    /// <summary>The speed stays.</summary>
    public static IEnumerator PlayAnimation(this Animator animator, string animName, float speed = 1, int layer = 0)
    {
        animator = animator.Layer(layer);
        animator.Request(animName, speed);
        yield return Wait.EndOfFrame;
        if (animator.States.ContainsKey(animName)) yield return animator.WaitUntilAnimationPlaying(animName);
    }

    /// <summary>Until another state follows; then the speed is 1 again.</summary>
    /// <param name="abortOnStartTransition">It ends as soon as the other state is called for.</param>
    public static IEnumerator PlayFullAnimation(this Animator animator, string animName, bool abortOnStartTransition = false, float speed = 1, int layer = 0)
    {
        animator = animator.Layer(layer);
        yield return animator.PlayAnimation(animName, speed);
        yield return Wait.While(() => animator.IsPlayingAnimation(animName) && !(abortOnStartTransition && animator.IsInTransition));
        if (animator.Alive()) animator.Speed = 1;
    }

    // ---- for a while; then the state from before goes on where it was

    public static IEnumerator PlayAnimationForTime(this Animator animator, string animName, float seconds, float speed = 1, int layer = 0) =>
        animator.PlayAnimationForTimeOrUntilCondition(animName, seconds, () => false, speed, layer);

    public static IEnumerator PlayAnimationForTimeOrUntilCondition(this Animator animator, string animName, float seconds, Func<bool> condition, float speed = 1, int layer = 0)
    {
        double end = Time.Now + seconds - 1e-6;
        yield return animator.PlayAnimationUntil(animName, () => Time.Now >= end || condition(), speed, layer);
    }

    public static IEnumerator PlayAnimationUntil(this Animator animator, string animName, Func<bool> condition, float speed = 1, int layer = 0) =>
        animator.PlayAnimationWhile(animName, () => !condition(), speed, layer);

    public static IEnumerator PlayAnimationWhile(this Animator animator, string animName, Func<bool> condition, float speed = 1, int layer = 0)
    {
        animator = animator.Layer(layer);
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

    /// <summary>What plays already goes on, also if another state was to follow.</summary>
    static void Request(this Animator animator, string animName, float speed)
    {
        if (!animator.IsPlayingAnimation(animName)) animator.Play(animName);
        else if (animator.IsInTransition) animator.Play(animName, animator.Progress % 1);
        animator.Speed = speed;
    }
}
