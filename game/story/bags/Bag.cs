using Brask.Extenders;
using Scaner;

/// <summary>
/// A suitcase of the story. In the x-ray machine it shows what its owner has packed, each thing below its glowing
/// picture; on the carousel it rides, and is taken and given back.
/// </summary>
public sealed class Bag : BeltRider
{
    /// <summary>The things lie below, the x-rays over them, the thought in front.</summary>
    const int thingOrder = 9, xRayOrder = 10, tipOrder = 31;

    /// <summary>A thought is closer than the thing.</summary>
    const float tipSize = 1.25f;

    static readonly Vector2[] places = [new(0.57f, 1.85f), new(-0.56f, 1.85f), new(-1.95f, 2.02f), new(-0.7f, 0.84f), new(0.6f, 0.56f)];

    public PlayerType type;
    /// <summary>How the machine sees each thing.</summary>
    public IReadOnlyDictionary<Items, Template<XRayItem>> xRayThings = new Dictionary<Items, Template<XRayItem>>();
    /// <summary>How big the things are in the machine; null: as they were packed.</summary>
    public float? thingSize;
    public readonly List<DragGame_Child> items = [];
    public readonly List<XRayItem> xRayItems = [];
    /// <summary>A thought with one of the things in it; a sign that the bag is done.</summary>
    public Node? cloud, mark;
    /// <summary>Glows at the baggage claim: ours to take; somebody else has it.</summary>
    public Node? outlineGreen, outlineRed;
    /// <summary>It rides by itself; it waits for somebody; a stranger has it.</summary>
    public bool moveIt, wait, taken;

    Vector2[] positions = [];
    Node? spawnedTip;

    protected override bool IsHeld => !moveIt || Get<DragGame_Child>()?.currentState == DragGame_Child_State.drag;

    public override void Move(Node point)
    {
        base.Move(point);
        moveIt = true;
    }

    // ---- in the machine

    /// <summary>Puts in what its owner has packed. Things are made anew: the packed ones have shrunk.</summary>
    public void SpawnItems()
    {
        positions = [.. places];
        Chance.Shuffle(positions);
        items.Clear();
        xRayItems.Clear();
        foreach (var packed in ItemSpawn.items.Where(i => i.type == type && xRayThings.ContainsKey(i.item)).Take(places.Length))
        {
            var thing = ItemSpawn.Again(packed.item);
            if (thingSize is { } size) (thing.Node.Size, thing.size_End, thing.size_Drag) = (size, size, 1.3f * size);
            SetOrder(thing.Node, thingOrder);
            thing.Node.On = false;
            items.Add(thing);
            var seen = xRayThings[packed.item].Copy(on: false);
            SetOrder(seen.Node, xRayOrder);
            xRayItems.Add(seen);
        }
    }

    static void SetOrder(Node thing, int order)
    {
        foreach (var picture in thing.GetAll<Renderer>(alsoInactive: true)) picture.Order = order;
    }

    public void ShowBags()
    {
        foreach (var (thing, place) in items.Zip(positions))
        {
            thing.Node.Place = thing.defaultPosition = place;
            thing.Node.On = true;
        }
        foreach (var (seen, place) in xRayItems.Zip(positions))
        {
            seen.Node.Place = place;
            seen.Node.On = true;
        }
    }

    /// <summary>Somebody thinks of a thing.</summary>
    public void ShowTip(Items item)
    {
        if (cloud == null || !items.Exists(i => i.Alive() && i.item == item)) return;
        spawnedTip?.Destroy();
        var tip = ItemSpawn.Again(item, cloud);
        spawnedTip = tip.Node;
        spawnedTip.LocalPosition = default;
        spawnedTip.Size = tipSize * (thingSize ?? spawnedTip.Size);
        tip.Enabled = false;
        if (tip.Get<Collider>() is { } collider) collider.Enabled = false;
        SetOrder(spawnedTip, tipOrder);
        cloud.On = true;
    }

    /// <summary>All that was looked at flies back in, also while the bag moves on.</summary>
    public IEnumerator TakeBack()
    {
        const float seconds = 0.5f;
        foreach (var seen in xRayItems) seen.Node.On = false;
        foreach (var thing in items)
        {
            thing.Enabled = false;      // it would keep its size
            thing.Node.SizeTo(0.2f, seconds);
            Run(thing.Node.MoveOverSeconds(Node, seconds));
        }
        yield return seconds;
        AudioController.PlaySound("tap_bag");
        DestroyItems();
    }

    public void DestroyItems()
    {
        foreach (var thing in items.Cast<Component>().Concat(xRayItems))
            if (thing.Alive()) thing.Node.Destroy();
        spawnedTip?.Destroy();
        cloud?.On = false;
        mark?.On = true;
    }
}
