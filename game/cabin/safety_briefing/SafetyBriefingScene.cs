using Airport.Cabin;

namespace Airport.SafetyBriefing;

/// <summary>Film time: a television comes down, all look up, and the view flies into the film. When it is over the television goes up again.</summary>
[SceneContent(Scenes.SecurityMeasures, Folder = "cabin/safety_briefing")]
sealed class SafetyBriefingScene : MiniGameScene
{
    /// <summary>The game goes on in the film, comes back here, and ends with the belts.</summary>
    public static readonly GameCard Card = new()
    {
        Scene = Scenes.SecurityMeasures, AlsoReports = [Scenes.SecurityMeasuresTvClip, Scenes.SecurityTwo],
        Level = 5, Coins = 30, Sign = "things/sign_belt",
    };

    public const float WholeView = 4.7f;
    const float shown = 3.08f, hidden = 7.6f;

    protected override float CameraSize => WholeView;

    protected override void BuildGame()
    {
        var (cabin, stewardess) = BeforeTheFlight();
        var tv = Place("tv", 0, hidden);
        Television.Build(tv);
        Add("Game", new GameSecurityController
        {
            view = View, cabin = cabin.Root.Add(new AlphaGroup()),
            people = cabin.SeatTravellers(), stewardess = stewardess, tv = tv,
            tvTopPoint = Place("television up", 0, hidden), tvBottomPoint = Place("television down", 0, shown),
            smallSizeOfCamera = SafetyFilmScene.WholeView * FilmStudio.OnTelevision / WholeView,
            smallYPositionOfCamera = shown,
        });
    }

    /// <summary>The cabin with the stewardess in front of the curtain. The belts are fastened in the very same picture.</summary>
    public static (CabinSet Cabin, PersonBase Stewardess) BeforeTheFlight()
    {
        var cabin = new CabinSet(new(-2.1f, 0));
        return (cabin, cabin.AddStewardess(8.85f, facesLeft: true));
    }
}
