/*
 * Builds the plane with its movements, the front wheel with its bolts, and the camera views of
 * them. BuildPlane also returns the front axle node, and BuildWheel and BuildViews hang their
 * parts on it, so rims, bolts, magnifier and focus points travel with the plane. The movements are
 * functions of a time t that write the angle of the body and the size of the front tyre. Body
 * hangs inside nose, and both turn about the height of the rear axle.
 */
using Airport.VehicleService;
using timBOtak.Components.Cameras;

namespace Game.TireService;

/// <summary>The plane, its wheel with the bolts, and how near one looks at them.</summary>
partial class TireServiceScene
{
    /// <summary>
    /// Shadow and wheels are left out because BuildPlane draws them as pictures of their own, with
    /// other orders and parents. The shape goes behind a colon to name the variant of each part.
    /// </summary>
    Picture PlaneLook(Look look, bool happy)
    {
        string shape = ":" + look.Shape;
        return Art("plane").Tinted(look.Paint).Without("shadow", "wheels", "far-wheel")
            .With("tail" + shape, "body" + shape, "belly" + shape, "stripe" + shape, happy ? "face:happy" : "face:sad");
    }

    /// <summary>
    /// Handed to Airplane as a function, so it can ask for another tyre by name later; BuildPlane
    /// itself starts with "good".
    /// </summary>
    Picture Tyre(string look) => Art("wheel").Only("tyre:" + look).With("tyre:" + look);

    /// <summary>It faces left. Its 0/0 is the ground under the rear wheels, about which the jack tilts it.</summary>
    (Airplane, Node Axle) BuildPlane(Manometer manometer)
    {
        // Nodes that turn sit at this height, and their pictures are moved down by the same
        // amount: 0.72 - 0.72 = 0 keeps the drawing on the ground while the turning point is the
        // axle.
        const float rearAxle = 0.72f;
        var whole = Art("plane");
        // Starts at 19, far to the right of where it stops (2.4), since it drives to the left.
        var root = Place("plane", 19, floor);
        Picture("shadow", whole.Only("shadow"), order: plane - 1, parent: root).Add(new Upright());
        Picture("far wheel", whole.Only("far-wheel"), order: plane - 1, parent: root);
        var rear = Place("rear wheel", 0, rearAxle, root);
        Picture("tyre", whole.Only("wheel-rear"), 0, -rearAxle, plane + 1, parent: rear);
        rear.Add(new Rolls { radius = rearAxle });
        Place("jack stands", -2.15f, 1.4f, root);

        // everything but the rear wheels turns about their axle
        var nose = Place("nose", 0, rearAxle, root);
        // Two nested nodes keep two angles apart: the animations overwrite the body's angle all
        // the time, and one set on nose survives that.
        var body = Place("body", parent: nose);
        var look = Picture("look", PlaneLook(Look.All[0], happy: false), 0, -rearAxle, plane, parent: body).Get<Sprite>()!;
        // Height above the ground is 0.72 + 0.18 = 0.9, which is the radius given to the front
        // wheel's rolling. Change one and the other must follow.
        var axle = Place("front axle", -4.24f, 0.18f, body);
        axle.Add(new Upright());
        var front = Picture("front tyre", Tyre("good"), order: tyre, parent: axle).Get<Sprite>()!;
        front.Node.Add(FrontRolls());
        return (root.Add(new Airplane
        {
            _skeletonAnimation = root.Add(BuildMovements(body, front.Node)), _slot = front, Tyre = Tyre, nose = nose, body = look, PlaneLook = PlaneLook, _manometer = manometer,
        }), axle);
    }

    static Rolls FrontRolls() => new() { radius = 0.9f, endsUpright = true };

    /// <summary>How it rides, brakes and stands, each with a sound, a bent and a soft wheel, and how it feels the air that comes and goes.</summary>
    static Animator BuildMovements(Node body, Node tyre)
    {
        var states = new Dictionary<string, AnimatedState>();
        // One full sine wave per round. It is 0 at both ends, so the loop closes without a jump.
        void Rocks(string name, float seconds, float angle) =>
            states[name] = new() { Seconds = seconds, Loop = true, Show = t => body.LocalAngle = angle * MathF.Sin(t * MathF.Tau) };
        // Two swings that die away: the factor 1 - t shrinks them to nothing at t = 1. With an
        // angle of 1.6 the first peak, near t = 0.125, is 1.6 * 0.875 = 1.4 degrees. The tyre
        // swells in half a wave, to 1.1 at the middle for swells 0.1, and is back at 1 in the end.
        void Nods(string name, float seconds, float angle, float swells = 0) => states[name] = new()
        {
            Seconds = seconds,
            Show = t =>
            {
                body.LocalAngle = angle * (1 - t) * MathF.Sin(2 * t * MathF.Tau);
                tyre.Size = 1 + swells * MathF.Sin(t * MathF.PI);
            },
        };
        // Each row gives three states, so "Broken" makes "RidingBroken", "StoppingBroken" and
        // "IdleBroken". The names are keys that whoever plays them must spell alike.
        foreach (var (wheel, rides, rocks, brakes) in new[] { ("", 0.5f, 0.4f, 1.6f), ("Broken", 0.6f, 1.6f, 2.4f), ("Flat", 0.7f, 0.9f, 2) })
        {
            Rocks("Riding" + wheel, rides, rocks);
            Nods("Stopping" + wheel, 0.9f, brakes);
            Rocks("Idle" + wheel, 3, 0.25f);
        }
        Rocks("IdleBrokenFrontWheel", 3, 0.4f);
        for (int step = 1; step <= 3; step++)
        {
            // Success and failure first swing to opposite sides, and only success lets the tyre
            // swell.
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
        wheel.Add(FrontRolls());        // also in a flat tyre, which only slides
        // The wheel and both rims start switched off. A rim hangs under the wheel, so showing one
        // takes both switches.
        wheel.On = false;
        Node Rim(string name, string state)
        {
            var part = Picture(name, look.Only("rim:" + state).With("rim:" + state), order: rim, parent: wheel);
            part.On = false;
            return part;
        }
        var ground = Place("bolts fall to", 0, -2.4f, wheel);
        (int X, int Y)[] corners = [(1, 1), (-1, 1), (-1, -1), (1, -1)];
        // The place of a shape in the list picks its corner, so there may be no more shapes than
        // the four corners. The bolt sits in a hole node of its own and can move away while the
        // hole marks where it belongs.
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
        // Good rim first, bent one second. Both are plain nodes, so the compiler would not notice
        // a swap.
        return (Rim("new wheel", "good"), Rim("broken wheel", "bent"), bolts);
    }

    /// <summary>Near the wheel there is a pale sheet behind it and a magnifying glass around it.</summary>
    CameraManager BuildViews(CameraController camera, Node axle)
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
        // Two views belong to the axle and one to the hangar, which stays put when the plane
        // moves. The view with the tray is centred 0.6 left of the axle, so the wheel stands right
        // of the middle and leaves room.
        return Add("view control", new CameraManager
        {
            _camera = camera, _frame = frame, _fadeScreen = focus,
            _wheelFocusPoint_1 = Place("view of the wheel", parent: axle).Add(new FocusPoint { _orthoSize = near }),
            _wheelFocusPoint_2 = Place("view with the tray", -0.6f, 0, axle).Add(new FocusPoint { _orthoSize = near }),
            _startFocusPoint = Place("view of the hangar").Add(new FocusPoint { _isInitOnAwake = true }),
        });
    }
}
