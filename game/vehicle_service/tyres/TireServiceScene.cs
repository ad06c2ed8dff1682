using System.Numerics;
using Airport;
using Airport.VehicleService;
using Engine;
using Game.GUI;
using Game.Hints;
using Game.Scripts;
using Game.UI;
using timBOtak.Components;
using timBOtak.Components.Cameras;
using ZUB;

namespace Game.TireService;

/// <summary>An open hangar: a plane with a bad front wheel, a jack, bolts, a wrench and a compressor.</summary>
[SceneContent(Scenes.TireService, Folder = "vehicle_service/tyres")]
sealed class TireServiceScene : ServiceScene
{
    /// <summary>Orders, back to front. The pale sheet lies over all that is behind the wheel.</summary>
    const int plane = 10, jack = 20, sheet = 25, tyre = 27, rim = 28, wrench = 40, people = 45, tray = 50;

    /// <summary>Half the height of the view at the wheel; what hangs there is shown as much smaller.</summary>
    const float near = 1.7f, nearly = near / 5;
    const float floor = -3;

    static readonly BoltType[] shapes = Enum.GetValues<BoltType>();
    static string Name(BoltType shape) => shape == BoltType.Circle ? "round" : shape.ToString().ToLowerInvariant();

    protected override void BuildGame()
    {
        Picture("hangar");
        var camera = View.Node.Add(new CameraController { _movable = View.Node.Add(new Movable()) });
        var screen = Screen("Tools");
        var manometer = BuildGauge(screen);
        var (airplane, axle) = BuildPlane(manometer);
        var wheel = BuildWheel(axle);
        var cameras = BuildViews(camera, axle, wheel);

        var (jackRemote, jackPanel, jackHand) = BuildRemote(screen, "jack remote", TargetObject.Jack);
        var (airRemote, airPanel, airHand) = BuildRemote(screen, "compressor remote", TargetObject.Compressor);
        var jacks = Add("jack control", new JackController { _jack = BuildJack(), _jackPosition = airplane.Node.Find("jack stands")!, _remoteControl = jackRemote, _controlPanel = jackPanel });
        var wrenches = BuildWrench();
        var air = Add("compressor control", new CompressorController
        {
            _compressor = BuildCompressor(manometer), _compressorPosition = axle.Find("compressor stands")!, _remoteControl = airRemote, _controlPanel = airPanel,
        });
        var (boltPanel, spares) = BuildBoltTray(wheel.Bolts);
        var (guide, cloud) = BuildGuide(screen);

        var planes = Add("plane control", new AirplaneController
        {
            _plane = airplane, _planeRepairPosition = Place("plane stops", 2.4f, floor), _planeFinishPosition = Place("plane leaves", -19, floor),
            _brokenWheel = wheel.Broken, _newWheel = wheel.Whole, _bolts = [.. wheel.Bolts], _uIBolts = spares,
        });
        Add("Game", new TireServiceManager
        {
            _cameraManager = cameras, _airplaneController = planes, _jackController = jacks, _wrenchController = wrenches, _compressorController = air,
            _worker_1 = BuildWorker("worker 1", "worker", "bent", axle, Place("old wheel leaves", 12, floor)),
            _worker_2 = BuildWorker("worker 2", "worker_tall", "good", axle, Place("workers come", -12, floor)),
            _characterHint = guide, _boltPanel = boltPanel,
        });

        var hints = Add("hints", new HintController
        {
            _cloudHint = cloud, _hints = [Swells(jacks.Jack.Node), wrenches.Wrench._hint, Swells(air.Compressor.Node)], _boltHints = [.. spares.Select(s => Swells(s.Node))],
        });
        var hands = Add("hands", new TutorialController
        {
            _hintController = hints, _tutorials = [jackHand, wrenches.Wrench._tutorial, airHand], _boltTutorials = [.. spares.Select(s => s.Node.Need<FingerTutorial>())],
        });
        Add("Help", new TutorialManager
        {
            _hintController = hints, _tutorialController = hands, _jackController = jacks, _jackTarget = (jackRemote._up.Node, jackRemote._down.Node),
            _wrenchController = wrenches, _boltsPanel = boltPanel, _uIBolts = spares, _compressorController = air, _compressorTarget = (airRemote._up.Node, airRemote._down.Node),
        });
        Add("Sounds", new SoundManager
        {
            _jackController = jacks, _wrenchController = wrenches, _compressorController = air, _boltsPanel = boltPanel, _bolts = wheel.Bolts, _uIBolts = spares, _cloudHint = cloud,
        });
        WinDisplay();
    }

