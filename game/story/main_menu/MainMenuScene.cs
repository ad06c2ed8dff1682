using Airport.Story;
using Game.FingerTutorials;
using SkiaSharp;
using ZUB.Localization;
using ZUB.SceneManagement;

namespace Airport.StoryBook;

/// <summary>The story as a picture book on a table, with a button for each chapter.</summary>
[SceneContent(Scenes.MainMenu, Set = ContentSet.Story, Folder = "story/main_menu")]
sealed class MainMenuScene : StoryScene
{
    /// <summary>On the pages, in pixels from the middle of the book.</summary>
    static readonly (string Name, Scenes Scene, Vector2 Place)[] chapters =
    [
        ("ticket", Scenes.Scene1, new(-580, 45)), ("bag", Scenes.Scene5, new(-200, 75)), ("plane", Scenes.Scene7, new(200, 75)), ("photo", Scenes.Scene9, new(580, 45)),
        ("hanger", Scenes.ShopScene, new(-650, -205)),        // beside the path: clothes are no part of the journey
    ];

    /// <summary>The chapters of a journey, and where the one that comes next is kept.</summary>
    const int journey = 4;
    const string nextChapter = "StoryNextChapter";
    /// <summary>The one that was opened last; null: that was no part of the journey, or has come to its end on the map.</summary>
    static readonly PerRun<int?> opened = new();

    [StartUp(StartPhase.BeforeFirstScene)]
    static void Begin() => SceneLoader.OnSceneLoaded += (_, to) => { if (to == Scenes.MapNew) opened.Value = null; };

    /// <summary>A child has left in the middle, and finds the same chapter next.</summary>
    internal static void Reopen()
    {
        if (opened.Value is { } chapter) World.Current.Saved.Set(nextChapter, chapter);
    }

    protected override void BuildStory()
    {
        Picture("story_book", order: -10);
        View.Node.Place = new(0, 6);

        // from so far outside that all arrive together, just after the view
        Runner("Wumpo_papa", "father", "PapaWayPoint", from: -22.8f, new(-3.5f, -4.35f));
        Runner("Lofa", "loffa", "LofaWayPoint", from: -20.6f, new(-1.25f, -4.6f));
        Runner("Kavuk", "kavuk", "KavukWayPoint", from: -18.8f, new(0.65f, -4.6f));
        Runner("Wumpo_mama", "mother", "MamaWayPoint", from: -17, new(2.65f, -4.35f));
        View.Node.Add(new global::MainMenu { canvas = BuildChapters(BuildWay()) });
    }

    void Runner(string name, string costume, string wayPoint, float from, Vector2 to)
    {
        Member(name, costume, from, to.Y, size: 0.8f);
        Place(wayPoint, to.X, to.Y);
    }

    /// <summary>Dots on the path, one before the first chapter and four between two.</summary>
    MenuWay BuildWay()
    {
        var way = Place("way");
        Vector2[] dots =
        [
            new(-7.25f, 0.2f), new(-4.6f, 0.3f), new(-4.1f, 0.2f), new(-3.6f, 0.3f), new(-3.2f, 0.55f), new(-0.8f, 0.65f), new(-0.27f, 0.5f),
            new(0.27f, 0.5f), new(0.8f, 0.65f), new(3.2f, 0.55f), new(3.6f, 0.3f), new(4.1f, 0.2f), new(4.6f, 0.3f),
        ];
        for (int i = 0; i < dots.Length; i++) Picture("dot " + i, Art("dot"), dots[i].X, dots[i].Y, 5, parent: way).On = false;
        return way.Add(new MenuWay());
    }

