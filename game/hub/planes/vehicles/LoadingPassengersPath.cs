using Map;

namespace Airport;

/// <summary>The way of the bus to a track; a track that has one can be boarded on.</summary>
public sealed class LoadingPassengersPath : Component
{
    public required Node[] path;
    Node[] copyPath = [];
    PointRotate? lookAtPlane;

    protected override void OnStart()
    {
        copyPath = path;
        lookAtPlane = path[^1].Get<PointRotate>();
    }

    /// <summary>The way, ending at the plane's own bus point.</summary>
    public Node[] GetBusPath(Node? point)
    {
        if (point == null) return copyPath;
        path[^1] = point;
        // wherever the plane stands, the bus arrives from this side
        if (lookAtPlane != null) (point.Get<PointRotate>() ?? point.Add(new PointRotate { sprite_forward = lookAtPlane.sprite_forward, sprite_back = lookAtPlane.sprite_back })).LookLike(lookAtPlane);
        return path;
    }
}
