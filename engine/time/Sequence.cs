namespace Engine;

/// <summary>
/// Tweens, waits and calls one after another, or side by side, as one tween. Rounds always start from the beginning.
/// <code>new Sequence(node).Append(node.MoveTo(a, 1)).Join(node.TurnTo(90, 1)).Wait(.5f).Call(Cheer).Loop(3);</code>
/// </summary>
public sealed class Sequence : Tween
{
    readonly record struct Part(float At, Tween? Tween, Action? Call);

    readonly List<Part> parts = [];
    float lastStart, shown;
    int next;

    public Sequence(Node owner)
    {
        Owner = owner;
        With(Eases.Linear);
        Start(this);
    }

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Seconds, tween);
    /// <summary>Together with what was appended last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);
    public Sequence Insert(float at, Tween tween)
    {
        tween.InSequence = true;
        parts.Add(new(at, tween, null));
        lastStart = at;
        Seconds = Math.Max(Seconds, at + tween.FullLength);
        return this;
    }
    public Sequence Wait(float seconds) { lastStart = Seconds; Seconds += seconds; return this; }
    public Sequence Call(Action call) { parts.Add(new(Seconds, null, call)); return this; }

    protected override void Capture() => parts.Sort((a, b) => a.At.CompareTo(b.At));

    internal override void Again()
    {
        base.Again();
        Restart();
    }

    protected override void Apply(float share, int added)
    {
        float time = share * Seconds;
        if (time < shown)       // a new round: what was still open of the last one comes first
        {
            Play(Seconds);
            Restart();
        }
        shown = time;
        Play(time);
    }

    void Play(float time)
    {
        for (int i = 0; i < parts.Count && IsActive && parts[i].At <= time + 1e-5f; i++)
        {
            var (at, tween, call) = parts[i];
            if (tween is { IsActive: true }) tween.Seek(time - at);
            if (i < next) continue;
            next = i + 1;
            call?.Invoke();
        }
    }

    void Restart()
    {
        next = 0;
        shown = 0;
        foreach (var p in parts) p.Tween?.Again();
    }
}
