using Directions;

namespace Game.FingerTutorials;

/// <summary>Taps the target.</summary>
public sealed class TouchGesture : IGesture
{
    FingerSkeleton _finger = null!;
    float _speed;

    public void Initialize(FingerSkeleton finger, float speed) => (_finger, _speed) = (finger, speed);
    public IEnumerator ExecuteGesture(Vector3 start, Vector3 target) => _finger.Tap(() => Flat(target), _speed);
    public void SetDirection(DirectionType direction) { }       // a tap has none

    internal static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}

/// <summary>Drags from the start to the target, or back.</summary>
public class DragAndDropGesture : IGesture
{
    protected FingerSkeleton _finger = null!;
    DirectionType _direction;

    public virtual void Initialize(FingerSkeleton finger, float speed) => _finger = finger;
    public virtual void SetDirection(DirectionType direction) => _direction = direction;

    public virtual IEnumerator ExecuteGesture(Vector3 start, Vector3 target) =>
        _direction == DirectionType.Backward ? Execute(target, target, start) : Execute(start, start, target);

    /// <param name="place">Where the hand appears.</param>
    protected IEnumerator Execute(Vector3 place, Vector3 from, Vector3 to) =>
        _finger.Drag(TouchGesture.Flat(place), duration => TrajectoryMotion(from, to, duration));

    public virtual IEnumerator TrajectoryMotion(Vector3 start, Vector3 target, float duration) => _finger.Line(TouchGesture.Flat(target), duration);
}

/// <summary>Circles around the start, through the target.</summary>
public sealed class RotationGesture : DragAndDropGesture
{
    float _speed;
    DirectionType _rotationType;

    public override void Initialize(FingerSkeleton finger, float speed)
    {
        base.Initialize(finger, speed);
        _speed = speed;
    }

    public override void SetDirection(DirectionType direction) => _rotationType = direction;
    public override IEnumerator ExecuteGesture(Vector3 start, Vector3 target) => Execute(target, start, target);

    public override IEnumerator TrajectoryMotion(Vector3 start, Vector3 target, float duration) =>
        _finger.Circle(TouchGesture.Flat(start), TouchGesture.Flat(target), _rotationType == DirectionType.Backward ? -_speed : _speed, start.Z, duration);
}
