namespace Randomizer;

/// <summary>Hands out numbers in random order, each of them once, then all of them again.</summary>
public sealed class DistinctRandom(int[] generateFrom)
{
    readonly int[] numbers = generateFrom;
    readonly List<int> notGeneratedNumbers = [.. generateFrom];

    public int Next()
    {
        if (notGeneratedNumbers.Count == 0) notGeneratedNumbers.AddRange(numbers);
        int place = Chance.Below(notGeneratedNumbers.Count), number = notGeneratedNumbers[place];
        notGeneratedNumbers.RemoveAt(place);
        return number;
    }
}
