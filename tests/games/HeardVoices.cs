namespace Tests;

/// <summary>Which lines a child hears from now on, in their order, and how many at once.</summary>
sealed class HeardVoices
{
    readonly List<string> lines = [];
    (string Line, float Since)[] playing = [];

    public HeardVoices(Finger finger) => finger.OnFrame += Listen;

    public IReadOnlyList<string> Lines => lines;
    public int MostAtOnce { get; private set; }

    void Listen()
    {
        (string Line, float Since)[] now = [.. AudioController.GetGroup(StreamGroup.VOICE).GetAllPlaying().Select(s => (Path.GetFileName(s.ToString()), s.Time()))];
        lines.AddRange(now.Where(n => !playing.Any(p => p.Line == n.Line && p.Since <= n.Since)).Select(n => n.Line));
        playing = now;
        MostAtOnce = Math.Max(MostAtOnce, now.Length);
    }
}
