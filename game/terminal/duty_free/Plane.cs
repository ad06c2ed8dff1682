using AirportNew.CommonInterfaces;

namespace AirportNew.NonInteractiveEntities;

/// <summary>A plane that flies by outside, always at an even speed: in the air nobody brakes.</summary>
public sealed class Plane : Component, IMovable
{
    public void Move(float time, Vector3 target, Action? arrived = null) => Node.MoveTo(target, time).With(Eases.Linear).OnDone(() => arrived?.Invoke());
    public void MoveX(float time, float targetX, Action? arrived = null) => Node.MoveXTo(targetX, time).With(Eases.Linear).OnDone(() => arrived?.Invoke());
}
