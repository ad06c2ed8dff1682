/// <summary>
/// What the family takes along: two to four things of each, as different ones as there are. It outlives its scene, and
/// the things are looked into at the airport.
/// </summary>
public sealed class ItemSpawn : Component
{
    static readonly Vector2 room = new(6.5f, 1);
    static readonly PerRun<(DragGame_Child Thing, Template<DragGame_Child> Kind)[]> packed = new(() => []);

    /// <summary>The things of this journey; none before anything was packed, and after the spawner is gone.</summary>
    public static IEnumerable<DragGame_Child> items => packed.Value.Select(p => p.Thing).Where(t => t.Alive());

    public required Template<DragGame_Child>[] FatherObjects, MotherObjects, LoffaObjects, KavukObjects;

    protected override void OnWake()
    {
        Forget();       // the last journey's
        Node.Keep();
        packed.Value = [.. from things in new[] { FatherObjects, MotherObjects, LoffaObjects, KavukObjects }
                           from kind in OnePerSlice(things, Chance.Range(2, 5))
                           select (Spawn(kind), kind)];
    }

    DragGame_Child Spawn(Template<DragGame_Child> kind)
    {
        var thing = kind.Copy(Node);
        thing.Node.Place = Node.Place + new Vector2(Chance.Range(-room.X / 2, room.X / 2), Chance.Range(0, room.Y));
        return thing;
    }

    protected override void OnDestroy()
    {
        if (packed.Value is [var first, ..] && first.Thing.Node.Parent == Node) packed.Value = [];
    }

    /// <summary>A new one like a thing that was packed, as it was at first.</summary>
    public static DragGame_Child Again(Items item, Node? parent = null) => packed.Value.First(p => p.Thing.item == item).Kind.Copy(parent);

    /// <summary>The room is left: what was packed is not seen until somebody looks into the bags.</summary>
    public static void Hide()
    {
        foreach (var thing in items) thing.Node.On = false;
    }

    /// <summary>Throws away what was packed.</summary>
    public static void Forget()
    {
        foreach (var spawner in items.Select(t => t.Node.Parent!).Distinct().ToArray()) spawner.Destroy();
    }

    /// <summary>Cuts a row into equal slices, and takes one of each.</summary>
    public static IEnumerable<T> OnePerSlice<T>(T[] all, int slices)
    {
        for (int k = 0; k < slices; k++)
            if (all[(all.Length * k / slices)..(all.Length * (k + 1) / slices)] is { Length: > 0 } slice) yield return Chance.Of(slice);
    }
}
