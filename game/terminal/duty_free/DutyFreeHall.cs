/*
 * Builds the airport hall for the scenes that derive from it. BuildHall must run first: it cuts
 * one picture into layers, puts the seller and the panda between them, and fills the properties
 * for clouds, doors and the panda's way, which are empty or null until then. The other methods add
 * people, each with an order that fits between those layers.
 */
namespace Korvo.DutyFree;

/// <summary>The hall in front of the shop, for the films before and after the visit.</summary>
abstract class DutyFreeHall : MiniGameScene
{
    /// <summary>Back to front.</summary>
    static class Orders
    {
        /// <summary>
        /// The gaps are used: the plane (3) flies between runway and wall, the people in the shop
        /// (6 to 8) stay behind its front, and travellers (20) and family (30) pass before the
        /// doors but behind the gate.
        /// </summary>
        public const int Clouds = 1, Runway = 2, Wall = 4, Inside = 6, ShopFront = 9, Bench = 11, Doors = 14, Gate = 50;
    }
    protected const int planeOrder = 3, travellers = 20, family = 30;
    const float inHall = 0.75f;
    protected static readonly Vector2[] cloudsInSight = [new(-9.3f, 2.7f), new(7.6f, 3.1f), new(-13, 2.2f), new(-13, 3.3f)];

    protected Node[] Clouds { get; private set; } = [];
    protected Node LeftDoor { get; private set; } = null!;
    protected Node RightDoor { get; private set; } = null!;
    protected PersonBase Panda { get; private set; } = null!;
    protected Node[] PandasWay { get; private set; } = [];

    protected void BuildHall(bool open, Vector2[] sky)
    {
        Picture hall = Art("hall");
        Picture("sky", hall.Only("sky"));
        // The two cloud pictures take turns: places 0 and 2 get cloud_1, places 1 and 3 get
        // cloud_2.
        Clouds = [.. sky.Select((at, i) => Picture("cloud_" + (1 + i % 2), at.X, at.Y, Orders.Clouds))];
        foreach (var cloud in Clouds) cloud.Size = 0.7f;
        Picture("runway", hall.Only("runway"), order: Orders.Runway);
        Picture("wall", hall.Only("wall", "gate", "shop", "shop-goods"), order: Orders.Wall);

        // behind the glass
        Person("puma", PersonType.Cat, 0.75f, -1.5f, Orders.Inside, size: 0.5f, facesLeft: true, name: "seller");
        Picture("counter", hall.Only("shop-counter"), order: Orders.Inside + 1);
        // The panda starts here and her way ends at the mirrored place: from 3.7 to -3.7 when
        // open, from -3.6 to 3.6 when closed.
        float side = open ? 3.7f : -3.6f;
        Panda = Person("panda_mama", PersonType.Josie, side, -1.6f, Orders.Inside + 2, size: 0.62f);
        PandasWay = Places("panda's way", new(side, -1.6f), new(-side, -1.6f));
        Picture("shop front", hall.Only("shop-windows", "awning", "floor", "furniture"), order: Orders.ShopFront);
        // Open doors stand about one unit further out on each side than closed ones.
        LeftDoor = Picture("door_left", open ? -2 : -1, -1.76f, Orders.Doors);
        RightDoor = Picture("door_right", open ? 2.22f : 1.1f, -1.76f, Orders.Doors);
        Picture("gate", hall.Only("gate-front"), order: Orders.Gate);       // hides whoever has gone through
    }

    /// <summary>While she looks round the shop, her family waits.</summary>
    protected T[] SeatPandas<T>() where T : PersonBase, new() => [Seat<T>("panda_papa", PersonType.Josie, -8.05f), Seat<T>("panda_kid", PersonType.Kavuk, -6.8f)];

    /// <summary>On the bench at the left.</summary>
    protected T Seat<T>(string costume, PersonType type, float x, float size = 0.72f, bool facesLeft = false) where T : PersonBase, new() =>
        PersonBase.Add<T>(Place(costume, x, -1.9f), costume, type, Orders.Bench, size: size, facesLeft: facesLeft, first: AnimatorState.idel_sit);

    /// <param name="speed">0: as everybody of that age.</param>
    protected PersonBase Member(string name, PersonType type, float x, float y, int order, float speed = 0, float size = inHall)
    {
        // The order counts from 30, so it must stay below 20 for the gate to hide this person.
        var person = Person(name, type, x, y, family + order, size: size);
        if (speed > 0) person.Get<PersonMovement>()!._speed = speed;
        return person;
    }

    protected PersonMovement Passer(string costume, PersonType type, float x, float y, float size, int order = 0, bool facesLeft = false) =>
        Person(costume, type, x, y, travellers + order, size: size, facesLeft: facesLeft).Get<PersonMovement>()!;
}
