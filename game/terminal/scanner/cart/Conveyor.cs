namespace Scaner;

/// <summary>Carries a thing along its points, and lets it go at the last one.</summary>
public sealed class Conveyor : BeltRider
{
    protected override void Arrive() => Node.GetBelow<DragGame_Child>()?.Node.SetParent(null);
}
