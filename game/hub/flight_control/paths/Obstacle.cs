namespace FlightControl;

/// <summary>On a plane: notices clouds and mountains in which it cannot turn to its way.</summary>
public sealed class Obstacle : Component, ITrigger
{
    public const string tag = "obstacle";

    public required PlaneController plane;

    public void OnEnter(Collider other) { if (other.Node.Tag == tag) plane.InObstacle = true; }
    public void OnExit(Collider other) { if (other.Node.Tag == tag) plane.InObstacle = false; }
}
