using static Airport.BaggageClaim.BaggageStatePostflightBaggageControl;
using static Airport.BaggageClaim.BaggageTypePostflightBaggageControl;

namespace Airport.BaggageClaim;

/// <summary>Whose suitcase it is; <see cref="Other"/>: a panda's.</summary>
public enum BaggageTypePostflightBaggageControl { Wumpo, Kavuk, Mother, Father, Other }

/// <summary><see cref="Blocked"/>: let go, and on its way back.</summary>
public enum BaggageStatePostflightBaggageControl { OnConveyer, Dragging, TakenByOwner, TakenByOther, Blocked }

/// <summary>One suitcase. Whoever has it listens: the carrier on the belt, or a panda.</summary>
public sealed class BaggagePostflightBaggageControl : BeltItem
{
    const float flightTime = 0.3f;

    public required BaggageTypePostflightBaggageControl baggageType;
    public BaggageStatePostflightBaggageControl baggageState;
    /// <summary>For whoever has it.</summary>
    public readonly Signal onBaggageTake = new(), onBaggageDrop = new();
    /// <summary>For its owner.</summary>
    public readonly Signal onWumpoFamilyBaggageTake = new(), onWumpoFamilyBaggageDrop = new();

    public BaggageTypePostflightBaggageControl BaggageType => baggageType;
    public BaggageStatePostflightBaggageControl BaggageState { get => baggageState; set => baggageState = value; }

    Tween? flight;

    protected override bool IsOther => baggageType == Other;
    protected override bool CanBeTaken => baggageState is not (TakenByOwner or Blocked);

    protected override void Taken()
    {
        flight?.Kill();
        baggageState = Dragging;
        onBaggageTake.Raise();
        onWumpoFamilyBaggageTake.Raise();
    }

    public override void TouchUp(Touch gesture)
    {
        base.TouchUp(gesture);
        if (baggageState == Dragging)
        {
            baggageState = Blocked;
            onBaggageDrop.Raise();
            onWumpoFamilyBaggageDrop.Raise();
        }
        else if (baggageState == TakenByOwner)
        {
            greenHighlighter?.On = false;
            redHighlighter?.On = false;
        }
        else return;
        AudioController.PlaySound("bag");
    }

    /// <summary>A suitcase of the family glows red while a panda has it, and else green.</summary>
    public void Glow(bool red)
    {
        greenHighlighter?.On = !red;
        redHighlighter?.On = red;
    }

    /// <summary>The carrier or the panda that has it, or gets it back.</summary>
    public Component? Holder { get; private set; }

    /// <summary>From now on somebody else has it.</summary>
    public void BelongsTo(Component holder, Action take, Action drop)
    {
        Holder = holder;
        onBaggageTake.Clear();
        onBaggageDrop.Clear();
        onBaggageTake.Add(holder, take);
        onBaggageDrop.Add(holder, drop);
    }

    /// <summary>Glides to a place and stays there, wherever that goes. A finger may catch it on the way.</summary>
    public void FlyTo(Node place, Ease ease, Action? landed = null)
    {
        flight?.Kill();
        Node.SetParent(place);
        flight = Node.LocalMoveTo(Vector3.Zero, flightTime).With(ease);
        if (landed != null) flight.OnDone(landed);
    }

    /// <summary>Its owner has it: no finger holds it any longer, and none takes it again.</summary>
    public void ArriveAt(Node place, int order)
    {
        SwitchDrag(false);
        baggageState = TakenByOwner;
        foreach (var signal in new[] { onBaggageTake, onBaggageDrop, onWumpoFamilyBaggageTake, onWumpoFamilyBaggageDrop }) signal.Clear();
        Node.Need<Collider>().Enabled = false;
        SetNewLayerOrder(order);
        FlyTo(place, Eases.Linear);
    }
}
