/// <summary>Lights up whoever owns the suitcase that a child holds.</summary>
public sealed class BagHints : Component
{
    static readonly Living<BagHints> living = new();
    public static BagHints? instance => living.Value;

    public required BugType[] bagPers;

    protected override void OnWake() => living.Value = this;

    public void ActiveBag(PlayerType type)
    {
        foreach (var light in bagPers.Where(b => b.type == type)) light.Node.On = true;
    }

    public void OffActiveBag()
    {
        foreach (var light in bagPers) light.Node.On = false;
    }
}

/// <summary>The light behind one owner.</summary>
public sealed class BugType : Component
{
    public PlayerType type;
}
