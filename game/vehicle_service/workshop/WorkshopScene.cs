using timBOtak.Tools;

namespace Airport.VehicleService.Workshop;

/// <summary>The workshop: a smoking car drives in, and the child mends its engine.</summary>
[SceneContent(Scenes.Workshop, Folder = "vehicle_service/workshop")]
sealed partial class WorkshopScene : ServiceScene
{
    const float floor = -3.2f;

    protected override void BuildGame()
    {
        var hall = BuildHall();
        var gears = BuildGears();
        var wires = BuildWires();
        var engine = BuildEngine(gears, wires);
        gears.Node.On = wires.Node.On = engine.Node.On = false;

        var help = Place("help");
        help.Add(new TutorialManager
        {
            timeWait = 5, carRepairsManager = hall, brokenMotorManager = engine,
            waterOilManager = engine.waterOilManager, cogwheelManager = gears, pipingManager = wires,
        });
        Add("Game", new GameManager
        {
            carRepairsManager = hall, brokenMotorManager = engine, cogwheelManager = gears, pipingManager = wires,
            blackScreen = Add("black screen", new Veil { Colour = new(0xFFFFF6E5), Layer = "Interface" }),
        });
        WinDisplay();
    }

    CarRepairsManager BuildHall()
    {
        var view = Place("car view");
        Picture("garage", parent: view);
        var guide = Person("loffa_garage", PersonType.Wumpo, 6.4f, -4.1f, order: 12, facesLeft: true);
        guide.Node.SetParent(view);
        guide.Node.Add(new KeepsInSight { margin = 2 });
        var car = BuildCar(view);
        var hall = view.Add(new CarRepairsManager { cars = [car], guide = guide, ButtonFixMotor = RoundButton("button_repair", 4.45f, 1.5f, view) });
        BuildBodyRepair(hall, car, view);
        return hall;
    }

    /// <summary>Nothing of it is seen as long as no car has dents.</summary>
    void BuildBodyRepair(CarRepairsManager hall, Car car, Node view)
    {
        var insides = car.shapes.Select(shape => Picture("inside", NewPieces(shape.Node.Name).Only("inside"), order: 1, parent: shape.body)).ToArray();
        foreach (var inside in insides) inside.On = false;
        foreach (var shape in car.shapes)
            foreach (var type in Enum.GetValues<DetailType>())
            {
                var dented = AtPiece("dented " + type, shape.look.Only("tint-" + type).With(type + ":broken"), shape, type.ToString(), order: 8);
                dented.Children[0].Add(new Collider { Reach = 0 });
                dented.Add(new DetailsController { type = type });
            }
        var (panel, icons) = PieceTray("body pieces screen", ["mini"], (_, piece) => "car1-" + piece);
        foreach (var icon in icons) icon.Node.On = true;
        view.Add(new BodyRepair
        {
            car = car, hall = hall, insides = insides, trashcan = BuildBin("body bin", -5, view), panel = panel, ButtonsDetails = icons, newDetail = NewPart(order: 60, view), counter = Coin(),
        });
    }

    Car BuildCar(Node view)
    {
        const float road = -1.45f, away = -13;
        var parking = Place("parking", 0, floor, view);
        var drive = Drive(Place("doorway", -7.6f, road, view), parking);
        var node = Place("car", parent: drive);
        var shapes = new[] { "mini", "sedan" }.Select(model => Car(model, Look.All[0].Paint, driver: Driver.Skins[0], parent: node)).ToArray();
        shapes[1].Node.On = false;
        return node.Add(new Car
        {
            carTransform = drive, speed = 4.2f, shapes = shapes, carAnimation = shapes[0], smoke = Smoke("smoke", 2.1f, 2.1f, node),
            start = Place("start", away, road, view), parking = parking, finish = Place("finish", away, road, view),
        });
    }

    /// <summary>It calls until it is tapped. Off at first.</summary>
    SpriteTouchHandler RoundButton(string name, float x, float y, Node view)
    {
        var button = Picture(name, x, y, order: 40, parent: view);
        button.Size = 1.15f;
        button.Add(new Pulsation { _targetScale = 1.3f });
        button.Add(new FadesIn());
        button.On = false;
        return button.Add(new SpriteTouchHandler());
    }

    static Particles Smoke(string name, float x, float y, Node parent) => new Node(name, parent) { LocalPosition = new(x, y, 0) }.Add(new Particles
    {
        Order = 30, Pictures = [Common("puff").Tinted(new(0xFFB9BFCF)), Common("puff").Tinted(new(0xFF9AA3B8))],
        Rate = 6, Life = (1.2f, 1.9f), Size = (0.6f, 1.3f), Speed = (0.8f, 1.4f), Direction = 100, Spread = 45, Spin = (-40, 40), Gravity = new(0, 0.4f),
    });
}
