/*
 * Gathers small types that do not call each other: three interfaces, two plane characters that add
 * nothing to their base class, and a counter object.
 */
namespace AirportNew.CommonInterfaces
{
    public interface IUpdatable { void OnUpdate(); }
    public interface IBehavioral { void StartExecuteBehaviour(); void StopExecuteBehaviour(); }
    public interface IGroundBGController { void StartMoveGroundBG(); }
}

namespace AirportNew.Character
{
    public sealed class PassengerInPlaneHungry : ACharacterInPlane;
}

namespace AirportNew.PassangersSeatingsMiniGame.Character
{
    public sealed class CaptainOfPlane : AirportNew.Character.ACharacterInPlane;
}

namespace AirportNew.PrimitiveTypesInWrappers
{
    /// <summary>A number that several objects share. The coins have a <see cref="global::Counter"/> of their own.</summary>
    public sealed class Counter(int value = 0)
    {
        /// <summary>
        /// Counter is a class, so all holders of one object see the same number. It has no lower
        /// limit: Decrement at 0 gives -1, and a reset goes to 0, not to the starting value.
        /// </summary>
        int _counter = value;

        public void Increment() => _counter++;
        public void Decrement() => _counter--;
        public void SetCounterToZerro() => _counter = 0;
        public int GetCounter() => _counter;
    }
}
