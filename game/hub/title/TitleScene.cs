/*
 * Puts together the title screen and hands its parts to the components that bring it to life. The
 * hall is cut into layers from one picture so that the plane, the strollers and the visitors can
 * pass between them. Sandbox starts its own traffic, while the visitors at the ticket desk wait
 * until MainSceneController starts them, at once or after the greeting. BuildControls comes last
 * because its buttons need that controller: each click stops the greeting.
 */
using MainMenuBG;
using ZUB.SceneManagement;

namespace Airport.Title;

/// <summary>The first thing that a player sees: a busy airport hall, the name of the game, and Loffa who says hello.</summary>
[SceneContent(Scenes.MainScene, Folder = "hub/title")]
sealed class TitleScene : SceneBuilder
{
    protected override void Build()
    {
        // wide windows show the whole hall
        Camera(5).Node.Add(new SmartAspectRatio { aspects = MiniGameScene.Aspects });
        BuildHall();
        Add("Backdrop", BuildSandbox());
        Add("Ticket desk", BuildTicketDesk());

        var stewardess = Bystander("stewardess", -6.6f, -2.3f, 0.8f, "Idle_Mama_Wumpo");
        // As a child of the stewardess the suitcase follows her to the sorting layer that
        // MainSceneController sets in OnWake.
        Picture("suitcase", new Picture("things/suitcase_small").Tinted(new(0xFFFF6B5E)), 0.9f, -0.1f, parent: stewardess.Node).Size = 0.75f;
        var loffa = PersonBase.Add(Place("loffa", -1.7f, -3.2f), "loffa", PersonType.Wumpo, 10, first: AnimatorState.idel);
        // Matilda's animator starts disabled; the controller enables it when its opening routine
        // runs.
        var title = Add("Title", new MainSceneController
        {
            LoffaAnimator = loffa, logotype = BuildLogo(), endPoint_logo = Place("logo's place", -1, 3.1f),
            Stewardess = stewardess, Dog = Bystander("archie", -4.7f, -3.65f, 0.8f, "sit_floor"),
            Jiraff = Bystander("matilda", 3.15f, -1.35f, 0.8f, "Idle_Papa_Wumpo", on: false),
        });
        BuildControls(title);
    }

    void BuildHall()
    {
        // The plane goes by between what is outside and the walls. Parts that lie far apart are sprites of their own:
        // one image of them all would be as large as the hall.
        Hall("outside", 0, without: ["clouds", "balloon"]);
        // Clouds and balloon are left out of "outside" and drawn as nodes of their own, so that
        // they can drift without a still copy behind them.
        Node clouds = Hall("clouds", 0), balloon = Hall("balloon", 0);
        foreach (string part in new[] { "side-wall", "floor" }) Hall(part, 2);
        Hall("desk", 4, without: ["cat"]);
        // This node is the point around which the cat breathes: the tween below stretches the cat
        // from here and not from the middle of the hall.
        var cat = Place("sleeping cat", 5.4f, 3.5f);
        Hall("cat", 4, cat);
        foreach (string part in new[] { "wall", "clock", "teddy", "palm" }) Hall(part, 5);
        Hall("foreground", 20);

        // small things that never stop
        Sway(clouds.MoveXTo(0.9f, 30));
        Sway(balloon.MoveYTo(-0.25f, 5));
        Sway(cat.ScaleTo(new(1, 1.05f), 1.6f));
    }

    Node Hall(string part, int order, Node? parent = null, string[]? without = null)
    {
        var node = Picture(part, new Picture(Art("hall").File).Only(part).Without(without ?? []), order: order, parent: parent);
        // The parts share one picture and fit together at the world's origin. Setting the world
        // position also undoes the offset of a parent, as with the cat.
        node.Position = default;
        return node;
    }

    static void Sway(Tween tween) => tween.With(Eases.InOutSine).Loop(-1, LoopKind.BackAndForth);

    Sandbox BuildSandbox()
    {
        const float far = -1.25f, near = -1.65f;
        var plane = Picture("plane", "game/hub/airfield/art/plane_08", order: 1);
        plane.Size = 0.9f;
        Picture("shadow", "things/plane_shadow", y: -1.05f, parent: plane);
        // The two digits in the name give plane_01 to plane_11. None is filtered out of the
        // visitors' skins, so it cannot be drawn as a costume.
        return new()
        {
            plane = plane.Get<Sprite>()!,
            startPoint = Place("plane left", -12, 0.4f), finishPoint = Place("plane right", 6, 0.4f),
            skins_plane = [.. Enumerable.Range(1, 11).Select(i => new Picture($"game/hub/airfield/art/plane_{i:00}"))],
            path1 = Places("far round", new(0.4f, far), new(-3.8f, far), new(-5.2f, far), new(-3.5f, far), new(0.6f, far), new(2.3f, far)),
            path2 = Places("near round", new(2.1f, near), new(0.7f, near), new(-3.4f, near), new(-4.9f, near), new(-3.7f, near), new(0.3f, near)),
            person = Stroller("fox"), person2 = Stroller("pig"),
            skinsVisitor = [.. Enum.GetValues<visitorSkins>().Where(s => s != visitorSkins.None)],
        };
    }

