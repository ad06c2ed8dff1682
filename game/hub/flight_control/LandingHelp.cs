using Game.FingerTutorials;

namespace FlightControl;

/// <summary>Shows a waiting child a plane, and then its landing place. Now and then Loffa says once more what to do.</summary>
public sealed class LandingHelp : Component
{
    /// <summary>So often the hand helps until she speaks: some 20 seconds.</summary>
    const int showingsForWords = 5;
    /// <summary>Seconds until the hand comes. Time runs: whom it has led to a plane soon sees the landing place, too.</summary>
    const float patience = 7, patienceForPlace = 1;

    int showings;
    ShowsNextStep help = null!;
    /// <summary>The last plane for which the hand came.</summary>
    Node? shownPlane;

    protected override void OnStart() => help = Node.Add(new ShowsNextStep { next = Help });

    IEnumerator? Help(FingerSkeleton hand)
    {
        var chosen = InputManager.Instance?.PlaneScript?.Node;
        help.patience = chosen != null && chosen == shownPlane ? patienceForPlace : patience;
        var next = Next();
        return hand.Tap(next) is { } tap ? Show(tap, chosen ?? next) : null;
    }

    IEnumerator Show(IEnumerator tap, Node? plane)
    {
        shownPlane = plane;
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
        return PlaneManager.Instance!.PlanesObjectInstances.Find(p => p.IsFree && view.Contains(p.Node.Place))?.Node;
    }
}
