using ZUB.SceneManagement;

namespace Airport.SafetyBriefing;

/// <summary>What both builds of the safety film share: the stewardess says hello, explains one sign after another while it glows, and says goodbye.</summary>
public abstract class SafetyFilmGame : Component
{
    /// <summary>Her phrases: the first and the last one point at no sign.</summary>
    static readonly string[] phrases = ["sds-19", "sds-20", "sds-21", "sds-22", "sds-23", "sds-24"];
    protected const int Goodbye = 5;

    public required PersonBase stewardess;
    /// <summary>One for each rule.</summary>
    public required Node[] discussedIcons;
    public required Node imageGlow;

    protected IEnumerator SayPhrase(int phrase)
    {
        imageGlow.On = phrase is > 0 and < Goodbye;
        if (imageGlow.On) PointAt(discussedIcons[phrase - 1]);
        return stewardess.Say(phrases[phrase]);
    }

    protected virtual void PointAt(Node icon)
    {
        AudioController.PlaySound("Babyshka");
        imageGlow.Place = icon.Place;
    }

    protected virtual TransitionHandler? LeaveFilm() => GameProgress.GoOn(Scenes.SecurityMeasures);
}
