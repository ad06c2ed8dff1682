namespace ScanerController;

/// <summary>
/// A <see cref="DragGame"/> for things that can be locked. It has listeners of its own, and tells them when a thing was let
/// go over a wrong place, too. Games derive from it and call <see cref="DragGame.UpdateHard"/> in every frame, or for the
/// youngest <see cref="DragGame.UpdateEasy"/>.
/// </summary>
public class DragGameNew : DragGame
{
    static readonly PerRun<Events> events = new(() => new());
    protected override Events Told => events.Value;

    public static new Signal<(DragGame_Child Element, DragGame_Parent Parent)> OnDropCorrect => events.Value.OnDropCorrect;
    public static new Signal<DragGame_Child> OnItemTaken => events.Value.OnItemTaken;
    public static new Signal OnDropWrongNoPar => events.Value.OnDropWrongNoPar;
    public static new Signal OnGameFinished => events.Value.OnGameFinished;
    public static new Signal OnHelperFirst => events.Value.OnHelperFirst;

    protected PlayerControllerNew? character;

    /// <summary>The family stands one before the other.</summary>
    protected override void OnStart()
    {
        foreach (var (who, layer) in new[] { ("Wumpo_mama", "up2"), ("Wumpo_papa", "up1"), ("Lofa", "up4"), ("Kavuk", "up5") }) StaticParams.SetLayer(who, layer);
        StaticParams.SetOrderInLayer("Kavuk", 20);
    }

    public virtual void OverrideLevelParams(int partsLeft, bool isGetByName, string nameChild, PlayerControllerNew character)
    {
        OverrideLevelParams(partsLeft, isGetByName, nameChild);
        this.character = character;
    }

    public override void UpdateHard()
    {
        base.UpdateHard();
        if (!pressed) hit = null;       // a locked thing is not let go anywhere
    }

    protected override bool MayMove(DragGame_Child child) => base.MayMove(child) && child is DragGame_ChildNew { allowedToDrag: true };
    protected override void DropWrong() => OnDropWrongNoPar.Raise();

    /// <summary>Where places overlap, the first one gets the thing.</summary>
    protected override DragGame_Parent? TargetAt(Input input) => TargetsAt().FirstOrDefault(p => p is DragGame_ParentNew);
}
