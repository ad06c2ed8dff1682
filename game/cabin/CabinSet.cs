using SkiaSharp;

namespace Airport.Cabin;

/// <summary>
/// The plane from the side, with its near wall cut away: pairs of seats, shelves above them, the aisle in front. Every
/// scene on board is built on it; measures are the cabin's own, from its <see cref="Root"/>.
/// </summary>
public sealed class CabinSet
{
    public const float PeopleSize = 0.85f;
    /// <summary>The height at which people walk.</summary>
    public const float Aisle = -3.75f;
    /// <summary>For cards, clouds and whatever else lies in front of everybody.</summary>
    public const string Front = "Level/BeforeCharacters";
    /// <summary>For whoever walks along the aisle.</summary>
    public const string AisleLayer = "Salon/Character_FG";

    const int mostPairs = 4;
    const int outside = -40, walls = -30, lids = -28;
    /// <summary>The picture behind the windows begins again after so many units.</summary>
    const float viewWidth = 24;

    /// <summary>Who flies with us, in the order of the seats: the tall ones sit behind, so that every face is seen.</summary>
    public static readonly (string Costume, PersonType Type)[] Travellers =
    [
        ("father", PersonType.Papa), ("loffa", PersonType.Wumpo),
        ("mother", PersonType.Mama), ("kavuk", PersonType.Kavuk),
        ("leonard", PersonType.Leonard), ("grandmother", PersonType.Matilda),
    ];

    /// <summary>The older games know their people by numbers, and seat them in this order. The last two fly along where there are four pairs.</summary>
    public static readonly string[] OlderTravellers = ["father", "mother", "kavuk", "loffa", "leonard", "grandmother", "hamster_girl", "leo_son"];
    /// <summary>Little Kavuk's seat there.</summary>
    public const int OlderKavuk = 2;

    public Node Root { get; }
    /// <summary>What is outside the windows.</summary>
    public Node View { get; }
    /// <summary>Two for each pair, from the left: first the far one, then the close one.</summary>
    public CabinSeat[] Seats { get; }

    /// <param name="windows">What passes outside: a picture of the cabin's <c>art/</c>.</param>
    /// <param name="boarding">The door and the shelves stand open.</param>
    /// <param name="pairs">Three or four; then comes the curtain.</param>
    /// <param name="far">The layer of the far seats and of who sits there; <paramref name="close"/> that of the others.</param>
    /// <param name="kavuk">The seat with a thick pillow, or one would not see little Kavuk.</param>
    public CabinSet(Vector2 place, string windows = "windows_airport", bool boarding = false, int pairs = 3,
        string far = "Salon/Character_BG", string close = "Salon/Character_MG", int kavuk = 3)
    {
        Root = new("cabin") { Place = place };
        var room = Art("cabin");
        Part("sky", room.Only("sky"), outside);
        View = Part("view", Art(windows), outside + 1);
        Part("walls", pairs < mostPairs ? room.Without("sky", "shelf-" + pairs) : room.Without("sky"), walls);       // the curtain hangs where the next pair would be
        Part("curtain", Art("curtain"), walls + 1, CabinSeat.MiddleOf(pairs - 1) + 2.55f);
        if (!boarding) Shut(pairs);
        Seats = [.. Enumerable.Range(0, pairs * 2).Select(i => new CabinSeat(Root, i, CabinSeat.IsClose(i) ? close : far, pillow: i == kavuk))];
    }

    void Shut(int pairs)
    {
        Part("door", Art("door_leaf"), lids, -7, -3.46f);
        for (int pair = 0; pair < pairs; pair++) Part("lid", Art("shelf_lid"), lids, CabinSeat.MiddleOf(pair), 2.62f);
    }

    /// <summary>The plane moves: the ground or the clouds pass the windows, at so many units a second.</summary>
    public void PassBy(float speed)
    {
        var next = View.AddChild("next view");
        next.LocalPosition = new(viewWidth, 0, 0);
        next.Add(new Sprite(View.Need<Sprite>().Picture!) { Order = outside + 1 });
        View.LocalMoveXTo(-viewWidth, viewWidth / speed).With(Eases.Linear).Loop();
    }

