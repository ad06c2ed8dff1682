namespace Airport;

/// <summary>
/// What a child hears that has chosen the wrong thing. Nobody is cut off: while somebody speaks there is only a soft
/// sound. Every second answer tells once more what is wanted, or shows it:
/// <code>wrong = new() { say = () => officer.StartSaying("gf-3"), wish = () => officer.StartSaying("gf-2") };   wrong.Give();</code>
/// </summary>
public sealed class WrongAnswer
{
    public required Action say;
    /// <summary>The request again, or the hand: <see cref="ShowsNextStep.ShowNow"/>.</summary>
    public required Action wish;
    /// <summary>A game with a wrong sound of its own plays that.</summary>
    public string softly = "tap_bag";

    bool saidIt;

    public void Give()
    {
        if (AudioControllerHelper.IsVoiceSpeaking()) AudioController.PlaySound(softly);
        else ((saidIt = !saidIt) ? say : wish)();
    }
}
