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
