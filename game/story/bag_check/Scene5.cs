using Airport.Story;
using Scaner;

/// <summary>
/// The family's bags ride through the x-ray machine. The officer asks for things that it sees, and the child puts them on
/// the table. In the last bag somebody hides.
/// </summary>
public sealed class Scene5 : DragGame, IStoryChapter
{
    /// <summary>How the officer names each thing, in the order of <see cref="Items"/>.</summary>
    static readonly IReadOnlyList<string> names =
    [
        "sunglasses", "newspaper", "camera", "pp - alarm clock", "suit", "passports", "flashlight", "flip-flops",
        "dress", "hat", "shoes", "necklace", "handbag", "towel", "binoculars", "laptop",
        "umbrella", "bear", "swimsuit", "rubber ring", "panama", "ball", "phone", "coloring pens",
        "ship", "notebook", "bucket", "shovel", "Dinosaur", "watering can", "shorts", "toy car",
    ];

    /// <summary>Before the parents, behind the children.</summary>
    internal const int tableOrder = 80;

    /// <summary>Where things come to lie on the table, one after another.</summary>
    static readonly Vector2[] spots = [new(0, 1.2f), new(-0.95f, 1.2f), new(0.95f, 1.2f)];

    /// <summary>The bags on the belt, and the signs that tell whose turn it is.</summary>
    public required Bag[] bags;
    public required Mark[] marks;
    public required Officer officer;
    public required DragGame_Parent table;
    public required Sprite arrow;
    /// <summary>The machine is free; it looks into a bag.</summary>
    public required Node[] lamps;
    public required Animator xRayConveyor;
    public required AudioSource conveyorSound;

    Family family = null!;
    PlayerController[] playerControllers = [];
    PlayerController voice = null!;
    Bag? bag;
    Mark? activeMark;
    Items targetItem;
    WrongAnswer wrong = null!;
    Routine? question;
    int laid;
    bool appear;

    protected override void OnWake()
    {
        if (!ItemSpawn.items.Any())
        {
            // the chapter was opened by itself, and nobody has packed
            StoryThings.Pack(new Node("things"));
            ItemSpawn.Hide();
        }
        OnHelperFirst.Add(this, () => { if (question is not { IsRunning: true }) Rock(); });
        OnItemTaken.Add(this, _ => AudioController.PlaySound("tap_bag"));
        OnDropCorrect.Add(this, drop => Run(Lay(drop.Element)));
        family = new();
        foreach (var who in family.All) who.walkSpeed = 3;
        QueueInSight();
        playerControllers = family.All;
        Chance.Shuffle(playerControllers);
        voice = officer.Node.Need<PlayerController>();
        wrong = new() { say = () => Speak("gf-3", Name), wish = AskAgain };
        OverrideHelperDelay(3);
    }

    protected override void OnStart()
    {
        family.Sort(mama: 20, papa: 60, kavuk: 100, lofa: 140);
        Run(Process());
    }

    protected override void OnUpdate()
    {
        UpdateHard();
        arrow.Alpha = float.Lerp(arrow.Alpha, appear ? 1 : 0, Math.Min(1, 5 * Time.Delta));
        RunBelt(bags.Any(b => b.isMoving));
    }

    void RunBelt(bool runs)
    {
        if (xRayConveyor.Enabled == runs) return;
        xRayConveyor.Enabled = runs;
        if (runs) AudioController.PlaySound("story belt", conveyorSound, loop: true);
        else conveyorSound.Stop();
    }

    IEnumerator Process()
    {
        yield return 1f;
        var invitation = Run(StoryLines.Tells("Now, Let's go together to the departure control zone", pause: 0));
        yield return 1f;
        foreach (var member in playerControllers)
        {
            bool last = member == playerControllers[^1];
            Run(FindMark(member));
            member.Walk("WayPoint1");
            yield return Wait.While(member.WalkCheck);
            Run(WalkToEnd(member));

            bag = FindBag(member);
            yield return RideIn(bag, member);
            yield return invitation;
            int checks = Chance.Range(1, Math.Max(2, bag.items.Count));
            Chance.Shuffle(bag.items);
            foreach (var item in bag.items.Take(checks).Select(i => i.item).ToArray())
            {
                yield return Ask(item);
                if (!last) yield return 2f;
            }
            if (last) yield return FindStowaway();
            Look(false);
            Run(MoveBag(bag));
        }
        ItemSpawn.Forget();
        yield return 4f;
        StoryWay.GoOn(Scenes.Scene6_1);
    }

    // ---- people

    /// <summary>In a narrow window the queue stands closer together.</summary>
    void QueueInSight()
    {
        float edge = Camera.Main!.View.Left + 0.7f, last = family.All.Min(who => who.Node.Place.X);
        foreach (var who in family.All) who.Node.Place = who.Node.Place with { X = Math.Max(who.Node.Place.X, edge + 0.65f * (who.Node.Place.X - last)) };
    }

