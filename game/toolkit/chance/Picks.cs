namespace Randomizer.ListRandom;

public static class RandomList
{
    public static T RandomInList<T>(List<T> objs) => objs.GetRandomElement();

    /// <summary>Takes the exceptions out of the caller's list, then picks from the rest.</summary>
    public static T RandomInList<T>(List<T> objs, IReadOnlyCollection<T> exept)
    {
        objs.RemoveAll(exept.Contains);
        return objs.GetRandomElement();
    }
}
