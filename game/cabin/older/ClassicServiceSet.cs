namespace Airport.Cabin;

/// <summary>
/// The cabin of the classic meals and calls. A tray along the lower edge of the view holds the things that can be tapped;
/// it goes wherever the camera goes.
/// </summary>
sealed class ClassicServiceSet
{
    /// <summary>Where the stewardess serves each pair of seats, and says goodbye after the last one; and where the view is then.</summary>
    static readonly (float Stop, float ViewX)[] rows = [(0.6f, -4), (4.3f, 0), (7.9f, 3), (8.1f, 2)];

    public CabinSet Cabin { get; }
    /// <summary>In the order of the seats.</summary>
    public PersonBase[] Passengers { get; }
    public PersonBase Stewardess { get; }

    readonly Node tray;

    /// <param name="camera">Already where the game begins.</param>
    /// <param name="stewardess">Where she stands at first, in the world.</param>
    public ClassicServiceSet(Node camera, string windows, float stewardess)
    {
        (Cabin, Passengers) = ClassicCabin.Build(new(-1.6f, camera.Place.Y + 1.15f), windows);
        Cabin.AddKitchen();
        Cabin.PassBy(0.3f);
        Stewardess = BuildStewardess(new(stewardess, Cabin.Root.Place.Y + CabinSet.Aisle));
        tray = new("tray", camera) { LocalPosition = new(0, -3.62f, 0) };
        tray.Add(new SortingGroup { Layer = CabinSet.Front, Order = 20 });
        tray.Add(new Sprite(CabinSet.Art("classic_tray")));
    }

    /// <summary>Whatever she does, she carries a covered dish.</summary>
    PersonBase BuildStewardess(Vector2 place)
    {
        var she = Cabin.AddStewardess(new Node("stewardess") { Place = place }, facesLeft: true);
        var figure = she.Node.Need<FigureRenderer>();
        figure.Play(ClassicServiceGame.Stands);
        var dish = figure.Bone("toy").AddChild("dish");
        dish.LocalPosition = new(0.45f, -0.1f, 0);
        dish.Add(new Sprite(CabinSet.Art("covered_dish")) { Order = 1 });
        return she;
    }

    /// <summary>A pair of seats, from the left, with its passengers; the one after the last is empty.</summary>
    public PairOfSeats<T> Row<T>(int pair, T[] passengers) =>
        new(Cabin.Spot("serves pair " + pair, rows[pair].Stop), rows[pair].ViewX, [.. passengers.Skip(2 * pair).Take(2)]);

    /// <summary>The hidden cloud over a seat; what it will show is returned.</summary>
    public Sprite AddWish(int seat) => Cabin.AddWish(seat, CabinSeat.IsClose(seat) ? 0.15f : 0.95f, 1.95f);

    /// <summary>It stands on the tray.</summary>
    public TrolleyThing AddThing(string name, float x, float size)
    {
        var thing = TrolleyThing.Add(tray, name, size);
        thing.Node.LocalPosition = new(x, -0.02f - thing.Node.Need<Sprite>().Bounds!.Value.Bottom * size, 0);
        return thing;
    }
}
