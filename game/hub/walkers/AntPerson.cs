namespace Airport;

/// <summary>Somebody who strolls from point to point and looks around at each, on a round or on the way into a building.</summary>
public class AntPerson : PersonMovement
{
    public Node[] path = [];
    /// <summary>Sets off by itself when the scene starts.</summary>
    public bool onTheStart;
    /// <summary>The number of the way that it was given.</summary>
    public int wayId;
    /// <summary>Walks for ever: in a circle from the last point to the first, or there and back.</summary>
    public bool loopMoving, circleMoving;

    /// <summary>It has gone into a building, and its way is free again.</summary>
    public readonly Signal<int> onEnterBuild = new();

    protected override void OnStart()
    {
        if (onTheStart) StartMove();
    }

    public void SetPath(Node[] path)
    {
        this.path = path;
        Node.Place = path[0].Place;
    }

    public void SetloopMoving(bool loop) => loopMoving = loop;
    public void SetloopMoving(bool loop, bool circle) => (loopMoving, circleMoving) = (loop, circle);
    public void StartMove() => Run(Moving());

    protected virtual IEnumerator Moving()
    {
        while (path.Length > 0)
        {
            foreach (var point in path)
            {
                // whoever stands there already takes no steps on the spot
                if (Node.Place != point.Place)
                {
                    float seconds = Chance.Range(3f, 4f);
                    MoveTo(point.Position, moveAnimation: AnimatorState.Walk, stateAfterMove: AnimatorState.Idle1, speed: seconds);
                    yield return seconds;
                }
                yield return Chance.Range(2f, 4f);
            }
            if (!loopMoving) break;
            if (!circleMoving) path = PathOptions.ReversPath(path);
        }
        OnEnterBuild();
    }

    public virtual void OnEnterBuild()
    {
        if (loopMoving) return;
        onEnterBuild.Raise(wayId);
        Node.On = false;
    }
}
