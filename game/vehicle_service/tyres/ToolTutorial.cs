/*
 * Turns a gesture setting into a movement of the pointing hand. When asked to Aim, the tutorial
 * notes where its own node is and returns a function that looks up the gesture in a dictionary and
 * starts it. Touch taps on the target, DragAndDrop moves from the node to the target, and Rotation
 * starts at the target and circles around the node.
 */
using Directions;
using Game.TireService;

namespace Game.TireService
{
    /// <summary>The tools of the tyre service.</summary>
    public enum TargetObject { Jack, Wrench, Compressor, Bolt }
}

namespace Game.Scripts
{
    public enum GestureType { Touch, DragAndDrop, Rotation }

    /// <summary>Shows again and again how a tool of the tyre service is used, until it is hidden.</summary>
    public sealed class FingerTutorial : HandTutorial
    {
        public delegate IEnumerator ShowGestureDelegate();

        public TargetObject _type;
        public GestureType _gestureType;
        public RotationType _rotationType;

        Vector2 _startPosition;
        Dictionary<GestureType, ShowGestureDelegate> _fingerGestures = null!;

        public TargetObject Type => _type;

        protected override void OnWake()
        {
            base.OnWake();
            // Must be filled before a gesture runs; one missing here would fail at the lookup in
            // Aim's function.
            _fingerGestures = new() { [GestureType.Touch] = Touch, [GestureType.DragAndDrop] = DragAndDrop, [GestureType.Rotation] = Rotation };
        }

        public void DelayedShow(float delay)
        {
            // Hidden first, so a new call replaces a hand that is already showing.
            Hide();
            Plan(delay, true);
        }

        public void ShowGesture() => Begin();
        /// <summary>
        /// Read when a circle begins, so a change takes effect with the next one.
        /// </summary>
        public void SetRotationDirection(RotationType type) => _rotationType = type;

        protected override Func<IEnumerator> Aim()
        {
            // The start is fixed at this moment, while Target is worked out anew at each reading.
            // The gesture too is looked up only when the returned function runs.
            _startPosition = PointingHand.PlaceOf(Node);
            return () => _fingerGestures[_gestureType]();
        }

        Vector2 Target => PointingHand.PlaceOf(_target!);

        public IEnumerator Touch() => Finger.Tap(() => Target, _speed);
        public IEnumerator DragAndDrop() => Finger.Drag(_startPosition, LineMotion);
        /// <summary>
        /// Starts on the rim, not in the middle: for the wrench the hand begins at the handle, 0.85
        /// from the ring it goes around.
        /// </summary>
        public IEnumerator Rotation() => Finger.Drag(Target, CircularMotion);

        public IEnumerator LineMotion(float duration) => Finger.Line(Target, duration);
        /// <summary>
        /// The direction lies in the sign of the speed: 330 becomes -330 for Counterclockwise, and
        /// any other type leaves it as it is.
        /// </summary>
        public IEnumerator CircularMotion(float duration) =>
            Finger.Circle(_startPosition, Target, _rotationType == RotationType.Counterclockwise ? -_speed : _speed, Node.Position.Z, duration);

        /// <summary>The direction from one point to another, in degrees.</summary>
        public static float GetAngleZ(Vector2 start, Vector2 end) => MathCustom.Geometry.CalcAngle(new(start, 0), new(end, 0));
    }
}
