namespace Airport;

/// <summary>A line and the silence after it.</summary>
public sealed class PhraseSet(string phraseName, float delayAfterPhrase)
{
    public string phraseName = phraseName;
    public float delayAfterPhrase = delayAfterPhrase;
}

/// <summary>Speaks lines in their order, once, and tells when each begins and ends.</summary>
public sealed class PhraseSetController(List<PhraseSet> set, AnimatorState idleState, AnimatorState talkState)
{
    public delegate void Phrase(AnimatorState state, bool loop, Action? end, List<AnimationKeySimulator>? keys);

    public readonly List<PhraseSet> set = set;
    public readonly AnimatorState idleState = idleState, talkState = talkState;
    int _countPlayedPrases;
    bool isHeard;

    /// <summary>Somebody cut it short: the rest is never said.</summary>
    public bool IsBrokenOff { get; private set; }

    public event Phrase? OnStartPhrase, OnEndPhrase;

    public bool IsAllPhrasesPlayed() => _countPlayedPrases >= set.Count;

    public IEnumerator _PlayPhrases()
    {
        while (!IsAllPhrasesPlayed())
        {
            var line = set[_countPlayedPrases];
            var voice = AudioController.PlayVoice(line.phraseName);
            isHeard = true;
            OnStartPhrase?.Invoke(talkState, true, null, null);
            yield return voice.TimeLeft();
            EndLine();
            // no frame of silence in a sentence of several clips: a finger would be answered right into it
            if (line.delayAfterPhrase > 0) yield return line.delayAfterPhrase;
            _countPlayedPrases++;
        }
    }

    void EndLine()
    {
        isHeard = false;
        OnEndPhrase?.Invoke(idleState, true, null, null);
    }

    /// <summary>For whoever has stopped the routine that speaks: nobody goes on moving the mouth.</summary>
    internal void BreakOff()
    {
        IsBrokenOff = true;
        if (isHeard) EndLine();
    }
}
