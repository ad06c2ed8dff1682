using Directions;

namespace Game.FingerTutorials;

public enum GestureType { Touch, DragAndDrop, Rotation }

/// <summary>Something that the hand can show between two points.</summary>
public interface IGesture
{
    void Initialize(FingerSkeleton finger, float speed);
    IEnumerator ExecuteGesture(Vector3 start, Vector3 target);
    void SetDirection(DirectionType direction);
}
