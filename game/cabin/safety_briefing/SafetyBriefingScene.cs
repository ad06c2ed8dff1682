using Airport.Cabin;
using Engine;
using ZUB;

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
        Add("Game", new GameSecurityController
        {
            view = View,
            people = cabin.SeatTravellers(), stewardess = stewardess, tv = BuildTelevision(),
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

    /// <summary>Its screen shows the studio of the film, so that one hardly sees where the film begins.</summary>
    Node BuildTelevision()
    {
        var tv = Place("tv", 0, hidden);
        var look = Art("tv");
        Picture("back", look.Without("frame"), layer: CabinSet.Front, parent: tv);
        var screen = Place("screen", parent: tv);
        screen.Add(new ClipArea { Area = new(-2.1f, -1.16f, 4.2f, 2.32f), Round = 0.2f });
        var film = Place("film", parent: screen);
        film.Size = FilmStudio.OnTelevision;
        _ = new FilmStudio(film, 1, CabinSet.Front);
        Picture("frame", look.Only("frame"), order: 9, layer: CabinSet.Front, parent: tv);
        return tv;
    }
}
