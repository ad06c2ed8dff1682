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
