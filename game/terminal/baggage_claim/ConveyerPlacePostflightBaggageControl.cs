using static Airport.BaggageClaim.BaggageStatePostflightBaggageControl;

namespace Airport.BaggageClaim;

/// <summary>A plate that rides round and round on the belt, each time with the next suitcase.</summary>
public sealed class ConveyerPlacePostflightBaggageControl : Component
{
    public const float speed = 0.75f;

    public BaggagePostflightBaggageControl? baggage;
    public readonly Signal onBaggageTakenFromConveyer = new();

    static GenericObjectPool<BaggagePostflightBaggageControl> Pool => BaggagePoolPostflightBaggageControl.Instance;

    protected override void OnStart() => Init();
    public void Init() => PlaceBaggageOnConveyer();

    /// <summary>When all suitcases are out it rides empty, and asks again after its round.</summary>
    public void PlaceBaggageOnConveyer()
    {
        baggage = Pool.Get();
        if (baggage == null) return;
        baggage.Node.SetParent(Node);
        baggage.Node.LocalPosition = default;
        baggage.Node.On = true;
        baggage.BelongsTo(this, ReleaseBaggage, ReturnBaggageOnConveyer);
    }

    public void MoveByPath(IReadOnlyList<Vector2> path) => Run(MoveByPathRoutine(path));

    /// <summary>The child has its suitcase, or it flies back: then the plate waits for it.</summary>
    bool IsAway => baggage?.Holder == this && baggage.BaggageState is Dragging or Blocked;

    IEnumerator MoveByPathRoutine(IReadOnlyList<Vector2> path)
    {
        while (true)
        {
            JumpTo(path[0]);
            foreach (var point in path.Skip(1)) yield return Node.MoveAtSpeed(point, speed).With(Eases.Linear);
            if (IsAway) continue;
            if (baggage is { BaggageState: OnConveyer })
            {
                Pool.ReturnToPool(baggage);
                baggage.Node.SetParent(null);
            }
            PlaceBaggageOnConveyer();
        }
    }

    void JumpTo(Vector2 start)
    {
        bool flies = IsAway && baggage!.BaggageState == Blocked;
        if (flies) baggage!.Node.SetParent(null);       // it does not jump along, but flies on from where it is seen
        Node.Place = start;
        if (flies) ReturnBaggageOnConveyer();
    }

    /// <summary>The child has taken its suitcase.</summary>
    public void ReleaseBaggage()
    {
        onBaggageTakenFromConveyer.Raise();
        baggage!.Node.SetParent(null);
    }

    /// <summary>The child has let go of it somewhere.</summary>
    public void ReturnBaggageOnConveyer() => baggage!.FlyTo(Node, Eases.Linear, () =>
    {
        baggage.BaggageState = OnConveyer;
        baggage.SetInitialOrderLayer();
    });
}
