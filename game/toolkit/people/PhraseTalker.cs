namespace Airport;

/// <summary>Speaks lines and lets somebody move along: it talks while a line plays and stands still in between.</summary>
public abstract class PhraseTalker : Component
{
    /// <summary>Changes the movement; null for those who cannot move.</summary>
    protected PhraseSetController.Phrase? SwitchAnimation;
    readonly List<PhraseSetController> speaking = [];

    public void TalkPhrases(PhraseSetController setController, Action? OnPhrasesEnd = null, bool animation = true)
    {
        if (animation)
        {
            setController.OnStartPhrase += SwitchAnimation;
            setController.OnEndPhrase += SwitchAnimation;
        }
        speaking.Add(setController);
        Run(_PlayPhrases(setController, OnPhrasesEnd));
    }

    /// <summary>Breaks off, and says nothing of what was still to come.</summary>
    public void FallSilent()
    {
        StopRoutines();
        foreach (var lines in speaking) lines.BreakOff();
        speaking.Clear();
    }

    IEnumerator _PlayPhrases(PhraseSetController setController, Action? OnPhrasesEnd)
    {
        Run(setController._PlayPhrases());
        while (!setController.IsAllPhrasesPlayed()) yield return null;
        speaking.Remove(setController);
        OnPhrasesEnd?.Invoke();
    }
}
