namespace FlightControl;

/// <summary>Finds the shortest way through the open squares of the sky.</summary>
public sealed class PathFinding : Component
{
    /// <summary>A step straight on, and one across a corner.</summary>
    const int straight = 10, across = 14;

    Grid grid = null!;
    PathRequestManager requests = null!;

    protected override void OnWake() => (grid, requests) = (Node.Need<Grid>(), Node.Need<PathRequestManager>());

    public void StartFindPath(Vector2 start, Vector2 target) => Run(FindPath(start, target));

    IEnumerator FindPath(Vector2 start, Vector2 target)
    {
        var path = Search(grid.GetNodeFromWorldpoint(start), grid.GetNodeFromWorldpoint(target));
        yield return null;
        requests.FinishedProcessingPath(path ?? [], path != null);
    }

    /// <summary>The corners of the way; null: there is none.</summary>
    Vector2[]? Search(GridNode start, GridNode target)
    {
        if (!start.Walkable || !target.Walkable) return null;
        var open = new Heap<GridNode>(grid.MaxSize);
        var closed = new HashSet<GridNode>();
        open.Add(start);
        while (open.Count > 0)
        {
            var current = open.RemoveFirst();
            closed.Add(current);
            if (current == target) return RetracePath(start, target);
            foreach (var next in grid.GetNeighbours(current))
            {
                if (!next.Walkable || closed.Contains(next)) continue;
                int cost = current.gCost + GetDistance(current, next);
                bool isKnown = open.Contains(next);
                if (isKnown && cost >= next.gCost) continue;
                (next.gCost, next.hCost, next.Parent) = (cost, GetDistance(next, target), current);
                if (isKnown) open.UpdateItem(next); else open.Add(next);
            }
        }
        return null;
    }

    /// <summary>Only the squares in which the way bends; the goal itself is left to whoever lands there.</summary>
    static Vector2[] RetracePath(GridNode start, GridNode target)
    {
        var cells = new List<GridNode>();
        for (var cell = target; cell != start; cell = cell.Parent!) cells.Add(cell);
        var corners = new List<Vector2>();
        (int, int) before = default;
        for (int i = 1; i < cells.Count; i++)
        {
            var way = (cells[i - 1].GridX - cells[i].GridX, cells[i - 1].GridY - cells[i].GridY);
            if (way != before) corners.Add(cells[i].WorldPosition);
            before = way;
        }
        corners.Reverse();
        return [.. corners];
    }

    public static int GetDistance(GridNode a, GridNode b)
    {
        int dx = Math.Abs(a.GridX - b.GridX), dy = Math.Abs(a.GridY - b.GridY);
        return across * Math.Min(dx, dy) + straight * Math.Abs(dx - dy);
    }
}
