namespace Airport;

/// <summary>What the hand of hints can do. The names are those of its movements.</summary>
public enum SkeletonFingerAnimation { Idle, Tap, Tap_Down, Tap_Up }

/// <summary>The hand of hints: the scene puts it somewhere, tells it what to do, and switches its node on and off.</summary>
public sealed class SkeletonFinger : Component
{
    PointingHand skeletonAnimationFinger = null!;
    SkeletonFingerAnimation fingerAnimation;
    bool loops = true;

    /// <summary>What it does first when it appears; setting it moves nothing.</summary>
    public SkeletonFingerAnimation FingerAnimation { get => fingerAnimation; set => fingerAnimation = value; }

    protected override void OnWake()
    {
        skeletonAnimationFinger = Get<PointingHand>() ?? Node.Add(new PointingHand());
        SetAnimation(fingerAnimation, loops);
    }

    /// <summary>Begins a movement from its start, also when it already plays.</summary>
    public void SetAnimation(SkeletonFingerAnimation animation, bool loop)
    {
        (fingerAnimation, loops) = (animation, loop);
        skeletonAnimationFinger?.Play(animation.ToString(), loop);
    }

    public void SetPosition(Vector3 position) => Node.Position = position;
}
