/*
 * Builds the node tree of one plane: a visible part with skin, shadows and dust, a canvas with
 * buttons and a timer, and the points that vehicles and passengers use. Build creates the nodes
 * from the outside in, fills a PlaneMap with references to them, then adds the components that fly
 * the plane, change its look and pick its task. Button and Timer make the parts of the canvas. The
 * skin and ground shadow sprites are created without a picture.
 */
using SkiaSharp;

namespace Airport;

/// <summary>How a plane is put together; its model then gives it colours and size.</summary>
static class PlaneTemplate
{
    /// <summary>Every plane can be called down and sent off.</summary>
    static readonly (PlaneButtonType Type, string Picture)[] flying = [(PlaneButtonType.Land, "button_land"), (PlaneButtonType.TakeOff, "button_take_off")];
    /// <summary>What a plane asks for after its landing. A new task is one more line here.</summary>
    static readonly (PlaneButtonType Type, string Picture, Scenes Game)[] tasks =
    [
        (PlaneButtonType.Refuling, "button_fuel", Scenes.None), (PlaneButtonType.LoadPass, "button_passengers", Scenes.None),
        (PlaneButtonType.TireService, "button_tyre", Scenes.TireService), (PlaneButtonType.Washing, "button_wash", Scenes.WashCar),
        (PlaneButtonType.Repairs, "button_repair", Scenes.Workshop), (PlaneButtonType.Repairs, "button_paint", Scenes.Painting),
        (PlaneButtonType.CleanService, "button_clean", Scenes.CleanService),
    ];

    public static readonly Template<PlaneMap> Plane = new("plane", Build);

    static PlaneMap Build(Node root)
    {
        // Holds whatever is drawn; the service points hang on root instead.
        var seen = new Node("seen", root);
        var rocking = new Node("rocking", seen);
        var skin = new Node("skin", rocking) { Size = 1.45f };
        skin.Add(new SortingGroup());
        // A child of the skin, so it grows and shrinks with it, unlike the ground shadow below.
        var belly = new Node("skinShadow", skin) { LocalPosition = new(-0.05f, -0.33f, 0), Size = 0.4f };
        var lids = new Node("lids", skin).Add(new Sprite { Order = 2, Alpha = 0 });
        // Kept outside the skin because PlaneTransform scales and moves the two separately during
        // landing and climb.
        var ground = new Node("shadowPlane", seen) { LocalPosition = new(0, -1.4f, 0), Size = 0.26f };

        var canvas = new Node("canvas", seen);
        canvas.HoldControls(order: 100);
        // ToArray matters: help is read twice below, and a lazy query would build a second set of
        // buttons.
        var land = flying.Select(b => Button(canvas, b.Type, b.Picture)).ToArray();
        var help = tasks.Select(b =>
        {
            var button = Button(canvas, b.Type, b.Picture);
            // Fuel and passengers get no ServiceController, and PlaneTaskManager counts a button
            // without one as offered. The two Repairs entries differ only here: IsOffered lets a
            // plane have either the workshop or the painting, by its idPlane.
            if (b.Game != Scenes.None) button.Node.Add(new ServiceController { GoToScenes = b.Game });
            return button;
        }).ToArray();

        // The flying buttons come first in _buttons, and PlaneTouch takes the first active one, so
        // they win over a task if both are shown.
        var plane = new PlaneMap
        {
            body = seen.Add(new PlaneBody { rocking = rocking, shadow = ground.Add(new AlphaGroup()), dust = Dust(seen), lids = lids }),
            skin = skin.Add(new Sprite()),
            skinShadow = belly.Add(new Sprite(PlanesPart.Art("plane_belly_shade")) { Order = 1, Alpha = 0.4f }),
            shadowPlane = ground.Add(new Sprite { Order = 11, Alpha = 0.5f }),
            planeCanvas = canvas.Add(new UIPlaneCanvas { _buttons = [.. land, .. help], timer = Timer(canvas) }),
            // behind the smile: the stairs must not hide it
            PointForBus = Point("PointForBus", 1.45f, -0.75f), PointForTrap = Point("PointForTrap", 0.1f, -0.65f), PointPassagers = Point("PointPassagers", 0.75f, -0.85f),
            PointForBusBig = Point("PointForBusBig", 1.9f, -0.95f), PointForTrapBig = Point("PointForTrapBig", 0.15f, -0.8f),
        };
        // Needs the finished canvas, so it follows the PlaneMap. PlaneTouch turns this collider
        // off while no button is active.
        skin.Add(new PlaneTouch { canvas = plane.planeCanvas, shape = skin.Add(new Collider { Size = new(2.6f, 1.3f), Reach = Collider.Rim }) });
        root.Add(new PlaneMotor());
        root.Add(new PlaneTransform());
        // Gets the task buttons alone, so its random choice cannot fall on landing or take-off.
        root.Add(new PlaneTaskManager { _buttons = help });
        // PlaneTransform and PlaneTaskManager look up the PlaneMap on this node when they wake, so
        // it has to be here by then.
        return root.Add(plane);

        Node Point(string name, float x, float y) => PlanesPart.Point(name, new(x, y), root);
    }

    /// <summary>Round, larger than a child's finger, and never far from the plane.</summary>
    static UIPlaneButton Button(Node canvas, PlaneButtonType type, string picture)
    {
        // Every button except Land shares the spot at 195, so two of them shown together would
        // cover each other.
        var button = canvas.AddButton(PlanesPart.Art(picture), y: type == PlaneButtonType.Land ? -155 : 195, scale: 1.25f);
        button.Node.Add(new Collider { Radius = 110, Reach = Collider.Rim });
        button.Node.Add(new PopsUp());
        return button.Node.Add(new UIPlaneButton { buttonType = type, _button = button });
    }

    static TimerController Timer(Node canvas)
    {
        var timer = canvas.AddFrame("timer", 220, 70, 0, 175);
        timer.Add(new Image(PlanesPart.Art("timer")) { OwnSize = true });
        timer.Add(new PopsUp());
        var style = new TextStyle { Size = 42, Bold = true, Colour = new SKColor(0xFF2F4B8F) };
        // The three texts stand 34 apart around the colon at 27: 27 - 34 = -7 for minutes, 27 + 34
        // = 61 for seconds.
        Label Text(string name, string text, float x) => timer.AddFrame(name, 64, 50, x).Add(new Label(text, style));
        Text("colon", ":", 27);
        return timer.Add(new TimerController { minutes = Text("minutes", "00", -7), seconds = Text("seconds", "00", 61) });
    }

    /// <summary>Little clouds behind the wheels.</summary>
    static Particles Dust(Node seen) => PlanesPart.Point("dust", new Vector2(0.4f, -0.45f), seen).Add(new Particles
    {
        Order = 13, Pictures = [PlanesPart.Art("puff")], From = new(0.9f, 0.1f), Size = (0.25f, 0.6f), Speed = (0.3f, 1.2f), Direction = 20, Spread = 60,
        Life = (0.5f, 1.1f), Gravity = new(0, 0.25f), FadeAfter = 0.3f, Spin = (-40, 40),
    });
}
