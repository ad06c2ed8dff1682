/*
 * Lets an item be dragged and decides its fate on release. Taken marks it as Dragging, the trigger
 * calls keep HitOnTrash current, and TouchUp reads both. The item goes back to the position noted
 * in OnStart; a Restricted one is then destroyed if it lay over the bin and the touch was not
 * lost.
 */
namespace Airport;

public enum TypeItem { Restricted, Other }

public enum DragTypeItem { OnConveyer, Dragging, TakenByOwner, TakenByOther, Blocked }

/// <summary>A thing to drag into a bin, a trigger with the tag "urn". What is not forbidden always comes back.</summary>
public sealed class DraggItemControl : BeltItem, ITrigger
{
    const string bin = "urn";

    public TypeItem baggageType;
    public DragTypeItem baggageState;
    public Vector3 StartPos;
    /// <summary>It lies over the bin.</summary>
    public bool HitOnTrash;

    public TypeItem BaggageType => baggageType;
    public DragTypeItem BaggageState { get => baggageState; set => baggageState = value; }

    protected override bool IsOther => baggageType == TypeItem.Other;
    /// <summary>
    /// Dragging still passes, and TouchUp here leaves that state in place, so an item that came
    /// back can be taken again.
    /// </summary>
    protected override bool CanBeTaken => baggageState is not (DragTypeItem.TakenByOwner or DragTypeItem.Blocked);

    protected override void OnStart() => StartPos = Node.Position;
    protected override void Taken() => baggageState = DragTypeItem.Dragging;

    public override void TouchUp(Touch gesture)
    {
        base.TouchUp(gesture);
        // If the state was changed during the drag, for instance to Blocked, the item is neither
        // put back nor destroyed here.
        if (baggageState != DragTypeItem.Dragging) return;
        Node.Position = StartPos;
        if (baggageType == TypeItem.Restricted && HitOnTrash && !gesture.Lost) Node.Destroy();
    }

    public void OnEnter(Collider other) { if (other.Node.Tag == bin) HitOnTrash = true; }
    public void OnExit(Collider other) { if (other.Node.Tag == bin) HitOnTrash = false; }
}
