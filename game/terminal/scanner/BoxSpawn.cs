/*
 * Tunes ParcelPile: boxCount caps the places, hence the parcels, which are drawn at 100, 150, 200
 * and so on.
 */
namespace Scaner;

/// <summary>The pile of the parcel scanner.</summary>
public sealed class BoxSpawn : ParcelPile
{
    public int boxCount = 4;
    public required Vector2[] places;

    protected override IEnumerable<Vector2> Places => places.Take(boxCount);
    protected override int Order => 100;
    protected override float Larger => 1.3f;
}