    static Hint Swells(Node thing) => thing.Add(new Hint { _loops = 2, _animationParameter = 1.12f, _duration = 0.6f });

    // ---- the plane

    Picture PlaneLook(Look look, bool happy)
    {
        string shape = ":" + look.Shape;
        return Art("plane").Tinted(look.Paint).Without("shadow", "wheels", "far-wheel")
            .With("tail" + shape, "body" + shape, "belly" + shape, "stripe" + shape, happy ? "face:happy" : "face:sad");
    }

    Picture Tyre(string look) => Art("wheel").Only("tyre:" + look).With("tyre:" + look);

    /// <summary>It faces left. Its 0/0 is the ground under the rear wheels, about which the jack tilts it.</summary>
    (Airplane, Node Axle) BuildPlane(Manometer manometer)
    {
        const float rearAxle = 0.72f;
        var whole = Art("plane");
        var root = Place("plane", 19, floor);
        Picture("shadow", whole.Only("shadow"), order: plane - 1, parent: root).Add(new Upright());
        Picture("far wheel", whole.Only("far-wheel"), order: plane - 1, parent: root);
        var rear = Place("rear wheel", 0, rearAxle, root);
        Picture("tyre", whole.Only("wheel-rear"), 0, -rearAxle, plane + 1, parent: rear);
        rear.Add(new Rolls { radius = rearAxle });
        Place("jack stands", -2.15f, 1.4f, root);

        // everything but the rear wheels turns about their axle
        var nose = Place("nose", 0, rearAxle, root);
        var body = Place("body", parent: nose);
        var look = Picture("look", PlaneLook(Look.All[0], happy: false), 0, -rearAxle, plane, parent: body).Get<Sprite>()!;
        var axle = Place("front axle", -4.24f, 0.18f, body);
        axle.Add(new Upright());
        var front = Picture("front tyre", Tyre("good"), order: tyre, parent: axle).Get<Sprite>()!;
        front.Node.Add(new Rolls { radius = 0.9f, endsUpright = true });
        return (root.Add(new Airplane
        {
            _skeletonAnimation = root.Add(BuildMovements(body, front.Node)), _slot = front, Tyre = Tyre, nose = nose, body = look, PlaneLook = PlaneLook, _manometer = manometer,
        }), axle);
    }

    /// <summary>How it rides, brakes and stands, each with a sound, a bent and a soft wheel, and how it feels the air that comes and goes.</summary>
    static Animator BuildMovements(Node body, Node tyre)
    {
        var states = new Dictionary<string, AnimatedState>();
        void Rocks(string name, float seconds, float angle) =>
            states[name] = new() { Seconds = seconds, Loop = true, Show = t => body.LocalAngle = angle * MathF.Sin(t * MathF.Tau) };
        void Nods(string name, float seconds, float angle, float swells = 0) => states[name] = new()
        {
            Seconds = seconds,
            Show = t =>
            {
                body.LocalAngle = angle * (1 - t) * MathF.Sin(2 * t * MathF.Tau);
                tyre.Size = 1 + swells * MathF.Sin(t * MathF.PI);
            },
        };
        foreach (var (wheel, rides, rocks, brakes) in new[] { ("", 0.5f, 0.4f, 1.6f), ("Broken", 0.6f, 1.6f, 2.4f), ("Flat", 0.7f, 0.9f, 2) })
        {
            Rocks("Riding" + wheel, rides, rocks);
            Nods("Stopping" + wheel, 0.9f, brakes);
            Rocks("Idle" + wheel, 3, 0.25f);
        }
        Rocks("IdleBrokenFrontWheel", 3, 0.4f);
        for (int step = 1; step <= 3; step++)
        {
            Nods("PumpUpFrontWheel" + step, 0.8f, -1.5f, swells: 0.1f);
            Nods("PumpUpFrontWheelFailed" + step, 0.8f, 1.5f);
        }
        return new() { First = "Riding", States = states };
    }

