using Airport.Cabin;

namespace Airport.OutsideInspection;

/// <summary>The big plane from outside: flaps wave when they are tapped, and four engines start with white puffs.</summary>
[SceneContent(Scenes.PreflightInspectionPlaneGeneralView, Folder = "cabin/outside_inspection")]
class OutsideInspectionScene : MiniGameScene
{
    /// <summary>A flap is drawn in so many positions to each side of its rest.</summary>
    const int positions = 3;

    /// <summary>All its parts hang on it.</summary>
    protected Node Plane { get; private set; } = null!;

    /// <summary>Parts of the plane are built from the back to the front.</summary>
    int order = 10;

    protected override float CameraSize => 4.5f;

    protected override void BuildGame()
    {
        BuildField();
        Place("details").AddDetail("cat-on-the-roof", Art("apron"), "meow", 1);
        Plane = Place("plane");
        BuildPart("shadow");
        var farElevator = BuildFlap("elevator-far");
        BuildPart("tail-far");
        var engine4 = BuildEngine(4);
        var engine3 = BuildEngine(3);
        var farAileron = BuildFlap("aileron-far", up: false);       // it goes down while the near one goes up
        BuildPart("wing-far", "wheels", "fin");
        var rudder = BuildFlap("rudder");
        engine3.smoke.Order = engine4.smoke.Order = order++;
        BuildPart("body", "windows", "cockpit");
        Plane.AddDetail("face", Art("plane"), "horn_double", order++);
        var engine2 = BuildEngine(2);
        var engine1 = BuildEngine(1);
        var nearAileron = BuildFlap("aileron-near");
        BuildPart("wing-near");
        var nearElevator = BuildFlap("elevator-near");
        BuildPart("tail-near");
        engine1.smoke.Order = engine2.smoke.Order = order;

        Add("Game", BuildStory([engine1, engine2, engine3, engine4],
            BuildSurface("elevators", [nearElevator, farElevator], new(-5.8f, 0.3f), new(-3.6f, 0.3f), new(-1.6f, 2.2f), new(-2.4f, 2.9f), new(-5, 1.8f)),
            BuildSurface("ailerons", [nearAileron, farAileron], new(-4, -1.7f), new(-2.9f, -1.9f), new(0.8f, 1.4f), new(0.8f, 3.4f), new(-0.5f, 3.4f), new(-4, -0.9f)),
            BuildSurface("rudder", [rudder], new(-5.3f, 1.5f), new(-3.9f, 1.5f), new(-3.9f, 4.4f), new(-5.3f, 4.4f))));
    }

    protected virtual void BuildField()
    {
        Picture("apron", Art("apron").Without("clouds", "cat-on-the-roof"));
        BuildClouds();
    }

    protected void BuildClouds(int order = 0) =>
        Picture("clouds", Art("apron").Only("clouds"), -0.3f, order: order).MoveXTo(0.6f, 40).With(Eases.InOutSine).Loop(-1, LoopKind.BackAndForth);

    protected virtual OutsideInspectionGame BuildStory(PreflightInspectionEngine[] engines, params PreflightInspectionFlightControlSurface[] surfaces) => new GamePlanePreflightInspectionController
    {
        view = View, engines = engines, viewOfEngines = ViewOf("ailerons"), elevators = surfaces[0], ailerons = surfaces[1], rudder = surfaces[2],
        finger = BuildFinger(),
    };

    /// <summary>The close view of a part.</summary>
    protected virtual (Vector2 Place, float Size) ViewOf(string part) => part switch
    {
        "elevators" => (new(-3.7f, 1.6f), 1.75f),
        "rudder" => (new(-3.9f, 2.65f), 2),
        _ => (new(0.25f, 0.45f), 3.2f),
    };

    Node BuildPart(params string[] groups) => Picture(groups[0], Art("plane").Only(groups), order: order++, parent: Plane);

    /// <summary>The golden edge of a part that waits for a tap.</summary>
    Node BuildGlow(string part)
    {
        var glow = Picture(part + " glow", Art("plane").Only(part + ":glow").With(part + ":glow"), order: order++, parent: Plane);
        glow.On = false;
        LetGlow(glow);
        return glow;
    }

    /// <summary>It comes and goes softly.</summary>
    protected virtual void LetGlow(Node glow)
    {
        var look = glow.Need<Sprite>();
        glow.Add(new Animator { First = "glows", States = new() { ["glows"] = new() { Seconds = 1.2f, Loop = true, Show = t => look.Alpha = 0.75f + 0.25f * MathF.Cos(t * MathF.Tau) } } });
    }

    /// <summary>"Start" lets it wave to both sides, twice.</summary>
    (Node Glow, Animator Flap) BuildFlap(string name, bool up = true)
    {
        var glow = BuildGlow(name);
        Picture[] looks = [.. Enumerable.Range(0, 2 * positions + 1).Select(i => Art("plane").Only($"{name}:{i}").With($"{name}:{i}"))];
        var flap = Picture(name + " flap", looks[positions], order: order++, parent: Plane);
        var look = flap.Need<Sprite>();
        void Wave(float t)
        {
            float swing = MathF.Sin(t * 2 * MathF.Tau);
            look.Picture = looks[positions + (int)MathF.Round(positions * (up ? swing : -swing))];
        }
        return (glow, flap.Add(new Animator { First = "rests", States = new() { ["rests"] = new(), ["waves"] = new() { Seconds = 1.8f, Next = "rests", Show = Wave } } }.On("Start", "waves")));
    }

    /// <summary>Near and far flap are one thing to tap.</summary>
    PreflightInspectionFlightControlSurface BuildSurface(string name, (Node Glow, Animator Flap)[] flaps, params Vector2[] outline)
    {
        var surface = Place(name, parent: Plane);
        var (view, size) = ViewOf(name);
        surface.Add(new Collider { Enabled = false, Points = outline });
        return surface.Add(new PreflightInspectionFlightControlSurface
        {
            glows = [.. flaps.Select(f => f.Glow)], animators = [.. flaps.Select(f => f.Flap)],
            CameraSmallTransform = Place("view of " + name, view.X, view.Y), CameraSmallOrthoSize = size,
        });
    }

    PreflightInspectionEngine BuildEngine(int number)
    {
        string name = "engine-" + number;
        bool near = number <= 2;
        var glow = BuildGlow(name);
        var engine = BuildPart(name);
        engine.Add(new Collider { Enabled = false });
        var fan = engine.AddFan(Art("plane"), number, near ? new(0.33f, 0.68f) : new(0.28f, 0.58f), order++, tilt: -9.6f);
        return engine.Add(new PreflightInspectionEngine
        {
            engineOrderNumber = (PreflightInspectionEngineOrderNumber)(number - 1), glow = glow, animator = fan,
            smoke = engine.AddSmoke(Art("plane"), number, size: 0.95f, rate: 6, order),
        });
    }

    Node BuildFinger()
    {
        var finger = Place("finger");
        finger.Size = 0.55f;        // close views make it bigger
        finger.On = false;
        finger.Add(new SkeletonFinger { FingerAnimation = SkeletonFingerAnimation.Tap });
        return finger;
    }
}
