namespace AirportNew.PrimitiveTypesInWrappers
{
    /// <summary>A number that several objects share. The coins have a <see cref="global::Counter"/> of their own.</summary>
    public sealed class Counter(int value = 0)
    {
        int _counter = value;

        public void Increment() => _counter++;
        public void Decrement() => _counter--;
        public void SetCounterToZerro() => _counter = 0;
        public int GetCounter() => _counter;
    }
}

namespace AirportNew.PrimitiveTypesInWrappers.Airport
{
    /// <summary>Seconds that several objects share.</summary>
    public sealed class Offset(float offset = 0)
    {
        float _offset = offset;

        public float GetOffset() => _offset;
        public void SetOffset(float offset) => _offset = offset;
    }
}
