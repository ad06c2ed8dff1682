/// <summary>A plate of the carousel. At the end of its way it lets go of the suitcase that rides on it.</summary>
public sealed class Conveyor : BeltRider
{
    /// <summary>The suitcase on it.</summary>
    public Node? addedObject;

    protected override void Arrive()
    {
        addedObject = null;
        if (Node.GetBelow<Bag>(alsoInactive: true) is not { } bag) return;
        bag.moveIt = false;
        if (bag.Get<DragGame_Child>() is { } child) child.parent = null;
        bag.Node.SetParent(null);
    }
}
