using Airport;
using Engine;

namespace FlightControl;

/// <summary>A child that has not touched anything for a while sees the hand tap a plane, and then its landing place.</summary>
public sealed class LandingHelp : Component
{
    const float patience = 7;

    public required SkeletonFinger hand;
    float waits;

    protected override void OnUpdate()
    {
        waits = World.Current.Input.IsDown ? 0 : waits + Time.Delta;
        var shown = waits > patience && !GameManager.IsOver ? Next() : null;
        hand.Node.On = shown != null;
        if (shown != null) hand.Node.Place = shown.Place;
    }

    static Node? Next()
    {
        if (InputManager.Instance is { PlaneScript: { } chosen })
            return GameManager.Instance!.MapScript.PlacesFor(chosen.CurrentState).Find(a => a.colour == chosen.Colour)?.Node;
        var view = Camera.Main!.View.Grown(-1);
        return PlaneManager.Instance!.PlanesObjectInstances.Find(p => p.IsFree && view.Contains(p.Node.Place))?.Node;
    }
}
