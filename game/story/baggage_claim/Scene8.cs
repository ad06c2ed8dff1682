using Airport.Story;

/// <summary>
/// Suitcases ride round, and the child gives the family's four to their owners. The pandas behind the belt take whatever
/// passes them; what is ours can be taken back.
/// </summary>
public sealed class Scene8 : DragGame, IStoryChapter
{
    const int ours = 4, mostOfTheirs = 2;
    const float bagPeriod = 3;
    const string takeOff = "Take off our bags from the conveyor belt";
    /// <summary>In so many seconds a suitcase is back on the belt, and the hand can show whose it is.</summary>
    const float flight = 1;
    static readonly GameCard card = GameCard.Of(Scenes.Scene8)! with { SetsHint = false };

    public required Template<DragGame_Child>[] bags;
    public required Conveyor[] conveyors;
    /// <summary>Out of sight, where plates begin their round.</summary>
    public required Node startPosition;
    /// <summary>She stands before everything else.</summary>
    public required Node Jiraff;
    public required DragGame_Parent[] owners;
    public required AudioSource conveyorSound;
    /// <summary>After so many seconds the game ends by itself; 0: never.</summary>
    public float timer = 120;

    public readonly List<DragGame_Child> bagsList = [];
    /// <summary>Suitcases that have reached their owners.</summary>
    public int count { get; private set; }

    Family family = null!;
    WrongAnswer wrong = null!;
    Routine? story, line, asking;
    /// <summary>The one that the hand shows, as long as it can be taken.</summary>
    DragGame_Child? next;
    /// <summary>Suitcases of the pandas since the last one of ours.</summary>
    int theirs;

    protected override void OnWake()
    {
        family = new();
        StaticParams.SetLayer(Jiraff, "Room");
        foreach (var kind in bags)
        {
            var bag = kind.Copy();
            bag.Node.Place = startPosition.Place;
            bagsList.Add(bag);
        }
    }

    protected override void OnStart()
    {
        GameProgress.Begin(card);
        AudioControllerHelper.PlayRandomMainTheme(0.35f);
        AudioController.PlaySound("story belt", conveyorSound, loop: true);
        OnItemTaken.Add(this, Take);
        OnDropCorrect.Add(this, drop => Drop(drop.Element, drop.Parent));
        wrong = new() { say = () => LofaTalkDelayed("Not right", 0), wish = () => After(flight, Node.Need<ShowsNextStep>().ShowNow) };
        story = Run(Process());
    }

    protected override void OnUpdate()
    {
        UpdateHard();
        if (game) AutoCompleteTimer();
    }

    IEnumerator Process()
    {
        yield return 0.5f;
        yield return family.lofaController.Says("hp-17", pause: 0);
        Every(0, bagPeriod, SpawnBag);
        OverrideLevelParams(ours, false, "", family.lofaController);
        StartGame();
        LofaTalkDelayed(takeOff, 1.5f);
        AskAgain();
        yield return Wait.While(() => game);
        line?.Stop();
        yield return family.lofaController.SaysOneOf("New adventures are waiting for us");
        yield return 1f;
        GameProgress.Finish(card);
    }

    void AutoCompleteTimer()
    {
        if (timer <= 0 || (timer -= Time.Delta) > 0) return;
        game = false;
        story?.Stop();      // it would finish a second time
        GameProgress.Finish(card);
    }

    /// <summary>One at a time: a new line would cut off the one before. What still waits gives way to an answer.</summary>
    void LofaTalkDelayed(string phrase, float delay)
    {
        if (!game || line is { IsRunning: true } && (delay > 0 || AudioControllerHelper.IsVoiceSpeaking())) return;
        line?.Stop();
        line = Run(Speak());

        IEnumerator Speak()
        {
            if (delay > 0) yield return delay;
            if (!AudioControllerHelper.IsVoiceSpeaking()) yield return family.lofaController.Says(phrase, pause: 0);
        }
    }

    // ---- the belt

    static bool IsOurs(DragGame_Child bag) => bag.type != PlayerType.other;

    /// <summary>Rides nowhere, and nobody has it.</summary>
    static bool IsFree(DragGame_Child bag) =>
        bag.Node.Need<Bag>() is { moveIt: false, wait: false } && bag is { busyBack: false, isInMoveNow: false, currentState: not DragGame_Child_State.drag };

    void SpawnBag()
    {
        Chance.Shuffle(bagsList);
        bool isOurTurn = theirs == mostOfTheirs || Next() == null;      // something to do is always soon in sight
        if (Array.Find(conveyors, c => !c.isMoving) is not { } carrier || bagsList.Find(b => IsFree(b) && (IsOurs(b) || !isOurTurn)) is not { } bag) return;
        theirs = IsOurs(bag) ? 0 : theirs + 1;
        carrier.Node.Place = startPosition.Place;
        MoveBags(carrier);
        PutOn(bag, carrier);
        bag.Node.LocalPosition = default;
    }

    static void MoveBags(Conveyor conveyor)
    {
        conveyor.Move("BagWayPoint1");
        for (int i = 2; i <= 7; i++) conveyor.MoveAddQueue("BagWayPoint" + i);
        conveyor.MoveAddQueue("BagWayPointLast");
    }

    static void PutOn(DragGame_Child bag, Conveyor carrier)
    {
        bag.Node.SetParent(carrier.Node);
        bag.parent = carrier.Node;
        carrier.addedObject = bag.Node;
        var look = bag.Node.Need<Bag>();
        (look.moveIt, look.wait) = (true, false);
        look.outlineGreen?.On = true;
    }

