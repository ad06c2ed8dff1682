namespace Engine;

/// <summary>
/// What a game does beside its frames, such as a download that a routine waits for. It takes real time: whoever plays
/// faster than the clock calls <see cref="KeepPace"/> after each frame, or the game gives it up too early.
/// </summary>
public sealed class Background
{
    readonly List<Task> works = [];

    public T Add<T>(T work) where T : Task
    {
        works.Add(work);
        return work;
    }

    /// <summary>While something is done here, a frame takes as long as it does for a player.</summary>
    public void KeepPace()
    {
        if (IsBusy) Task.WaitAny([.. works], TimeSpan.FromSeconds(Clock.FrameLength));
    }

    public bool IsBusy
    {
        get
        {
            works.RemoveAll(static w => w.IsCompleted);
            return works.Count > 0;
        }
    }
}
