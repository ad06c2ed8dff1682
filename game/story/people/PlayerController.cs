/// <summary>Somebody of the story: walks, speaks, sits. What that looks like stands in <see cref="Airport.Story.StoryMovements"/>.</summary>
public sealed class PlayerController : PointWalker
{
    const string talking = "IdleTalking", sitting = "sitIdle";

    static readonly PerRun<Signal> onAnimationEnded = new(() => new());

    /// <summary>Raised by movements that tell of their end.</summary>
    public static Signal OnAnimationEnded => onAnimationEnded.Value;

    public PlayerType playerType;
    /// <summary>The line it says; null: none.</summary>
    Clip? line;
    int lines;

    protected override void OnWake()
    {
        base.OnWake();
        if (playerType == PlayerType.other) ChangePace();
    }

    /// <summary>The movement has played to its end, and nothing else has begun.</summary>
    public bool CheckAnim(string name) => animPlayer is { Progress: > 1 } animator && animator.Current == name;

    public void CallAnimEnded() => OnAnimationEnded.Raise();
    public void Sit() => animPlayer?.Set(sitting, true);
    public void GetUp() => animPlayer?.Set(sitting, false);

    // ---- speaking: asked in every frame until the answer is no. Most stories take StoryLines.Says.

    public bool TalkDelayed(string clip) => Talk(() => SoundEffectsController.Play_By_Name_Delayed(clip));
    public bool TalkDelayed(string clip, bool isStrongNameEqual) => Talk(() => SoundEffectsController.Play_By_Name_Delayed(clip, true));
    public bool TalkDelayed_RandomPhrase(string[] clips, bool isStrongNameEqual) =>
        Talk(() => SoundEffectsController.StopAnd_Play_By_Name_Random(clips, isStrongNameEqual));

    bool Talk(Func<Clip?> begin)
    {
        line ??= begin();
        bool talks = SoundEffectsController.IsThisClipEnded(line);
        if (!talks) line = null;
        MoveMouth(talks);
        return talks;
    }

    /// <summary>The line is over also for whoever waits for its end: it does not begin anew.</summary>
    public void StopTalking()
    {
        SoundEffectsController.StopAll();
        line = null;
        lines++;
        MoveMouth(false);
    }

    void MoveMouth(bool talks)
    {
        animPlayer?.Set(talking, talks);
        if (Get<FigureRenderer>() is { } figure) figure.Figure.IsTalking = talks;
    }

    /// <summary>Whoever waited for the line before waits no more, and a line that is still heard breaks off.</summary>
    internal int BeginLine()
    {
        if (line != null) StopTalking();
        return ++lines;
    }

    internal bool IsAt(int number) => lines == number;
}
