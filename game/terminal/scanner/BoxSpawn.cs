using System.Numerics;
using Engine;
using ZUB;

namespace Scaner;

/// <summary>Makes the pile of parcels. One of them cannot be looked through, and that one always hides something forbidden.</summary>
public sealed class BoxSpawn : Component
{
    const float larger = 1.3f, sky = 9, fall = 0.55f;
    const int order = 100, nextOrder = 50;

    static readonly Living<BoxSpawn> living = new();
    public static BoxSpawn? instance => living.Value;

    public int boxCount = 4;
    public required Template<Box>[] boxes;
    /// <summary>Where the parcels come to lie, from the first to the last.</summary>
    public required Vector2[] places;
    /// <summary>What must not fly, and how the scanner sees it, in one order.</summary>
    public required Items[] restrictedThings;
    public required Template<XRayItem>[] restrictedXRayThings;

    public readonly List<Box> spawnedBoxes = [];
    readonly Queue<(Items Item, Template<XRayItem> XRay)> itemComplexes = new();

    protected override void OnWake() => living.Value = this;

    protected override void OnStart()
    {
        var pairs = restrictedThings.Zip(restrictedXRayThings).ToArray();
        Chance.Shuffle(pairs);
        foreach (var pair in pairs) itemComplexes.Enqueue(pair);
        Chance.Shuffle(boxes);
        int hidden = Chance.Below(4);
        for (int n = 0; n < Math.Min(boxCount, Math.Min(boxes.Length, places.Length)); n++) Spawn(n, n == hidden);
    }

    /// <summary>The next forbidden thing; null when all of them are in parcels.</summary>
    public (Items Item, Template<XRayItem> XRay)? NextRestricted() => itemComplexes.TryDequeue(out var next) ? next : null;

    void Spawn(int n, bool hidden)
    {
        var box = boxes[n].Copy(Node);
        box.Node.Size *= larger;
        box.number = n;
        box.Sorter.AdditionalOrder = box.Node.Need<DragGame_Child>().defaultAdditionalOrder = order + nextOrder * n;
        if (hidden) box.MarkHidden();
        spawnedBoxes.Add(box);
        // only the upper ones can be taken
        box.Node.Need<Collider>().Enabled = n >= 2;

        box.Node.Place = places[n] with { Y = sky };
        box.Node.MoveTo(places[n], fall).With(Eases.InQuad).After(0.15f * n).OnDone(() =>
        {
            AudioController.PlaySound("korobka", volume_override: 0.5f);
            box.Node.PunchSize(-0.06f, 0.3f, swings: 2);
        });
    }
}
