using SkiaSharp;

namespace Airport.VehicleService;

/// <summary>What the scenes share in which planes and cars are looked after: the golden star at the end, cars and their drivers.</summary>
public abstract class ServiceScene : MiniGameScene
{
    /// <summary>The pieces of a body, back to front: their slots, and what they are called in the pictures of cars.</summary>
    static readonly IReadOnlyList<(string Whole, string Broken, string Name)> pieces =
    [
        (CarBase.roof, CarBase.brokenRoof, "roof"), (CarBase.trunk, CarBase.brokenTrunk, "trunk"), (CarBase.hood, CarBase.brokenHood, "hood"),
        (CarBase.bottom, CarBase.brokenBottom, "bottom"), (CarBase.door, CarBase.brokenDoor, "door"),
    ];

    /// <summary>A picture that several of these scenes use.</summary>
    protected static Picture Common(string name) => "game/vehicle_service/frame/art/" + name;

    /// <summary>The end of a job: a golden star before a sunburst, and paper streamers. <see cref="NewSaveStatus"/> shows it.</summary>
    protected NewSaveStatus WinDisplay()
    {
        var win = Screen("win", 20).AddFrame("winer", on: false);
        win.Add(new PopsUp());
        win.AddPicture("rays", Common("rays"));
        win.AddPicture("star", "controls/star_lit").Node.Size = 4;
        win.Streamers().Node.Add(new PlaysWhenShown());
        return Add("completion", new NewSaveStatus { winer = win });
    }

    /// <summary>What a finger carries from a tray of new parts; off until then.</summary>
    protected NewDetail NewPart(int order, Node? parent = null)
    {
        var part = Place("new part", parent: parent);
        part.Add(new SortingGroup { Order = order });
        part.On = false;
        var picture = new Node("picture", part).Add(new Sprite());
        picture.Node.Add(new AboveTrays());
        return part.Add(new NewDetail { picture = picture });
    }

    // ---- new pieces for dented cars

    protected static Picture NewPieces(string model) => "game/vehicle_service/art/pieces_" + model;

    /// <summary>Something around the middle of a piece of a car, off at first.</summary>
    protected Node AtPiece(string name, Picture picture, CarSkeleton car, string piece, int order)
    {
        var shape = Pictures.GroupBounds(car.look.File, "contour-" + piece)!.Value;
        float x = shape.MidX / World.PixelsPerUnit, y = -shape.MidY / World.PixelsPerUnit;
        var node = Place(name, x, y, car.body);
        node.On = false;
        Picture("picture", picture, -x, -y, order, parent: node);
        return node;
    }

    /// <summary>Slides in from above, with an icon for each piece of some models; the icons are off at first.</summary>
    /// <param name="id">What an icon offers, from its model and piece.</param>
    protected (PanelController, ChooseDetail[]) PieceTray(string name, IReadOnlyList<string> models, Func<string, string, string> id)
    {
        var tray = Screen(name, 5).AddFrame("pieces", 1250, 150, 0, 130, anchor: new(0.5f, 1));
        var panel = tray.Add(new PanelController { panelRectTransform = tray, Vertical = true, yVisiblePosition = -150, yInvisiblePosition = 130 });
        tray.AddPicture("tray", "game/vehicle_service/art/piece_tray", y: 85);
        var view = tray.AddFrame("view", 1210, 150, y: 12);
        view.Add(new Image { Alpha = 0 });
        var row = view.AddFrame("row", 1000, 130);
        row.Size = 1.15f;
        view.Add(new ScrollView { Content = row, Horizontal = true, Vertical = false });
        int place = 0;
        return (panel, [.. models.SelectMany(model => pieces.Select(piece =>
        {
            var look = NewPieces(model).Only(piece.Name);
            var icon = row.AddFrame($"{model} {piece.Name}", 150, 120, 170 * (place++ % pieces.Count - 2), on: false);
            icon.Add(new Image(look) { Trimmed = true });
            return icon.Add(new ChooseDetail { DetailID = id(model, piece.Name), look = look });
        }))]);
    }

