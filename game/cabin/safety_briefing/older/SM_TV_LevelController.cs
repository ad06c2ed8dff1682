namespace Airport.SafetyBriefing;

/// <summary>The older safety film: a tap anywhere skips to the next phrase.</summary>
public sealed class SM_TV_LevelController : SafetyFilmGame, IPress
{
    /// <summary>The phrase that is heard. Nobody can skip the greeting before it begins.</summary>
    int state = -1;

    protected override void OnStart() => After(1, StartPhrazes);

    public void OnPress(Touch touch) => GoOn();
    public void GoOn() { if (state >= 0) StartPhrazes(); }

    void StartPhrazes()
    {
        if (state > Goodbye) return;
        state++;
        PersonStories.SilenceEverybody();
        if (state > Goodbye) LeaveFilm();
        else Run(PlayPhrase(state));
    }

    IEnumerator PlayPhrase(int phrase)
    {
        yield return SayPhrase(phrase);
        if (state == phrase) StartPhrazes();       // else a tap has gone on already
    }

    protected override void PointAt(Node icon)
    {
        base.PointAt(icon);
        Tween.Kill(imageGlow);
        imageGlow.Size = 1;
        imageGlow.SizeTo(1.2f, 0.7f).With(Eases.InCubic).Loop(kind: LoopKind.BackAndForth);
    }
}
