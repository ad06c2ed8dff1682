namespace Scaner;

/// <summary>A parcel with four things in it. It can be sent from place to place.</summary>
public sealed class Box : BeltRider
{
    /// <summary>What nobody looks at waits here, outside of all views.</summary>
    static readonly Vector2 outOfSight = new(30, 0);
    const int things = 4;
    const float growth = 3;

    public required Template<XRayItem>[] xRayThings;
    /// <summary>Its place in the pile, from 0.</summary>
    public int number;
    /// <summary>The x-rays do not go through it.</summary>
    public bool IsHidden { get; set; }
    public bool hasRestricted { get; private set; }
    public Items restrictedItem { get; private set; }
    public readonly List<XRayItem> xRayItems = [];

    Vector2 targetScale;

    public LayerSorter Sorter => Node.Need<LayerSorter>();
    public XRayItem? Restricted => xRayItems.Find(i => i.Alive() && i.restricted);

    // ---- what is in it

    protected override void OnWake()
    {
        SpawnItems();
        if (!IsHidden && Chance.Below(2) == 1) MarkRestricted();
    }

    public void SpawnItems()
    {
        Chance.Shuffle(xRayThings);
        foreach (var thing in xRayThings.Take(things)) xRayItems.Add(Spawn(thing));
    }

    static XRayItem Spawn(Template<XRayItem> thing)
    {
        var made = thing.Copy();
        made.Node.Place = outOfSight;
        return made;
    }

    /// <summary>One of its things is exchanged for the next forbidden one, as long as there are any.</summary>
    public void MarkRestricted()
    {
        if (xRayItems.Count == 0 || ParcelPile.instance?.NextRestricted() is not { } next) return;
        int place = Chance.Below(xRayItems.Count);
        xRayItems[place].Node.Destroy();
        xRayItems[place] = Spawn(next.XRay);
        (restrictedItem, hasRestricted) = (next.Item, true);
    }

    public void MarkHidden()
    {
        IsHidden = true;
        if (!hasRestricted) MarkRestricted();
    }

    /// <summary>On the wide screen. The forbidden thing can be tapped a little beyond its edges, too.</summary>
    public void ShowItems(Node[] slots)
    {
        Show(slots, 1.5f, 550);
        if (Restricted is { } thing) thing.Node.Add(new Collider { Size = new(2) });
    }

    /// <summary>On the light table, still under the dust.</summary>
    public void ShowItemsScanner(Node[] slots) => Show(slots, 1, 535);

    void Show(Node[] slots, float size, int order)
    {
        foreach (var (item, slot) in xRayItems.Zip(slots))
        {
            item.Node.SetParent(slot, stay: false);
            item.Node.LocalPosition = default;
            item.Node.Size = size;
            item.Node.GetBelow<Sprite>(alsoInactive: true)!.Order = order;
        }
    }

    public void DestroyItems()
    {
        foreach (var item in xRayItems)
            if (item.Alive()) item.Node.Destroy();
        xRayItems.Clear();
    }

    // ---- where it goes

    /// <summary>It grows by so much on its way.</summary>
    public void Move(string pointName, float scale)
    {
        Move(pointName);
        targetScale = Node.Scale * scale;
    }

    public override void Move(Node point)
    {
        base.Move(point);
        targetScale = Node.Scale;
    }

    protected override void OnUpdate()
    {
        if (isMoving && Node.Scale != targetScale) Node.Scale = Vector2.Lerp(Node.Scale, targetScale, Math.Min(1, growth * Time.Delta));
        base.OnUpdate();
    }
}
