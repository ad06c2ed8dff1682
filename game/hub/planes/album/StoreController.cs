using Engine;

namespace Airport;

/// <summary>Knows which planes the child has: all of them, from the first start.</summary>
public sealed class StoreController : Component
{
    static readonly Living<StoreController> living = new();
    public static StoreController? Instance => living.Value;

    /// <summary>In the order of the album.</summary>
    public required IReadOnlyList<StorePlane> storePlanes;
    /// <summary>A plane was added to the child's own.</summary>
    public readonly Signal<PlaneEntity> PlanePurchased = new();

    protected override void OnWake() => living.Value = this;

    public List<PlaneEntity> GetAvailablePlanes() => [.. storePlanes.Where(p => p.IsPurchased).Select(p => p.entity)];
}