    /// <summary>
    /// The movement is passed in as an AntPerson so that Get finds it on the person; Sandbox steers
    /// the strollers through it.
    /// </summary>
    AntPerson Stroller(string costume) =>
        PersonBase.Add(Place(costume), costume, PersonType.Fox, 6, size: 0.4f, movement: new AntPerson()).Get<AntPerson>()!;

    VisitorsLife BuildTicketDesk()
    {
        // Order 3 puts the seller behind the desk, which has 4; the visitors, with 8, stand in
        // front of it.
        var seller = PersonBase.Add(Place("seller", 5.25f, -1.96f), "cashier", PersonType.Josie, 3, size: 0.8f, first: AnimatorState.Idle);
        PersonBase first = Visitor("first visitor"), second = Visitor("second visitor");
        Node wait = Place("visitors wait here", 8.1f, -2.75f), desk = Place("visitors stand here", 7.25f, -2.75f);
        // KeepsInSight takes the smaller of the own place and the window's right edge less the
        // margin. With the edge at 8 this one moves from 8.1 to 7.6 while the desk's stays at
        // 7.25; with the edge at 7 they stand at 6.6 and 6.5. The smaller margin here keeps the
        // waiting place to the right of the desk's.
        wait.Add(new KeepsInSight { margin = 0.4f });
        desk.Add(new KeepsInSight { margin = 0.5f });
        return new()
        {
            visitor_first = first, visitor_second = second, wumpo_seller = seller,
            startPointForVisitor = Place("visitors come from here", 11.8f, -3), middlePointForVisitor = wait, pointForVisitor = desk,
            bilet_visitor_first = Ticket(Hand(first, "hand_far")), bilet_visitor_second = Ticket(Hand(second, "hand_far")),
            bilet_seller = Ticket(Hand(seller, "hand_near")), bilet_table = Ticket(Place("ticket's place", 6.2f, -0.8f)),
        };
    }

    PersonBase Visitor(string name)
    {
        var visitor = PersonBase.Add(Place(name, 11.8f, -3), "panda_mama", PersonType.Mama, 8, size: 0.72f, facesLeft: true);
        visitor.Get<PersonMovement>()!._speed = 1;
        return visitor;
    }

    static Node Hand(PersonBase person, string bone) => person.Get<FigureRenderer>()!.Bone(bone);

    Node Ticket(Node holder)
    {
        var ticket = Picture("ticket", new Picture("things/ticket").Tinted(new(0xFFFF6B5E)), order: 7, parent: holder);
        ticket.Size = 0.35f;
        ticket.On = false;
        return ticket;
    }

    /// <summary>Somebody who belongs to the hall and does one thing all the time.</summary>
    Animator Bystander(string costume, float x, float y, float size, string movement, bool on = true)
    {
        var node = Place(costume, x, y);
        node.Size = size;
        var figure = node.Add(new FigureRenderer(costume));
        // Only the animator is switched by the flag; the node itself stays on.
        return node.Add(new Animator { Enabled = on, First = movement, States = { [movement] = new() { Loop = true, OnEnter = () => figure.Play(movement) } } });
    }

    Node BuildLogo()
    {
        // The logo starts at 8 and the controller lowers it to 3.1. Only its height is moved, so
        // the x here is the one that counts.
        var logo = Place("logo", -1, 8);
        var sign = logo.Add(new Sprite { Layer = "UI", Order = 50 });
        var sheet = Place("name", parent: logo);
        sheet.Add(new Canvas { InWorld = true });
        // The label lies one order above the sign, and GameLogo empties it when the sign's picture
        // already carries the name.
        var words = sheet.AddFrame("words", 560, 210, 0, -5)
            .Add(new Label("", new() { Size = 140, Title = true, BestFit = true, Colour = new(0xFFFF6B5E) }) { Layer = "UI", Order = 51 });
        logo.Add(new GameLogo { sign = sign, words = words });
        return logo;
    }

    void BuildControls(MainSceneController title)
    {
        var screen = Screen("Screen", 10);
        Button("button_play", Scenes.MapNew, "play", 216, -356).Add(new ThrobbingButton());
        // The button shows only when the scene it leads to is built.
        Button("button_book", Scenes.MainMenu, "story", -97, 97, new(1, 0)).On = SceneBook.IsBuilt(Scenes.MainMenu);
        SettingsCard.Add(new(97, 97));
        Add("Quit question", new QuitMenu());
        var spot = screen.AddFrame("for developers", 90, 90, 45, -45, anchor: new(0, 1));
        spot.Add(new Image { Colour = SkiaSharp.SKColors.White.WithAlpha(1) });
        spot.Add(new HiddenInformation());

        Node Button(string picture, Scenes target, string name, float x, float y, Vector2? anchor = null)
        {
            var button = screen.AddButton(Art(picture), x: x, y: y, name: name, anchor: anchor);
            // StopGreeting ends the title's routines as well as the voice, so no new invitation
            // begins while the scene changes.
            button.Clicked.Add(title, title.StopGreeting);
            button.Node.Add(new ButtonClickSound());
            button.Node.Add(new GoToSceneButton { target = target });
            return button.Node;
        }
    }
}
