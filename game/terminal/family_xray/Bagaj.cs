namespace Airport.FamilyXray;

/// <summary>A suitcase on the belt. What the screen shows of it hangs below, switched off until then.</summary>
public sealed class CaseInfo : Component
{
    /// <summary>It rings the alarm.</summary>
    public bool isDangerous;
    public Node Outline => Node.Children[0];
}

/// <summary>Brings the suitcases, one after another.</summary>
public sealed class Bagaj : Component
{
    /// <summary>The belt moves with them.</summary>
    public const float Ride = 2.5f;
    const string rumble = "transporter_loop";

    static readonly Living<Bagaj> living = new();
    public static Bagaj? instance => living.Value;

    public required Node spawn, moveBagToSkaner, nextBag;
    public required Template<CaseInfo>[] suitcases;
    /// <summary>Those of them that ring the alarm: from the second suitcase on only these come.</summary>
    public required Template<CaseInfo>[] dangerous;
    public int countBagaj { get; private set; }
    public CaseInfo? cases { get; private set; }

    /// <summary>A suitcase stands in the machine.</summary>
    public readonly Signal EndMoveCase = new();

    protected override void OnWake() => living.Value = this;

    /// <summary>The next one, please.</summary>
    public void StartEvent()
    {
        InitCase();
        ConveyorController.instance?.MoveLenta();
        Go(moveBagToSkaner, 1.2f, EndMoveCase.Raise);
    }

    /// <summary>One may pass, so that a child sees what is fine; then there is something to do.</summary>
    void InitCase() => cases = Chance.Of(countBagaj++ == 0 ? suitcases : dangerous).Copy(spawn);

    public void BagMoveFinish()
    {
        var leaving = cases!;
        Go(nextBag, 0.5f, () =>
        {
            leaving.Node.Destroy();
            StartEvent();
        });
    }

    /// <param name="inView">So long after it sets off one sees it well.</param>
    void Go(Node goal, float inView, Action there)
    {
        AudioController.PlaySound(rumble, loop: true);
        var passenger = cases!.Node.Need<LooksOut>();
        passenger.After(inView, passenger.Look);
        cases.Node.MoveXTo(goal.Place.X, Ride).With(Eases.Linear).OnDone(() =>
        {
            AudioController.StopSound(rumble);
            there();
        });
    }
}
