namespace Map;

/// <summary>The fuel car; its driver looks after the hose.</summary>
public sealed class GasCar : Car
{
    /// <summary>Where the driver sits.</summary>
    public Node? positionRefueller;
}

/// <summary>The stairs: they are only put somewhere, and appear.</summary>
public sealed class Trap : Car
{
    public void SetPosition(Node point) => Node.Place = point.Place;
}

/// <summary>A circle that marks a closed place.</summary>
public sealed class Barrier : Component
{
    public required Sprite circle;
    public float killDdistance = 0.5f;
    public void showCircle() => circle.Enabled = true;
    public void hideCircle() => circle.Enabled = false;
}
