using System.Collections;
using System.Numerics;
using Engine;

namespace Airport.BaggageClaim;

/// <summary>A plate that rides round and round on the belt, each time with the next suitcase.</summary>
public sealed class ConveyerPlacePostflightBaggageControl : Component
{
    const float speed = 0.75f;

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

    IEnumerator MoveByPathRoutine(IReadOnlyList<Vector2> path)
    {
        Node.Place = path[0];
        while (true)
        {
            foreach (var point in path.Skip(1)) yield return Node.MoveAtSpeed(point, speed).With(Eases.Linear);
            switch (baggage?.BaggageState)
            {
                case BaggageStatePostflightBaggageControl.Dragging:
                    Node.Place = path[0];       // it waits for its suitcase, wherever the child lets go
                    break;
                case BaggageStatePostflightBaggageControl.Blocked:
                    baggage.Node.SetParent(null);       // flies on to the new place from where it is seen
                    Node.Place = path[0];
                    ReturnBaggageOnConveyer();
                    break;
                default:
                    Node.Place = path[0];
                    if (baggage is { BaggageState: BaggageStatePostflightBaggageControl.OnConveyer })
                    {
                        Pool.ReturnToPool(baggage);
                        baggage.Node.SetParent(null);
                    }
                    PlaceBaggageOnConveyer();
                    break;
            }
        }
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
        baggage.BaggageState = BaggageStatePostflightBaggageControl.OnConveyer;
        baggage.SetInitialOrderLayer();
    });
}
