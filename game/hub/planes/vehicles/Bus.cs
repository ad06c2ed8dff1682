namespace Airport;

/// <summary>Brings passengers to a plane.</summary>
public sealed class Bus : Map.Car
{
    public enum BusState { InParking, OnMoveForward, Onloading, OnMoveBack }
    public BusState state;
}

/// <summary>A way of a bus, with a stop at one of its points.</summary>
public sealed class BusPath : Component
{
    public required Node[] path;
    public required Node BusStop;
    public bool isFree = true;
    Node[] firstPath = [], secondPath = [];

    public Node[] GetPath => path;
    /// <summary>To the stop, and on from there.</summary>
    public Node[] GetFirstPassPath => firstPath;
    public Node[] GetSecondPassPath => secondPath;
    public bool GetIsFree => isFree;

    protected override void OnStart()
    {
        int stop = Array.IndexOf(path, BusStop);
        if (stop < 0) throw new InvalidOperationException($"the stop of {this} does not lie on its way");
        firstPath = path[..(stop + 1)];
        secondPath = path[stop..];
    }
}
