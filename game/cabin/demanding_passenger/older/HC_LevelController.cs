using AirportNew.CommonAbstractClasses;

namespace Airport.DemandingPassenger;

/// <summary>
/// The film before the calls: the captain greets everybody. Wherever a finger touches it, he notices: who sits behind the
/// film does not. When it is over, the calls wake.
/// </summary>
public sealed class HC_LevelController : ABaseLevelController, IPress
{
    const float zoom = 1.5f, breath = 0.5f;

    /// <summary>So far each of the near clouds sinks, and so many seconds after the first.</summary>
    static readonly (Vector2 Goal, float Later)[] sinking = [(new(2.99f, -1.81f), 0), (new(-5.62f, -1.68f), 1.1f), (new(1.93f, -1.39f), 3)];

    public required Camera view;
    public required PersonBase _captain;
    /// <summary>The picture before and after the film.</summary>
    public required Sprite _display;
    public required Node[] _cloudsInPilotCabin;
    /// <summary>The game and its cabin, which nobody sees or draws behind the film.</summary>
    public required Node[] hidden;

    protected override void OnStart()
    {
        AudioController.PlayMusic("plane", 0.5f);
        Run(Film());
    }

    public void OnPress(Touch touch) => _captain.Node.Need<AnswersTap>().OnPress(touch);

    IEnumerator Film()
    {
        var place = view.Node.Place;
        yield return 0.7f;
        yield return _display.FadeTo(0, 1);
        foreach (var (cloud, way) in _cloudsInPilotCabin.Zip(sinking)) cloud.MoveTo(way.Goal, 6).With(Eases.Linear).After(way.Later);
        yield return view.LookAt(new(0, -0.59f), 2.88f, zoom);
        yield return breath;
        yield return _captain.Say(AnimatorState.idel_sit_talk, "p1-11");
        yield return 2 * breath;
        yield return view.LookAt(place, SmartAspectRatio.WholeSize(view), zoom);
        yield return breath;
        yield return _display.FadeTo(1, 1);
        yield return AudioController.PlayVoice("hp-71");
        yield return breath;
        Node.On = false;
        foreach (var one in hidden) one.On = true;
    }
}
