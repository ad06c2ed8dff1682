namespace ZUB;

/// <summary>Another name for <see cref="NextFrameCall"/>, used by code that comes from other threads.</summary>
public abstract class MainThreadDispatcher : NextFrameCall
{
    public static void Enqueue(Action action) => Add(action);
}
