using Korvo.DutyFree.Buying;
using SkiaSharp;

namespace Korvo.DutyFree;

/// <summary>A paper bag. What was bought looks out between its handle and its front.</summary>
static class ShoppingBag
{
    static readonly Picture bag = "game/terminal/duty_free/art/shopping_bag";
    /// <summary>In the order in which the family buys.</summary>
    static readonly PersonType[] owners = [PersonType.Wumpo, PersonType.Mama, PersonType.Papa, PersonType.Kavuk];

    /// <summary>Everybody has a colour.</summary>
    static Picture FrontOf(PersonType type) => bag.Without("grip").Tinted(type switch
    {
        PersonType.Mama => new SKColor(0xFFB79CED), PersonType.Papa => new(0xFF3E9BEA), PersonType.Kavuk => new(0xFFFFC93C), _ => new(0xFFFF8A6B),
    });

    /// <summary>Hangs straight down from somebody's hand. Children carry smaller ones, a little higher: they must not drag.</summary>
    public static Node Give(PersonBase person, Picture? bought = null)
    {
        var (size, higher) = person.type switch { PersonType.Kavuk => (0.62f, 0.42f), PersonType.Wumpo => (0.75f, 0.15f), _ => (1.05f, 0f) };
        var node = new Node("bag", person.Node) { Size = size };
        node.Add(new PalmPoint { hand = person.Get<FigureRenderer>()!.Bone("hand_near"), offset = new(0, higher) });
        node.Add(new Sprite(bag.Only("grip")) { Order = 1 });
        new Node("bought", node) { LocalPosition = new(0, -0.35f, 0), LocalAngle = -8, Size = 0.62f }.Add(new Sprite { Picture = bought, Order = 2 });
        new Node("front", node).Add(new Sprite(FrontOf(person.type)) { Order = 3 });
        return node;
    }

    /// <summary>Stands on the counter of a payment; answers the picture of what was bought.</summary>
    public static Image PutOnCounter(Node payment, float x, float y)
    {
        var node = payment.AddFrame("bag", 10, 10, x, y);
        node.Size = 1.9f;
        node.AddPicture("grip", bag.Only("grip"), order: 1);
        var bought = node.AddPicture("bought", "things/teddy_bear", y: -26, order: 2);
        (bought.Node.Size, bought.Node.LocalAngle) = (0.66f, -8);
        node.AddPicture("front", FrontOf(owners[0]), order: 3);
        return bought;
    }

    /// <summary>The bag has the thing of one of the family in it. A till that was opened without a visit keeps its bear.</summary>
    public static void Show(Image bought, int person)
    {
        if (DutyFreeInfo.Shared.Bought(person) is not { } thing) return;
        bought.Picture = thing;
        bought.Node.Parent!.Find("front")!.Need<Image>().Picture = FrontOf(owners[person]);
    }
}
