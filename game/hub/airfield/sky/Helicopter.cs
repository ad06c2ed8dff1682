namespace Map.Helicopter;

/// <summary>Flies a course to its end and back again, for ever.</summary>
public sealed class Helicopter : Component
{
    public List<Vector2> path = [];
    /// <summary>Seconds for each point of the course.</summary>
    public float speedBetweenPoints = 2;

    public void SetPath(List<Vector2> path) => this.path = path;
    public void SetPosition(Vector2 point) => Node.Place = point;

    public void StartMoving() => Fly(0, StartMoveBack);

    public void StartMoveBack()
    {
        path.Reverse();
        Fly(180, () =>
        {
            path.Reverse();
            StartMoving();
        });
    }

    void Fly(float turn, Action arrived)
    {
        if (path.Count == 0) return;
        Node.Turn = turn;
        var course = new Curve([Node.Place, .. path]);
        Tween.Share(Node, t => Node.Place = course.At(t), speedBetweenPoints * path.Count).With(Eases.Linear).OnDone(arrived);
    }
}
