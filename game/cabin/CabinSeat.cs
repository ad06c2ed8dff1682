namespace Airport.Cabin;

/// <summary>
/// One seat. The back of it lies behind whoever sits there and the armrest in front; between them belts and tables have
/// their place.
/// </summary>
public sealed class CabinSeat
{
    /// <summary>The order of the passenger. Belts and tables come up to four above, then the armrest.</summary>
    public const int Passenger = 10;
    const int armrest = Passenger + 5;

    static readonly float[] middles = [-2.06f, 1.65f, 5.23f, 8.9f];

    readonly Node chair, foot;
    readonly float floor;
    Sprite? mark, post;

    public Node Node { get; }
    /// <summary>Where the feet of a seated person would stand.</summary>
    public Node SitPoint { get; }
    public Node Lap { get; }
    /// <summary>The upholstery: white, it takes any colour.</summary>
    public Sprite Cushion { get; }
    public string Layer { get; }

    /// <param name="pillow">A thick one, for somebody small.</param>
    internal CabinSeat(Node cabin, int number, string layer, bool pillow)
    {
        bool close = IsClose(number);
        float x = MiddleOf(number / 2);
        Layer = layer;
        Node = new("seat " + number, cabin) { LocalPosition = close ? new(x + 0.93f, -2.85f, 0) : new(x - 0.93f, -1.75f, 0) };
        SitPoint = new("sit here", Node) { LocalPosition = new(0, pillow ? 0.36f : 0, 0) };
        var look = CabinSet.Art("seat");
        floor = Node.LocalPosition.Y;
        foot = Part("foot", look.Only("foot"), -1).Node;

        chair = Node.AddChild("chair");
        Lap = new("lap", chair) { LocalPosition = new(0, pillow ? 1.18f : 1.08f, 0), Size = pillow ? 0.8f : 1 };
        Part("shell", look.Only("chair"), 0, chair);
        Cushion = Part("cushion", look.Only("tint"), 1, chair);
        Cushion.Colour = new(0xFF5FACE6);
        Part("light", look.Only("light"), 2, chair);
        if (pillow) Part("pillow", CabinSet.Art("booster"), 3, chair).Node.LocalPosition = new(0.1f, 0.84f, 0);
        Part("armrest", look.Only("armrest"), armrest, chair);
    }

    public static float MiddleOf(int pair) => middles[pair];
    internal static bool IsClose(int number) => number % 2 == 1;

    /// <summary>So many degrees; who sits down then leans back as well.</summary>
    public void LeanBack(float angle) => chair.LocalAngle = angle;

    /// <summary>It stands so much higher than usual, on a post that comes out of its foot. Who sits on it has to be moved as well.</summary>
    public void Rise(float height)
    {
        const float top = 0.45f;
        post ??= Part("post", CabinSet.Art("seat").Only("post"), -2);
        Node.LocalPosition = Node.LocalPosition with { Y = floor + height };
        foot.LocalPosition = new(0, -height, 0);
        post.Node.LocalPosition = new(0, top - height, 0);
        post.Node.Scale = new(1, height);
    }

    /// <summary>Shakes itself under a finger: not this one.</summary>
    public void Wobble() => chair.PunchAngle(5, 0.6f, swings: 4);

    /// <summary>From now on a finger finds it, with the place where somebody will sit.</summary>
    public Collider BeTapped() => Node.Add(new Collider { Centre = new(-0.1f, 1.2f), Size = new(1.9f, 2.4f) });

    /// <summary>Somebody who sits here from the start.</summary>
    public PersonBase Seat(string costume, PersonType type) =>
        PersonBase.Add(new(costume) { Place = SitPoint.Place, LocalAngle = chair.LocalAngle }, costume, type, Passenger, Layer, CabinSet.PeopleSize * Node.Parent!.Size, first: AnimatorState.idel_sit);

    /// <summary>A small picture on the headrest.</summary>
    public void SetMark(Picture picture)
    {
        if (mark == null)
        {
            mark = Part("mark", picture, 3, chair);
            mark.Node.LocalPosition = new(-0.72f, 1.9f, 0);
            mark.Node.LocalAngle = 7;
            mark.Node.Size = 0.62f;
        }
        mark.Picture = picture;
    }

    /// <summary>Something that belongs to the seat, on the layer of who sits there.</summary>
    internal Sprite Part(string name, Picture picture, int order, Node? parent = null) =>
        (parent ?? Node).AddChild(name).Add(new Sprite(picture) { Order = order, Layer = Layer });
}
