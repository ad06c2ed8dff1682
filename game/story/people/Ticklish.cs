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
        if (animator.Current is "idle" or "idle_sit") Laugh();
    }

    public void Laugh()
    {
        animator.Play(animator.Current is "idle_sit" or "talk_sit" ? "glad_sit" : "glad");
        AudioController.PlaySound(laugh, volume_override: Laughs.Loudness);
    }
}
