namespace FlightControl;

/// <summary>Shows a waiting child a plane, and then its landing place. Now and then Loffa says once more what to do.</summary>
public sealed class LandingHelp : Component
{
    /// <summary>So often the hand helps until she speaks: some 20 seconds.</summary>
    const int showingsForWords = 5;
    int showings;

    protected override void OnStart() => Node.Add(new ShowsNextStep { next = hand => hand.Tap(Next()) is { } tap ? Show(tap) : null, patience = 7 });

    IEnumerator Show(IEnumerator tap)
    {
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
