/// <summary>
/// Spoken steps of a story. They end when the line has been heard, or at once when there is no such line:
/// <code>yield return lofa.Says("Can I check");   yield return StoryLines.Tells("Hooray it is", pause: 0.2f);</code>
/// </summary>
public static class StoryLines
{
    const float breath = 0.5f;

    public static IEnumerator Says(this PlayerController who, string clip, float pause = breath) => who.Says(() => who.TalkDelayed(clip), pause);

    /// <summary>One of the lines; everybody else falls silent.</summary>
    public static IEnumerator SaysOneOf(this PlayerController who, params string[] clips) => who.Says(() => who.TalkDelayed_RandomPhrase(clips, false), 0);

    internal static IEnumerator Says(this PlayerController who, Func<bool> talks, float pause)
    {
        int mine = who.BeginLine();
        LetOthersSpeak();
        while (who.Alive() && who.IsAt(mine) && talks()) yield return Wait.EndOfFrame;
        if (pause > 0) yield return pause;
    }

    /// <summary>Somebody who is not seen, or whose mouth does not move.</summary>
    public static IEnumerator Tells(string clip, float pause = breath)
    {
        LetOthersSpeak();
        var line = SoundEffectsController.Play_By_Name_Delayed(clip);
        while (SoundEffectsController.IsThisClipEnded(line)) yield return Wait.EndOfFrame;
        if (pause > 0) yield return pause;
    }

    /// <summary>A line that came while another was heard is lost. It must not keep all others waiting.</summary>
    static void LetOthersSpeak()
    {
        if (SoundEffectsController.IsBlocked) SoundEffectsController.StopAll();
    }
}
