using System.Collections;

namespace Airport;

/// <summary>
/// A part of a story as a list of named steps. Each begins something and answers how many seconds the next one waits;
/// 0 or less is the next frame. It can be played again, from the first step.
/// <code>comeIn = new(WalkIn, SayTheColour, LetSeatsBeTapped);   Run(comeIn.Play());</code>
/// </summary>
public sealed class AChainOfFunctions(params Func<float>[] _listOfFuncts)
{
    public IEnumerator Play()
    {
        foreach (var step in _listOfFuncts) yield return step();
    }
}
