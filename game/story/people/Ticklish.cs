using Engine;
using ZUB;

namespace Airport.Story;

/// <summary>Somebody who laughs when a finger touches them, unless they are busy.</summary>
sealed class Ticklish : Component, IPress
{
    public required Animator animator;
    public required string laugh;

    void IPress.OnPress(Touch touch)
    {
        if (animator.Current is not ("idle" or "idle_sit")) return;
        animator.Play(animator.Current == "idle" ? "glad" : "glad_sit");
        AudioController.PlaySound(laugh);
    }
}
