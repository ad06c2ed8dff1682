namespace Airport;

/// <summary>
/// A child that takes long may have forgotten what was wanted, and hears it twice more:
/// <code>var asking = Run(AskingAgain.With(() => officer.StartSaying("gf-2")));   yield return Wait.Until(() => isFound);   asking.Stop();</code>
/// </summary>
public static class AskingAgain
{
    static readonly float[] pauses = [12, 18];

    /// <param name="ask">Left out while somebody speaks.</param>
    public static IEnumerator With(Action ask)
    {
        foreach (float seconds in pauses)
        {
            yield return seconds;
            if (!AudioControllerHelper.IsVoiceSpeaking()) ask();
        }
    }
}
