namespace Game.FingerTutorials;

/// <summary>The hand of the tutorials. Its node is the fingertip; it is seen only while it shows something.</summary>
public sealed class FingerSkeleton : Component
{
    public string _tapAnimation = "tap", _tapDownAnimation = "tap_down", _tapDownIdleAnimation = "tap_hold", _tapUpAnimation = "tap_up";

    /// <summary>The thing that it was last asked to tap or drag. Another one: the child has got on.</summary>
    internal Node? Aim { get; set; }

    PointingHand _skeletonAnimation = null!;
    bool shows;

    protected override void OnWake()
    {
        _skeletonAnimation = Get<PointingHand>() ?? Node.Add(new PointingHand());
        if (!shows) Node.On = false;
    }

    /// <summary>Appears with its fingertip at a place of the world.</summary>
    public void Show(Vector2 place)
    {
        Node.Place = place;
        Node.On = shows = true;
    }

    public void Hide()
    {
        Tween.Kill(Node);       // it may be on a way
        Node.On = shows = false;
    }

    /// <summary>Begins a movement. A routine can wait for its end.</summary>
    public Played SetTapAnimation() => _skeletonAnimation.Play(_tapAnimation);
    /// <inheritdoc cref="SetTapAnimation"/>
    public Played SetTapDownAnimation() => _skeletonAnimation.Play(_tapDownAnimation);
    /// <inheritdoc cref="SetTapAnimation"/>
    public Played SetTapDownIdleAnimation() => _skeletonAnimation.Play(_tapDownIdleAnimation);
    /// <inheritdoc cref="SetTapAnimation"/>
    public Played SetTapUpAnimation() => _skeletonAnimation.Play(_tapUpAnimation);
    public void SetEmptyAnimation() => _skeletonAnimation.Rest();

    public float GetTapDownDuration() => _skeletonAnimation.SecondsOf(_tapDownAnimation);
    public float GetTapDownIdleDuration() => _skeletonAnimation.SecondsOf(_tapDownIdleAnimation);
    public float GetTapUpDuration() => _skeletonAnimation.SecondsOf(_tapUpAnimation);
}
