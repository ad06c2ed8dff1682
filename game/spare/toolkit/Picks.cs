/*
 * Picks a random element of an array under two names that do the same; the form with exceptions
 * copies the array into a new collection and leaves the choice to RandomInList.
 */
namespace Randomizer.MegaRandom
{
    public static class MegaRandom
    {
        public static T RandomParametr<T>(T[] objs) => objs.GetRandomElement();
    }
}

namespace Randomizer.ArrayRandom
{
    public static class RandomArray
    {
        public static T RandomInArray<T>(T[] objs) => objs.GetRandomElement();
        /// <summary>One that is not among the exceptions.</summary>
        public static T RandomInArray<T>(T[] objs, T[] exept) => ListRandom.RandomList.RandomInList([.. objs], exept);
    }
}
