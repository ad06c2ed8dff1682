using System.Numerics;
using Engine;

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

    const int pairs = 3;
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

    readonly Node view;

    public Node Root { get; }
    /// <summary>Two for each pair, from the left: first the far one, then the close one.</summary>
    public CabinSeat[] Seats { get; }

    /// <param name="windows">What passes outside: a picture of the cabin's <c>art/</c>.</param>
    /// <param name="boarding">The door and the shelves stand open.</param>
    public CabinSet(Vector2 place, string windows = "windows_airport", bool boarding = false)
    {
        Root = new("cabin") { Place = place };
        var room = Art("cabin");
        Part("sky", room.Only("sky"), outside);
        view = Part("view", Art(windows), outside + 1);
        Part("walls", room.Without("sky", "shelf-" + pairs), walls);       // the curtain hangs where a fourth pair would be
        Part("curtain", Art("curtain"), walls + 1, CabinSeat.MiddleOf(pairs - 1) + 2.55f);
        if (!boarding) Shut();
        Seats = [.. Enumerable.Range(0, pairs * 2).Select(number => new CabinSeat(Root, number))];
    }

    void Shut()
    {
        Part("door", Art("door_leaf"), lids, -7, -3.46f);
        for (int pair = 0; pair < pairs; pair++) Part("lid", Art("shelf_lid"), lids, CabinSeat.MiddleOf(pair), 2.62f);
    }

    /// <summary>The plane moves: the ground or the clouds pass the windows, at so many units a second.</summary>
    public void PassBy(float speed)
    {
        var next = view.AddChild("next view");
        next.LocalPosition = new(viewWidth, 0, 0);
        next.Add(new Sprite(view.Need<Sprite>().Picture!) { Order = outside + 1 });
        view.LocalMoveXTo(-viewWidth, viewWidth / speed).With(Eases.Linear).Loop();
    }

    /// <summary>Everybody is in the own seat already.</summary>
    public PersonBase[] SeatTravellers() => [.. Travellers.Zip(Seats, (who, seat) => seat.Seat(who.Costume, who.Type))];

    /// <summary>She stands in the aisle, a small step behind those who walk there.</summary>
    public PersonBase AddStewardess(float x, bool facesLeft = false)
    {
        var place = Spot("stewardess", x, Aisle + 0.15f);
        place.Add(new KeepsInSight { margin = 1.25f });
        return PersonBase.Add(place, "stewardess", PersonType.Josie, 50, AisleLayer, PeopleSize, facesLeft);
    }

    /// <summary>A place of the cabin that nothing of it moves: people walk there, or stand there.</summary>
    public Node Spot(string name, float x, float y = Aisle) => new(name) { Place = Root.Place + new Vector2(x, y) };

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
