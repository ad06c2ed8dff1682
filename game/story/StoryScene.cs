using Airport.StoryBook;
using Game.FingerTutorials;

namespace Airport.Story;

/// <summary>
/// Base of the scenes that tell the story of the family's trip: the camera, the voice, the melody, the way back to the
/// story book and the pause. A scene places things; its controller tells what happens.
/// </summary>
abstract class StoryScene : SceneBuilder
{
    /// <summary>Half the height of the view, in units.</summary>
    protected virtual float CameraSize => 5;

    /// <summary>Two chapters play a theme of the airport.</summary>
    protected virtual bool HasStoryMusic => true;

    protected Camera View { get; private set; } = null!;

    protected sealed override void Build()
    {
        View = Camera(CameraSize, new(0xFFFFE7CA));
        View.Node.Add(new SmartAspectRatio { aspects = MiniGameScene.Aspects });
        Add("voice", new SoundEffectsController());
        Add("listeners", new Listeners());
        if (HasStoryMusic) Add("music", new SoundMusicController());
        Add("chapter", new BeginsChapter());
        BuildStory();
        BuildControls();
    }

    /// <summary>To the map the trip is one game. A chapter that counts as a game of its own says so as it starts.</summary>
    sealed class BeginsChapter : Component
    {
        protected override void OnWake() => GameProgress.Begin(Scenes.Scene10);
    }

    protected abstract void BuildStory();

    protected virtual void BuildControls()
    {
        Screen("Exit", 10).AddButton("game/hub/title/art/button_book", Leave, x: 78, y: -78, scale: 0.75f, name: "book", anchor: new(0, 1)).Node.Add(new ButtonClickSound());
        PauseCard.Add(Leave, new Vector2(-78, 78));
    }

    /// <summary>Back to the book. What the chapter does not need any more stays behind.</summary>
    static void Leave()
    {
        if (SceneLoader.IsLoadingLevel()) return;
        World.Current.Scenes.Active.All<IStoryChapter>().FirstOrDefault()?.DestroyItemsDelayed();
        MainMenuScene.Reopen();
        SceneLoader.SwitchToScene(Scenes.MainMenu);
    }

    /// <summary>In a chapter that one only watches stars burst under a finger, or whatever else it has.</summary>
    protected void AnswerTouch(Action<Node>? burst = null) => Add("touch", new AnswersTouch { burst = burst ?? Stars });

    /// <summary>A child that waits for long sees the hand drag what comes next, and hears once more what is wanted.</summary>
    /// <param name="next">The same thing until it is done: another one tells that the child has got on.</param>
    /// <param name="askAgain">null: things come and go by themselves, and the game knows when to ask.</param>
    /// <param name="patience">Seconds until the hand comes.</param>
    protected static void ShowDrags(DragGame game, Func<(DragGame_Child Thing, DragGame_Parent Goal)?> next, Action? askAgain = null, float patience = 12)
    {
        DragGame_Child? wanted = null;
        Routine? asking = null;
        game.Node.Add(new ShowsNextStep { patience = patience, next = Show });

        IEnumerator? Show(FingerSkeleton hand)
        {
            var step = next();
            if (wanted != step?.Thing)
            {
                wanted = step?.Thing;
                asking?.Stop();
                // a finger may rest on the screen, and nobody has looked whether it is done
                if (wanted != null && askAgain != null) asking = game.Run(AskingAgain.With(() => { if (next()?.Thing == wanted) askAgain(); }));
            }
            return step is var (thing, goal) ? hand.Drag(PictureOf(thing.Node), MiddleOf(goal.Node)) : null;
        }
    }

    static Node PictureOf(Node thing) => thing.GetBelow<Renderer>()?.Node ?? thing;

    /// <summary>Where a thing may be let go: somebody who takes it counts, too.</summary>
    static Vector2 MiddleOf(Node goal) =>
        goal.Get<Collider>() is { Size: not null } area ? goal.ToWorld(area.Centre) : PointingHand.PlaceOf(PictureOf(goal));

    static void Stars(Node place)
    {
        place.GoldStars().Play();
        AudioController.PlaySound("Syvenir", volume_override: Laughs.Loudness);      // somebody may speak
    }

    /// <summary>A cloud for what somebody thinks of. Lavender, so that white and blue things are seen on it.</summary>
    protected void Thought(Node parent, float size)
    {
        var cloud = Picture("cloud_base", "controls/speech_cloud", 0, -0.06f, 30, parent: parent);
        cloud.Size = size;
        cloud.Need<Sprite>().Colour = new(0xFFCFC6F5);
    }

    /// <summary>Somebody of <c>assets/people</c>, under the name by which the story knows them. All begin at order 0, and the controller sorts them.</summary>
    /// <param name="first">What they do at first; see <see cref="StoryMovements"/>.</param>
    protected PlayerController Member(string name, string costume, float x, float y, string first = "idle", float size = 1, bool facesLeft = false)
    {
        var node = Place(name, x, y);
        node.Size = size;
        node.Turn = facesLeft ? 180 : 0;
        var animator = node.Add(StoryMovements.Make(node.Add(new FigureRenderer(costume)), costume, first));
        node.Add(new Collider { Reach = 0 });
        node.Add(new Ticklish { animator = animator, laugh = Laughs.Of(costume) });
        return node.Add(new PlayerController
        {
            animPlayer = animator,
            playerType = costume switch
            {
                "loffa" => PlayerType.lOfa, "kavuk" => PlayerType.kavuk, "mother" => PlayerType.mama, "father" => PlayerType.pApa,
                "matilda" => PlayerType.nonWumpoCharacter, _ => PlayerType.other,
            },
        });
    }
}
