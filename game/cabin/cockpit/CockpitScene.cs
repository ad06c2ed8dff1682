/*
 * Builds the cockpit and hands its pieces to a CockpitGame, which runs the story. BuildGame places
 * the room, the two pilots and three overhead panels; BuildStory adds the radio and the thrust
 * lever. Each of these five parts starts with its collider and sign off, and CockpitPart switches
 * both on while the story waits for it. A subclass can replace the room, the story or the signs
 * and keep the panels as they are.
 */
namespace Airport.Cockpit;

/// <summary>A real cockpit: the child flips levers until all lamps are green, calls the tower, and at last pushes the big lever.</summary>
[SceneContent(Scenes.PreflightInspection, Folder = "cabin/cockpit")]
class CockpitScene : MiniGameScene
{
    /// <summary>The game goes on outside, comes back here, and ends with the take-off.</summary>
    public static readonly GameCard Card = new()
    {
        Scene = Scenes.PreflightInspection, AlsoReports = [Scenes.PreflightInspectionPlaneGeneralView, Scenes.Scene6_2],
        Level = 6, Coins = 30, Sign = "things/sign_cockpit",
    };

    /// <summary>
    /// Orders of drawing within a part. The pilots (3) and the seat arms (4) lie behind them, and
    /// the radio's frame (8) in front.
    /// </summary>
    const int back = 5, middle = 6, front = 7;

    protected override float CameraSize => 4.5f;

    protected override void BuildGame()
    {
        // The seat arms are left out here because they are drawn again at order 4, over the pilots
        // at 3. The duck and the cat come back as details of their own that react to the child.
        BuildRoom(Art("cockpit").Without("seat-arms", "duck", "cat-on-the-roof"));
        var details = Place("details");
        details.AddDetail("duck", Art("cockpit"), "quack", 1).Stirs();
        details.AddDetail("cat-on-the-roof", Art("cockpit"), "meow", 1);
        var captain = AddPerson("captain", PersonType.Mark, Place("captain", -4.8f, -3.9f), order: 3);
        var coPilot = AddPerson("co_pilot", PersonType.Louie, Place("co-pilot", 4.8f, -3.9f), order: 3, facesLeft: true);
        Picture("seat arms", Art("cockpit").Only("seat-arms"), order: 4);
        // The panels go in from left to right, because BuildStory takes them by index: 0 left, 1
        // centre, 2 right.
        Add("Game", BuildStory(captain, coPilot, BuildLevers("panel_power", -3.95f), BuildLevers("panel_hydraulics", 0), BuildKnobs("panel_fuel", 3.95f)));
    }

    protected virtual void BuildRoom(Picture room) => Picture("room", room);

    /// <summary>
    /// An override has to fill all required parts as well, and can call BuildRadio and
    /// BuildThrustLever for the last two.
    /// </summary>
    protected virtual CockpitGame BuildStory(PersonBase captain, PersonBase coPilot, params PreflightInspectionLeverPanel[] panels) => new GameCockpitPreflightInspectionController
    {
        view = View, pilot1 = captain, pilot2 = coPilot, leftPanel = panels[0], centerPanel = panels[1], rightPanel = panels[2],
        dispatcherPanel = BuildRadio(), tractionLever = BuildThrustLever(),
    };

    static PersonBase AddPerson(string costume, PersonType type, Node place, int order, float size = 1, bool facesLeft = false)
    {
        var person = PersonBase.Add(place, costume, type, order, size: size, facesLeft: facesLeft, first: AnimatorState.idel_sit);
        place.Add(new AnswersTap());
        return person;
    }

    PreflightInspectionMovingLeverPanel BuildLevers(string name, float x)
    {
        // One array places levers, lamps and end points, so an index means the same lever in each
        // of them. A panel is done after as many taps as it has levers, here three, and each tap
        // needs its lamp and its level.
        float[] places = [-0.46f, 0.38f, 1.22f];
        var panel = BuildPanel(name, x);
        // Each lever slides straight up by 0.6, from -0.62 to -0.02, since its end point has the
        // same x.
        return panel.Add(new PreflightInspectionMovingLeverPanel
        {
            sign = AddSign(panel, Art(name), 0.42f), lamps = AddLamps(panel, places), levels = AddLevels(panel, name, places.Length),
            levers = [.. places.Select(p => Picture("lever", p, -0.62f, front, parent: panel))],
            endPoints = [.. places.Select(p => Place("lever's end", p, -0.02f, panel))],
        });
    }

