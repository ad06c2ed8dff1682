namespace FlightControl;

/// <summary>Planes ask here for their way. One search runs at a time, the others wait in their order.</summary>
public sealed class PathRequestManager : Component
{
    readonly record struct PathRequest(Vector2 pathStart, Vector2 pathEnd, Action<Vector2[], bool> callback);

    static readonly Living<PathRequestManager> instance = new();

    readonly Queue<PathRequest> pathRequestQueue = new();
    PathRequest currPathRequest;
    bool isProcessingPath;

    protected override void OnWake() => instance.Value = this;

    /// <param name="callback">Hears the corners of the way, and whether there is one; a frame later at the earliest.</param>
    public static void RequestPath(Vector2 pathStart, Vector2 pathEnd, Action<Vector2[], bool> callback)
    {
        if (instance.Value is not { } manager) return;
        manager.pathRequestQueue.Enqueue(new(pathStart, pathEnd, callback));
        manager.TryProcessNext();
    }

    void TryProcessNext()
    {
        if (isProcessingPath || !pathRequestQueue.TryDequeue(out currPathRequest)) return;
        isProcessingPath = true;
        Node.Need<PathFinding>().StartFindPath(currPathRequest.pathStart, currPathRequest.pathEnd);
    }

    public void FinishedProcessingPath(Vector2[] path, bool success)
    {
        currPathRequest.callback(path, success);
        isProcessingPath = false;
        TryProcessNext();
    }
}
