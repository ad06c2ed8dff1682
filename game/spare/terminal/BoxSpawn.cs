namespace ScanerController;

/// <summary>A pile with a point for each parcel.</summary>
public sealed class BoxSpawn : Scaner.ParcelPile
{
    const int inFront = 200;

    /// <summary>Their places are told from the pile.</summary>
    public required Node[] spawnPoints;

    protected override IEnumerable<Vector2> Places => spawnPoints.Select(p => Node.ToWorld(new(p.LocalPosition.X, p.LocalPosition.Y)));
    protected override int Order => 400;

    /// <summary>Lifts a thing before the pile's own picture.</summary>
    public void SortLayers(Node thing) => StaticParams.SetOrderInLayer(thing, Node.Need<Sprite>().Order + inFront);
}