    /// <summary>The sign of the one before flips away.</summary>
    IEnumerator FindMark(PlayerController member)
    {
        if (Array.Find(marks, m => m.playerType == member.playerType) is not { } mark) yield break;
        if (activeMark != null)
        {
            activeMark.animator.Play("mark 1");
            yield return 0.5f;
        }
        mark.Node.On = true;
        activeMark = mark;
    }

    static IEnumerator WalkToEnd(PlayerController member)
    {
        yield return 1f;
        foreach (string point in new[] { "WayPoint2", "EndPoint" + member.playerType })
        {
            member.Walk(point);
            yield return Wait.While(member.WalkCheck);
        }
    }

    IEnumerator FindStowaway()
    {
        officer.Node.Need<Animator>().Play("bug_out");
        Run(voice.Says("Aha I found a stowaway", pause: 0));
        yield return 2f;
        AudioController.PlaySound("story beetle");
        Run(LaughAtBeetle());
    }

    /// <summary>One after another, as it runs by.</summary>
    IEnumerator LaughAtBeetle()
    {
        foreach (var who in family.All.OrderByDescending(w => w.Node.Place.X))
        {
            yield return 0.4f;
            who.Node.Need<Ticklish>().Laugh();
        }
    }

    // ---- bags

    Bag FindBag(PlayerController member) => Array.Find(bags, b => b.type == member.playerType)!;

    IEnumerator RideIn(Bag bag, PlayerController member)
    {
        bag.SpawnItems();
        laid = 0;
        AudioController.PlaySound("story bag on belt");
        member.Node.GetBelow<Bag>()?.Node.On = false;       // the one in the hand
        bag.Node.On = true;
        bag.moveSpeed = 2;
        bag.Move("BagStop1");
        yield return Wait.While(bag.MoveCheck);
        AudioController.PlaySound("story scanner");
        Look(true);
        bag.ShowBags();
    }

    void Look(bool into) => (lamps[0].On, lamps[1].On) = (!into, into);

    /// <summary>As soon as it has left the machine all that was looked at flies back into it.</summary>
    static IEnumerator MoveBag(Bag bag)
    {
        bag.Node.Place = Helpers.Find("BagStop2")!.Place;
        bag.Move("BagStop3");
        yield return 0.7f;
        yield return bag.TakeBack();
        yield return Wait.While(bag.MoveCheck);
        yield return 0.1f;
        bag.moveSpeed = 4;
        bag.Move("BagStop4");
    }

    // ---- questions

    IEnumerator Ask(Items item)
    {
        targetItem = item;
        bag!.ShowTip(item);
        appear = true;
        voice.animPlayer!.Play("bug_detected");
        Speak(Name, "I think this thing is suspicious");
        OverrideLevelParams(1, false, "", family.lofaController);
        StartGame();
        yield return Wait.While(() => game);
    }

    string Name => "pp - " + names[(int)targetItem];
    public void AskAgain() => Speak(Name, "Put the thing on the table to control check");

    void Speak(params string[] lines)
    {
        EndQuestion();
        question = Run(Lines());

        IEnumerator Lines()
        {
            foreach (string line in lines) yield return voice.Says(line);
        }
    }

    void EndQuestion()
    {
        question?.Stop();
        voice.StopTalking();
    }

    protected override void DropWrong()
    {
        Rock();
        wrong.Give();
    }

    public override bool CheckIsDropCorrect(DragGame_Parent? hit2, Node? hit) => hit?.Get<DragGame_Child>()?.item == targetItem;
    protected override DragGame_Parent? PlaceOf(DragGame_Child thing) => table;

    /// <summary>The thing lies on the table, and the officer has what she wanted.</summary>
    IEnumerator Lay(DragGame_Child thing)
    {
        EndQuestion();
        appear = false;
        bag!.cloud!.On = false;
        foreach (var seen in Seen()) seen.Node.On = false;
        AudioController.PlaySound("story item drop");
        AudioController.PlaySound("right");
        Vector2 spot = table.Node.Place + spots[laid++ % spots.Length];
        yield return Glide(thing.Node, () => spot, There);
        if (thing.Alive()) thing.SetTemp__OrderInLayer("Default", tableOrder);
    }

    // ---- help

    public (DragGame_Child Thing, DragGame_Parent Goal)? Next() =>
        game && partsLeft > 0 && bag?.items.Find(i => i.item == targetItem) is { } thing ? (thing, table) : null;

    IEnumerable<XRayItem> Seen() => bag!.xRayItems.Where(x => x.item == targetItem);

    /// <summary>"Here I am": the one that is wanted.</summary>
    void Rock()
    {
        foreach (var seen in Seen()) seen.Shake();
    }
}
