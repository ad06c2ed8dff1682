namespace FlightControl;

/// <summary>The sky as squares. Those that an obstacle touches are closed; planes find their way through the others.</summary>
public sealed class Grid : Component
{
    public Vector2 GridWorldSize = new(18, 10);
    /// <summary>Half the width of a square.</summary>
    public float NodeRadius = 0.25f;

    GridNode[,] grid = new GridNode[0, 0];
    int gridSizeX, gridSizeY;

    public int MaxSize => gridSizeX * gridSizeY;

    protected override void OnStart()
    {
        float nodeDiameter = 2 * NodeRadius;
        gridSizeX = (int)MathF.Round(GridWorldSize.X / nodeDiameter);
        gridSizeY = (int)MathF.Round(GridWorldSize.Y / nodeDiameter);
        grid = new GridNode[gridSizeX, gridSizeY];
        var obstacles = World.Current.Colliders.All.Where(c => c.Node.Tag == Obstacle.tag).ToArray();
        Vector2 corner = Node.Place - GridWorldSize / 2;
        for (int x = 0; x < gridSizeX; x++)
            for (int y = 0; y < gridSizeY; y++)
            {
                Vector2 middle = corner + new Vector2(x, y) * nodeDiameter + new Vector2(NodeRadius);
                // all obstacles are round
                bool free = !Array.Exists(obstacles, o => Vector2.Distance(o.Node.ToWorld(o.Centre), middle) <= o.Radius * o.Node.WorldScale.Y + NodeRadius);
                grid[x, y] = new(free, middle, x, y);
            }
    }

    /// <summary>The square at a place; outside of the sky the nearest one.</summary>
    public GridNode GetNodeFromWorldpoint(Vector2 p)
    {
        Vector2 share = Vector2.Clamp((p + GridWorldSize / 2) / GridWorldSize, Vector2.Zero, Vector2.One);
        return grid[(int)MathF.Round((gridSizeX - 1) * share.X), (int)MathF.Round((gridSizeY - 1) * share.Y)];
    }

    public IEnumerable<GridNode> GetNeighbours(GridNode n)
    {
        for (int x = n.GridX - 1; x <= n.GridX + 1; x++)
            for (int y = n.GridY - 1; y <= n.GridY + 1; y++)
                if ((x, y) != (n.GridX, n.GridY) && x >= 0 && x < gridSizeX && y >= 0 && y < gridSizeY) yield return grid[x, y];
    }
}
