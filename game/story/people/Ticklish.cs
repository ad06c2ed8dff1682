namespace Airport.Story;

/// <summary>Somebody who laughs when a finger touches them, unless they are busy. Whoever speaks only hops, and speaks on.</summary>
sealed class Ticklish : Component, IPress
{
    public required Animator animator;
    public required string laugh;

    void IPress.OnPress(Touch touch)
    {
        if (animator.Current is "talk" or "talk_sit")
        {
            Node.PunchSize(0.06f, 0.6f, swings: 3);
            AudioController.PlaySound("tap_bag");
        }
        if (animator.Current is not ("idle" or "idle_sit")) return;
        animator.Play(animator.Current == "idle" ? "glad" : "glad_sit");
        AudioController.PlaySound(laugh, volume_override: AnswersTap.laughing);
    }
}
