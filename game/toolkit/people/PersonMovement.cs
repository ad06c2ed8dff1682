namespace Airport;

public enum MovementState { NonInitialized, Initialized }

/// <summary>Walks a person to a point or along a way, and turns it to where it goes.</summary>
public class PersonMovement : Component
{
    /// <summary>The constant walk needs <see cref="_speed"/> seconds for so many units.</summary>
    const float DISTANCE_FOR_GETTING_CONSTANT_SPEED = 20;

    public MovementState state;
    /// <summary>Units a second; for <see cref="MoveToWithConstantSpeed"/> seconds for 20 units.</summary>
    public float _speed = 3;
    /// <summary>How much larger a person becomes for each unit it comes down a way, towards the viewer.</summary>
    public float _scalePerUnit;

    Vector3 _startPosition;
    PersonSkeletonAnimator? _personAnimator;
    Tween? walk, longWay;

    PersonSkeletonAnimator? Animator => _personAnimator ??= Get<PersonSkeletonAnimator>();

    float Speed
    {
        get
        {
            if (_speed > 0) return _speed;
            Log.Once($"{Node.Name} has no walking speed");
            return 1;
        }
    }

    protected override void OnWake()
    {
        _startPosition = Node.Position;
        state = MovementState.Initialized;
    }

    public Vector3 GetStartPosition() => _startPosition;

    /// <summary>Faces a point; the figure turns softly.</summary>
    public void CheckDirection(Vector3 target) => Node.Turn = target.X > Node.Position.X ? 0 : 180;

    /// <param name="speed">Above 0: so many seconds for the whole way.</param>
    public Tween MoveTo(Vector3 target, Action? OnComplete = null, AnimatorState moveAnimation = AnimatorState.walk, AnimatorState stateAfterMove = AnimatorState.Idle, Action? OnMoveUpdate = null, float speed = 0) =>
        Walk(target, speed > 0 ? speed : Vector2.Distance(Node.Place, target.AsVector2()) / Speed, OnComplete, moveAnimation, stateAfterMove, OnMoveUpdate);

    public Tween MoveToWithConstantSpeed(Vector3 target, Action? OnComplete = null, AnimatorState moveAnimation = AnimatorState.walk, AnimatorState stateAfterMove = AnimatorState.Idle, Action? OnMoveUpdate = null) =>
        Walk(target, Speed * Vector2.Distance(Node.Place, target.AsVector2()) / DISTANCE_FOR_GETTING_CONSTANT_SPEED, OnComplete, moveAnimation, stateAfterMove, OnMoveUpdate);

    Tween Walk(Vector3 target, float seconds, Action? done, AnimatorState move, AnimatorState after, Action? update)
    {
        EndOldWay();
        CheckDirection(target);
        walk = Node.MoveTo(target.AsVector2(), seconds).With(Eases.Linear).OnDone(() => Arrive(after, done));
        if (update != null) walk.OnStep(update);
        Animator?.SwitchAnimation(move);
        return walk;
    }

    /// <summary>Else the longer of two ways would win, whichever was asked for last.</summary>
    void EndOldWay()
    {
        walk?.Kill();
        longWay?.Kill();
    }

    void Arrive(AnimatorState after, Action? done)
    {
        Animator?.SwitchAnimation(after);
        done?.Invoke();
    }

    /// <summary>Along all points, one after another. <see cref="Stop"/> does not end it.</summary>
    public Tween MovePath(IReadOnlyList<Vector3> path, Action? OnComplete = null, AnimatorState moveAnimation = AnimatorState.walk, AnimatorState stateAfterMove = AnimatorState.Idle, Action? OnMoveUpdate = null)
    {
        EndOldWay();
        Animator?.SwitchAnimation(moveAnimation);
        var way = new Sequence(Node);
        longWay = way;
        Vector2 from = Node.Place, size = Node.Scale;
        float height = from.Y;
        foreach (var point in path)
        {
            float seconds = Vector2.Distance(from, point.AsVector2()) / Speed;
            way.Append(Node.MoveTo(point.AsVector2(), seconds).With(Eases.Linear).OnStart(() => CheckDirection(point)));
            if (_scalePerUnit != 0) way.Join(Node.ScaleTo(size + new Vector2((height - point.Y) * _scalePerUnit), seconds).With(Eases.Linear));
            from = point.AsVector2();
        }
        way.OnDone(() => Arrive(stateAfterMove, OnComplete));
        if (OnMoveUpdate != null) way.OnStep(OnMoveUpdate);
        return way;
    }

    /// <summary>The older walk: a routine that takes a step a frame.</summary>
    public IEnumerator _Move(Vector3 target, Action? OnComplete, bool run = false, AnimatorState stateAfterMove = AnimatorState.Idle)
    {
        Animator?.SwitchAnimation(run ? AnimatorState.run : AnimatorState.walk);
        // the routine is its caller's, who may outlive the walker
        while (this.Alive() && Vector2.Distance(Node.Place, target.AsVector2()) > 0.1f)
        {
            Vector2 way = target.AsVector2() - Node.Place;
            float step = Math.Min(way.Length(), Speed * Time.Delta);
            Node.Position = new(Node.Place + Vector2.Normalize(way) * step, 0);
            yield return null;
        }
        if (this.Alive()) Arrive(stateAfterMove, OnComplete);
    }

    /// <summary>Stands still where it is; what was to follow does not come.</summary>
    public void Stop() => walk?.Kill();
}
