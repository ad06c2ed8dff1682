using Game.FingerTutorials;

namespace FlightControl;

/// <summary>Shows a waiting child a plane, and then its landing place. Now and then Loffa says once more what to do.</summary>
public sealed class LandingHelp : Component
{
    /// <summary>So often the hand helps until she speaks: some 20 seconds.</summary>
    const int showingsForWords = 5;
    /// <summary>Seconds until the hand comes. Time runs: whoever needed it for one step soon sees the next one, too.</summary>
    const float patience = 7, patienceWhenLed = 1;

    int showings;
    ShowsNextStep help = null!;
    Node? chosen;
    /// <summary>The hand has come for this step; it had to come for the last one.</summary>
    bool shows, leads;

    protected override void OnStart() => help = Node.Add(new ShowsNextStep { next = Help });

    IEnumerator? Help(FingerSkeleton hand)
    {
        var now = InputManager.Instance?.PlaneScript?.Node;
        if (now != chosen) (chosen, leads, shows) = (now, shows, false);
        help.patience = leads ? patienceWhenLed : patience;
        return hand.Tap(Next()) is { } tap ? Show(tap) : null;
    }

    IEnumerator Show(IEnumerator tap)
    {
        shows = true;
        if (++showings >= showingsForWords && !AudioControllerHelper.IsVoiceSpeaking())
        {
            showings = 0;
            AudioController.PlayVoice("hp-tower-1");
        }
        yield return tap;
    }

    static Node? Next()
    {
        if (GameManager.IsOver) return null;
        if (InputManager.Instance is { PlaneScript: { } chosen })
            return GameManager.Instance!.MapScript.PlacesFor(chosen.CurrentState).Find(a => a.colour == chosen.Colour)?.Node;
        var view = Camera.Main!.View.Grown(-1);
        // not one that is about to leave
        return PlaneManager.Instance!.PlanesObjectInstances.Where(p => p.IsFree && view.Contains(p.Node.Place)).MinBy(p => p.MoveTarget.Place.Length())?.Node;
    }
}
