namespace Engine;

/// <summary>A movement that a figure plays or has played. A routine can wait for its first end.</summary>
public sealed class Played : IWait
{
    internal readonly Movement Movement;
    /// <summary>Seconds since it was asked for, and how many of the movement's seconds passed in one of them lately.</summary>
    internal float Age, Pace = 1;

    internal Played(Movement movement, string name, bool loop) => (Movement, Name, Loop) = (movement, name, loop);

    /// <summary>The name it was asked for by.</summary>
    public string Name { get; }
    public bool Loop { get; }
    public float Seconds => Movement.Seconds;
    /// <summary>The bone that holds the thing, where one sees it best: "hand_near" or "hand_far".</summary>
    public string Hand => Movement.Hand;
    /// <summary>1: as it was drawn, 2: twice as fast.</summary>
    public float TimeScale = 1;

    /// <summary>Seconds of the movement that have passed; in a loop, of this round.</summary>
    public float Time
    {
        get => time;
        set => time = Fold(value);
    }
    float time;

    /// <summary>It has come to its end at least once.</summary>
    public bool HasEnded { get; internal set; }
    /// <summary>Another movement took its place.</summary>
    public bool IsReplaced { get; internal set; }
    bool IWait.IsOver => HasEnded || IsReplaced;

    /// <summary>The movement's time some seconds ago.</summary>
    internal float TimeBefore(float seconds) => Fold(time - seconds * Pace);

    float Fold(float t) => !Loop ? Math.Clamp(t, 0, Seconds) : t >= 0 && t < Seconds ? t : t - MathF.Floor(t / Seconds) * Seconds;
}