    /// <summary>The rim with its four holes, and a bolt in each.</summary>
    (Node Whole, Node Broken, Bolt[] Bolts) BuildWheel(Node axle)
    {
        const float fromMiddle = 0.29f;
        var look = Art("wheel");
        var wheel = Place("Wheel", parent: axle);
        wheel.On = false;
        Node Rim(string name, string state)
        {
            var part = Picture(name, look.Only("rim:" + state).With("rim:" + state), order: rim, parent: wheel);
            part.On = false;
            return part;
        }
        var ground = Place("bolts fall to", 0, -2.4f, wheel);
        (int X, int Y)[] corners = [(1, 1), (-1, 1), (-1, -1), (1, -1)];
        var bolts = shapes.Select((shape, i) =>
        {
            var art = Art("bolt_" + Name(shape));
            var node = Place("bolt " + Name(shape), parent: Place("hole " + Name(shape), fromMiddle * corners[i].X, fromMiddle * corners[i].Y, wheel));
            node.Add(new Collider { Radius = 0.22f });
            var body = Picture("body", art.Only("body"), order: rim + 3, parent: node);
            var head = Picture("head", art.Only("head"), order: rim + 4, parent: node);
            var stars = Picture("star_burst", order: rim + 5, parent: node);
            stars.Add(new PopsAndFades());
            stars.On = false;
            return node.Add(new Bolt { _type = shape, _effect = stars, _head = head, _body = body, _hidePosition = ground });
        }).ToArray();
        return (Rim("new wheel", "good"), Rim("broken wheel", "bent"), bolts);
    }

    /// <summary>Near the wheel there is a pale sheet behind it and a magnifying glass around it.</summary>
    CameraManager BuildViews(CameraController camera, Node axle, (Node Whole, Node Broken, Bolt[] Bolts) wheel)
    {
        var focus = Picture("focus", order: sheet, parent: axle).Get<Sprite>()!;
        var ring = Place("ring", parent: axle);
        ring.Add(new Upright { size = 1 });
        var frame = Place("frame", parent: ring);
        Picture("magnifier", order: rim + 2, parent: frame).Size = 0.325f;

        // the end of the compressor's hose reaches the valve of small and of big wheels
        var valve = Place("valve", -0.8f, -0.42f, axle);
        valve.Add(new Upright { size = 1 });
        Place("compressor stands", -2.5f, -1.04f, valve);
        return Add("view control", new CameraManager
        {
            _camera = camera, _frame = frame, _fadeScreen = focus,
            _wheelFocusPoint_1 = Place("view of the wheel", parent: axle).Add(new FocusPoint { _orthoSize = near }),
            _wheelFocusPoint_2 = Place("view with the tray", -0.6f, 0, axle).Add(new FocusPoint { _orthoSize = near }),
            _startFocusPoint = Place("view of the hangar").Add(new FocusPoint { _isInitOnAwake = true }),
        });
    }

    // ---- tools

    /// <summary>It is placed by the pad that touches the belly: so it fits under every plane.</summary>
    Jack BuildJack()
    {
        const float pad = 1.5f, size = 0.25f;       // the sleeves rise by 1.4 and 2.2 of this smaller measure
        var whole = Art("jack");
        var root = Place("jack", 0, -9);
        Picture("base", whole.Only("shadow", "base", "face"), 0, -pad, jack + 2, parent: root);
        var sleeves = Place("sleeves", parent: root);
        sleeves.Size = size;
        Node Sleeve(string name, int order)
        {
            var sleeve = Place(name, parent: sleeves);
            Picture("look", whole.Only(name), 0, -pad / size, order, parent: sleeve).Size = 1 / size;
            return sleeve;
        }
        Node Lamp(string name)
        {
            Picture(name, whole.Only(name), 0, -pad, jack + 3, parent: root);
            var lit = Picture(name + " lit", whole.Only(name).With(name + ":on"), 0, -pad, jack + 4, parent: root);
            lit.On = false;
            return lit;
        }
        var inner = Sleeve("sleeve-inner", jack);
        return root.Add(new Jack { _innerSection = inner, _outerSection = Sleeve("sleeve-outer", jack + 1), _liftPoint = Place("lift point", parent: inner), _topLamp = Lamp("lamp-top"), _bottomLamp = Lamp("lamp-bottom") });
    }

