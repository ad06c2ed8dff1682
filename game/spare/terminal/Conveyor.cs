namespace Scaner;

/// <summary>Carries a thing along its points, and lets it go at the last one.</summary>
public sealed class Conveyor : BeltRider
{
    protected override void Arrive()
    {
        if (Node.GetBelow<DragGame_Child>() is not { } thing) return;
        thing.parent = null;
        thing.Node.SetParent(null);
    }
}