    // ---- what the child does

    void Take(DragGame_Child child)
    {
        AudioController.PlaySound("story bag on belt");
        if (IsOurs(child)) AskAgain();
        var bag = child.Node.Need<Bag>();
        bag.outlineGreen?.On = false;
        bag.outlineRed?.On = false;
        if (child.parent?.Get<Conveyor>() is { } carrier && carrier.addedObject == child.Node) carrier.addedObject = null;
        child.SetDefaultPosition();
        child.Node.SetParent(null);
        bag.StopMove();
        bag.taken = bag.wait = bag.moveIt = child.placed = false;
    }

    /// <summary>A plate takes any suitcase, a person only the own one.</summary>
    public override bool CheckIsDropCorrect(DragGame_Parent? hit2, Node? hit)
    {
        if (hit2 == null || hit?.Get<DragGame_Child>() is not { } bag) return false;
        if (hit2.type == bag.type || hit2.type == PlayerType.other) return true;
        if (IsOurs(bag)) next = bag;
        wrong.Give();
        return false;
    }

    void Drop(DragGame_Child bag, DragGame_Parent target)
    {
        AudioController.PlaySound("story item drop");
        if (target.Get<Conveyor>() is { } carrier)
        {
            partsLeft++;
            bag.placed = carrier.addedObject == null;       // else it flies to another plate
            if (!bag.placed) return;
            PutOn(bag, carrier);
            bag.ieCurrentMover?.Stop();
            bag.ieCurrentMover = Run(MoveToCorrectPlace(bag.Node, carrier.Node));
            return;
        }
        count++;
        AudioController.PlaySound("right");
        bag.Node.Need<Bag>().wait = true;
        bag.parent = null;
        Run(MoveToCorrectPlace(bag.Node, target.Node));
        Array.Find(family.All, who => who.playerType == bag.type)!.animPlayer!.Play("glad");
    }

    public override IEnumerator MoveToCorrectPlace(Node from, Node to)
    {
        var bag = from.Need<DragGame_Child>();
        bag.isInMoveNow = true;
        from.SetParent(to);
        yield return Settle(from, to, 10);
        bag.isInMoveNow = false;
        bag.Land();
        if (to.Get<Conveyor>() != null)
        {
            bag.SetState(DragGame_Child_State.defaultState);
            Touchable(bag, true);
            StayOnBelt(bag, to);
        }
        else
        {
            var (layer, order) = bag.type switch { PlayerType.pApa => ("UI", 200), PlayerType.mama => ("dog", 200), PlayerType.lOfa => ("Room", 100), _ => ("Default", 70) };
            bag.SetTemp__OrderInLayer(layer, order);
        }
    }

    /// <summary>To the nearest thing to a home: its own plate, or another that is free and in sight.</summary>
    public override IEnumerator MoveBack(Node item)
    {
        var bag = item.Need<DragGame_Child>();
        (bag.placed, bag.busyBack) = (false, true);
        static bool Takes(Conveyor? c) => c is { isMoving: true, addedObject: null };
        var carrier = bag.parent?.Get<Conveyor>() is { } own && Takes(own) ? own : Array.Find(conveyors, Takes);
        if (carrier != null)
        {
            PutOn(bag, carrier);
            yield return Settle(item, carrier.Node, 8);
        }
        AudioController.PlaySound("story bag on belt");
        bag.busyBack = false;
        bag.SetState(DragGame_Child_State.defaultState);
        bag.Land();
        Touchable(bag, true);
        StayOnBelt(bag, carrier?.Node);
    }

    /// <summary>Its plate moves on meanwhile.</summary>
    static IEnumerator Settle(Node bag, Node on, float pull)
    {
        while (bag.Parent == on && bag.LocalPosition.Length() > Home)
        {
            bag.LocalPosition = Vector3.Lerp(bag.LocalPosition, default, Math.Min(1, pull * Time.Delta));
            yield return null;
        }
    }

    /// <summary>The plate has left without it: it comes out with another.</summary>
    void StayOnBelt(DragGame_Child bag, Node? carrier)
    {
        if (bag.Node.Parent == carrier) return;
        bag.Node.Place = startPosition.Place;
        bag.Node.Need<Bag>().moveIt = false;
    }

    // ---- help

    /// <summary>One of ours that can be seen, and who waits for it.</summary>
    public (DragGame_Child Thing, DragGame_Parent Goal)? Next()
    {
        if (next == null || !CanBeGiven(next)) next = bagsList.Find(CanBeGiven);
        return game && next != null ? (next, PlaceOf(next)!) : null;
    }

    protected override DragGame_Parent? PlaceOf(DragGame_Child bag) => Array.Find(owners, o => o.type == bag.type);

    static bool CanBeGiven(DragGame_Child bag) =>
        IsOurs(bag) && bag is { isInMoveNow: false, currentState: not DragGame_Child_State.dropCorrect } && Math.Abs(bag.Node.Place.X) < 6;

    /// <summary>Whoever touches none of ours for long hears twice more what to do, and sees it.</summary>
    void AskAgain()
    {
        asking?.Stop();
        asking = Run(AskingAgain.With(() => Run(Remind())));

        IEnumerator Remind()
        {
            yield return Wait.Until(() => Next() != null);      // the last one may just be out of sight
            Node.Need<ShowsNextStep>().ShowNow();
            LofaTalkDelayed(next!.Node.Need<Bag>().taken ? "Place bag on the conveyor belt back" : takeOff, 0);
        }
    }
}
