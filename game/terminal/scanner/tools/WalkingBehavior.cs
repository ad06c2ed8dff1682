using Brask.Extenders;

namespace Brask;

/// <summary>
/// Walks a character over the scene. Its walks are routines for whoever tells the story; what a walk looks like is up
/// to the character, which hears of its beginning, its speed and its end.
/// </summary>
public sealed class WalkingBehavior : Component
{
    const float Here = 1e-5f;
    const string Stays = "Stay";

    public Action<bool>? PlayWalkingAnimation;
    public Action<float>? SetWalkSpeedParameter;
    /// <summary>With the place it goes to, or a direction of length 1.</summary>
    public readonly Signal<Vector3> StartedWalk = new();
    public readonly Signal FinishedWalk = new();

    float _walkSpeed = 5;

    public bool IsWalking { get; private set; }
    /// <summary>What it does, for developers.</summary>
    public string Status { get; private set; } = Stays;

    /// <summary>Units a second.</summary>
    public float WalkSpeed
    {
        get => _walkSpeed;
        set
        {
            _walkSpeed = value;
            SetWalkSpeedParameter.InvokeSafe(value);
        }
    }

    protected override void OnWake()
    {
        StartedWalk.Add(this, OnStartMove);
        FinishedWalk.Add(this, OnFinishMove);
        FinishedWalk.Add(this, SetOpinionDirectionAuto);
    }

    // ---- walks

    public IEnumerator Walk(Vector2 targetPos)
    {
        StopRoutines();
        Status = $"Walk: {targetPos}";
        yield return WalkToDestination(targetPos);
    }

    /// <summary>To the thing of that name.</summary>
    public IEnumerator Walk(string distanationObjName)
    {
        StopRoutines();
        Status = $"Walk: {distanationObjName}";
        yield return WalkToDestination(PlaceOf(distanationObjName));
    }

    /// <summary>From one to the next; at each it stops and looks at the middle of the screen.</summary>
    public IEnumerator WalkAll(params string[] distanationObjsName)
    {
        StopRoutines();
        Status = $"WalkAll: {distanationObjsName.ToStringAll()}";
        foreach (string name in distanationObjsName) yield return Walk(name);
    }

    public IEnumerator WalkAllNonStop(params string[] distanationObjsName)
    {
        StopRoutines();
        IsWalking = true;
        Status = $"WalkAllNonStop: {distanationObjsName.ToStringAll()}";
        foreach (string name in distanationObjsName)
            if (PlaceOf(name) is var place && !IsAt(place)) yield return GoTo(place);
        Finish();
    }

    public IEnumerator WalkToDestination(Vector2 destination)
    {
        Status = $"WalkToDestination: {destination}";
        if (IsAt(destination)) yield break;
        IsWalking = true;
        yield return GoTo(destination);
        Finish();
    }

    /// <param name="intend">So far beyond.</param>
    public IEnumerator WalkToObjByAxisWithSpeed(Node objToWalk, Axis3DNew axis, float intend = 0)
    {
        Status = $"WalkToObjByAxisWithSpeed. obj: {objToWalk.Name} axis:{axis}";
        IsWalking = true;
        StartedWalk.Raise(Node.Position.GetDirectionVectorToPoint(objToWalk));
        yield return Node.MoveToObjByAxisWithSpeed(objToWalk, axis, WalkSpeed, intend);
        Finish();
    }

    public IEnumerator WalkOnDirectionWhile(Vector3 direction, Func<bool> condition)
    {
        Status = $"WalkOnDirectionWhile {direction}";
        direction = default(Vector3).GetDirectionVectorToPoint(direction);
        IsWalking = true;
        StartedWalk.Raise(direction);
        while (Node.Alive() && condition())
        {
            Node.Position += direction * WalkSpeed * Time.Delta;
            yield return null;
        }
        Finish();
    }

    IEnumerator GoTo(Vector2 place)
    {
        StartedWalk.Raise(new(place, 0));
        SetOpinionDirection(new Vector3(place, 0));     // a place 1 unit from the middle was taken for a direction
        return Node.MoveWithSpeed(place, WalkSpeed);
    }

    void Finish()
    {
        IsWalking = false;
        FinishedWalk.Raise();
    }

    bool IsAt(Vector2 place) => Vector2.Distance(Node.Place, place) < Here;

    /// <summary>Nobody waits for ever for a walk to nowhere: then it is there already.</summary>
    Vector2 PlaceOf(string name)
    {
        if (SceneObjectExtender.FindActive(name) is { } goal) return goal.Place;
        Log.Once($"{this} cannot walk to \"{name}\", which is not there");
        return Node.Place;
    }

    // ---- stops

    /// <summary>It stands still for everybody who listens; the routine of a walk goes on.</summary>
    public void StopWalking() => Finish();
    public void StopMovingButNotAnimation() => StopRoutines();

    // ---- where it looks

    public void SetOpinionDirection(DirectionNew direction) => Node.Turn = direction == DirectionNew.Left ? 180 : 0;
    public void SetOpinionDirection(Vector3 targetPosition) => SetOpinionDirection(targetPosition.X < Node.Place.X ? DirectionNew.Left : DirectionNew.Right);

    /// <summary>To the middle of the screen.</summary>
    public void SetOpinionDirectionAuto() =>
        SetOpinionDirection(Node.GetHorisontalPositionFromCenterOfScreen() == DirectionNew.Right ? DirectionNew.Left : DirectionNew.Right);

    /// <param name="direction">Of length 1; anything else is the place it goes to.</param>
    public void OnStartMove(Vector3 direction)
    {
        PlayWalkingAnimation.InvokeSafe(true);
        if (direction.Length().NearlyEqual(1, Here)) SetOpinionDirection(direction.X < 0 ? DirectionNew.Left : DirectionNew.Right);
        else SetOpinionDirection(direction);
    }

    public void OnFinishMove()
    {
        Status = Stays;
        PlayWalkingAnimation.InvokeSafe(false);
    }
}