    /// <summary>They lie on the pages, so they are part of the world. A chapter that is not written yet has no button.</summary>
    Animator BuildChapters(MenuWay way)
    {
        const float seconds = 1.2f;
        var pages = Place("canvas");
        pages.HoldControls(order: 10);
        var buttons = chapters.Where(c => SceneBook.IsBuilt(c.Scene)).Select((chapter, i) =>
        {
            var button = pages.AddButton(Art("button_" + chapter.Name), x: chapter.Place.X, y: chapter.Place.Y, name: chapter.Name).Node;
            button.Add(new ButtonClickSound());
            button.Add(new ChapterButton { target = chapter.Scene, number = i });
            return button;
        }).ToArray();
        buttons[Math.Clamp(World.Current.Saved.GetInt(nextChapter), 0, journey - 1)].Add(new FingerTutorial()).DelayedShowAndRepeat(10);

        return pages.Add(new Animator
        {
            First = "hidden",
            States =
            {
                ["hidden"] = new() { Show = _ => Appear(0) },
                ["MenuAnimationNew"] = new() { Seconds = seconds, Show = t => Appear(t * seconds), Events = [(0, () => way.ShowPath(0.15f))] },
            },
        });

        void Appear(float time)
        {
            for (int i = 0; i < buttons.Length; i++) buttons[i].Size = Math.Max(0.001f, Eases.OutBack(Math.Clamp((time - 0.22f * i) / 0.5f, 0, 1)));
        }
    }

    /// <summary>A chapter in the middle needs to know where the journey goes.</summary>
    sealed class ChapterButton : GoToSceneButton
    {
        public required int number;

        public override void Click(Touch eventData)
        {
            if (target != Scenes.Scene1) Destinations.DrawIfNone();
            opened.Value = number < journey ? number : null;
            if (number < journey) World.Current.Saved.Set(nextChapter, (number + 1) % journey);     // after the photo a new journey begins
            base.Click(eventData);
        }
    }

    protected override void BuildControls()
    {
        var screen = Screen("Controls", 10);
        var home = screen.AddButton("controls/button_home", x: 78, y: -78, scale: 0.75f, name: "home", anchor: new(0, 1)).Node;
        home.Add(new ButtonClickSound());
        home.Add(new GoToSceneButton { target = Scenes.MainScene });
        home.Add(new SwitchBackToScene { target_scene = Scenes.MainScene });
        var languages = BuildLanguages(screen);
        screen.AddButton(Art("button_flag"), languages.ShowPanel, x: -84, y: -84, scale: 0.68f, name: "flag", anchor: Vector2.One).Node.Add(new ButtonClickSound());
    }

    /// <summary>A slip with the flags waits behind the right edge.</summary>
    LangPanel BuildLanguages(Node screen)
    {
        const float hidden = 200, way = 370, y = -390;
        var slip = screen.AddFrame("languages", 300, 430, hidden, y, anchor: Vector2.One);
        slip.Add(new Image(Art("language_panel")) { OwnSize = true });
        var languages = LangButton.Offered;
        // of a third one a part is seen, so that everybody finds the rest
        var (first, step) = languages.Length > 2 ? (100, 150) : (130, 170);
        var list = slip.AddFrame("list", 300, 390);
        list.Add(new Image { Colour = SKColors.White.WithAlpha(1) });
        var flags = list.AddFrame("flags", 300, Math.Max(390, 2 * first + step * (languages.Length - 1)));
        flags.Add(new ToggleGroup());
        list.Add(new ScrollView { Content = flags }).VerticalPosition = 1;
        slip.AddFrame("choice").Add(new LangButton
        {
            lang_array = languages, toggles_parrent = flags, toggle_template = new("flag", node => BuildFlag(node, first - 20 + step * node.SiblingIndex)),
        });
        slip.Add(new Animator { States = { ["LangPanelIn"] = Slides(t => Eases.OutBack(t)), ["LangPanelOut"] = Slides(t => 1 - t) } });
        return slip.Add(new LangPanel());

        AnimatedState Slides(Func<float, float> share) => new() { Seconds = 0.4f, Show = t => slip.NeedFrame().Position = new(hidden - way * share(t), y) };
    }

    static LangToggle BuildFlag(Node node, float down)
    {
        Vector2 size = new(176, 132);
        var frame = node.NeedFrame();
        (frame.Size, frame.Anchor, frame.Position) = (size, new(0.5f, 1), new(0, -down));
        node.Add(new Image());
        var mark = node.AddFrame("chosen", size.X, size.Y);
        mark.Add(new Image(new Picture("framework/flag_English").Only("chosen")) { TakesTouch = false });
        node.Add(new Toggle { Mark = mark });
        node.Add(new ButtonClickSound());
        return node.Add(new LangToggle());
    }
}
