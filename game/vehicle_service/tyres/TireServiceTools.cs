/*
 * Builds the jack, wrench, compressor and workers from pictures, nodes and small animations. One
 * drawing is often split into several pictures with different orders, so that a sleeve, lamp or
 * face can move or change by itself. Each builder returns a component that holds the nodes it
 * works with, and BuildGame passes these on to controllers and helpers. The tools start away from
 * the wheel, the jack below the floor and the compressor far to the left.
 */
using Game.Hints;
using Game.Scripts;

namespace Game.TireService;

/// <summary>What repairs the wheel: jack, wrench, compressor, and the workers who carry it.</summary>
partial class TireServiceScene
{
    /// <summary>It is placed by the pad that touches the belly: so it fits under every plane.</summary>
    Jack BuildJack()
    {
        // Pictures are lowered by pad, which puts the root's 0/0 at the top of the jack instead of
        // its foot. In scene units the sleeves rise by 1.4 * 0.25 = 0.35 and 2.2 * 0.25 = 0.55.
        const float pad = 1.5f, size = 0.25f;       // the sleeves rise by 1.4 and 2.2 of this smaller measure
        var whole = Art("jack");
        var root = Place("jack", 0, -9);
        Picture("base", whole.Only("shadow", "base", "face"), 0, -pad, jack + 2, parent: root);
        var sleeves = Place("sleeves", parent: root);
        sleeves.Size = size;
        Node Sleeve(string name, int order)
        {
            var sleeve = Place(name, parent: sleeves);
            // Undoes the small measure for the drawing alone: the size 4 * 0.25 is 1 again, and
            // the offset -6 * 0.25 is -1.5, the same as for the base. So the sleeve fits the jack
            // while its node still moves in the smaller measure.
            Picture("look", whole.Only(name), 0, -pad / size, order, parent: sleeve).Size = 1 / size;
            return sleeve;
        }
        // A dark lamp with a lit one over it. Only the lit picture is returned, so switching it on
        // covers the dark one and nothing else must change.
        Node Lamp(string name)
        {
            Picture(name, whole.Only(name), 0, -pad, jack + 3, parent: root);
            var lit = Picture(name + " lit", whole.Only(name).With(name + ":on"), 0, -pad, jack + 4, parent: root);
            lit.On = false;
            return lit;
        }
        // Made before the Jack because the lift point hangs on it and rises with it. Its order is
        // the lowest, so it slides out from behind the outer sleeve.
        var inner = Sleeve("sleeve-inner", jack);
        return root.Add(new Jack { _innerSection = inner, _outerSection = Sleeve("sleeve-outer", jack + 1), _liftPoint = Place("lift point", parent: inner), _topLamp = Lamp("lamp-top"), _bottomLamp = Lamp("lamp-bottom") });
    }

    /// <summary>It hangs on its board on the wall until it is needed.</summary>
    WrenchController BuildWrench()
    {
        var root = Picture("wrench", -8.02f, 1.22f, wrench);
        root.LocalAngle = -90;
        // Set in the wrench's own measure, along the handle: from 0.75 - 1.15 = -0.4 to 0.75 +
        // 1.15 = 1.9. It turns with the wrench.
        root.Add(new Collider { Centre = new(0.75f, 0), Size = new(2.3f, 0.9f) });
        // the hand leads the handle twice around the ring, so near that it stays in sight at the lowest bolts
        var hand = Place("ring of the wrench", parent: root).Add(new FingerTutorial
        {
            _finger = Place("hand that turns").Add(new FingerTutorials.FingerSkeleton { _tapDownIdleAnimation = "tap_hold_long" }),
            _type = TargetObject.Wrench, _gestureType = Scripts.GestureType.Rotation, _target = Place("middle of the handle", 0.85f, 0, root), _speed = 330, _loops = 1, _scale = nearly,
        });
        var hint = root.Add(new Hint { _animationType = HintAnimationType.Rotation, _animationParameter = 15, _loops = 2, _duration = 0.6f });
        // The hint and the hand are kept in the Wrench, and BuildGame takes them from there for
        // its lists.
        return root.Add(new WrenchController { _wrench = root.Add(new Wrench { _hint = hint, _tutorial = hand }) });
    }

    /// <summary>A busy little machine that shakes and steams while it pumps.</summary>
    Compressor BuildCompressor(Manometer manometer)
    {
        var whole = Art("compressor");
        var root = Place("compressor", -14, floor - 0.7f);
        root.Size = 0.88f;
        Picture("shadow", whole.Only("shadow"), order: people - 3, parent: root);
        // The shadow hangs on the root and the machine on this node, so the shadow stays still
        // while the machine shakes.
        var body = Place("body", parent: root);
        Picture("look", whole.Without("shadow", "face"), order: people - 2, parent: body);
        var calm = Picture("calm", whole.Only("face"), order: people - 1, parent: body);
        var busy = Picture("busy", whole.Only("face").With("face:on"), order: people - 1, parent: body);
        var steam = Place("steam", 0.83f, 2.6f, body).Add(new Particles { Order = plane - 2, Pictures = [Common("puff")], Size = (0.3f, 0.7f), Speed = (0.8f, 1.6f), Spread = 50, Gravity = new(0, 0.5f) });
        // Keeps exactly one of the two faces on. They share an order and would otherwise lie over
        // each other; entering a state calls this, so the face fits from the first frame.
        void Face(bool works) => (busy.On, calm.On) = (works, !works);
        // Idle also writes the angle 0, which clears the tilt that TurnOn may have left when it
        // was cut off. While it works, width and height change against each other: at t = 0.25
        // they are 0.97 and 1.05, so the machine seems squeezed, not grown.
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

    Worker BuildWorker(string name, string costume, string carries, Node axle, Node leaves, int order)
    {
        var figure = Person(costume, PersonType.Leonard, -12.4f, floor, order, name: name).Node.Get<FigureRenderer>()!;
        var hand = figure.Bone("hand_near");
        // Keeps the carried wheel from tilting along with the swinging hand.
        hand.Add(new Upright());
        var wheel = Picture("wheel in hands", Art("wheel").Only("tyre:" + carries, "rim:" + carries).With("tyre:" + carries, "rim:" + carries), 0.25f, 0.6f, parent: hand);
        // Both workers start with empty hands; the picture is given to Worker, which can switch it
        // on when a wheel is carried.
        wheel.On = false;
        // The axle itself is the wheel position, so the worker's goal follows the plane to where
        // it really stands. His start is the same point at which the figure was placed.
        return figure.Node.Add(new Worker { _skeletonAnimation = figure, _startPosition = Place(name + " comes", -12.4f, floor), _wheelPosition = axle, _endPosition = leaves, wheel = wheel, _walkTime = 2.2f });
    }
}
