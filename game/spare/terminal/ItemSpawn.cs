namespace Scaner;

/// <summary>Marks a thing of the family.</summary>
public sealed class Item : Component;

/// <summary>Lays out two to four things of each member of the family, as different ones as there are.</summary>
public sealed class ItemSpawn : Component
{
    static readonly Vector2 room = new(6.5f, 1);

    public required Template<Item>[] FatherObjects, MotherObjects, LoffaObjects, KavukObjects;
    public readonly List<Item> items = [];

    protected override void OnStart()
    {
        foreach (var things in new[] { FatherObjects, MotherObjects, LoffaObjects, KavukObjects })
            foreach (var thing in global::ItemSpawn.OnePerSlice(things, Chance.Range(2, 5)))
            {
                var item = thing.Copy(Node);
                item.Node.Place = Node.Place + new Vector2(Chance.Range(-room.X / 2, room.X / 2), Chance.Range(0, room.Y));
                items.Add(item);
            }
    }
}
