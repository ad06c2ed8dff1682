/*
 * Moves a node in a straight line to a point, a step each frame, while its scale changes along
 * with it. The Walk calls only set the goal, the size and walkNow; OnUpdate does the moving and,
 * on arrival, takes the next queued point or stops. Each Walk empties the queue, so further points
 * must be added after it, and adding one does not start a walk by itself.
 */
using Brask.Extenders;

/// <summary>How somebody walks; the names are switches of its animator.</summary>
public enum WalkAnimType { Walk, SpecRun, Run, BagWalk }
public enum WalkDirection { left, right, none, inverse }

/// <summary>Walks from point to point, and can grow or shrink on its way.</summary>
public abstract class PointWalker : Component
{
    /// <summary>Units a second.</summary>
    public float walkSpeed = 4.5f;
    public Animator? animPlayer;
    public WalkAnimType currentWalkAnimType { get; private set; }
    public bool walkNow { get; private set; }

    readonly Queue<Vector2> list_WalkQueue = new();
    Vector2 defaultPlayerSize, targetPosition, targetPlayerSize;

    protected override void OnWake()
    {
        animPlayer ??= Node.GetBelow<Animator>(alsoInactive: true);
        // Scales passed to Walk multiply this waking size, so repeated walks do not compound.
        defaultPlayerSize = targetPlayerSize = Node.Scale;
    }

    /// <summary>Passers-by move at speeds of their own.</summary>
    protected void ChangePace()
    {
        if (animPlayer != null) animPlayer.Speed = Chance.Range(0.6f, 1.5f);
        // Renews itself every few seconds, so one call is enough; a second would start another
        // chain.
        After(Chance.Range(3, 6), ChangePace);
    }

    public void Walk(string _pointName) => Walk(PlaceOf(_pointName));
    public void Walk(float _Xdistance, float _Ydistance = 0) => Walk(Node.Place + new Vector2(_Xdistance, _Ydistance));
    public void Walk(Vector2 _targetPos) => Go(_targetPos, defaultPlayerSize);

    /// <summary>It arrives with another size.</summary>
    public void Walk(string _pointName, float _targetScale) => Go(PlaceOf(_pointName), defaultPlayerSize * _targetScale);

    /// <summary>And then to this point.</summary>
    public void WalkAddQueue(string _pointName) => list_WalkQueue.Enqueue(PlaceOf(_pointName));

    public void WalkStop(WalkDirection direction)
    {
        Node.Turn = direction switch { WalkDirection.left => 180, WalkDirection.right => 0, WalkDirection.inverse => Node.Turn != 0 ? 0 : 180, _ => Node.Turn };
        walkNow = false;
        ShowWalk(false);
    }

    public bool WalkCheck() => walkNow;
    public void WalkSetWalkAnimType(WalkAnimType type) => currentWalkAnimType = type;

    protected virtual void ShowWalk(bool walks) => animPlayer?.Set(currentWalkAnimType.ToString(), walks);

    Vector2 PlaceOf(string name)
    {
        // A missing point yields the node's own place, so a walk there ends at the next update.
        if (SceneObjectExtender.FindActive(name) is { } point) return point.Place;
        Log.Once($"{this} cannot walk to \"{name}\", which is not there");
        return Node.Place;
    }

    void Go(Vector2 goal, Vector2 size)
    {
        list_WalkQueue.Clear();
        targetPlayerSize = size;
        Face(goal);
        walkNow = true;
    }

    void Face(Vector2 goal)
    {
        targetPosition = goal;
        Node.Turn = goal.X >= Node.Place.X ? 0 : 180;
    }

    protected override void OnUpdate()
    {
        if (!walkNow) return;
        ShowWalk(true);
        // At 4.5 units a second and 0.02 seconds, step is 0.09; with 0.9 left, share is 0.1. Place
        // and scale both cover that part of their remainder and so arrive together. Share 1
        // prevents overshooting and division by zero.
        float step = walkSpeed * Time.Delta, way = Vector2.Distance(Node.Place, targetPosition), share = way <= step ? 1 : step / way;
        Node.Place = Vector2.Lerp(Node.Place, targetPosition, share);
        Node.Scale = Vector2.Lerp(Node.Scale, targetPlayerSize, share);
        if (share < 1) return;
        if (list_WalkQueue.TryDequeue(out var next))
        {
            // walkNow and the target size stay as they are, so the walk continues without an idle
            // moment.
            Face(next);
            return;
        }
        walkNow = false;
        ShowWalk(false);
    }
}