    /// <summary>Celebrates the end of the work; off until then.</summary>
    protected Counter Coin()
    {
        var coin = Screen("coins", 6).AddFrame("coin", 130, 130, 0, -110, anchor: new(0.5f, 1), on: false);
        coin.Add(new Image("things/coin") { TakesTouch = false });
        return coin.Add(new Counter { congratulation = [coin.GoldStars(), coin.Streamers()] });
    }

    /// <summary>A car on the ground, facing right. Models: mini, sedan, pickup, van.</summary>
    /// <param name="driver">One of <see cref="Driver.Skins"/>; null: nobody is at the wheel.</param>
    protected CarSkeleton Car(string model, SKColor paint, float x = 0, float y = 0, int order = 10, string? driver = null, Node? parent = null)
    {
        Picture look = Common("car_" + model), painted = look.Tinted(paint);
        var car = Place(model, x, y, parent);
        car.Add(new SortingGroup { Order = order });
        Picture("shadow", look.Only("shadow"), parent: car);
        var body = Place("body", parent: car);
        Picture("far side", look.Only("far-side"), parent: body);
        if (driver != null) Seat(driver, look, body);
        for (int i = 0; i < pieces.Count; i++)
        {
            var (whole, broken, name) = pieces[i];
            Picture(whole, painted.Only("tint-" + name).With(name + ":whole"), order: 2 + i, parent: body);
            Picture(broken, painted.Only("tint-" + name).With(name + ":broken"), order: 2 + i, parent: body).On = false;
        }
        Picture(CarBase.window, look.Only("window"), order: 8, parent: body);
        foreach (string part in new[] { "trim", "face" }) Picture(part, look.Only(part), order: 9, parent: body);
        foreach (string wheel in new[] { "wheel-rear", "wheel-front" }) Wheel(look, wheel, 10, car).Add(new Rolls { radius = 0.6f });
        return car.Add(new CarSkeleton { look = look, body = body });
    }

    /// <summary>Carries a customer's car through the door, which stands at the place of <paramref name="door"/>.</summary>
    protected Node Drive(Node door, Node parking, int outside = 10)
    {
        var drive = Place("drive", -13, parent: parking.Parent);
        drive.Add(new SortingGroup { Order = 10 });
        drive.Add(new PassesDoor { door = door, parking = parking, outside = outside });
        return drive;
    }

    /// <summary>A wheel on a node of its own, in its middle, so that it can turn.</summary>
    protected Node Wheel(Picture vehicle, string group, int order, Node parent)
    {
        var (x, y) = Joint(vehicle, group);
        var axle = Place(group, x, y, parent);
        Picture("tyre", vehicle.Only(group), -x, -y, order, parent: axle);
        return axle;
    }

    /// <summary>Where the artists have marked a joint, in units.</summary>
    protected static (float X, float Y) Joint(Picture picture, string name)
    {
        var mark = Pictures.GroupBounds(picture.File, "joint-" + name)!.Value;
        return (mark.MidX / World.PixelsPerUnit, -mark.MidY / World.PixelsPerUnit);
    }

    static void Seat(string costume, Picture car, Node body)
    {
        const float size = 0.6f, head = 1.8f;       // nearly as big as on foot, and so high above the seat
        var (x, y) = Joint(car, "driver");
        var driver = new Node("driver", body) { Size = size };
        driver.Add(new SortingGroup { Order = 1 });
        driver.Add(new Driver { skeletonAnimationDriver = driver.Add(new FigureRenderer(costume)), headPlace = new(x, y + head) });
    }
}

/// <summary>Particles that begin whenever their node is switched on.</summary>
public sealed class PlaysWhenShown : Component
{
    protected override void OnEnable() => Node.Need<Particles>().Play();
}
