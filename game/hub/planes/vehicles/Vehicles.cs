using System.Collections;
using System.Numerics;
using Airport;
using Engine;

namespace Map
{
    /// <summary>The fuel car; its driver looks after the hose.</summary>
    public sealed class GasCar : Car
    {
        /// <summary>Where the driver sits.</summary>
        public Node? positionRefueller;
    }

    /// <summary>The stairs: they are only put somewhere, and appear.</summary>
    public sealed class Trap : Car
    {
        public void SetPosition(Node point) => Node.Place = point.Place;
    }

    /// <summary>A circle that marks a closed place.</summary>
    public sealed class Barrier : Component
    {
        public required Sprite circle;
        public float killDdistance = 0.5f;
        public void showCircle() => circle.Enabled = true;
        public void hideCircle() => circle.Enabled = false;
    }
}

namespace Airport
{
    public sealed class Bus : Map.Car
    {
        public enum BusState { InParking, OnMoveForward, Onloading, OnMoveBack }
        public BusState state;
    }

    /// <summary>A bus that waits at a stop while people get in.</summary>
    public sealed class PassagersBus : Map.Car
    {
        public Node? stop;
        public bool GetIsMoving { get; set; }
        public bool GetIsStop { get; set; }

        public IEnumerator LoadingPassagers() { yield return 5f; }
    }

    /// <summary>A way of a bus, with a stop at one of its points.</summary>
    public sealed class BusPath : Component
    {
        public required Node[] path;
        public required Node BusStop;
        public bool isFree = true;
        Node[] firstPath = [], secondPath = [];

        public Node[] GetPath => path;
        /// <summary>To the stop, and on from there.</summary>
        public Node[] GetFirstPassPath => firstPath;
        public Node[] GetSecondPassPath => secondPath;
        public bool GetIsFree => isFree;

        protected override void OnStart()
        {
            int stop = Array.IndexOf(path, BusStop);
            if (stop < 0) throw new InvalidOperationException($"the stop of {this} does not lie on its way");
            firstPath = path[..(stop + 1)];
            secondPath = path[stop..];
        }
    }

    /// <summary>Passengers who walk to a point, one after another, and are gone there.</summary>
    public sealed class CharactersLoadingAir : Component
    {
        public required PersonMovement[] characters;

        protected override void OnStart() { foreach (var c in characters) c.Node.On = false; }

        public void StarLoading(Node point)
        {
            StopRoutines();
            Run(Walk(point));
        }

        public void StartUnloading(Node point) => StarLoading(point);

        IEnumerator Walk(Node point)
        {
            foreach (var person in characters)
            {
                person.Node.On = true;
                person.MoveTo(new Vector3(point.Place, 0), moveAnimation: AnimatorState.Walk, stateAfterMove: AnimatorState.Idle1, speed: Chance.Range(1.5f, 3f));
                Run(PlayRoutine(1.5f, person.Node));
                yield return Chance.Range(0.5f, 1f);
            }
        }

        public IEnumerator PlayRoutine(float time, Node thing)
        {
            yield return time;
            thing.On = false;
        }

        public void SetPositionCharacters(Node point) { foreach (var c in characters) c.Node.Place = point.Place; }
    }
}
