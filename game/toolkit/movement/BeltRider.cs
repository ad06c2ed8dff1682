using Brask.Extenders;

/// <summary>Rides from point to point, as bags and parcels do on a belt.</summary>
public abstract class BeltRider : Component
{
    /// <summary>Units a second.</summary>
    public float moveSpeed = 2;
    public bool isMoving { get; private set; }
    readonly Queue<Vector2> moveQueue = new();
    Vector2 target;

    public void Move(string pointName)
    {
        if (SceneObjectExtender.FindActive(pointName) is { } point) Move(point);
        else Log.Error($"{this} cannot ride to \"{pointName}\", which is not there");
    }

    public virtual void Move(Node point)
    {
        moveQueue.Clear();
        (target, isMoving) = (point.Place, true);
    }

    /// <summary>And then further, to this point.</summary>
    public void MoveAddQueue(string pointName)
    {
        if (SceneObjectExtender.FindActive(pointName) is { } point) moveQueue.Enqueue(point.Place);
    }

    public void StopMove()
    {
        moveQueue.Clear();
        isMoving = false;
    }

    public void ContinueMove() => isMoving = true;
    public bool MoveCheck() => isMoving;

    /// <summary>Something else has it right now.</summary>
    protected virtual bool IsHeld => false;
    /// <summary>It is at its last point.</summary>
    protected virtual void Arrive() { }

    protected override void OnUpdate()
    {
        if (!isMoving || IsHeld) return;
        float step = moveSpeed * Time.Delta, way = Vector2.Distance(Node.Place, target);
        if (way > step)
        {
            Node.Place = Vector2.Lerp(Node.Place, target, step / way);
            return;
        }
        Node.Place = target;
        if (moveQueue.TryDequeue(out var next))
        {
            target = next;
            return;
        }
        isMoving = false;
        Arrive();
    }
}
