namespace Korvo.DutyFree;

/// <summary>Inside the shop: customers come to the counter at the left, the goods fill the right.</summary>
abstract class DutyFreeShop : MiniGameScene
{
    // back to front
    const int seller = 2;
    protected const int furniture = 4, goods = 8, family = 20;

    /// <summary>Places on the two boards.</summary>
    protected static readonly Vector2[] shelves = [.. from y in new[] { 2.2f, 0.05f } from x in new[] { -0.3f, 1.98f, 4.26f, 6.54f } select new Vector2(x, y)];

    /// <summary>Answers who sells.</summary>
    protected T BuildRoom<T>() where T : PersonBase, new()
    {
        Picture("shop");
        var cashier = PersonBase.Add<T>(Place("seller", -3.3f, -3.3f), "puma", PersonType.Cat, seller, size: 0.85f, facesLeft: true);
        cashier.Node.Add(new AnswersTap());
        Picture("counter", -3.15f, -4.1f, furniture);
        return cashier;
    }

    /// <summary>In the order in which they buy. They wait outside, switched off.</summary>
    protected PersonBase[] Family(Vector2 outside)
    {
        PersonBase[] members =
        [
            Person("loffa", PersonType.Wumpo, outside.X, outside.Y, family), Person("mother", PersonType.Mama, outside.X, outside.Y, family),
            Person("father", PersonType.Papa, outside.X, outside.Y, family), Person("kavuk", PersonType.Kavuk, outside.X, outside.Y, family),
        ];
        foreach (var member in members)
        {
            member.Node.Add(new AnswersTap());
            member.Node.On = false;
        }
        return members;
    }
}
