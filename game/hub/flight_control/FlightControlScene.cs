/*
 * Builds the flight control scene as two separate trees, a lesson and the game proper, both
 * switched off until FlightEnterScript turns on the one that is due. BuildGame makes the sky,
 * entries, bar and cards first, because the managers are handed these nodes, and then adds the
 * components that bring planes, hear taps and help. The cards' buttons are wired last, since they
 * call the finished GameManager. The saved levelIndex chooses the map, and CountLevel moves it on.
 */
using Wumpo.Aerodrama.FlightControl;
using ZUB.Utility;

namespace FlightControl;

/// <summary>The sky from above. The child taps a plane, then the landing place of its colour, and the plane finds its way there.</summary>
[SceneContent(Scenes.FlightControl, Folder = "hub/flight_control")]
sealed partial class FlightControlScene : MiniGameScene
{
    /// <summary>Saved: which map comes next.</summary>
    public const string LevelIndex = "levelIndex";

    public static readonly GameCard Card = new()
    {
        Scene = Scenes.FlightControl, Level = 10, Coins = 30, Sign = "things/sign_tower", SetsHint = false, AtFinish = CountLevel,
    };

    /// <summary>
    /// Each label is what follows the last underscore of the picture's name, so a_b_lake would read
    /// lake. The choice is saved as the map's index, which fits because GameManager gets its maps
    /// in the same order.
    /// </summary>
    [HiddenMenuExtension(HiddenMenuExtension.GUILine, priority = 20)]
    static void AddToMenu(Node values) =>
        DeveloperPage.AddChoice(values, "flight control", [.. maps.Select(m => m.Picture.Split('_')[^1])], World.Current.Saved.GetInt(LevelIndex), map => World.Current.Saved.Set(LevelIndex, map));

    /// <summary>
    /// Sets no upper limit: with 5 maps, 4 becomes 5, and GameManager.OnWake, finding no map 5,
    /// saves 0 and starts over.
    /// </summary>
    internal static void CountLevel(SavedValues saved) => saved.Set(LevelIndex, saved.GetInt(LevelIndex) + 1);

    /// <summary>The game adds the button itself: it goes as soon as all planes have landed.</summary>
    protected override Vector2? PausePlace => null;

    protected override void BuildGame()
    {
        var game = Place("Game");
        game.On = false;
        var lesson = BuildLesson();
        var veil = Add("dark", new Veil { Layer = "UI", Colour = SkiaSharp.SKColors.Black });
        Add("Entry", new FlightEnterScript { Game = game, TutorialObjects = [lesson], FadeScreenTexture = veil });

        BuildSky(game);
        var entries = entryPoints.Select(e => Place("entry", e.X, e.Y, game).Add(new CreationPoint { Degrees = new(e.From, e.To) })).ToArray();
        var (bar, time, ring, progress, star) = BuildBar(game);
        var starGoal = Place("star's goal", parent: game);
        // A landed plane's star flies through the world while the bar's star is a control, so this
        // node follows the control and gives GameManager a world place to aim at.
        starGoal.Add(new FollowsControl { control = star });
        var (stars, joy, loffa) = (new List<Node>(), Place("joy", -5.7f, -3.85f, game), Person("loffa", PersonType.Wumpo, -5.7f, -3.85f, order: 1, layer: "LofaFlight", size: 1.15f));
        // BuildStars fills the list left, middle, right, and GameManager lights it from the front:
        // two stars means left and middle.
        Node won = BuildTrophy(game, out var streamers, out var wonHome, out var wonNext), over = BuildStars(game, stars, out var overHome, out var overAgain);
        Picture("cloud", new Picture("game/hub/airfield/art/cloud_thick").Without("face"), layer: "LofaFlight", parent: joy).Size = 0.55f;
        loffa.Node.SetParent(joy);
        joy.On = false;

        var manager = game.Add(new GameManager
        {
            Maps = [.. maps.Select(m => BuildMap(m, game))],
            bar = bar, LevelTime = time, TimeBar = ring, ProgressBar = progress, ScoreStar = star, starGoal = starGoal,
            PlaneStar = new("star", node => { node.Add(new Sprite("controls/star_lit") { Layer = "Interface" }); node.Size = 0.7f; return node; }),
            Stars = [.. stars], GameOver = over, PanelWin = won, Loffa = joy, loffa = loffa, streamers = streamers,
            pause = PauseCard.AddButton(new(-78, 78)), wayOut = Exit.Need<GoToMenuController>(),
        });
        game.Add(new FlightControlAnalytics { game = manager });
        game.Add(new PoolManager());
        game.Add(new PlaneManager
        {
            createPoints = entries, Poolholder = Place("planes", parent: game),
            planeTemplates = [Plane("helicopter_red"), Plane("helicopter_red"), Plane("plane_green"), Plane("plane_yellow")],
            WaterPlanes = [Plane("plane_water")], BluePlanes = [Plane("plane_blue")],
        });
        // TapPoint looks upwards for an ITapped, so this has to sit on the node above the planes
        // and maps.
        game.Add(new InputManager());
        game.Add(new LandingHelp());

        wonHome.Clicked.Add(manager, manager.Exit);
        overHome.Clicked.Add(manager, manager.Exit);
        wonNext.Clicked.Add(manager, () => manager.RestartGame(false));
        // NextLevel calls RestartGame(true), which leaves the saved index alone, so the same map
        // comes again; wonNext passes false and counts on first.
        overAgain.Clicked.Add(manager, manager.NextLevel);
    }

    /// <summary>The squares through which planes find their way.</summary>
    void BuildSky(Node parent)
    {
        // Called once for the lesson and once for the game, so each tree has its own grid and path
        // search.
        var sky = Place("sky", parent: parent);
        sky.Add(new Grid());
        sky.Add(new PathRequestManager());
        sky.Add(new PathFinding());
    }

    /// <summary>The first visit: a helicopter and a plane, each with its place, and a hand that shows both taps.</summary>
    Node BuildLesson()
    {
        var root = Place("Lesson");
        root.On = false;
        BuildSky(root);
        var map = BuildMap(lesson, root);
        // GameManager turns on only a map from its own list, so the lesson's map is turned on
        // here.
        map.Node.On = true;
        (map.lendingBig, map.lendingSmall) = (map.lendingSmall, map.lendingBig);
        var planes = new[] { ("helicopter_red", -11.5f), ("plane_green", 11.5f) }.Select(p => BuildPlane(Place(p.Item1, p.Item2, 3, root), p.Item1)).ToArray();
        var teacher = root.Add(new TutorialManager
        {
            Map = map, Planes = planes,
            Breakpoints = [Place("first stop", -1.6f, 2.2f, root), Place("second stop", 0.4f, -0.5f, root)],
            TargetPoints = [.. map.Node.GetAll<LendingArea>(alsoInactive: true).Select(a => a.Node)],
            Finger = Place("hand", 0, -5.5f, root).Add(new SkeletonFinger()),
        });
        root.Add(new TutorialInput { lesson = teacher });
        return root;
    }
}
