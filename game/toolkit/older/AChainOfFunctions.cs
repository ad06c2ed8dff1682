namespace AirportNew.CommonAbstractClasses;

/// <summary>
/// A part of a story as a list of named steps. Each begins something and answers how many seconds the next one waits;
/// 0 or less is the next frame. It can be played again, from the first step.
/// <code>comeIn = new(WalkIn, SayTheColour, LetSeatsBeTapped);   Run(comeIn.Play());</code>
/// </summary>
public class AChainOfFunctions(params Func<float>[] functs)
{
    readonly List<Func<float>> _listOfFuncts = [.. functs];
    readonly Counter _countOfElements = new();

    public void AddFunction(Func<float> funct) => _listOfFuncts.Add(funct);

    /// <summary>Plays all steps. Whoever runs this stops it; a chain plays only once at a time.</summary>
    public IEnumerator Play()
    {
        for (int i = 0; i < _listOfFuncts.Count; i++)       // a place of its own: the last step may play the chain again
        {
            float seconds = _listOfFuncts[i]();
            if (seconds > 0) yield return seconds;
            yield return null;      // what moved for so many seconds arrives now, and before the next step
        }
    }

    // ---- by hand

    public bool IsAllLinksOfChainExecuted() => _countOfElements.GetCounter() == _listOfFuncts.Count;
    public void SetLinkOfChainToStart() => _countOfElements.SetCounterToZerro();

    /// <returns>The seconds to wait.</returns>
    public float ExecuteLinkOfChainAndPrepareNextLink()
    {
        float seconds = _listOfFuncts[_countOfElements.GetCounter()]();
        _countOfElements.Increment();
        return seconds;
    }
}
