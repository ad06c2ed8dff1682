namespace Airport.VehicleService.Painting;

/// <summary>The painting shop: a car on a lift gets another colour, or new pieces.</summary>
[SceneContent(Scenes.Painting, Folder = "vehicle_service/painting")]
sealed partial class PaintingScene : ServiceScene
{
    /// <summary>Where the lift stands, how high a car stands on it, and how far it rises.</summary>
    const float floor = -3.2f, onLift = 0.3f, rise = 1.6f;

    protected override void BuildGame()
    {
        var door = BuildHall();
        var guide = Person("loffa_garage", PersonType.Wumpo, 5.6f, -4.6f, order: 35, facesLeft: true);
        guide.Node.Add(new KeepsInSight { margin = 2 });
        var car = BuildCars();
        var lift = BuildLift(car, guide);
        var spray = BuildSprayGun();
        var (paints, tins) = BuildPaints();
        var pieces = BuildPieceTray();

        var help = Place("help");
        help.Add(new TutorialManager
        {
            timeWait = 6, car = car, controlPanel = lift.controlPanel, spray = spray, pieces = pieces, buttons = tins,
        });
        Add("Game", new GameManager
        {
            c = car, panel = paints, sprayController = spray, platformManager = lift, m_TopPanel = pieces, guide = guide, audioPlay = true,
            animationManager = Add("driver's ways", new AnimationManager { onFoot = OnFoot() }), moneyCounter = Coin(),
            cameraMain = View, cameraPoint = Place("camera point", 0.5f, floor + onLift + rise + 0.9f),
            door = door, pointOpenDoor = Place("door open", -6, 2.7f), pointCloseDoor = Place("door shut", -6, -1.3f),
        });
    }

    /// <summary>Returns the door.</summary>
    Node BuildHall()
    {
        var hall = Art("spray_hall");
        Picture("outside", hall.Only("outside"), order: -4);
        Picture("hall", hall.Without("outside"), order: -1);
        return Picture("door", -6, -1.3f, order: -2);
    }

    /// <summary>The same driver on foot, in front of the lift.</summary>
    Driver OnFoot()
    {
        var driver = Place("driver on foot", 0.4f, -4.1f);
        driver.Size = 0.75f;
        driver.On = false;
        return driver.Add(new Driver { skeletonAnimationDriver = driver.Add(new FigureRenderer(Driver.Skins[0]) { Order = 34 }) });
    }

    // ---- the lift

    PlatformManager BuildLift(CarPainting car, PersonBase guide)
    {
        var picture = Art("lift");
        Picture("lift", picture.Only("base"), 0, floor, order: 5);
        var platform = Picture("platform", picture.Only("platform"), 0, floor, order: 6);
        var bellows = Picture("bellows", picture.Only("bellows"), 0, floor - 0.2f, order: 5);
        return platform.Add(new PlatformManager
        {
            platform = platform, bellows = bellows, car = car.Node, controlPanel = BuildControlBox(guide),
            lowestPoint = Place("lowest point", 0, floor), highestPoint = Place("highest point", 0, floor + rise),
        });
    }

    /// <summary>It comes down from the ceiling.</summary>
    ControlPanel BuildControlBox(PersonBase guide)
    {
        var picture = Art("control_box");
        var outOfReach = Place("box out of reach", -5.2f, 8.5f);
        var box = Place("control box", -5.2f, 8.5f);
        box.Size = 1.4f;
        Picture("box", picture.Only("cable", "box"), order: 40, parent: box);
        Picture Lamps(string lit) => picture.Only("lamp-red", "lamp-green").With($"lamp-{lit}:on");
        LiftButton Button(string name)
        {
            var look = picture.Only("button-" + name);
            var button = Picture(name, look, order: 41, parent: box);
            button.Add(new Collider());
            var pressed = Picture(name + " pressed", look.With($"button-{name}:pressed"), order: 42, parent: button);
            pressed.On = false;
            return button.Add(new LiftButton { pressedLook = pressed });
        }
        return box.Add(new ControlPanel
        {
            startPoint = outOfReach, positionForWork = Place("box in reach", -5.2f, 1.4f), up = Button("up"), down = Button("down"), guide = guide,
            SignalLight = Picture("light", Lamps("red"), order: 41, parent: box).Need<Sprite>(), redColorLight = Lamps("red"), greenColorLight = Lamps("green"),
        });
    }

    // ---- paint

    Cloud BuildCloud()
    {
        var cloud = Picture("wish_cloud", -0.1f, 3.1f, order: 30);
        var blob = Picture("paint_blob", 0.05f, 0.25f, order: 31, parent: cloud);
        blob.Size = 0.8f;
        return cloud.Add(new Cloud { spriteRendererOrderImage = blob.Need<Sprite>() });
    }

    /// <summary>A shelf with five tins, and a toy in the sixth place.</summary>
    (PanelController, IReadOnlyDictionary<CarColor, Node>) BuildPaints()
    {
        var shelf = Screen("paints screen", 5).AddFrame("paints", 460, 380, 320, 140, anchor: new(1, 0.5f));
        shelf.Size = 1.24f;
        var panel = shelf.Add(new PanelController { panelRectTransform = shelf, Horizontal = true, xVisiblePosition = -300, xInvisiblePosition = 320 });
        shelf.AddPicture("shelf", Art("paint_shelf"));
        var tins = new Dictionary<CarColor, Node>();
        foreach (var colour in Paints.All)
        {
            int place = tins.Count;
            string name = colour.ToString().ToLowerInvariant();
            tins[colour] = shelf.AddButton(Art("paint_tin").Tinted(Paints.Of(colour)), () => panel.PanelButtonPress(name), 135 * (place % 3 - 1), place < 3 ? 68 : -88, 0.95f, name).Node;
        }
        var toy = shelf.AddFrame("toy sprayer", 120, 130, 128, -84);
        toy.Add(new Image(Art("toy_sprayer")) { Trimmed = true });
        toy.Add(new DecorPistol
        {
            _spray = new Node("puff", toy).Add(new Particles
            {
                Layer = "Interface", Pictures = [.. Paints.All.Select(c => Art("paint_blob").Tinted(Paints.Of(c)))], Burst = 12, Size = (14, 34), Speed = (120, 320), Spread = 120, Gravity = new(0, -400),
            }),
        });
        return (panel, tins);
    }

    SprayController BuildSprayGun()
    {
        var outOfSight = Place("gun out of sight", 12, 0.2f);
        var picture = Art("spray_gun");
        var gun = Place("spray_gun", 12, 0.2f);
        gun.Size = 0.8f;
        gun.Add(new SortingGroup { Order = 45 });
        var body = Picture("body", picture, order: 1, parent: gun);
        var stream = Picture("stream", Art("paint_stream"), -1.38f, 0.63f, order: 0, parent: gun);
        gun.Add(new Collider { Size = new(2.4f, 2.8f) });
        return gun.Add(new SprayController
        {
            invisiblePoint = outOfSight, visiblePoint = Place("gun ready", 4.6f, 1), pointToPaint = Place("point to paint", -2.3f, 0.63f, gun),
            streamColor = stream.Need<Sprite>(), cup = body.Need<Sprite>(),
        });
    }
}
