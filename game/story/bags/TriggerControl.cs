/// <summary>
/// Lets a passenger beside the belt grab suitcases that ride by and hold them until the child takes
/// them back. A collider that enters goes through a draw and a check for full arms to TakeBag,
/// which loosens the suitcase from its plate and sends it to this stand. The Bag's wait flag then
/// marks it as held: Scene8 puts no such suitcase on the belt, and its Take clears the flag.
/// </summary>
public enum PandaType { pandaKid, pandaMama, pandaPapa }

/// <summary>Where one of the forgetful passengers stands: now and then it takes a suitcase that rides by.</summary>
public sealed class TriggerControl : Component, ITrigger
{
    const int oneIn = 7, inFront = 5;
    const float grabSpeed = 4;

    /// <summary>Kavuk never takes any.</summary>
    public PlayerType type = PlayerType.other;
    public required PlayerController controller;
    public PandaType _pandaType;
    /// <summary>Heard when a suitcase is grabbed.</summary>
    public required string winBaggage;
    public readonly List<DragGame_Child> takenBags = [];
    public int count;
    public bool taken;

    PlayerController? lofaController, papaController;

    protected override void OnStart()
    {
        lofaController = Helpers.Find<PlayerController>("Lofa");
        papaController = Helpers.Find<PlayerController>("Wumpo_papa");
    }

    /// <summary>A second one would hide the first from the child.</summary>
    bool HasFullArms => takenBags.Exists(b => b.Alive() && b.Node.Need<Bag>().wait && Vector2.Distance(b.Node.Place, Node.Place) < 1);

    void ITrigger.OnEnter(Collider other)
    {
        if (other.Node.Tag == "Bag" && type != PlayerType.kavuk && !HasFullArms && Chance.OneIn(oneIn)) TakeBag(other);
    }

    public void TakeBag(Collider other)
    {
        if (other.Get<Bag>() is not { } bag || other.Get<DragGame_Child>() is not { busyBack: false, isInMoveNow: false } child) return;
        if (child.currentState is DragGame_Child_State.drag or DragGame_Child_State.dropWrong) return;
        bag.taken = child.type != PlayerType.other;
        controller.animPlayer?.Play("take_bag");
        LeaveBelt(child);

        count++;
        // The count has just gone up, so a later suitcase lies over the earlier ones of this
        // stand: the first gets 6, the second 7.
        child.SetTemp__OrderInLayer(_pandaType switch { PandaType.pandaMama => "UI", PandaType.pandaPapa => "dog", _ => "Default" }, count + inFront);
        if (!takenBags.Contains(child)) takenBags.Add(child);
        (bag.moveSpeed, bag.wait) = (grabSpeed, true);
        bag.Move(Node);
        AudioController.PlaySound(winBaggage);
        if (bag.type != PlayerType.other) Complain(bag);
    }

    static void LeaveBelt(DragGame_Child child)
    {
        // Read before the parent is cleared, because MoveBack in Scene8 tries this plate first.
        child.parent = child.Node.Parent;
        if (child.parent?.Get<Conveyor>() is { } carrier) carrier.addedObject = null;
        // Still below the plate, the suitcase would be stopped by Conveyor.Arrive at the end of
        // the round.
        child.Node.SetParent(null);
    }

    /// <summary>One of ours!</summary>
    void Complain(Bag bag)
    {
        bag.outlineGreen?.On = false;
        bag.outlineRed?.On = true;
        // The glow has changed by now; only the spoken line is dropped while another voice is
        // heard.
        if (AudioControllerHelper.IsVoiceSpeaking()) return;
        // two at once would cut each other off
        if (Chance.OneIn(2) && lofaController.Alive()) Run(StaticParams.Say(lofaController, "Maybe someone else have taken our luggage"));
        else if (papaController.Alive()) Run(StaticParams.Say(papaController, "Pandas are scattered"));
    }
}
