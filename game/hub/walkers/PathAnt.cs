namespace Airport;

/// <summary>A way for one stroller at a time. It ends in a building, unless it goes round for ever.</summary>
public sealed class PathAnt : Component
{
    public required Node[] path;
    public bool isfree = true, loopPath;
    /// <summary>Its place among the ways of the field.</summary>
    public int ID;

    public bool isFree => isfree;
    public bool getloopPath() => loopPath;
    public int GetID() => ID;

    /// <summary>Takes the way: nobody else gets it until it is free again.</summary>
    public Node[] GetPath()
    {
        isfree = false;
        return path;
    }
}
