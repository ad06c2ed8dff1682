/// <summary>Looks into the bags. Its movements call these at their moments.</summary>
public sealed class Officer : Component
{
    const float size = 0.6f;

    /// <summary>In the hand.</summary>
    public required Node spawnPoint;
    public required Template<Bug>[] bugs;
    Bug? bug;

    public void FindBug()
    {
        bug = Chance.Of(bugs).Copy(spawnPoint);
        bug.Node.Size = 0;
        bug.Node.SizeTo(size, 0.2f);        // the hand is seen already
    }

    public void Release()
    {
        if (!bug.Alive()) return;
        bug.Node.SetParent(null);
        bug.Node.Size = size;
        bug.DropBug();
    }
}

/// <summary>Shows whose bag is looked into.</summary>
public sealed class Mark : Component
{
    public PlayerType playerType;
    public required Animator animator;
}
