namespace FlightControl;

/// <summary>The first visit begins with a lesson, every other one with a level. Between the two it gets dark for a moment.</summary>
public sealed class FlightEnterScript : Component
{
    /// <summary>It takes so many seconds to get dark, or light again.</summary>
    const float FadeSpeed = 0.8f;

    static readonly Living<FlightEnterScript> instance = new();
    static readonly PerRun<bool> tutorialMode = new();

    public required Node[] TutorialObjects;
    public required Node Game;
    public required Veil FadeScreenTexture;

    float alpha = 1;
    int fadeDirection = -1;

    public static FlightEnterScript? Instance => instance.Value;
    public static bool TutorialMode { get => tutorialMode.Value; private set => tutorialMode.Value = value; }

    protected override void OnWake()
    {
        instance.Value = this;
        GameProgress.Begin(FlightControlScene.Card);
        var saved = World.Current.Saved;
        TutorialMode = saved.GetInt(Fleximo4Parameters.FLIGHT_GAME_TUTORIAL_SHOWN) == 0;
        saved.Set(Fleximo4Parameters.FLIGHT_GAME_TUTORIAL_SHOWN, 1);
        if (!TutorialMode) Game.On = true;
        else foreach (var part in TutorialObjects) part.On = true;
    }

    protected override void OnUpdate() => FadeScreenTexture.Share = alpha = Math.Clamp(alpha + fadeDirection * Time.Delta / FadeSpeed, 0, 1);

    /// <param name="direction">1: it gets dark; -1: light again.</param>
    /// <returns>How long that takes.</returns>
    public float BeginFade(int direction)
    {
        fadeDirection = direction;
        return FadeSpeed;
    }

    /// <summary>The lesson is over: after a moment of darkness the game is there.</summary>
    public void LoadGameLevel() => Run(ToTheGame());

    IEnumerator ToTheGame()
    {
        yield return BeginFade(1);
        TutorialMode = false;
        foreach (var part in TutorialObjects) part.On = false;
        BeginFade(-1);
        Game.On = true;
    }
}
