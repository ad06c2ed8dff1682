/*
 * Wraps a scene load so that it can be stepped as a routine, given a callback, or handed to
 * SceneLoaderBase for a change of scene to wait on. A null load counts as finished from the start,
 * with progress 1. All of it rests on isDone, which MoveNext turns round.
 */
using ZUB.SceneManagement;

namespace ZUB;

/// <summary>A scene on its way, as work that a change of scene can wait for.</summary>
public sealed class LoadableAsyncOperation(SceneLoad? operation) : ILoadable, IEnumerator
{
    /// <summary>
    /// Starts true for a null load, because isDone looks at this flag before it touches operation.
    /// </summary>
    bool disposed = operation == null;
    Action<SceneLoad?>? complete;

    public string identifier => operation == null ? "" : operation.GetHashCode().ToString();
    public bool isDone => disposed || operation!.IsDone;
    public float progress => operation?.Progress ?? 1;

    public LoadableAsyncOperation OnComplete(Action<SceneLoad?> onComplete)
    {
        ArgumentNullException.ThrowIfNull(onComplete);
        // For a finished load the callback runs inside this call, before it returns; otherwise it
        // waits for the routine.
        if (isDone) onComplete(operation);
        else
        {
            complete += onComplete;
            RoutineHandler.Start(operation, () => complete?.Invoke(operation), false);
        }
        return this;
    }

    public LoadableAsyncOperation LoadForNextScene()
    {
        SceneLoaderBase.AddLoadable(this);
        return this;
    }

    public IEnumerator GetEnumerator() => this;
    public object? Current => null;
    public bool MoveNext() => !isDone;
    public void Reset() => disposed = false;
    public void Dispose() => disposed = true;
    public string? GetProgressBytesString() => null;
}

public static class LoadableExtensions
{
    public static LoadableAsyncOperation OnComplete(this SceneLoad? operation, Action<SceneLoad?> callback) => new LoadableAsyncOperation(operation).OnComplete(callback);
}
