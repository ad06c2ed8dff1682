namespace Airport.VehicleService.Workshop;

// The open engine, seen from the front.
sealed partial class WorkshopScene
{
    static readonly IReadOnlyList<(string Name, float X, float Y)> parts =
        [("motor", 0, 1.2f), ("battery", -4.6f, 1.6f), ("filter1", -2.4f, -0.8f), ("filter2", 2.4f, -0.8f), ("water1", 4.4f, 1.6f), ("water2", -5.2f, -1.2f)];

    BrokenMotorManager BuildEngine(CogwheelManager gears, PipingManager wires)
    {
        var view = Place("engine view");
        var bay = Picture("engine_bay", parent: view).Need<Sprite>();
        var details = parts.Select(part => Detail(part.Name, part.X, part.Y, view)).ToArray();
        var (panel, buttons) = BuildPartsTray(view);
        var hood = Picture("hood", 0, 4.2f, order: 50, parent: view).Add(new Hood());
        return view.Add(new BrokenMotorManager
        {
            cog = gears, piping = wires, brokenMotorCarColor = bay, hoodColor = hood.Node.Need<Sprite>(), hood = hood,
            details = details, trashcan = BuildBin("bin", 6.6f, view), panel = panel, buttons = buttons,
            newDetail = NewPart(order: 200, view), waterOilManager = BuildBottles(view),
            fixMotor = RoundButton("button_gears", 2.3f, 1.4f, view), fixWire = RoundButton("button_wires", -2.35f, 1.6f, view),
            smoke = Smoke("motor smoke", 0, 2.2f, view), stars = Place("stars", 0, 0.5f, view).GoldStars(),
            sparks_rain = Place("sparks", -4.6f, 2.4f, view).Add(new Particles
            {
                Order = 30, Pictures = [Common("spark")], Rate = 9, Size = (0.25f, 0.5f), Speed = (1.5f, 3), Spread = 150, Gravity = new(0, -6),
            }),
        });
    }

    DetailController Detail(string name, float x, float y, Node view)
    {
        var look = Art(name);
        var glow = Picture(name + " glow", look.Only("glow"), x, y, order: 1, parent: view);
        return Picture(name, look.Without("glow"), x, y, order: 2, parent: view).Add(new DetailController { detailName = name, look = look, glow = glow });
    }

    /// <summary>A thing is in the bin when it is near the lid: that is where its place is.</summary>
    /// <param name="x">Where it stands while it is needed. It comes from the nearer side.</param>
    Trashcan BuildBin(string name, float x, Node view)
    {
        float away = 12 * MathF.Sign(x);
        var bin = Place(name, away, -1.2f, view);
        Picture("picture", Common("bin"), 0, -1.6f, order: 5, parent: bin);
        var inSight = Place(name + " in sight", x, -1.2f, view);
        inSight.Add(new KeepsInSight { margin = 1.2f });
        return bin.Add(new Trashcan { VisiblePosition = inSight, InvisiblePosition = Place(name + " out of sight", away, -1.2f, view) });
    }

    /// <summary>It lies in the world, so that a part that is taken from it is in front of it.</summary>
    (PanelController, ChooseDetail[]) BuildPartsTray(Node view)
    {
        var edge = Place("lower edge", 0, -5, view);
        edge.HoldControls(order: 60);
        var tray = edge.AddFrame("parts tray", 1150, 200, 0, -300);
        tray.AddPicture("wood", Art("tray"));
        var places = tray.AddFrame("places", x: -569, y: 90);
        places.Size = 1.386f;
        var buttons = parts.Select(part =>
        {
            var button = places.AddFrame("new " + part.Name, 124, 102);
            var look = Art(part.Name).Without("glow");
            button.Add(new Image(look) { Trimmed = true });
            return button.Add(new ChooseDetail { DetailID = part.Name, look = look });
        }).ToArray();
        return (tray.Add(new PanelController { panelRectTransform = tray, Vertical = true, yInvisiblePosition = -300 }), buttons);
    }

    WaterOilManager BuildBottles(Node view)
    {
        var tray = Place("bottle tray", 0, -8.8f, view);
        Picture("wood", Art("bottle_tray"), order: 20, parent: tray);
        return tray.Add(new WaterOilManager
        {
            waterOilPanel = tray, visiblePositionWaterOilPanel = Place("bottles in sight", 0, -5, view), invisiblePositionWaterOilPanel = Place("bottles out of sight", 0, -8.8f, view),
            bottles = [Bottle(WaterOil.water, -1, tray, view), Bottle(WaterOil.oil, 1, tray, view)],
        });
    }

    OilWaterController Bottle(WaterOil type, int side, Node tray, Node view)
    {
        var cap = Picture("cap_" + type, side * 2.3f, 1.7f, order: 3, parent: view);
        cap.Add(new timBOtak.Tools.Pulsation { _targetScale = 1.2f });
        var place = Place(type + " place", side * 2.3f, 1.9f, view);
        var pours = Pours(type, side, place);
        cap.On = place.On = false;

        var bottle = Picture("new " + type, Art("bottle_" + type), side * 1.35f, 1, order: 21, parent: tray);
        bottle.Size = 0.45f;
        return bottle.Add(new OilWaterController { type = type, cap = cap, place = place, pours = pours, ReturnPosition = Place(type + " home", side * 1.35f, 1, tray) });
    }

    PouringBottle Pours(WaterOil type, int side, Node place)
    {
        var neck = Place("neck", 0, 0.8f, place);
        Picture("bottle", Art("bottle_" + type), 0, -1.7f, order: 25, parent: neck);
        return place.Add(new PouringBottle { neck = neck, stream = Picture("stream", Art("stream_" + type), 0, 0.8f, order: 24, parent: place), slant = 112 * side });
    }
}
