/*
 * Assembles the tyre service and connects its parts. BuildGame makes the gauge, plane, wheel and
 * views first, then the tools and the tray, and last the components that use them, because each
 * step needs nodes from the earlier ones. TireServiceManager receives the controllers to run the
 * job, while the helpers for hints, hands and sounds receive the same ones to react to them. The
 * order constants and the floor height are shared by all the builders of this class.
 */
using Airport.VehicleService;
using Game.Hints;
using Game.Scripts;
using timBOtak.Components;
using timBOtak.Components.Cameras;

namespace Game.TireService;

/// <summary>An open hangar: a plane with a bad front wheel, a jack, bolts, a wrench and a compressor.</summary>
[SceneContent(Scenes.TireService, Folder = "vehicle_service/tyres")]
sealed partial class TireServiceScene : ServiceScene
{
    /// <summary>Orders, back to front. The pale sheet lies over all that is behind the wheel.</summary>
    const int plane = 10, jack = 20, sheet = 25, tyre = 27, rim = 28, wrench = 40, people = 45, tray = 50;

    /// <summary>Half the height of the view at the wheel; what hangs there is shown as much smaller.</summary>
    const float near = 1.7f, nearly = near / 5;
    const float floor = -3;

    /// <summary>
    /// The order of this list decides which corner of the wheel a shape gets in BuildWheel.
    /// </summary>
    static readonly BoltType[] shapes = Enum.GetValues<BoltType>();
    /// <summary>
    /// Gives the ending of art names such as "bolt_round"; shapes other than Circle use their enum
    /// name in small letters.
    /// </summary>
    static string Name(BoltType shape) => shape == BoltType.Circle ? "round" : shape.ToString().ToLowerInvariant();

    protected override void BuildGame()
    {
        Picture("hangar");
        var camera = View.Node.Add(new CameraController { _movable = View.Node.Add(new Movable()) });
        var screen = Screen("Tools");
        // Comes first because the plane and the compressor are both given this one gauge.
        var manometer = BuildGauge(screen);
        var (airplane, axle) = BuildPlane(manometer);
        var wheel = BuildWheel(axle);
        var cameras = BuildViews(camera, axle);

        var (jackRemote, jackPanel, jackHand) = BuildRemote(screen, "jack remote", TargetObject.Jack, tapWorks: 0.55f);
        var (airRemote, airPanel, airHand) = BuildRemote(screen, "compressor remote", TargetObject.Compressor, tapWorks: 1.2f);
        // The stand is looked up by the name BuildPlane gave it, so the two texts must stay the
        // same.
        var jacks = Add("jack control", new JackController { _jack = BuildJack(), _jackPosition = airplane.Node.Find("jack stands")!, _remoteControl = jackRemote, _controlPanel = jackPanel });
        var wrenches = BuildWrench();
        // Its stand is placed by BuildViews below the axle, so the views have to be built before
        // this lookup.
        var air = Add("compressor control", new CompressorController
        {
            _compressor = BuildCompressor(manometer), _compressorPosition = axle.Find("compressor stands")!, _remoteControl = airRemote, _controlPanel = airPanel,
        });
        var (boltPanel, spares) = BuildBoltTray(wheel.Bolts);
        var (guide, cloud) = BuildGuide(screen);

        // The plane stops at 2.4, which puts the front axle at about 2.4 - 4.24 = -1.84. It leaves
        // at -19, far off on the other side from where it came.
        var planes = Add("plane control", new AirplaneController
        {
            _plane = airplane, _planeRepairPosition = Place("plane stops", 2.4f, floor), _planeFinishPosition = Place("plane leaves", -19, floor),
            _brokenWheel = wheel.Broken, _newWheel = wheel.Whole, _bolts = [.. wheel.Bolts], _uIBolts = spares,
        });
        // Both workers come from the left. The first carries the bent wheel out to the right, and
        // the second goes back to where he came from.
        Add("Game", new TireServiceManager
        {
            _cameraManager = cameras, _airplaneController = planes, _jackController = jacks, _wrenchController = wrenches, _compressorController = air,
            _worker_1 = BuildWorker("worker 1", "worker", "bent", axle, Place("old wheel leaves", 12.8f, floor), people),
            // he still walks away while the view goes near: the pale sheet covers him
            _worker_2 = BuildWorker("worker 2", "worker_tall", "good", axle, Place("workers come", -12.4f, floor), sheet - 1),
            _characterHint = guide, _boltPanel = boltPanel,
        });

        // The bolt hints are made from the spares in their own order, and the bolt hands below
        // likewise, so one index means the same bolt in both lists.
        var hints = Add("hints", new HintController
        {
            _cloudHint = cloud, _hints = [Swells(jacks.Jack.Node), wrenches.Wrench._hint, Swells(air.Compressor.Node)], _boltHints = [.. spares.Select(s => Swells(s.Node))],
        });
        // The three hands must stand in the order of TargetObject, jack, wrench, compressor, as
        // the controller uses the enum value as index.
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
}
