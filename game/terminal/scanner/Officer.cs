namespace Scaner;

/// <summary>An officer who finds a little animal in a parcel and sets it free. Its movements call both.</summary>
public sealed class Officer : Component
{
    const float smaller = 0.6f;

    public required Node spawnPoint;
    public required Template<Node>[] bugs;
    public Node? bug { get; private set; }

    public void FindBug()
    {
        bug = Chance.Of(bugs).Copy(spawnPoint);
        bug.LocalPosition = default;
    }

    public void Release()
    {
        if (!bug.Alive()) return;
        bug.SetParent(null);
        bug.Size = smaller;
    }
}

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