    /// <summary>Everybody is in the own seat already.</summary>
    public PersonBase[] SeatTravellers() => [.. Travellers.Zip(Seats, (who, seat) => seat.Seat(who.Costume, who.Type))];

    /// <summary>The same in the order of the older games. Both strangers are children, as Loffa is.</summary>
    /// <param name="first">Who has the first seats, if not everybody sits as always.</param>
    public PersonBase[] SeatOlderTravellers(IEnumerable<string>? first = null) =>
        [.. (first ?? []).Intersect(OlderTravellers).Union(OlderTravellers).Zip(Seats, (who, seat) => seat.Seat(who, Travellers.FirstOrDefault(t => t.Costume == who).Type))];

    /// <summary>She stands in the aisle, a small step behind those who walk there.</summary>
    public PersonBase AddStewardess(float x, bool facesLeft = false) => AddStewardess<PersonBase>(x, facesLeft);

    /// <inheritdoc cref="AddStewardess(float, bool)"/>
    public T AddStewardess<T>(float x, bool facesLeft = false) where T : PersonBase, new()
    {
        var place = Spot("stewardess", x, Aisle + 0.15f);
        place.Add(new KeepsInSight { margin = 1.25f });
        return AddStewardess<T>(place, facesLeft);
    }

    /// <summary>She walks along the aisle.</summary>
    public PersonBase AddStewardess(Node place, bool facesLeft = false) => AddStewardess<PersonBase>(place, facesLeft);

    /// <summary>She hops under a finger, whatever else she does.</summary>
    T AddStewardess<T>(Node place, bool facesLeft) where T : PersonBase, new()
    {
        var she = PersonBase.Add<T>(place, "stewardess", PersonType.Josie, 50, AisleLayer, PeopleSize * Root.Size, facesLeft);
        Tween? hop = null;
        place.Add(new FreeTouch
        {
            touched = () =>
            {
                if (hop is { IsActive: true }) return;
                hop = place.PunchSize(0.06f, 0.6f, swings: 3);
                FreeTouch.Laugh(she);
            },
        });
        return she;
    }

    /// <summary>The stewardess's little kitchen, behind the curtain of three pairs.</summary>
    public void AddKitchen() => Part("kitchen", Art("galley"), lids, 9.98f);

    /// <summary>Another light for the room. Seats and people stay as bright as they are.</summary>
    public void Shade(SKColor tone)
    {
        foreach (var part in Root.GetAll<Sprite>(alsoInactive: true))
            if (part.Order is >= walls and <= lids) part.Colour = tone;
    }

    /// <summary>The hidden cloud over a seat; what it will show is returned.</summary>
    /// <param name="x">How far to the right of the seat, and <paramref name="y"/> how high.</param>
    public Sprite AddWish(int seat, float? x = null, float y = 2.35f)
    {
        x ??= CabinSeat.IsClose(seat) ? 0.5f : 1.25f;
        var place = new Node("over seat " + seat, Root) { Size = 1.7f, LocalPosition = new(Seats[seat].Node.LocalPosition.X + x.Value, y, 0) };
        var cloud = place.AddChild("wish cloud", on: false);
        cloud.Add(new Sprite(Art("wish_cloud")) { Layer = Front });
        cloud.Add(new PopsUp());
        var wish = cloud.AddChild("wish");
        wish.Size = 0.5f;
        return wish.Add(new Sprite { Layer = Front, Order = 1 });
    }

    /// <summary>A place of the cabin that nothing of it moves: people walk there, or stand there.</summary>
    public Node Spot(string name, float x, float y = Aisle) => new(name) { Place = Root.Place + new Vector2(x, y) * Root.Size };

    /// <summary>Where a bag stands on the shelf over a pair, on its left or its right half.</summary>
    public Node Shelf(int pair, bool right) =>
        new($"shelf {pair} {(right ? 1 : 0)}", Root) { LocalPosition = new(CabinSeat.MiddleOf(pair) + (right ? 0.66f : -0.66f), 2.93f, 0) };

    internal static Picture Art(string name) => new("game/cabin/art/" + name);

    internal Node Part(string name, Picture picture, int order, float x = 0, float y = 0)
    {
        var part = new Node(name, Root) { LocalPosition = new(x, y, 0) };
        part.Add(new Sprite(picture) { Order = order });
        return part;
    }
}
