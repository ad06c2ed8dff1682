using Engine;

namespace Airport.Cabin;

/// <summary>
/// A child that has not touched anything for a while sees the hand tap what comes next:
/// <code>Node.Add(new TapHelp { next = () => lamp.IsRinging ? lamp.Node : null });</code>
/// </summary>
sealed class TapHelp : Component
{
    const float patience = 6;
    /// <summary>A share of the view, so the hand is as big in a close view. It needs some more room below its fingertip.</summary>
    const float size = 0.2f, below = 0.3f;

    /// <summary>null: nothing can be tapped now.</summary>
    public required Func<Node?> next;

    Node hand = null!;
    float waits;

    protected override void OnStart()
    {
        hand = new("helping hand", on: false);
        hand.Add(new SkeletonFinger { FingerAnimation = SkeletonFingerAnimation.Tap });
    }

    protected override void OnUpdate()
    {
        var thing = World.Current.Input.IsDown ? null : next();
        waits = thing == null ? 0 : waits + Time.Delta;
        if (waits > patience)
        {
            var (view, place) = (Camera.Main!, PointingHand.PlaceOf(thing!));
            hand.Size = size * view.Size;
            hand.Place = place with { Y = Math.Max(place.Y, view.View.Bottom + below * view.Size) };
        }
        hand.On = waits > patience;
    }
}