    PreflightInspectionRotatingLeverPanel BuildKnobs(string name, float x)
    {
        float[] places = [-0.42f, 0.17f, 0.76f, 1.35f];
        var panel = BuildPanel(name, x);
        // the knob stays, only its pointer turns
        foreach (float p in places) Picture("knob", Art("knob").Only("knob"), p, -0.36f, middle, parent: panel);
        // Here the levers are the pointers: they turn on the spot, so no end points are needed.
        return panel.Add(new PreflightInspectionRotatingLeverPanel
        {
            sign = AddSign(panel, Art(name), 0.42f), lamps = AddLamps(panel, places), levels = AddLevels(panel, name, places.Length),
            levers = [.. places.Select(p => Picture("pointer", Art("knob").Only("pointer"), p, -0.36f, front, parent: panel))],
        });
    }

    Node BuildPanel(string name, float x)
    {
        var panel = Picture(name, Art(name).Without("front"), x, 2.25f, back);
        Picture("front", Art(name).Only("front"), order: front, parent: panel);
        // Off until the story waits for this panel; otherwise taps would move levers before the
        // captain has asked.
        panel.Add(new Collider { Enabled = false });
        return panel;
    }

    /// <summary>
    /// In the order of the levers: the panel lights the lamp with the index of the lever that was
    /// moved.
    /// </summary>
    Sprite[] AddLamps(Node panel, float[] places) => [.. places.Select(p => Picture("lamp", p, 0.6f, middle, parent: panel).Need<Sprite>())];

    /// <summary>With each lamp the battery, the drop of oil or the tank on the panel gets fuller.</summary>
    Node[] AddLevels(Node panel, string name, int count) => [.. Enumerable.Range(1, count).Select(i =>
    {
        // The art counts from 1 and the array from 0: the first lever shows "level-1", the third
        // "level-3".
        var level = Picture("level", Art(name).Only("level-" + i).With("level-" + i), order: middle, parent: panel);
        level.On = false;
        return level;
    })];

    protected PreflightInspectionDispatcherPanel BuildRadio()
    {
        var radio = Place("radio", 0, -0.95f);
        Picture("dark screen", Art("radio").Only("screen:off"), order: back, parent: radio);
        var screen = Picture("bright screen", Art("radio").Only("screen:on"), order: middle, parent: radio);
        var glass = Place("glass", parent: radio);
        // Cuts the dispatcher off at the edge of the screen. The area is 2.3 wide and begins at
        // -1.15, so it is centred on the radio.
        glass.Add(new ClipArea { Area = new(-1.15f, -0.8f, 2.3f, 1.6f), Round = 0.2f });
        var dispatcher = AddPerson("dispatcher", PersonType.Hamster, Place("dispatcher", -0.1f, -1.85f, glass), order: 7, size: 0.62f);
        // The tap on the radio switches both on together, and HideDispatcher switches both off,
        // which leaves the dark screen behind them.
        dispatcher.Node.On = screen.On = false;
        Picture("frame", Art("radio").Only("frame"), order: 8, parent: radio);
        radio.Add(new Collider { Enabled = false, Size = new(2.6f, 1.9f) });
        return radio.Add(new PreflightInspectionDispatcherPanel { sign = AddSign(radio, Art("radio"), 0.6f), dispatcher = dispatcher, dispatcherBackground = screen });
    }

    protected PreflightInspectionTractionLever BuildThrustLever()
    {
        var place = Place("thrust lever", 0, -2.95f);
        Picture("slot", Art("thrust_lever").Only("slot"), order: back, parent: place);
        var lever = Picture("lever", Art("thrust_lever").Only("lever"), order: middle, parent: place);
        // The collider sits on the fixed place and not on the lever, so the area to tap stays
        // where it is while the lever moves.
        place.Add(new Collider { Enabled = false, Size = new(1.6f, 1.2f) });
        return place.Add(new PreflightInspectionTractionLever { sign = AddSign(place, Art("thrust_lever"), 1), lever = lever, endPoint = Place("lever's end", 0, 0.4f, place) });
    }

    /// <summary>Shows where to tap: a hand.</summary>
    /// <param name="size">A close view makes it bigger again.</param>
    protected virtual Node AddSign(Node part, Picture look, float size)
    {
        var finger = Place("finger", parent: part);
        finger.Size = size;
        finger.On = false;
        // CockpitPart looks for this component: a sign that has it jumps to the next lever after
        // each tap, and one without it stays where it was put.
        finger.Add(new SkeletonFinger { FingerAnimation = SkeletonFingerAnimation.Tap });
        return finger;
    }
}
