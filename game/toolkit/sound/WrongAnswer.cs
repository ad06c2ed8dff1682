namespace Airport;

/// <summary>
/// What a child hears that has chosen the wrong thing. Nobody is cut off: while somebody speaks there is only a soft
/// sound. Every second answer tells once more what is wanted, or shows it, and leaves a child that tries on and on in
/// peace for a while:
/// <code>wrong = new() { say = () => officer.StartSaying("gf-3"), wish = () => officer.StartSaying("gf-2") };   wrong.Give();</code>
/// </summary>
public sealed class WrongAnswer
{
    public required Action say;
    /// <summary>The request again, or the hand: <see cref="ShowsNextStep.ShowNow"/>.</summary>
    public required Action wish;
    /// <summary>A game with a wrong sound of its own plays that.</summary>
    public string softly = "tap_bag";

    /// <summary>Seconds after a wish in which a child that tries on and on hears only the soft sound.</summary>
    public double peace = 10;
    /// <summary>Whoever lets so many seconds pass between two tries has thought, and always gets an answer.</summary>
    const double thinking = 3;

    bool saidIt;
    double lastTry = double.MinValue, peaceEnds;

    public void Give()
    {
        bool triesOn = Time.Now - lastTry < thinking;
        lastTry = Time.Now;
        if (AudioControllerHelper.IsVoiceSpeaking() || triesOn && Time.Now < peaceEnds)
        {
            AudioController.PlaySound(softly);
            return;
        }
        saidIt = !saidIt;
        (saidIt ? say : wish)();
        if (!saidIt) peaceEnds = Time.Now + peace;
    }
}
