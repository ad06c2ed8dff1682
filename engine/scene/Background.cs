namespace Engine;

/// <summary>
/// What a game does beside its frames, such as a download that a routine waits for. It takes real time: whoever plays
/// faster than the clock lets it finish before the next frame, or the game gives it up too early.
/// </summary>
public sealed class Background
{
    readonly List<Task> works = [];

    public T Add<T>(T work) where T : Task
    {
        works.Add(work);
        return work;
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
