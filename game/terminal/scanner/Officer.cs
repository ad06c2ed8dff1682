namespace Scaner;

/// <summary>The officer takes the parcel into her arms, at the marks of her movement.</summary>
public sealed class OfficerBox : Component
{
    const float grip = 0.15f;

    public required Node boxPoint;

    protected override void OnStart() => Node.Need<FigureRenderer>().Figure.Track.Marked += (_, mark) =>
    {
        if (mark == nameof(ChangeParent)) ChangeParent();
    };

    public void ChangeParent()
    {
        if (ScanerController.instance?.CurrentBox is not { } box || !box.Alive()) return;
        box.Node.SetParent(boxPoint);
        box.Node.LocalMoveTo(System.Numerics.Vector3.Zero, grip);
        box.Node.AngleTo(0, grip);
    }
}
