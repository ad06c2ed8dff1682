namespace Scaner;

/// <summary>
/// Lets parcels fall onto a pile. One of them cannot be looked through, and that one always hides something forbidden.
/// The whole pile can ride like a parcel.
/// </summary>
public abstract class ParcelPile : BeltRider
{
    const float sky = 9, fall = 0.55f;
    const int nextOrder = 50;

    static readonly Living<ParcelPile> living = new();
    public static ParcelPile? instance => living.Value;

    public required Template<Box>[] boxes;
    /// <summary>What must not fly, and how the scanner sees it, in one order.</summary>
    public required Items[] restrictedThings;
    public required Template<XRayItem>[] restrictedXRayThings;

    public readonly List<Box> spawnedBoxes = [];
    readonly Queue<(Items Item, Template<XRayItem> XRay)> itemComplexes = new();

    /// <summary>Where the parcels come to lie, from the first to the last.</summary>
    protected abstract IEnumerable<Vector2> Places { get; }
    /// <summary>The first parcel's; each further one lies in front of the one before.</summary>
    protected abstract int Order { get; }
    protected virtual float Larger => 1;

    protected override void OnWake() => living.Value = this;

    protected override void OnStart()
    {
        var pairs = restrictedThings.Zip(restrictedXRayThings).ToArray();
        Chance.Shuffle(pairs);
        foreach (var pair in pairs) itemComplexes.Enqueue(pair);
        Chance.Shuffle(boxes);
        int hidden = Chance.Below(4);
        foreach (var (box, place) in boxes.Zip(Places.ToArray())) Spawn(box, place, spawnedBoxes.Count == hidden);
    }

    /// <summary>The next forbidden thing; null when all of them are in parcels.</summary>
    public (Items Item, Template<XRayItem> XRay)? NextRestricted() => itemComplexes.TryDequeue(out var next) ? next : null;

    void Spawn(Template<Box> template, Vector2 place, bool hidden)
    {
        int n = spawnedBoxes.Count;
        var box = template.Copy(Node);
        box.Node.Size *= Larger;
        box.number = n;
        box.Sorter.AdditionalOrder = box.Node.Need<DragGame_Child>().defaultAdditionalOrder = Order + nextOrder * n;
        if (hidden) box.MarkHidden();
        spawnedBoxes.Add(box);
        // only the upper ones can be taken
        box.Node.Need<Collider>().Enabled = n >= 2;

        box.Node.Place = place with { Y = sky };
        box.Node.MoveTo(place, fall).With(Eases.InQuad).After(0.15f * n).OnDone(() =>
        {
            AudioController.PlaySound("korobka", volume_override: 0.5f);
            box.Node.PunchSize(-0.06f, 0.3f, swings: 2);
        });
    }
}