    /// <summary>It hangs on its board on the wall until it is needed.</summary>
    WrenchController BuildWrench()
    {
        var root = Picture("wrench", -8.02f, 1.22f, wrench);
        root.LocalAngle = -90;
        root.Add(new Collider { Centre = new(0.75f, 0), Size = new(2.3f, 0.9f) });
        // the hand holds the end of the handle and leads it around the ring
        var hand = Place("ring of the wrench", parent: root).Add(new FingerTutorial
        {
            _type = TargetObject.Wrench, _gestureType = Scripts.GestureType.Rotation, _target = Place("end of the handle", 1.3f, 0, root), _speed = 330, _scale = nearly,
        });
        var hint = root.Add(new Hint { _animationType = HintAnimationType.Rotation, _animationParameter = 15, _loops = 2, _duration = 0.6f });
        return root.Add(new WrenchController { _wrench = root.Add(new Wrench { _hint = hint, _tutorial = hand }) });
    }

    /// <summary>A busy little machine that shakes and steams while it pumps.</summary>
    Compressor BuildCompressor(Manometer manometer)
    {
        var whole = Art("compressor");
        var root = Place("compressor", -13, floor - 0.7f);
        root.Size = 0.88f;
        Picture("shadow", whole.Only("shadow"), order: people - 3, parent: root);
        var body = Place("body", parent: root);
        Picture("look", whole.Without("shadow", "face"), order: people - 2, parent: body);
        var calm = Picture("calm", whole.Only("face"), order: people - 1, parent: body);
        var busy = Picture("busy", whole.Only("face").With("face:on"), order: people - 1, parent: body);
        var steam = Place("steam", 0.83f, 2.6f, body).Add(new Particles { Order = plane - 2, Pictures = [Common("puff")], Size = (0.3f, 0.7f), Speed = (0.8f, 1.6f), Spread = 50, Gravity = new(0, 0.5f) });
        void Face(bool works) => (busy.On, calm.On) = (works, !works);
        var moves = root.Add(new Animator
        {
            First = "Idle",
            States = new()
            {
                ["Idle"] = new() { Seconds = 2, Loop = true, OnEnter = () => Face(false), Show = t => (body.LocalAngle, body.Scale) = (0, new(1, 1 + 0.012f * MathF.Sin(t * MathF.Tau))) },
                ["TurnOn"] = new()
                {
                    Seconds = 0.3f, Loop = true, OnEnter = () => Face(true), Events = [(0.1f, () => steam.Emit(1))],
                    Show = t => (body.LocalAngle, body.Scale) = (1.2f * MathF.Sin(2 * t * MathF.Tau), new(1 - 0.03f * MathF.Sin(t * MathF.Tau), 1 + 0.05f * MathF.Sin(t * MathF.Tau))),
                },
            },
        });
        return root.Add(new Compressor { _skeletonAnimation = moves, _manometer = manometer });
    }

    Worker BuildWorker(string name, string costume, string carries, Node axle, Node leaves)
    {
        var figure = Person(costume, PersonType.Leonard, -12, floor, people, name: name).Node.Get<FigureRenderer>()!;
        var hand = figure.Bone("hand_near");
        hand.Add(new Upright());
        var wheel = Picture("wheel in hands", Art("wheel").Only("tyre:" + carries, "rim:" + carries).With("tyre:" + carries, "rim:" + carries), 0.25f, 0.6f, parent: hand);
        wheel.On = false;
        return figure.Node.Add(new Worker { _skeletonAnimation = figure, _startPosition = Place(name + " comes", -12, floor), _wheelPosition = axle, _endPosition = leaves, wheel = wheel, _walkTime = 3.5f });
    }

    // ---- controls

