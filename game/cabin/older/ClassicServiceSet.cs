using System.Numerics;
using AirportNew.AirportEnums;
using Engine;

namespace Airport.Cabin;

/// <summary>
/// The cabin of the classic meals and calls: everybody leans back, and a tray along the lower edge of the view holds the
/// things that can be tapped. It goes wherever the camera goes.
/// </summary>
sealed class ClassicServiceSet
{
    public CabinSet Cabin { get; }
    /// <summary>In the order of the seats.</summary>
    public PersonBase[] Passengers { get; }
    /// <summary>What each of them wishes for, in a hidden cloud.</summary>
    public Sprite[] Wishes { get; }
    public Animator Stewardess { get; }
    /// <summary>Where she serves rows A, B and C, from the left, and D, the empty one at the end. Its child is where the camera looks then.</summary>
    public Node[] Rows { get; }

    readonly Node camera, tray;

    /// <param name="camera">Already where the game begins.</param>
    /// <param name="stewardess">Where she stands at first, looking left.</param>
    public ClassicServiceSet(Node camera, string windows, float stewardess)
    {
        this.camera = camera;
        (Cabin, Passengers) = ClassicCabin.Build(new(-1.6f, camera.Place.Y + 1.15f), windows);
        Cabin.AddKitchen();
        Cabin.PassBy(0.3f);
        Wishes = [.. Cabin.Seats.Select((_, i) => Cabin.AddWish(i, CabinSeat.IsClose(i) ? 0.15f : 0.95f, 1.95f))];
        float aisle = Cabin.Root.Place.Y + CabinSet.Aisle;
        Rows = [Row("A", -1, -3.5f, aisle), Row("B", 2.7f, 0, aisle), Row("C", 6.3f, 3, aisle), Row("D", 6.5f, 2, aisle)];
        Stewardess = BuildStewardess(new(stewardess, aisle));

        tray = new("tray", camera) { LocalPosition = new(0, -3.62f, 0) };
        tray.Add(new SortingGroup { Layer = CabinSet.Front, Order = 20 });
        tray.Add(new Sprite(CabinSet.Art("classic_tray")));
    }

    Node Row(string name, float x, float view, float aisle)
    {
        var row = new Node("row " + name) { Place = new(x, aisle) };
        row.AddChild("view of row " + name).Place = new(view, camera.Place.Y);
        return row;
    }

    /// <summary>Whatever she does, she carries a covered dish.</summary>
    static Animator BuildStewardess(Vector2 place)
    {
        var node = new Node("stewardess") { Place = place, Turn = 180 };
        var she = node.Act("stewardess", 50, CabinSet.AisleLayer, CabinSet.PeopleSize, ("Idle", "hold_bag"), ("Talk", "hold_bag"), ("Take", "WheelReplacement/Walk_wheel_2"));
        var dish = node.Need<FigureRenderer>().Bone("toy").AddChild("dish");
        dish.LocalPosition = new(0.45f, -0.1f, 0);
        dish.Add(new Sprite(CabinSet.Art("covered_dish")) { Order = 1 });
        return she;
    }

    /// <summary>Something that stands on the tray; its collider sleeps until it may be tapped.</summary>
    public Node AddThing(string name, float x, float size)
    {
        var thing = tray.AddChild(name);
        var look = thing.Add(new Sprite("things/" + name) { Order = 1 });
        thing.Size = size;
        thing.LocalPosition = new(x, -0.02f - look.Bounds!.Value.Bottom * size, 0);
        thing.Add(new Collider { Enabled = false });
        return thing;
    }
}
