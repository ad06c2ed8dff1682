/*
 * Builds the room, the goods, the family, their bags and their wish clouds, and hands all of it to
 * a GameController, which runs the game. Goods, bags and clouds are made switched off, and the
 * controller turns on what a turn needs. Family, bags and clouds share one index, the order in
 * which the family buys.
 */
namespace Korvo.DutyFree.Buying;

/// <summary>Eight goods stand on the shelves, and the clothes hang below them.</summary>
[SceneContent(Scenes.DutyFreeMiniGame, Folder = "terminal/duty_free")]
sealed class DutyFreeBuyingScene : DutyFreeShop
{
    const int wishes = 40;
    static readonly Vector2 outside = new(-12, -4.4f);

    protected override void BuildGame()
    {
        var cashier = BuildRoom<PersonBase>();
        Picture("clothes_rail", 3.1f, -0.85f, furniture);

        Vector2[] rail = [.. new[] { -0.05f, 2.05f, 4.15f, 6.25f }.Select(x => new Vector2(x, -1.07f))];
        // Each type gets a Thing, filed under true if it is clothing. There may be more of them
        // than places: what finds none stays off.
        var all = Enum.GetValues<ThingType>().Select(BuildThing).ToLookup(t => t.Type.IsClothing());
        var members = Family(outside);
        // GameController looks for this component on the customer's node and fails without it.
        foreach (var member in members) member.Node.Add(new Person());

        var counter = Place("at the counter", -6.35f, -4);
        counter.Add(new KeepsInSight { margin = 1.5f });
        Add("Game", new GameController
        {
            things = [.. all[false]], _clothes = [.. all[true]],
            placesForThings = Places("shelf place", shelves), _placesForClothes = Places("rail place", rail),
            wumpoFamily = members, cashier = cashier, bags = [.. members.Select(BuildBag)], helperCloud = [.. members.Select(BuildWish)],
            dutyFreeInfo = DutyFreeInfo.Shared, entryWalkPoint = counter, exitWalkPoint = Place("way out", outside.X, outside.Y), till = Place("till", -3.9f, -2.15f),
        });
    }

    static Node BuildBag(PersonBase person)
    {
        var bag = ShoppingBag.Give(person);
        bag.On = false;
        return bag;
    }

    WantItem BuildWish(PersonBase person)
    {
        var wish = Place("wish of " + person.Node.Name, -5.05f, 1.85f);
        Picture("cloud", "controls/speech_cloud", order: wishes, parent: wish).Size = 0.85f;
        var light = Picture("glow", y: 0.17f, order: wishes + 1, parent: wish);        // white things stand out, too
        (light.Size, light.Need<Sprite>().Colour) = (0.8f, new(0x73FFFFFF));
        var thing = Picture("thing", "things/ball", y: 0.17f, order: wishes + 2, parent: wish);
        thing.Size = 1.25f;
        wish.Add(new PopsUp());
        wish.On = false;
        return new() { Cloud = wish, SpriteItem = thing.Need<Sprite>() };
    }

    /// <summary>Its 0/0 stands on a board, or hangs from the rail.</summary>
    Thing BuildThing(ThingType type)
    {
        bool hangs = type.IsClothing();
        var look = type == ThingType.Suit ? type.Look().Without("hanger") : type.Look();
        var size = Pictures.Bounds(look);
        // as large as its place allows, but nothing is blown up
        float scale = Math.Min(1.5f, hangs ? 195 / size.Height : Math.Min(180 / size.Width, 165 / size.Height));
        // Shifts the picture so that its lower edge, or the upper one for clothes, lies on the
        // node's zero. With a bottom of 100 and a scale of 0.6 it rises by 60 pixels, converted to
        // world units.
        float middle = (hangs ? size.Top : size.Bottom) * scale / World.PixelsPerUnit;

        var node = Place(type.ToString());
        // Made before the glow, because Thing takes the node's first child for its picture.
        Picture("picture", look, y: middle, order: goods, parent: node).Size = scale;
        var light = Picture("glow", y: middle, order: goods - 1, parent: node);
        light.Size = 0;
        void Hop(float t)
        {
            // While t goes from 0 to 1 this makes three half waves, so the thing stretches three
            // times, up to 1.12 of its height, and is back at its own size at the end. The glow
            // swells only once.
            float wave = MathF.Sin(3 * MathF.PI * t);
            light.Size = 0.85f * MathF.Sin(MathF.PI * t);
            node.Scale = new(1 - 0.04f * wave * MathF.Cos(3 * MathF.PI * t), 1 + 0.12f * MathF.Abs(wave));
        }
        // The trigger names must be the ones that Thing uses. The answer to a tap shrinks the
        // light from whatever size it has, so a tap in the middle of a hop does not make it jump.
        node.Add(new Animator
        {
            First = "stands",
            States = new()
            {
                ["stands"] = new(),
                ["hops"] = new() { Seconds = 2.4f, Next = "stands", Show = Hop },
                ["answers"] = new() { Seconds = 0.4f, Next = "stands", Show = t => (light.Size, node.Size) = ((1 - t) * light.Size, 1 - 0.18f * MathF.Sin(MathF.PI * t)) },
            },
        }.On("Blink", "hops").On("Shrinking Blink", "answers"));
        // The node lies at the edge of the picture, so the area for taps is moved down for clothes
        // and up for the rest.
        node.Add(new Collider { Centre = new(0, hangs ? -1 : 0.85f), Size = new(2, 1.9f) });
        node.On = false;
        return node.Add(new Thing { Type = type });
    }
}
