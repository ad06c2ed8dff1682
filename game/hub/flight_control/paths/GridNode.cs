namespace FlightControl;

/// <summary>A square of the sky, with what a search has found out about it.</summary>
public sealed class GridNode(bool walkable, Vector2 worldPosition, int gridX, int gridY) : IHeapItem<GridNode>
{
    public readonly bool Walkable = walkable;
    public readonly Vector2 WorldPosition = worldPosition;
    public readonly int GridX = gridX, GridY = gridY;
    /// <summary>The way from the start, and what is at least left to the goal.</summary>
    public int gCost, hCost;
    public GridNode? Parent;

    public int fCost => gCost + hCost;
    public int HeapIndex { get; set; }

    /// <summary>The more promising one ranks higher.</summary>
    public int CompareTo(GridNode? other) => other == null ? 1 : fCost != other.fCost ? other.fCost.CompareTo(fCost) : other.hCost.CompareTo(hCost);
}
