using AirportNew.CommonInterfaces.Shufle;

namespace AirportNew.CommonInterfaces.Shufle
{
    public interface IShulfleArray<T> { void ShufleArray(T[] array); }
    public interface IShulfleList<T>
    {
        void ShufleList(List<T> list);
        /// <summary>What stands at <paramref name="lastIndex"/> and after it keeps its place.</summary>
        void ShufleList(List<T> list, int lastIndex);
        /// <summary>Only from <paramref name="startPos"/> up to, but not including, <paramref name="lastIndex"/>.</summary>
        void ShufleList(List<T> list, int startPos, int lastIndex);
    }
}

namespace AirportNew.Shaffle
{
    public sealed class ShufleHadler<T> : IShulfleArray<T>, IShulfleList<T>
    {
        public void ShufleArray(T[] array) => Chance.Shuffle(array);
        public void ShufleList(List<T> list) => Chance.Shuffle(list);
        public void ShufleList(List<T> list, int lastIndex) => Chance.Shuffle(list, 0, lastIndex);
        public void ShufleList(List<T> list, int startPos, int lastIndex) => Chance.Shuffle(list, startPos, lastIndex);
    }
}
