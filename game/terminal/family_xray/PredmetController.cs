namespace Airport.FamilyXray;

/// <summary>Shows what was forbidden, and lets the animals move to the officer.</summary>
public sealed class PredmetController : Component
{
    const float journey = 6;

    static readonly Living<PredmetController> living = new();
    public static PredmetController? instance => living.Value;

    /// <summary>Over the table and the bin, or through the air: both end on the officer's cap.</summary>
    public required Node[] move, fly;

    protected override void OnWake() => living.Value = this;

    public void Active(Node obj) => obj.On = true;

    /// <summary>The open suitcase is the first child, the closed one the second.</summary>
    public void CloseCase(Node cases)
    {
        cases.Children[0].On = false;
        cases.Children[1].On = true;
    }

    public void Vyper(Node pit) => Travel(pit, move, "JumpToOfficer");
    public void Vyper2(Node pit) => Travel(pit, fly, "Idle");

    static void Travel(Node pit, Node[] way, string afterwards)
    {
        var animal = pit.Children[2];
        var puppet = animal.GetBelow<Puppet>()!;
        puppet.Play("JumpFromTable");
        animal.Follow([.. way.Select(p => p.Place)], journey).With(Eases.Linear).OnDone(() => puppet.Play(afterwards, afterwards == "Idle"));
    }
}
