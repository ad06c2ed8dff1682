namespace FlightControl;

/// <summary>A child that has not touched anything for a while sees the hand tap a plane, and then its landing place.</summary>
public sealed class LandingHelp : Component
{
    /// <summary>Seconds until the hand comes, and until Loffa says once more what to do.</summary>
    const float patience = 7, tellsAgain = 20;

    public required SkeletonFinger hand;
    float waits, nextWords = tellsAgain;

    protected override void OnUpdate()
    {
        waits += Time.Delta;
        if (World.Current.Input.IsDown) (waits, nextWords) = (0, tellsAgain);
        var shown = waits > patience && !GameManager.IsOver ? Next() : null;
        hand.Node.On = shown != null;
        if (shown == null) return;
        hand.Node.Place = shown.Place;
        if (waits < nextWords) return;
        nextWords = waits + tellsAgain;
        AudioController.PlayVoice("hp-tower-1");
    }

    static Node? Next()
    {
        if (InputManager.Instance is { PlaneScript: { } chosen })
            return GameManager.Instance!.MapScript.PlacesFor(chosen.CurrentState).Find(a => a.colour == chosen.Colour)?.Node;
        var view = Camera.Main!.View.Grown(-1);
        return PlaneManager.Instance!.PlanesObjectInstances.Find(p => p.IsFree && view.Contains(p.Node.Place))?.Node;
    }
}