    /// <summary>The tray of spare bolts lies in the world, so that its bolts can touch the holes of the wheel.</summary>
    (UIMovablePanel, UIBolt[]) BuildBoltTray(Bolt[] bolts)
    {
        const float away = -260, y = -25;
        var view = Place("near view");
        view.HoldControls(order: tray);
        view.Add(new FitsCamera());
        var board = view.AddFrame("bolt tray", x: away, y: y, anchor: new(0, 0.5f));
        board.AddPicture("wood", Art("bolt_tray"));
        var spares = bolts.Select((bolt, i) =>
        {
            var spare = board.AddFrame("spare " + Name(bolt.Type), 46, 46, 105, 264 - 176 * i);
            spare.Size = 3.2f;
            spare.Add(new Image(Art("bolt_" + Name(bolt.Type))) { OwnSize = true, Order = 1 });
            spare.Add(new Collider { Radius = 16 });
            spare.Add(new UIMovableItem());
            spare.Add(new FingerTutorial { _type = TargetObject.Bolt, _gestureType = Scripts.GestureType.DragAndDrop, _target = bolt.Node.Parent, _scale = nearly });
            return spare.Add(new UIBolt { _type = bolt.Type, bolt = bolt });
        }).ToArray();
        return (board.Add(new UIMovablePanel { _hidePosition = new(away, y), _showPosition = new(0, y) }), spares);
    }

    /// <summary>It slides in beside Loffa.</summary>
    (RemoteControl, UIMovablePanel, FingerTutorial) BuildRemote(Node screen, string name, TargetObject tool)
    {
        const float x = -465, away = -400, here = 235;
        var whole = Art("remote");
        var remote = screen.AddFrame(name, 330, 520, x, away, new(1, 0));
        remote.Size = 0.85f;
        remote.Add(new Image(whole.Only("cable", "box", "lamp")) { OwnSize = true });
        var lamp = remote.AddPicture("lamp lit", whole.Only("lamp").With("lamp:run")).Node;
        lamp.On = false;
        RemoteButton Button(string button, float y)
        {
            var place = remote.AddFrame(button, 230, 160, 0, y);
            var rest = place.AddPicture("rest", whole.Only(button), 0, -y).Node;
            var pressed = place.AddPicture("pressed", whole.Only(button).With(button + ":pressed"), 0, -y).Node;
            pressed.On = false;
            return place.Add(new RemoteButton { rest = rest, pressed = pressed });
        }
        var (up, down) = (Button("button-up", 48), Button("button-down", -114));
        return (remote.Add(new RemoteControl { _up = up, _down = down, _lampLight = lamp }),
            remote.Add(new UIMovablePanel { _hidePosition = new(x, away), _showPosition = new(x, here) }),
            remote.Add(new FingerTutorial { _type = tool, _target = up.Node, _speed = 0.4f, _loops = 1, _period = 4 }));      // slowly: the button wants to be held
    }

    Manometer BuildGauge(Node screen)
    {
        const float x = 330;
        var look = Art("gauge");
        var gauge = screen.AddFrame("gauge", x: x, y: 220, anchor: new(0, 1));
        gauge.AddPicture("dial", look.Only("dial", "pictures"));
        var needle = gauge.AddFrame("needle");
        var tip = needle.AddPicture("tip", look.Only("needle")).Node;
        var trembles = tip.Add(new Animator { First = "trembles", States = new() { ["trembles"] = new() { Seconds = 0.5f, Loop = true, Show = t => tip.LocalAngle = 1.5f * MathF.Sin(3 * t * MathF.Tau) } } });
        gauge.AddPicture("glass", look.Only("glass"));
        Node Stop(string name, float y) => screen.AddFrame(name, x: x, y: y, anchor: new(0, 1));
        var panel = gauge.Add(new global::Panel { hidePosition = Stop("gauge away", 220), showPosition = Stop("gauge here", -240), speed = 900 });
        return gauge.Add(new Manometer { arrow = needle, panel = panel, arrowTremble = trembles });
    }

    /// <summary>Loffa in overalls. At the wheel she and her thoughts get small, and do not cover it.</summary>
    (CharacterHint, CloudHint) BuildGuide(Node screen)
    {
        var guide = screen.AddFrame("guide", x: -165, y: 30, anchor: new(1, 0));
        var loffa = Place("loffa", parent: guide);
        loffa.Size = 0.95f;
        loffa.Turn = 180;
        var figure = loffa.Add(new FigureRenderer("loffa_garage"));
        var cloud = CloudHint.Add(guide, new(-265, 560), new(-50, 320), fromRight: true,
            [Art("jack"), Art("wrench"), Art("compressor"), .. shapes.Select(s => Art("bolt_" + Name(s)))]);
        return (guide.Add(new CharacterHint { _skeletonAnimation = figure, _rect = guide, _zoomPosition = screen.AddFrame("guide at the wheel", x: -120, y: 20, anchor: new(1, 0)) }), cloud);
    }
}
